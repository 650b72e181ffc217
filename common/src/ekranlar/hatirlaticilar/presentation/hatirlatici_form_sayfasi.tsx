/*
 * Draws the form that creates, edits or deletes a reminder or note, and sees a save through to its
 * end. The values live in hatirlaticiFormuProvider and the progress of the save in
 * hatirlaticiKayitProvider; useKayitCercevesi ties both to the frame and the bottom bar. Once the
 * stage is 'tamam', bitir uploads the waiting files to the id the save returned, keeps the failed
 * ones in yuklenemeyenEklerProvider and leaves the page. When that record is next opened here,
 * useKalanEkler puts them back into the form.
 */
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react'
import { alandaki } from '#common/core/kayit/alan_hatasi.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { AcilirSecim } from '#common/widgets/alan/acilir_secim.tsx'
import { etiketSecenekleri } from '#common/widgets/alan/etiket_secenekleri.ts'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import type { SecilenDosya } from '#common/widgets/dosya/dosya_secici.ts'
import { FormAltCubugu } from '#common/widgets/kayit/form_alt_cubugu.tsx'
import { useKayitCercevesi } from '#common/widgets/kayit/kayit_cercevesi.ts'
import { KayitKabugu } from '#common/widgets/kayit/kayit_kabugu.tsx'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { NorvaSegment } from '#common/widgets/temel/norva_segment.tsx'
import { onaySor } from '#common/widgets/yuzey/diyalog.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { ekranYapilandirmasiProvider } from '../../ekran_yapilandirmasi.ts'
import { MusteriGorurUyarisi } from '../../ortak/musteri_gorur_uyarisi.tsx'
import { ekKaydiProvider, yuklenemeyenEklerProvider } from '../application/ek_kaydi.ts'
import { hatirlaticiSil } from '../application/hatirlatici_degisiklikleri.ts'
import {
  formHatasi,
  formIstegi,
  type HatirlaticiFormu,
  hatirlaticiFormuProvider,
} from '../application/hatirlatici_formu.ts'
import { hatirlaticiKayitProvider } from '../application/hatirlatici_kaydi.ts'
import { duzenlenenKayitProvider } from '../application/hatirlatici_provider.ts'
import { kimGorsunEtiketleri } from '../model/hatirlatici_modelleri.ts'
import type { AcilanHatirlatici } from '../model/hatirlatici_turu.ts'
import { EklerBolumu } from './ekler_bolumu.tsx'
import { useFormEkleri } from './form_ekleri.ts'
import s from './hatirlatici_formu.module.css'
import { TekrarSecimi, ZamanSecimi } from './zaman_secimi.tsx'

const turSecenekleri = [
  ['hatirlatici', 'Hatırlatıcı'],
  ['not', 'Not'],
] as const

/**
 * The id is left out because it is taken from kayit, so the two cannot disagree.
 */
interface Ozellikler extends Omit<AcilanHatirlatici, 'id'> {
  baslik: string
  /** The stored record as it is now. */
  kayit?: HatirlaticiFormu['kayit']
}

