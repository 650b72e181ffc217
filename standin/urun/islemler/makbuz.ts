import { kendiGunu, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { CariBelgeApi } from '#product/api/api/cari_belge_api.ts'
import {
  type CariBelgeListeDTO,
  IlgiliBelgeTip,
  type KasaHareketSonucDTO,
  type TahsilatRequestDTO,
} from '#product/api/model/cari_belge.ts'
import { CariBelgeTip, CariHesapKartTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import { Ret } from '../../http/yanit.ts'
import { makbuzOlustur } from '../dunya/belgeler.ts'
import { makbuzTutari } from '../dunya/defter.ts'
import { bul, type Dunya, damgaDenetle } from '../dunya/dunya.ts'
import type { An, Hesap, Makbuz } from '../dunya/kayitlar.ts'
import { aralikta, bugun, eskidenYeniye, gunBasi, simdi } from '../dunya/zaman.ts'
import { kilitliMi } from './konaklama_iptali.ts'
import { belgeOzeti, bulunur, gerekli, gorunenAd, kurus, lira, sayfala } from './ortak.ts'
import type { Sunan } from './sunan.ts'

const paraHesabiMi = ({ kartTuru }: Hesap) =>
  kartTuru === CariHesapKartTip.Kasa || kartTuru === CariHesapKartTip.Banka

/** A document of today happens now, one of another day at its start. */
export function belgeAni(tarih: TarihSaat | undefined): An {
  const gun = kendiGunu(gerekli(tarih, 'Tarih'))
  return gun.equals(bugun()) ? simdi() : gunBasi(gun)
}

export function makbuzSatiri(dunya: Dunya, makbuz: Makbuz): CariBelgeListeDTO {
  const belgeler = makbuz.kalemler.flatMap((kalem) => kalem.belge ?? [])
  const karsiHesaplar = new Set(makbuz.kalemler.flatMap((kalem) => kalem.karsiHesap ?? []))
  const [belge] = belgeler
  const [karsiHesap] = karsiHesaplar
  return {
    ...makbuz,
    belgeTuru: makbuz.tur,
    tutar: lira(makbuzTutari(makbuz)),
    iptalMi: makbuz.iptal !== undefined,
    kilitli: kilitliMi(dunya, makbuz),
    cariHesapId: makbuz.hesap.id,
    hesapAd: gorunenAd(makbuz.hesap),
    cariHesap: makbuz.hesap,
    karsiHesapAd: karsiHesap && gorunenAd(karsiHesap),
    karsiHesapSayisi: karsiHesaplar.size,
    kaynakBelgeId: belge?.id,
    kaynakBelgeIslem: belge?.islem,
    kaynakBelgeNo: belge?.belgeNo,
    kaynakBelgeSayisi: belgeler.length,
    ilgiliTur: belge?.konaklama
      ? IlgiliBelgeTip.Konaklama
      : belge?.islem === TicariIslemTip.Satis
        ? IlgiliBelgeTip.Satis
        : IlgiliBelgeTip.Yok,
  }
}

export const makbuzBulunur = (arama: string | undefined, makbuz: Makbuz): boolean =>
  bulunur(arama, gorunenAd(makbuz.hesap), makbuz.belgeNo, makbuz.aciklama)

type MakbuzTuru = typeof CariBelgeTip.TahsilatMakbuzu | typeof CariBelgeTip.TediyeMakbuzu

function kaydet(dunya: Dunya, tur: MakbuzTuru, istek: TahsilatRequestDTO): KasaHareketSonucDTO {
  gerekli(istek.islemAnahtari, 'İşlem anahtarı')
  const hesap = bul(dunya.hesaplar, gerekli(istek.cariHesapId, 'Cari hesap'), 'Cari hesap')
  if (!istek.kalemler?.length) throw new Ret(400, 'En az bir kalem girin.')
  const kalemler = istek.kalemler.map((kalem) => {
    const tutar = kurus(kalem.tutar)
    if (tutar <= 0) throw new Ret(400, 'Tutar sıfırdan büyük olmalı.')
    const karsiHesap = bul(dunya.hesaplar.filter(paraHesabiMi), kalem.karsiHesapId, 'Kasa/banka hesabı')
    const belge = kalem.kaynakBelgeId ? bul(dunya.belgeler, kalem.kaynakBelgeId, 'Belge') : undefined
    if (belge && (belge.hesap !== hesap || dunya.defter.kalan(belge) < tutar))
      throw new Ret(
        409,
        `${belge.belgeNo} belgesinin kalan tutarı değişti. Açık borçları yenileyip tekrar deneyin.`,
      )
    return { belge, karsiHesap, tutar, aciklama: kalem.aciklama }
  })
  const islemTip = gerekli(istek.islemTip, 'Ödeme türü')
  const { aciklama } = istek
  const makbuz = makbuzOlustur(dunya, {
    tur,
    hesap,
    islemTip,
    tarih: belgeAni(istek.tarih),
    aciklama,
    kalemler,
  })
  dunya.degisti()
  const { id, damga, belgeNo, tarih, ba } = makbuz
  return {
    id,
    belgeId: id,
    damga,
    belgeNo,
    tarih,
    belgeTuru: tur,
    ba,
    tutar: lira(makbuzTutari(makbuz)),
    islemTip,
    aciklama,
  }
}

export const makbuz: Sunan<CariBelgeApi> = {
  apiCariBelgeGetAllPost(f, { dunya }) {
    const bulunan = dunya.makbuzlar.filter(
      (makbuz) =>
        (f.belgeTuru === undefined || makbuz.tur === f.belgeTuru) &&
        (f.cariHesapId === undefined || makbuz.hesap.id === f.cariHesapId) &&
        (f.islemTip === undefined || makbuz.islemTip === f.islemTip) &&
        aralikta(makbuz.tarih.toPlainDate(), f.tarihBaslangic, f.tarihBitis) &&
        makbuzBulunur(f.arama, makbuz),
    )
    return sayfala(eskidenYeniye(bulunan).reverse(), f, (makbuz) => makbuzSatiri(dunya, makbuz))
  },

  apiCariBelgeGetByIdIdGet({ id }, { dunya }) {
    const makbuz = bul(dunya.makbuzlar, id, 'Belge')
    return {
      ...makbuzSatiri(dunya, makbuz),
      damga: makbuz.damga,
      iptalNedeni: makbuz.iptal?.neden,
      iptalTarihi: makbuz.iptal?.tarih,
      hareketler: makbuz.kalemler.map((kalem) => ({
        id: kalem.id,
        cariHesapId: makbuz.hesap.id,
        cariHesapAd: gorunenAd(makbuz.hesap),
        karsiHesapId: kalem.karsiHesap?.id,
        karsiHesapAd: kalem.karsiHesap && gorunenAd(kalem.karsiHesap),
        karsiHesap: kalem.karsiHesap,
        ba: makbuz.ba,
        tarih: makbuz.tarih,
        tutar: lira(kalem.tutar),
        aciklama: kalem.aciklama,
        kaynakBelge: kalem.belge && belgeOzeti(dunya, kalem.belge),
      })),
    }
  },

  apiCariBelgeGetAcikBorclarGet({ cariHesapId }, { dunya }) {
    const hesap = bul(dunya.hesaplar, cariHesapId, 'Cari hesap')
    const { defter } = dunya
    const borclar = defter.hesap(hesap).acikBelgeler.filter((belge) => belge.islem !== TicariIslemTip.Alis)
    return {
      satirlar: borclar.map((belge) => ({
        id: belge.id,
        cariHesapId: hesap.id,
        cariHesapAd: gorunenAd(hesap),
        tarih: belge.tarih,
        vadeTarihi: gunBasi(belge.vade),
        tutar: lira(belge.tutar),
        aciklama: belge.aciklama,
        kaynakBelge: belgeOzeti(dunya, belge),
        odenen: lira(defter.odenen(belge)),
        kalan: lira(defter.kalan(belge)),
      })),
      belgeDisiBakiye: lira(defter.belgeDisi(hesap)),
    }
  },

  apiCariBelgeGetFormSecenekleriGet({ belgeTuru }, { dunya }) {
    const hesaplar = dunya.hesaplar.filter((hesap) => paraHesabiMi(hesap) && hesap.aktif)
    const ilk = (kartTuru: CariHesapKartTip) => hesaplar.find((hesap) => hesap.kartTuru === kartTuru)?.id
    return {
      paraHesaplari: hesaplar.map((hesap) => ({ ...hesap, ad: gorunenAd(hesap) })),
      varsayilanKasaHesabiId: ilk(CariHesapKartTip.Kasa),
      varsayilanBankaHesabiId: ilk(CariHesapKartTip.Banka),
      sonrakiBelgeNo: dunya.sonrakiNo(belgeTuru === CariBelgeTip.TahsilatMakbuzu ? 'TAH' : 'TED'),
    }
  },

  apiCariBelgeCreateTahsilatPost: (istek, { dunya }) => kaydet(dunya, CariBelgeTip.TahsilatMakbuzu, istek),

  apiCariBelgeCreateTediyePost: (istek, { dunya }) => kaydet(dunya, CariBelgeTip.TediyeMakbuzu, istek),

  apiCariBelgeCancelPost(istek, { dunya }) {
    const makbuz = bul(dunya.makbuzlar, istek.id, 'Belge')
    damgaDenetle(makbuz, istek.damga)
    const neden = gerekli(istek.neden, 'İptal nedeni')
    if (makbuz.iptal) throw new Ret(400, 'Bu belge zaten iptal edilmiş.')
    if (kilitliMi(dunya, makbuz)) throw new Ret(400, 'Bu belge kasa kapamasına kilitli.')
    makbuz.iptal = { neden, tarih: simdi() }
    dunya.degisti(makbuz)
  },
}
