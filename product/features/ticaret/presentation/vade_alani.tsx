/*
 * Lets the user set, change or remove a due date, which the parent owns. Without a date it names
 * whose terms apply and offers the picker; with one it shows the date field and a button that
 * clears it.
 */
import { simdi } from '#common/core/model/tarih_saat.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { gunSec } from '#common/widgets/alan/takvim_ac.tsx'
import { TarihAlani } from '#common/widgets/alan/tarih_alani.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { DuzIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import s from './ticaret.module.css'

interface Ozellikler {
  vade: Temporal.PlainDateTime | undefined
  /** Whose terms count where no day is chosen: "carinin". */
  kimin: string
  /**
   * Undefined removes the date, and the terms of the account count again.
   */
  onDegisti: (vade: Temporal.PlainDateTime | undefined) => void
}

/** When the document has to be settled: a chosen day, or as agreed with the account. */
export function VadeAlani({ vade, kimin, onDegisti }: Ozellikler) {
  const overlays = useOverlays()
  const sec = async () => {
    // The picker starts at today because its button is shown only while no date is set. Leaving it
    // without a day changes nothing. A chosen 5 May is passed on as 5 May 00:00.
    const gun = await gunSec(overlays, { baslik: 'Vade tarihi', deger: simdi() })
    if (gun) onDegisti(gun.toPlainDateTime())
  }
  return (
    <div className={s.vade}>
      {vade ? (
        <>
          <TarihAlani etiket="Vade" deger={vade} onChanged={onDegisti} />
          <DuzIkonDugmesi
            ikon={AppIcons.close}
            etiket="Vadeyi kaldır"
            onPressed={() => onDegisti(undefined)}
          />
        </>
      ) : (
        <>
          <span className={s.soluk}>Vade: {kimin} vade gününe göre</span>
          <NorvaButton etiket="Vade Seç" ikon={AppIcons.tarih} onPressed={() => void sec()} />
        </>
      )}
    </div>
  )
}
