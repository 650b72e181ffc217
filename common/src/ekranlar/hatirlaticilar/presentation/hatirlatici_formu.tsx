/*
 * Keeps the fields of a reminder or note in component state and drives creating, updating and
 * deleting it. kaydet checks the input, then either starts a creation or updates the stored
 * record. A creation is finished by the listeners on hatirlaticiKayitProvider and
 * notKayitProvider, which deal with the files and then leave; an update or delete leaves from its
 * own method. The stage and shared error in the bottom bar come from formDurumuProvider, while
 * messages raised here are kept in hata.
 */
import { useState } from 'react'
import type { KayitDurumu } from '#common/core/kayit/kayit_durumu.ts'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { useContainer, useListen, useWatch } from '#common/platform/durum/react.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { AcilirSecim } from '#common/widgets/alan/acilir_secim.tsx'
import { MetinAlani } from '#common/widgets/alan/metin_alani.tsx'
import { useYarimForm } from '#common/widgets/kayit/yarim_form.ts'
import { FormSayfasi } from '#common/widgets/sayfa/form_sayfasi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { NorvaCard } from '#common/widgets/temel/norva_card.tsx'
import { NorvaSegment } from '#common/widgets/temel/norva_segment.tsx'
import { onaySor } from '#common/widgets/yuzey/diyalog.tsx'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import { MusteriGorurUyarisi } from '../../ortak/musteri_gorur_uyarisi.tsx'
import { formDurumuProvider, formKilitliMi, hatalariKaldir } from '../application/form_durumu.ts'
import {
  duzenlemeKaydiProvider,
  hatirlaticiKayitProvider,
  notKayitProvider,
} from '../application/hatirlatici_kaydi.ts'
import {
  type HatirlaticiDuzenleme,
  type HatirlaticiGirdisi,
  type KimGorsun,
  kimGorsunEtiketleri,
  type NotDuzenleme,
} from '../model/hatirlatici_modelleri.ts'
import { tekrarsiz } from '../model/hatirlatici_tekrari.ts'
import type { HatirlaticiTuru } from '../model/hatirlatici_turu.ts'
import { type HizliZaman, hizliZamanHesapla } from '../model/hizli_zaman.ts'
import { EklerBolumu } from './ekler_bolumu.tsx'
import type { FormCikisi } from './form_cikisi.ts'
import { useFormEkleri } from './form_ekleri.ts'
import { FormEylemleri } from './form_eylemleri.tsx'
import s from './hatirlatici_formu.module.css'
import { TekrarSecimi, ZamanSecimi } from './zaman_secimi.tsx'

const turSecenekleri = [
  ['hatirlatici', 'Hatırlatıcı'],
  ['not', 'Not'],
] as const
/**
 * Object.entries types its keys as plain strings, hence the cast back to KimGorsun. The options
 * appear in the order of the label object.
 */
const gorunurlukSecenekleri = Object.entries(kimGorsunEtiketleri).map(([deger, metin]) => ({
  deger: deger as KimGorsun,
  metin,
}))

interface Ozellikler {
  tur: HatirlaticiTuru
  /** Absent while a new record is made. */
  kayit?: HatirlaticiDuzenleme | NotDuzenleme
  musteriyeGorunur?: boolean
  cikis: FormCikisi
}

/**
 * A function and not a constant, so that simdi() is read when a form opens and not when the module
 * loads.
 */
const yeniGirdi = (): HatirlaticiGirdisi => ({
  baslik: '',
  aciklama: '',
  zaman: hizliZamanHesapla('birSaat', simdi()),
  tekrar: tekrarsiz,
  gorunurluk: 'yalnizBen',
})

