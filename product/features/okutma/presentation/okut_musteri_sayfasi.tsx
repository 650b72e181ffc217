/*
 * Builds the sheet that follows the scan of a customer and reports one choice through onSec. The
 * rights from useIzinler decide which rows exist and whether the stays are asked for at all.
 * Balance and stays load on their own while the choices are already usable. A single stay is
 * opened directly, whereas several switch the sheet to a list, with konaklamaSecilir as the state
 * that tells the two views apart.
 */
import { useState } from 'react'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import { useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { usePageGuard } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BakiyeEtiketi } from '#common/widgets/temel/bakiye.tsx'
import { NorvaAltSayfa } from '#common/widgets/yuzey/norva_alt_sayfa.tsx'
import {
  aktifKonaklamalarGorunurProvider,
  digerCarilerGorunurProvider,
  musterilerGorunurProvider,
  satislarGorunurProvider,
  tahsilatGorunurProvider,
  yeniGirisGorunurProvider,
} from '#product/core/menu_yetkileri.ts'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { okutAcikKonaklamalarProvider, okutMusteriOzetiProvider } from '../application/okutma_provider.ts'
import type { OkutAcikKonaklama, OkutulanMusteri } from '../model/okutma_modelleri.ts'
import { HedefOzeti } from './hedef_ozeti.tsx'
import { neYapmak, SecimSatirlari } from './secim_satirlari.tsx'

type OkutMusteriSecimi =
  'kartaGit' | 'tahsilatAl' | 'acikKonaklamayaGit' | 'yeniGiris' | 'satisaEkle' | 'tekrarOkut'

/**
 * The konaklamaId comes with 'acikKonaklamayaGit' only; the other choices concern the customer as
 * a whole.
 */
export interface OkutMusteriSonucu {
  secim: OkutMusteriSecimi
  konaklamaId?: string
}

const girisMetni = ({ girisTarihi }: OkutAcikKonaklama) => `Giriş ${Bicim.tarih(girisTarihi)}`
const yerVeGiris = (konaklama: OkutAcikKonaklama) => birlestir(konaklama.yer, girisMetni(konaklama))

/**
 * Asked only when there is no stay to name. Loading and failure come first, because an empty
 * result says that the customer is not staying only once an answer is there.
 */
const neyiYok = ({ loading, hasError }: AsyncValue<unknown>) =>
  loading ? 'Yükleniyor…' : hasError ? 'Konaklamalar alınamadı' : 'Şu an konaklamıyor'

interface Ozellikler {
  musteri: OkutulanMusteri
  onSec: (sonuc: OkutMusteriSonucu) => void
}

