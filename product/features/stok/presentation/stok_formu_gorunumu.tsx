/*
 * Draws the fields of a stock card and connects them to the form state. What is shown comes from
 * that state combined with a base: the stored card, or the proposed code for a new one. Each
 * render validates the resulting input, and edits go back through the form's notifier, which
 * triggers the next render. The bottom bar receives the save request built from the same state.
 * Scanning fills the manufacturer barcode, and a separate hook fetches a new internal barcode.
 */
import { useState } from 'react'
import { Basarisiz } from '#common/core/errors/sonuc.ts'
import { useContainer, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { etiketSecenekleri } from '#common/widgets/alan/etiket_secenekleri.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { SecimCipleri } from '#common/widgets/alan/secim_cipleri.tsx'
import { FormAltCubugu } from '#common/widgets/kayit/form_alt_cubugu.tsx'
import type { KayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { KayitFormKilidi } from '#common/widgets/kayit/kayit_form_kilidi.tsx'
import { okutucuAc } from '#common/widgets/okutucu/okutucu_ac.tsx'
import { FormKarti, FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { DuzIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import { onaySor } from '#common/widgets/yuzey/diyalog.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { okutulanDeger } from '#product/features/okutma/application/okutma_provider.ts'
import { TutarAlani } from '#product/shared/kasa/tutar_alani.tsx'
import { sayilanBirimler, stokBirimEtiketleri } from '#product/shared/stok/stok_birimi.ts'
import { sonrakiStokKoduProvider, type stokFormuProvider } from '../application/stok_formu.ts'
import { stokRepositoryProvider } from '../application/stok_provider.ts'
import {
  karttanGirdi,
  type StokAlan,
  stokAlanlari,
  stokGirdisiniDogrula,
  stokHataOzeti,
} from '../model/stok_girdisi.ts'
import type { StokKarti, StokKaydi, StokKaydiIstegi } from '../model/stok_modelleri.ts'
import { stokSinifEtiketleri } from '../model/stok_sinifi.ts'
import s from './stok_formu.module.css'

/** Below their bars, codes are printed in groups, and read without the blanks. */
const barkodHarfi = /\S/

interface Ozellikler {
  kart?: StokKarti
  form: ReturnType<typeof stokFormuProvider>
  cerceve: KayitCercevesi<StokKaydiIstegi, StokKaydi>
}

export function StokFormuGorunumu({ kart, form, cerceve }: Ozellikler) {
  const container = useContainer()
  const overlays = useOverlays()
  const formu = useWatch(form)
  const islemler = container.read(form.notifier)
  // A code is proposed for new cards only. The proposal follows the chosen kind and assumes 'mal'
  // until one is chosen.
  const onerilenKod = useWatchIf(kart ? undefined : sonrakiStokKoduProvider(formu.sinif ?? 'mal'))?.value
  // The form state is asked against this base for the input, the save request and the barcode
  // question alike. All of them need the same one, or the request could differ from what the
  // fields show.
  const temel = { kart, onerilenKod }
  const girdi = formu.girdi(temel)
  // The card in form shape, so that errors it was already stored with do not block a save that
  // leaves those fields alone.
  const kayitli = kart && karttanGirdi(kart)
  const engeller = stokGirdisiniDogrula(girdi, kayitli)
  const hatali = Object.keys(engeller).length > 0
  // Errors block saving from the start but are displayed only once `denendi` is set. An untouched
  // new form without a name thus already counts as faulty while no field is marked.
  const hatalar = formu.denendi ? engeller : {}
  // The state is read again on each press, so the question reflects what is in the form then.
  const barkodUret = useBarkodUret(form, () => container.read(form).barkodUretOnayi(temel))

  const barkodOkut = async () => {
    // A printed label bears the QR code of its card beside the barcode.
    const metin = await okutucuAc(overlays, (kod) => {
      // Answers true for codes that mean something else in the app, such as the QR code of a card.
      // Text of the kind 'gecersiz' gets the same answer as a barcode, so it is not held back for
      // being unknown.
      const { tur } = okutulanDeger(container, kod)
      return tur !== 'barkod' && tur !== 'gecersiz'
    })
    // Without a scanned text the field keeps its content.
    if (metin !== undefined) islemler.yaz('barkod', metin.trim())
  }
  // Collects what the text fields have in common, so that label, limit, value, stored value and
  // error of a field come from the same key.
  const alan = (ad: StokAlan) => {
    const { etiket, zorunlu, enFazla } = stokAlanlari[ad]
    return {
      ad: `stok-${ad}`,
      etiket,
      zorunlu,
      enFazla,
      deger: girdi.metinler[ad],
      kayitli: kayitli?.metinler[ad],
      hata: hatalar[ad],
      onDegisti: (metin: string) => islemler.yaz(ad, metin),
    }
  }
  // The bar gets an empty request while there are errors and undefined while a barcode is being
  // fetched; otherwise it gets the real one. Among the units, the card's own is added to the
  // counted ones, so a card with a rarer unit still shows its selection, and the `Set` removes it
  // where it is listed already.
  return (
    <FormSayfasi
      altCubuk={
        <FormAltCubugu
          {...cerceve}
          istek={hatali ? '' : barkodUret.bekliyor ? undefined : formu.istek(temel)}
          hataOzeti={stokHataOzeti(girdi, engeller)}
        />
      }
    >
      <KayitFormKilidi kayit={cerceve.kayit}>
        <FormKarti baslik="Kimlik">
          <MetinAlani {...alan('kod')} klavye="kod" />
          <SecimCipleri
            etiket="Tip"
            zorunlu
            secenekler={etiketSecenekleri(stokSinifEtiketleri)}
            secili={girdi.sinif}
            onSec={(sinif) => islemler.sinifSec(sinif, onerilenKod)}
          />
          <MetinAlani {...alan('ad')} />
          <MetinAlani
            {...alan('barkod')}
            klavye="kod"
            kabul={barkodHarfi}
            sonEk={
              <DuzIkonDugmesi
                ikon={AppIcons.qrCode}
                etiket="Barkod okut"
                onPressed={() => void barkodOkut()}
              />
            }
          />
          <MetinAlani {...alan('icBarkod')} klavye="tamsayi" kabul={barkodHarfi} />
          {kart && (
            <NorvaButton
              etiket="Barkod Üret"
              ikon={AppIcons.refresh}
              onPressed={barkodUret.calistir}
              yukleniyor={barkodUret.bekliyor}
            />
          )}
        </FormKarti>
        <FormKarti baslik="Fiyat ve Birim">
          <TutarAlani {...alan('satisFiyati')} />
          <SecimCipleri
            etiket="Birim"
            zorunlu
            secenekler={[...new Set([...sayilanBirimler, kart?.birim ?? 'adet'])].map((deger) => ({
              deger,
              metin: stokBirimEtiketleri[deger],
            }))}
            secili={girdi.birim}
            onSec={(birim) => islemler.birimSec(birim)}
          />
        </FormKarti>
        <FormKarti baslik="Depo ve Raf">
          <div className={s.yanYana}>
            <MetinAlani {...alan('depo')} />
            <MetinAlani {...alan('raf')} />
          </div>
        </FormKarti>
      </KayitFormKilidi>
    </FormSayfasi>
  )
}

/** Fills the internal barcode with the next number of the series. */
function useBarkodUret(form: Ozellikler['form'], onay: () => string | undefined) {
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const bildirim = useKisaBildirim()
  const [bekliyor, setBekliyor] = useState(false)
  const uret = async () => {
    // The text of a question, or undefined when there is nothing to confirm. Declining ends here,
    // before any number is requested.
    const mesaj = onay()
    if (mesaj) {
      const soru = { baslik: 'Barkod Üret', mesaj, hayir: 'Hayır', evet: 'Evet', rol: 'save' } as const
      if (!(await onaySor(overlays, soru))) return
    }
    setBekliyor(true)
    const islemler = container.read(form.notifier)
    const sonuc = await container.read(stokRepositoryProvider).sonrakiIcBarkod()
    // Reset before the result is examined, so the button is released after a failure as well. No
    // `try` is needed because the repository returns failures as a `Sonuc`.
    setBekliyor(false)
    if (sonuc instanceof Basarisiz) {
      bildirim.goster(sonuc.hata.yedek)
      return
    }
    // Puts the number into the form state only; the card itself is not written until the user
    // saves. This happens even if the screen is no longer on show, whereas the message is limited
    // to a visible one.
    islemler.barkodUretildi(sonuc.deger)
    if (router.shown) bildirim.goster(`İç barkod ${sonuc.deger} önizlendi; Kaydet ile kaydedilir.`)
  }
  return { bekliyor, calistir: () => void uret() }
}
