import { type ReactNode, useEffect } from 'react'
import { oturumSuresiUyarisiProvider } from '#common/core/auth/oturum_suresi.ts'
import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { ilkIkonlar } from '../temel/ilk_ikonlar.ts'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import s from './oturum_suresi_cercevesi.module.css'

/** Stands around the whole app and warns above every page when the session is about to end. */
export function OturumSuresiCercevesi({ children }: { children: ReactNode }) {
  const uyari = useWatch(oturumSuresiUyarisiProvider)
  const container = useContainer()
  useEffect(
    () =>
      container.read(cihazProvider).yasamDongusu.dinle((onPlanda) => {
        // The timers stood still while the phone slept.
        if (onPlanda) container.invalidate(oturumSuresiUyarisiProvider)
      }),
    [container],
  )
  return (
    <div className={s.cerceve}>
      <div role="status">
        {uyari && (
          <div className={s.serit}>
            <NorvaIcon ikon={ilkIkonlar.pending} boyut={18} />
            <span>Oturum 5 dk içinde sona erecek — kaydedilmemiş işlem varsa tamamlayın</span>
          </div>
        )}
      </div>
      <div className={s.icerik} data-uyarili={uyari || undefined}>
        {children}
      </div>
    </div>
  )
}