/** Says who was scanned and asks what to do. */
export function OkutMusteriSayfasi({ musteri, onSec }: Ozellikler) {
  const izinler = useIzinler(musteri)
  const ozet = useWatch(okutMusteriOzetiProvider(musteri.id)).current
  // Without the right no provider is watched. gelenler is then undefined, which also leaves out
  // the row for stays further down.
  const gelenler = useWatchIf(izinler.konaklama ? okutAcikKonaklamalarProvider(musteri.id) : undefined)
  const konaklamalar = gelenler?.current
  const [konaklamaSecilir, setKonaklamaSecilir] = useState(false)
  // Back leads from the list of stays to the choices, as its own button does.
  usePageGuard((away) => {
    // Leaving for good and going back from the choices are let through. From the list, back is
    // answered with a function that returns to the choices and then refuses the step, so the sheet
    // stays open.
    if (away || !konaklamaSecilir) return true
    return () => {
      setKonaklamaSecilir(false)
      return false
    }
  })
  const git = (konaklamaId: string) => onSec({ secim: 'acikKonaklamayaGit', konaklamaId })
  // Spread into both views, so the main button stays the same when the list takes the place of the
  // choices.
  const tekrarOkut = { anaEtiket: 'Tekrar okut', anaEylem: () => onSec({ secim: 'tekrarOkut' }) }

  // The flag alone is not enough: if the stays are not there, the choices are shown.
  if (konaklamaSecilir && konaklamalar) {
    const satirlar = konaklamalar.map((konaklama) => ({
      baslik: konaklama.yer ?? 'Konaklama',
      altBaslik: girisMetni(konaklama),
      ikon: VyIkonlari.bed,
      sec: () => git(konaklama.konaklamaId),
    }))
    return (
      <NorvaAltSayfa
        {...tekrarOkut}
        baslik="Açık konaklama seçin"
        altBaslik={musteri.ad}
        ikincilEtiket="Geri"
        ikincilEylem={() => setKonaklamaSecilir(false)}
      >
        <SecimSatirlari satirlar={satirlar} />
      </NorvaAltSayfa>
    )
  }

  // `ilk` is undefined while loading, after an error without data and for an empty list alike;
  // gelenler tells these apart.
  const [ilk, ...digerleri] = konaklamalar ?? []
  // Reads 'undefined açık konaklama' as long as nothing has loaded, so it may be used only where
  // digerleri has entries.
  const adet = `${konaklamalar?.length} açık konaklama`
  // A missing right leaves a false or undefined entry in the array instead of a row. The row for
  // stays is there as soon as they are watched, but has no action until a stay is known: one stay
  // opens at once, while two or more lead to the list. A debt is named only for a balance above 0,
  // so at zero, in credit or before the balance arrives the row says 'Müşteri hazır'.
  const satirlar = [
    izinler.kart && {
      baslik: musteri.tur === 'musteri' ? 'Müşteri kartına git' : 'Cari kartına git',
      altBaslik: 'Görüntüle, düzenle',
      ikon: AppIcons.kart,
      sec: () => onSec({ secim: 'kartaGit' }),
    },
    izinler.tahsilat && {
      baslik: 'Tahsilat al',
      altBaslik: ozet && ozet.bakiye.kurus > 0 ? `Kalan borç ${Bicim.para(ozet.bakiye)}` : 'Müşteri hazır',
      ikon: AppIcons.tahsilat,
      sec: () => onSec({ secim: 'tahsilatAl' }),
    },
    // It stands there from the start: no other row may move away under the finger.
    gelenler && {
      baslik: 'Açık konaklamaya git',
      altBaslik: ilk ? (digerleri.length > 0 ? `${adet} · seçilecek` : yerVeGiris(ilk)) : neyiYok(gelenler),
      ikon: VyIkonlari.bed,
      sec: ilk && (() => (digerleri.length > 0 ? setKonaklamaSecilir(true) : git(ilk.konaklamaId))),
    },
    izinler.giris && {
      baslik: 'Yeni giriş',
      altBaslik: ilk ? 'Açık konaklaması var · müşteri hazır' : 'Müşteri hazır',
      ikon: VyIkonlari.yeniGiris,
      sec: () => onSec({ secim: 'yeniGiris' }),
    },
    izinler.satis && {
      baslik: 'Satışa ekle',
      altBaslik: 'Yeni satış · müşteri hazır',
      ikon: AppIcons.satis,
      sec: () => onSec({ secim: 'satisaEkle' }),
    },
  ]
  // While the stays are unknown this already says that there are none, so the summary below shows
  // it only once konaklamalar is set.
  const konaklamaSatiri = ilk ? (digerleri.length > 0 ? adet : yerVeGiris(ilk)) : 'Açık konaklaması yok'
  return (
    <NorvaAltSayfa {...tekrarOkut} baslik="Okunan müşteri" ikincilEtiket="Kapat">
      <HedefOzeti
        ikon={AppIcons.musteri}
        ad={musteri.ad}
        satirlar={[musteri.hesapKodu, konaklamalar && konaklamaSatiri]}
      >
        {ozet && <BakiyeEtiketi bakiye={ozet.bakiye} gecikmis={ozet.vadesiGecen.kurus > 0} />}
      </HedefOzeti>
      <SecimSatirlari
        baslik={neYapmak}
        satirlar={satirlar}
        bosMesaj="Bu müşteri için yetkiniz olan bir işlem yok."
      />
    </NorvaAltSayfa>
  )
}

/**
 * Every right is watched whatever the kind of account, as hooks must run in the same order on each
 * render.
 */
function useIzinler({ tur }: OkutulanMusteri) {
  const musteriler = useWatch(musterilerGorunurProvider)
  const digerleri = useWatch(digerCarilerGorunurProvider)
  const tahsilat = useWatch(tahsilatGorunurProvider)
  const satis = useWatch(satislarGorunurProvider)
  const giris = useWatch(yeniGirisGorunurProvider)
  const konaklama = useWatch(aktifKonaklamalarGorunurProvider)
  const musteriMi = tur === 'musteri'
  // The right to the card is the base for the rest. For a 'diger' account it follows digerleri;
  // collecting and selling need it as well as their own right, and a new check-in and the stays
  // are out in any case.
  const kart = musteriMi ? musteriler : digerleri
  return {
    kart,
    tahsilat: kart && tahsilat,
    satis: kart && satis,
    giris: musteriMi && giris,
    // A stay is shown on its customer's card.
    konaklama: musteriMi && kart && konaklama,
  }
}
