/*
 * Draws one debtor as a list row, both for plain viewing and for picking several. `secili`
 * switches between the two: undefined shows the avatar, true or false a check mark. Whether the
 * debt is overdue decides the pill, the second line and the colour of the amount.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { OnayIsareti } from '#common/widgets/alan/onay_kutusu.tsx'
import { BasHarfAvatari } from '#common/widgets/liste/bas_harf_avatari.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { type AlacakSatiri, gecikmisMi } from '../model/alacak.ts'

interface Ozellikler {
  alacak: AlacakSatiri
  /** Absent while nobody is being picked. */
  secili: boolean | undefined
  /**
   * While picking, a row without this handler shows its check mark as disabled.
   */
  onTap: (() => void) | undefined
  onLongPress: (() => void) | undefined
}

/**
 * `dokunma` gathers the two handlers, which go to the row unchanged.
 */
export function AlacakSatirGorunumu({ alacak, secili, ...dokunma }: Ozellikler) {
  const { ad, telefon, kaldigiYer, gecikmeGun, sonrakiOdemeTarihi, acikBelgeSayisi, kalanBorc } = alacak
  const gecikmis = gecikmisMi(alacak)
  // An overdue debt with `gecikmeGun` 12 reads "12 gün gecikme"; with 0 days the line falls back
  // to the next due date, if there is one. A missing or blank phone number is mentioned only while
  // picking.
  return (
    <NorvaSatir
      {...dokunma}
      onEk={
        secili === undefined ? (
          <BasHarfAvatari ad={ad} />
        ) : (
          <>
            <OnayIsareti secili={secili} kapali={!dokunma.onTap} />
            {secili && <span className="yalniz-okuyucu">Seçili</span>}
          </>
        )
      }
      baslik={ad}
      yanEk={gecikmis && <NorvaPill etiket="Gecikmiş" ton="hata" />}
      altBaslik={birlestir(
        kaldigiYer,
        gecikmis && gecikmeGun > 0
          ? `${gecikmeGun} gün gecikme`
          : sonrakiOdemeTarihi && `Vade ${Bicim.tarih(sonrakiOdemeTarihi)}`,
        acikBelgeSayisi > 0 && `${acikBelgeSayisi} belge`,
        secili !== undefined && !telefon?.trim() && 'Telefon yok',
      )}
      sagMetin={Bicim.para(kalanBorc)}
      sagRenk={gecikmis ? 'var(--hata-pill-yazi)' : undefined}
    />
  )
}
