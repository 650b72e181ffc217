import type { ReactNode } from 'react'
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
}

/** An advice, a warning or an error next to what it is about. It is read out when it appears, an error at once. */
export function MesajKutusu({ baslik, mesaj, ton, sonEk }: Ozellikler) {
  return (
    <div className={s.kutu} style={pillRenkleri(ton)} role={ton === 'hata' ? 'alert' : 'status'}>
      <NorvaIcon ikon={ton === 'bilgi' ? ilkIkonlar.info : ilkIkonlar.warning} boyut={20} />
      <div className={s.yazilar}>
        {baslik && <strong>{baslik}</strong>}
        <span>{mesaj}</span>
      </div>
      {sonEk && <div className={s.sonEk}>{sonEk}</div>}
    </div>
  )
}
