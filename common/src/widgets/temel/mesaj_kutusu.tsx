import { type ReactNode, useLayoutEffect, useRef } from 'react'
import { type MesajTonu, pillRenkleri } from '#common/theme/renk_rolleri.ts'
import { ilkIkonlar } from './ilk_ikonlar.ts'
import s from './mesaj_kutusu.module.css'
import { NorvaIcon } from './norva_icon.tsx'

interface Ozellikler {
  /** What the message is about, where it does not stand beside it. */
  baslik?: string
  mesaj: string
  ton: MesajTonu
  /** A button at the end. */
  sonEk?: ReactNode
  /** By this id the button says what it is about. */
  yaziId?: string
}

/**
 * An advice, a warning or an error next to what it is about. It is read out when it appears, an error at once; what a
 * field says as well is heard there.
 */
export function MesajKutusu({ baslik, mesaj, ton, sonEk, yaziId }: Ozellikler) {
  const kutu = useRef<HTMLDivElement>(null)
  useLayoutEffect(() => {
    const alan = document.querySelector(`[data-hatali="${CSS.escape(mesaj)}"]:not([inert] *)`)
    kutu.current!.role = alan ? null : ton === 'hata' ? 'alert' : 'status'
  }, [mesaj, ton])
  return (
    <div ref={kutu} className={s.kutu} style={pillRenkleri(ton)}>
      <NorvaIcon ikon={ton === 'bilgi' ? ilkIkonlar.info : ilkIkonlar.warning} boyut={20} />
      <div id={yaziId} className={s.yazilar}>
        {baslik && <strong>{baslik}</strong>}
        <span>{mesaj}</span>
      </div>
      {sonEk && <div className={s.sonEk}>{sonEk}</div>}
    </div>
  )
}
