import { type MesajTonu, pillRenkleri } from '#common/theme/renk_rolleri.ts'
import { ilkIkonlar } from './ilk_ikonlar.ts'
import s from './mesaj_kutusu.module.css'
import { NorvaIcon } from './norva_icon.tsx'

/** An advice, a warning or an error next to what it is about. It is read out when it appears, an error at once. */
export function MesajKutusu({ mesaj, ton }: { mesaj: string; ton: MesajTonu }) {
  return (
    <div className={s.kutu} style={pillRenkleri(ton)} role={ton === 'hata' ? 'alert' : 'status'}>
      <NorvaIcon ikon={ton === 'bilgi' ? ilkIkonlar.info : ilkIkonlar.warning} boyut={20} />
      <span>{mesaj}</span>
    </div>
  )
}