export function HatirlaticiFormu({ tur: ilkTur, kayit, musteriyeGorunur = false, cikis }: Ozellikler) {
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const bildirim = useKisaBildirim()
  const durum = useWatch(formDurumuProvider)
  // The prop only gives the first value; afterwards the segment decides, and only while a new
  // record is made.
  const [tur, setTur] = useState(ilkTur)
  // The later spread wins: a stored 'yalnizBen' becomes 'isletme' when musteriyeGorunur is true.
  // The visibility field is hidden in that case, so this is where the value is settled. With false
  // the spread adds nothing.
  const [girdi, setGirdi] = useState<HatirlaticiGirdisi>(() => ({
    ...(kayit?.girdi ?? yeniGirdi()),
    ...(musteriyeGorunur && { gorunurluk: 'isletme' }),
  }))
  // Must name the same choice as yeniGirdi, or the marked button and the preset time would
  // disagree. A stored record opens with no quick choice marked.
  const [hizliZaman, setHizliZaman] = useState<HizliZaman | undefined>(kayit ? undefined : 'birSaat')
  const [hata, setHata] = useState<string>()

  // Errors live in two places, and the bar shows hata ?? durum.hata. Clearing only the local one
  // would bring an old shared error back into view.
  const hatalariSil = () => {
    hatalariKaldir(container)
    setHata(undefined)
  }
  const degistir = (alanlar: Partial<HatirlaticiGirdisi>) => {
    hatalariSil()
    // Merges into the latest state and not into the one of this render, so two changes in quick
    // succession both survive.
    setGirdi((onceki) => ({ ...onceki, ...alanlar }))
  }
  const zamanSec = (zaman: Temporal.PlainDateTime, hizli?: HizliZaman) => {
    if (hizli) hatalariSil()
    // A time that comes without hizli takes the mark off the quick choice, so no button claims a
    // time that is no longer the one set.
    setHizliZaman(hizli)
    setGirdi((onceki) => ({ ...onceki, zaman }))
  }
  const ekler = useFormEkleri({ kayit, hataGoster: setHata, hatalariSil })
  const kilitli = formKilitliMi(durum) || ekler.seciliyor
  // Files are represented by their names, so adding or removing one alters this value just as
  // typing does. While the form is locked it is undefined.
  useYarimForm(() => (kilitli ? undefined : [girdi, ekler.bekleyenler.map(({ ad }) => ad)]))

  const kaydet = async () => {
    // A new reminder needs a time, and a stored one that has a time cannot lose it. A stored
    // reminder without a time can still be saved without one.
    const zamanGerekli = tur === 'hatirlatici' && (!kayit || kayit.girdi.zaman)
    // The title is checked first, so with both missing only its message appears. A title of
    // nothing but spaces counts as missing, though the text itself is passed on untrimmed.
    const eksik = !girdi.baslik.trim()
      ? 'Başlık zorunludur.'
      : zamanGerekli && !girdi.zaman
        ? 'Zaman seçin.'
        : undefined
    // Set even when nothing is missing, which removes the message of an earlier attempt.
    setHata(eksik)
    if (eksik) return
    if (!kayit) {
      // The state still holds the time preset by yeniGirdi or chosen before switching to a note,
      // so it is dropped here.
      if (tur === 'not')
        await container.read(notKayitProvider.notifier).kaydet({ ...girdi, zaman: undefined })
      else await container.read(hatirlaticiKayitProvider.notifier).kaydet(girdi)
      // Leaving is not done here for a new record; olusunca does it when the stage turns to
      // 'tamam'.
      return
    }
    // Files that failed before get another chance while there still is a form to show them in.
    if ((await ekler.yukle(kayit.tur, kayit.id)) > 0) return
    const islemler = container.read(duzenlemeKaydiProvider.notifier)
    const oldu =
      kayit.tur === 'not'
        ? await islemler.notGuncelle(kayit, girdi)
        : await islemler.hatirlaticiGuncelle(kayit, girdi)
    // The form may have gone while the update was running; without the check don would still
    // navigate.
    if (oldu && router.mounted) cikis.don()
  }

  // The outer call fixes the type for each provider, so the files go to the kind of record that
  // was really saved, whatever tur holds by then. Stages other than 'tamam' are ignored, and a
  // result without an id leaves with no upload.
  const olusunca = (yeniTur: HatirlaticiTuru) => async (yeni: KayitDurumu<HatirlaticiGirdisi, string>) => {
    if (yeni.asama !== 'tamam') return
    const kalan = yeni.sonuc === undefined ? 0 : await ekler.yukle(yeniTur, yeni.sonuc)
    if (kalan > 0) {
      bildirim.goster(`Kayıt oluşturuldu; ${kalan} dosya yüklenemedi. Kaydı açıp yeniden ekleyin.`)
    }
    // Leaves even if files failed: the record exists by now, and since kayit is still undefined,
    // saving again from this form would create a second one.
    if (router.mounted) cikis.don()
  }
  // Both providers are listened to all the time, because the segment can change tur after the
  // first render.
  useListen(hatirlaticiKayitProvider, olusunca('hatirlatici'))
  useListen(notKayitProvider, olusunca('not'))

  const sil = async (silinen: HatirlaticiDuzenleme | NotDuzenleme) => {
    const onay = await onaySor(overlays, {
      baslik: silinen.tur === 'not' ? 'Not silinsin mi?' : 'Hatırlatıcı silinsin mi?',
      mesaj: 'Bu işlem geri alınamaz.',
      evet: 'Sil',
      rol: 'delete',
    })
    // The dialog is awaited, so the form can be gone by the time it is answered; then nothing is
    // deleted.
    if (!onay || !router.mounted) return
    const islemler = container.read(duzenlemeKaydiProvider.notifier)
    const oldu = await (silinen.tur === 'not' ? islemler.notSil(silinen) : islemler.hatirlaticiSil(silinen))
    if (oldu && router.mounted) cikis.don()
  }

  return (
    <FormSayfasi
      altCubuk={
        <FormEylemleri
          asama={durum.asama}
          hata={hata ?? durum.hata}
          onKaydet={kilitli ? undefined : () => void kaydet()}
          cikis={cikis}
        />
      }
    >
      <fieldset disabled={kilitli}>
        {!kayit && (
          <NorvaSegment
            secenekler={turSecenekleri}
            secili={tur}
            onChanged={(yeni) => {
              // An error about the former type, such as a missing time, would make no sense for
              // the new one.
              hatalariSil()
              setTur(yeni)
            }}
          />
        )}
        <NorvaCard>
          <div className={s.sutun}>
            <MetinAlani
              etiket="Başlık"
              zorunlu
              enFazla={200}
              deger={girdi.baslik}
              onDegisti={(baslik) => degistir({ baslik })}
            />
            {tur === 'hatirlatici' && <ZamanSecimi zaman={girdi.zaman} hizli={hizliZaman} onSec={zamanSec} />}
            <div className={s.yanyana}>
              {tur === 'hatirlatici' && (
                <TekrarSecimi secili={girdi.tekrar} onDegisti={(tekrar) => degistir({ tekrar })} />
              )}
              {!musteriyeGorunur && (
                <AcilirSecim
                  etiket="Kim görsün"
                  secenekler={gorunurlukSecenekleri}
                  secili={girdi.gorunurluk}
                  onDegisti={(gorunurluk) => degistir({ gorunurluk })}
                />
              )}
            </div>
            {musteriyeGorunur && <MusteriGorurUyarisi />}
            <MetinAlani
              etiket="Açıklama"
              satirlar={[3, 6]}
              enFazla={musteriyeGorunur ? 4000 : undefined}
              deger={girdi.aciklama}
              onDegisti={(aciklama) => degistir({ aciklama })}
            />
            <EklerBolumu {...ekler} />
          </div>
        </NorvaCard>
        {kayit?.benimMi && (
          <div>
            <NorvaButton etiket="Sil" rol="delete" ikon={AppIcons.delete} onPressed={() => void sil(kayit)} />
          </div>
        )}
      </fieldset>
    </FormSayfasi>
  )
}
