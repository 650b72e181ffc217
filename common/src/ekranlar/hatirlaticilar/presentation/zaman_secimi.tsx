import { simdi } from '#common/core/model/tarih_saat.ts'
import { AcilirSecim } from '#common/widgets/alan/acilir_secim.tsx'
import { SecimCipleri } from '#common/widgets/alan/secim_cipleri.tsx'
import { GunVeSaat } from '../../ortak/gun_ve_saat.tsx'
import { type HatirlaticiTekrari, tekrarKuralindan, tekrarSecenekleri } from '../model/hatirlatici_tekrari.ts'
import {
  type HizliZaman,
  hizliZamanEtiketleri,
  hizliZamanHesapla,
  hizliZamanlar,
} from '../model/hizli_zaman.ts'

type An = Temporal.PlainDateTime

interface Ozellikler {
  zaman: An | undefined
  /** The quick time that `zaman` was chosen by. */
  hizli: HizliZaman | undefined
  onSec: (zaman: An, hizli?: HizliZaman) => void
}

/** When a reminder is due: one of the quick times, or any day and hour. */
export function ZamanSecimi({ zaman, hizli, onSec }: Ozellikler) {
  const an = simdi()
  return (
    <>
      <SecimCipleri
        etiket="Zaman"
        zorunlu
        secenekler={hizliZamanlar
          .filter((secim) => hizliZamanHesapla(secim, an))
          .map((deger) => ({ deger, metin: hizliZamanEtiketleri[deger] }))}
        secili={hizli}
        onSec={(secim) => {
          const secilen = hizliZamanHesapla(secim, simdi())
          if (secilen) onSec(secilen, secim)
        }}
      />
      <GunVeSaat deger={zaman} onChanged={(secilen) => onSec(secilen)} />
    </>
  )
}

interface TekrarOzellikleri {
  secili: HatirlaticiTekrari
  onDegisti: (tekrar: HatirlaticiTekrari) => void
}

/** How often it comes back. A rule made elsewhere stays on offer as long as it is chosen. */
export function TekrarSecimi({ secili, onDegisti }: TekrarOzellikleri) {
  const taniyor = tekrarSecenekleri.some(({ kural }) => kural === secili.kural)
  const secenekler = taniyor ? tekrarSecenekleri : [...tekrarSecenekleri, secili]
  return (
    <AcilirSecim
      etiket="Tekrar"
      secenekler={secenekler.map(({ etiket, kural = '' }) => ({ deger: kural, metin: etiket }))}
      secili={secili.kural ?? ''}
      onDegisti={(kural) => onDegisti(tekrarKuralindan(kural))}
    />
  )
}
