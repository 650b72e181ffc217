/*
 * Lets the user choose when a reminder is due and how often it repeats. Both pickers are
 * controlled: they keep no state, draw what `secili` holds and hand a new value to the callback. A
 * time is either the birSaatSonra flag or a fixed `zaman`, and each choice reports both fields so
 * that one replaces the other.
 */
import { simdi } from '#common/core/model/tarih_saat.ts'
import { simdikiAnProvider } from '#common/core/veri/simdiki_an.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { AcilirSecim } from '#common/widgets/alan/acilir_secim.tsx'
import { SecimCipleri } from '#common/widgets/alan/secim_cipleri.tsx'
import { GecmisZamanUyarisi } from '../../ortak/gecmis_zaman_uyarisi.tsx'
import { GunVeSaat } from '../../ortak/gun_ve_saat.tsx'
import { type FormZamani, formZamani } from '../application/hatirlatici_formu.ts'
import { type HatirlaticiTekrari, tekrarKuralindan, tekrarSecenekleri } from '../model/hatirlatici_tekrari.ts'
import { hizliZamanEtiketleri, hizliZamanHesapla, hizliZamanlar } from '../model/hizli_zaman.ts'

interface Ozellikler {
  secili: FormZamani
  onSec: (secilen: FormZamani) => void
  hata: string | undefined
}

/** When a reminder is due: one of the quick times, or any day and hour. */
export function ZamanSecimi({ secili, onSec, hata }: Ozellikler) {
  const an = useWatch(simdikiAnProvider)
  // The chips, the day and hour fields and the past-time warning all work from this one value,
  // resolved against the watched `an`.
  const zaman = formZamani(secili, an)
  // What "tomorrow" has meant when it was tapped stays, whatever it means by now.
  const hizliMi = (gun: Temporal.PlainDateTime | undefined) => zaman !== undefined && gun?.equals(zaman)
  return (
    <>
      <SecimCipleri
        etiket="Zaman"
        zorunlu
        hata={hata}
        secenekler={hizliZamanlar
          .filter((secim) => hizliZamanHesapla(secim, an))
          .map((deger) => ({ deger, metin: hizliZamanEtiketleri[deger] }))}
        secili={
          secili.birSaatSonra
            ? 'birSaat'
            : hizliZamanlar.find((secim) => secim !== 'birSaat' && hizliMi(hizliZamanHesapla(secim, an)))
        }
        onSec={(secim) => {
          // The one-hour choice is passed on as a flag with no time. Other chips are fixed at the
          // moment of the tap, hence simdi() here and not the `an` of the last render.
          const birSaatSonra = secim === 'birSaat'
          onSec({ birSaatSonra, zaman: birSaatSonra ? undefined : hizliZamanHesapla(secim, simdi()) })
        }}
      />
      <GunVeSaat deger={zaman} onChanged={(zaman) => onSec({ zaman, birSaatSonra: false })} />
      <GecmisZamanUyarisi zaman={zaman} />
    </>
  )
}

interface TekrarOzellikleri {
  secili: HatirlaticiTekrari
  onDegisti: (tekrar: HatirlaticiTekrari) => void
}

/** How often it comes back. A rule made elsewhere stays on offer as long as it is chosen. */
export function TekrarSecimi({ secili, onDegisti }: TekrarOzellikleri) {
  // Rules are compared as they are, and a missing kural equals a missing kural. With options A and
  // B and a chosen C the list is A, B, C; once A is chosen, C drops out.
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
