import { simdi, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { SaatAlani } from '#common/widgets/alan/saat_alani.tsx'
import { TarihAlani } from '#common/widgets/alan/tarih_alani.tsx'
import s from './gun_ve_saat.module.css'

type An = Temporal.PlainDateTime

interface Ozellikler {
  deger: An | undefined
  onChanged: (deger: An) => void
  zorunlu?: boolean
  /** The first day on offer. */
  ilkTarih?: TarihSaat
}

/** A day and an hour, side by side where both fit. Without an hour yet, a day begins at nine. */
export function GunVeSaat({ deger, onChanged, ...gun }: Ozellikler) {
  return (
    <div className={s.alanlar}>
      <TarihAlani
        etiket="Tarih"
        deger={deger}
        onChanged={(tarih) => onChanged(tarih.withPlainTime(deger?.toPlainTime() ?? { hour: 9 }))}
        {...gun}
      />
      <SaatAlani
        etiket="Saat"
        deger={deger}
        onChanged={(saat) => onChanged((deger ?? simdi()).withPlainTime(saat))}
      />
    </div>
  )
}