export function HatirlaticiFormSayfasi({ baslik, tur, kayit, musteriyeGorunur = false }: Ozellikler) {
  const id = kayit?.id
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const bildirim = useKisaBildirim()
  const { rotalar } = useWatch(ekranYapilandirmasiProvider)
  const [siliniyor, setSiliniyor] = useState(false)
  // A number above 0 in ekKaydiProvider counts as busy, just as a running delete does.
  const mesgul = useWatch(ekKaydiProvider) > 0 || siliniyor
  // Keyed by the type the page was opened with. The segment changes only form.tur, so the same
  // form state stays in use and nothing typed is lost by switching.
  const provider = hatirlaticiFormuProvider({ tur, id, musteriyeGorunur })
  const kayitProvider = hatirlaticiKayitProvider(id)
  // Files follow once the record is there.
  const dosyaBekliyor = container.read(provider).bekleyenler.length > 0
  const cerceve = useKayitCercevesi({
    form: provider,
    rota: rotalar.hatirlaticiFormu({ id, tur, musteriyeGorunur }),
    acilan: id === undefined ? undefined : duzenlenenKayitProvider({ tur, id }),
    kayit: kayitProvider,
    belirsizMesaji: `Kayıt gönderilmiş olabilir; Hatırlatıcılar listesinden kontrol edin.${dosyaBekliyor ? ' Dosyalar yüklenmedi; kaydı açıp yeniden ekleyin.' : ''}`,
    liste: rotalar.hatirlaticilar,
    mesgul,
  })
  const form = useWatch(provider)
  const islemler = container.read(provider.notifier)
  const { asama, istek, sonuc, uyari } = useWatch(kayitProvider)
  const [hata, setHata] = useState<string>()
  // Any stage but 'duzenleniyor' locks the form, so the values cannot change while a save is under
  // way, has an unknown outcome or is done and its files are still being uploaded.
  const kilitli = mesgul || asama !== 'duzenleniyor' || form.dosyaSeciliyor

  // Field errors stay hidden until form.denendi is set. From then on they are worked out from the
  // current values at each render, so a corrected field loses its error by itself.
  const gosterilen = form.denendi ? formHatasi(form) : undefined

  const hataGoster = (mesaj: string | undefined) => {
    // A new message takes the place of the save's own error. Clearing with undefined touches only
    // the local message.
    if (mesaj) container.read(kayitProvider.notifier).hatayiKaldir()
    setHata(mesaj)
  }
  const degistir = (alanlar: Partial<HatirlaticiFormu>) => {
    hataGoster(undefined)
    islemler.degistir(alanlar)
  }
  // Gets the same provider as the fields, so the file queue and the typed values are parts of one
  // form state.
  const ekler = useFormEkleri({ form: provider, kayit, hataGoster })
  useKalanEkler(id, (kalanlar) => islemler.degistir({ bekleyenler: kalanlar }))

  // As an effect event it sees the latest form, ekler and uyari without these being dependencies
  // of the effect below. As dependencies they would run the effect again during the upload, which
  // itself changes the form, and the files would be sent twice.
  const bitir = useEffectEvent(async (sonuc: string) => {
    if (uyari) bildirim.goster(uyari)
    const kalanlar = await ekler.yukle({ tur: form.tur, id: sonuc })
    // Must come before the page is left, since the queue of this form is not what the next one
    // reads. An empty list is stored as well and so replaces older leftovers of the same record.
    container.read(yuklenemeyenEklerProvider).set(sonuc, kalanlar)
    if (kalanlar.length > 0) {
      // The record itself is saved at this point, so the message says so and names only the files
      // as failed. The plain success message below is held back when uyari has already been shown.
      const ne = kayit ? 'Kayıt güncellendi' : 'Kayıt oluşturuldu'
      bildirim.goster(`${ne}; ${kalanlar.length} dosya yüklenemedi. Kaydı açıp yeniden ekleyin.`)
    } else if (!uyari) bildirim.goster(form.tur === 'not' ? 'Not kaydedildi.' : 'Hatırlatıcı kaydedildi.')
    // The request travels back with the navigation; HatirlaticilarEkrani awaits it from its push
    // to choose the tab and filter that show the record.
    router.popOrGo(rotalar.hatirlaticilar, istek)
  })
  useEffect(() => {
    if (asama === 'tamam' && sonuc) void bitir(sonuc)
  }, [asama, sonuc])

  const sil = async (silinen: NonNullable<typeof kayit>) => {
    const onay = await onaySor(overlays, {
      baslik: silinen.tur === 'not' ? 'Not silinsin mi?' : 'Hatırlatıcı silinsin mi?',
      mesaj: 'Bu işlem geri alınamaz.',
      evet: 'Sil',
      rol: 'delete',
    })
    if (!onay) return
    // Set only after the confirmation, so a cancelled dialog leaves the form as it was.
    setSiliniyor(true)
    const mesaj = await hatirlaticiSil(container, silinen)
    setSiliniyor(false)
    // An undefined mesaj means the record is gone: it clears the old message here and closes the
    // page below. With a text the page stays open and shows it.
    hataGoster(mesaj)
    if (mesaj === undefined) cerceve.kapat()
  }

  return (
    <KayitKabugu {...cerceve} baslik={baslik} carpi>
      <FormSayfasi
        altCubuk={<FormAltCubugu {...cerceve} mesaj={hata} istek={kilitli ? undefined : formIstegi(form)} />}
      >
        <fieldset disabled={kilitli}>
          {!kayit && (
            <NorvaSegment
              secenekler={turSecenekleri}
              secili={form.tur}
              onChanged={(tur) => degistir({ tur })}
            />
          )}
          <Alanlar
            form={form}
            hata={gosterilen}
            musteriyeGorunur={musteriyeGorunur}
            onDegisti={degistir}
            ekler={<EklerBolumu {...ekler} form={form} />}
          />
          {kayit?.benimMi && (
            <div>
              <NorvaButton
                etiket="Sil"
                rol="delete"
                ikon={AppIcons.delete}
                yukleniyor={siliniyor}
                onPressed={() => void sil(kayit)}
              />
            </div>
          )}
        </fieldset>
      </FormSayfasi>
    </KayitKabugu>
  )
}

interface AlanOzellikleri {
  form: HatirlaticiFormu
  hata: ReturnType<typeof formHatasi>
  musteriyeGorunur: boolean
  onDegisti: (alanlar: Partial<HatirlaticiFormu>) => void
  ekler: ReactNode
}

/**
 * Keeps no state of its own. Each field sends up just what it changed, for example { baslik }, and
 * the parent merges that into the form. The time and repeat fields exist only for a reminder, but
 * switching to a note merely hides them; their values stay in the form.
 */
function Alanlar({ form, hata, musteriyeGorunur, onDegisti, ekler }: AlanOzellikleri) {
  return (
    <NorvaCard>
      <div className={s.sutun}>
        <MetinAlani
          etiket="Başlık"
          zorunlu
          enFazla={200}
          kayitli={form.kayit?.girdi.baslik}
          deger={form.baslik}
          onDegisti={(baslik) => onDegisti({ baslik })}
          hata={alandaki(hata, 'baslik')}
        />
        {form.tur === 'hatirlatici' && (
          <ZamanSecimi secili={form} onSec={onDegisti} hata={alandaki(hata, 'zaman')} />
        )}
        <div className={s.yanyana}>
          {form.tur === 'hatirlatici' && (
            <TekrarSecimi secili={form.tekrar} onDegisti={(tekrar) => onDegisti({ tekrar })} />
          )}
          {/* Set to "Yalnız ben", somebody else's would be gone for whoever has set it. */}
          {!musteriyeGorunur && form.kayit?.benimMi !== false && (
            <AcilirSecim
              etiket="Kim görsün"
              secenekler={etiketSecenekleri(kimGorsunEtiketleri)}
              secili={form.gorunurluk}
              onDegisti={(gorunurluk) => onDegisti({ gorunurluk })}
            />
          )}
        </div>
        {musteriyeGorunur && <MusteriGorurUyarisi />}
        <MetinAlani
          etiket="Açıklama"
          satirlar={[3, 6]}
          enFazla={musteriyeGorunur ? 4000 : undefined}
          kayitli={form.kayit?.girdi.aciklama}
          deger={form.aciklama}
          onDegisti={(aciklama) => onDegisti({ aciklama })}
        />
        {ekler}
      </div>
    </NorvaCard>
  )
}

/** Puts the files into the form that did not reach the record the last time. Whoever leaves them now has seen them. */
function useKalanEkler(kayitId: string | undefined, ekle: (kalanlar: readonly SecilenDosya[]) => void): void {
  // Read and not watched: the collection is changed in place, and taking files out of it needs no
  // new render.
  const kalanlar = useContainer().read(yuklenemeyenEklerProvider)
  const bekleyenleriEkle = useEffectEvent(ekle)
  useEffect(() => {
    const bekleyen = kayitId === undefined ? undefined : kalanlar.get(kayitId)
    // Covers a new record, a record without an entry and the empty list that bitir stores when
    // every file arrived.
    if (!kayitId || !bekleyen?.length) return
    // Taken out before being handed over, so the files enter a form once; a second run of the
    // effect finds nothing.
    kalanlar.delete(kayitId)
    bekleyenleriEkle(bekleyen)
  }, [kalanlar, kayitId])
}
