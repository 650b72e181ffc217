import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { AlisBelgeApi } from '#product/api/api/alis_belge_api.ts'
import type { SatisBelgeApi } from '#product/api/api/satis_belge_api.ts'
import {
  CariBATip,
  CariBelgeTip,
  CariHesapKartTip,
  CariIslemTip,
  MenuEnum,
  RowStateTip,
  TicariIslemTip,
} from '#product/api/model/ortak.ts'
import {
  MaliKalemTipi,
  type SatisBelgeCreateDTO,
  type SatisBelgeGetAllByFilterDTO,
  type SatisBelgeKaydetVeOdemeAlDTO,
  type SatisBelgeOzetFiltreDTO,
  type SatisBelgeUpdateDTO,
  type SatisHareketCreateDTO,
  type SatisHesaplaDTO,
  TicariBelgeOdemeDurumu,
} from '#product/api/model/ticari_belge.ts'
import { Ret } from '../../http/yanit.ts'
import { belgeHesapla, satirTutari, ticariBelgeOlustur } from '../dunya/belgeler.ts'
import { bul, type Dunya, damgaDenetle } from '../dunya/dunya.ts'
import type { BelgeSatiri, Gun, TicariBelge } from '../dunya/kayitlar.ts'
import { miktarTopla } from '../dunya/stok_defteri.ts'
import { aralikta, eskidenYeniye, gunBasi, simdi } from '../dunya/zaman.ts'
import { menuIste } from '../yetkiler.ts'
import { bagliMakbuz, bagliMakbuzlar, kilitliMi } from './konaklama_iptali.ts'
import { belgeAni, odemeYaz } from './makbuz.ts'
import {
  bulunur,
  gerekli,
  gorunenAd,
  gunOku,
  iptalNedeni,
  kurus,
  lira,
  sayfala,
  topla,
  uzunlukDenetle,
} from './ortak.ts'
import type { Sunan } from './sunan.ts'

type Islem = typeof TicariIslemTip.Satis | typeof TicariIslemTip.Alis
type Satir = Omit<BelgeSatiri, 'id' | 'damga'> & Partial<Pick<BelgeSatiri, 'id' | 'damga'>>

/** Purchases send the supplier's own number too; all else is alike. */
type Yazilan<T> = T & { readonly saticiBelgeNo?: string }

function belgeBul(dunya: Dunya, islem: Islem, id: string | undefined): TicariBelge {
  const belgeler = dunya.belgeler.filter((belge) => belge.islem === islem)
  return bul(belgeler, id, islem === TicariIslemTip.Satis ? 'Satış belgesi' : 'Alım belgesi')
}

function satirOku(dunya: Dunya, satir: SatisHareketCreateDTO, islem: Islem, eski?: BelgeSatiri): Satir {
  const stok = satir.stokId ? bul(dunya.stoklar, satir.stokId, 'Stok kartı') : undefined
  if (!stok && (islem === TicariIslemTip.Alis || !satir.aciklama))
    throw new Ret(400, 'Her satırda stok kartı seçin.')
  if (stok && !stok.aktif && stok !== eski?.stok) throw new Ret(400, `${stok.ad} pasif; satıra yazılamaz.`)
  const miktar = gerekli(satir.miktar, 'Miktar')
  if (miktar <= 0 || miktar !== miktarTopla([miktar]))
    throw new Ret(400, 'Miktar sıfırdan büyük olmalı ve en fazla üç ondalığı olabilir.')
  uzunlukDenetle(satir.aciklama, 1000, 'Satır açıklaması')
  return { ...eski, stok, aciklama: satir.aciklama, miktar, birimFiyat: kurus(satir.birimFiyat) }
}

/** The lines as a request leaves them: stored ones that it does not mention, or calls unchanged, stay as they are. */
function satirlariOku(
  dunya: Dunya,
  istenen: readonly SatisHareketCreateDTO[] = [],
  islem: Islem,
  eskiler: readonly BelgeSatiri[] = [],
): Satir[] {
  const yeniler = istenen.filter((satir) => gerekli(satir.rowState, 'Satır durumu') === RowStateTip.Added)
  const anilan = new Map(
    istenen.filter((satir) => !yeniler.includes(satir)).map((satir) => [satir.id, satir]),
  )
  if (yeniler.some((satir) => satir.id) || yeniler.length + anilan.size < istenen.length)
    throw new Ret(400, 'Satırların kimlikleri durumlarına uymuyor.')
  for (const id of anilan.keys()) bul(eskiler, id, 'Satır')
  const kalanlar = eskiler.flatMap((eski): Satir[] => {
    const satir = anilan.get(eski.id)
    if (!satir || satir.rowState === RowStateTip.Unchanged) return [eski]
    damgaDenetle(eski, satir.damga)
    if (satir.rowState === RowStateTip.Deleted) return []
    return [{ ...satirOku(dunya, satir, islem, eski), damga: undefined }]
  })
  return [...kalanlar, ...yeniler.map((satir) => satirOku(dunya, satir, islem))]
}

function maliKalemOku(kalemler: SatisHesaplaDTO['maliKalemler'] = []): { iskonto: number; kdvOrani: number } {
  const bulunan = (tipi: MaliKalemTipi) => kalemler.find((kalem) => kalem.tipi === tipi)
  const kdvOrani = gerekli(bulunan(MaliKalemTipi.Kdv)?.oran, 'KDV oranı')
  if (kdvOrani < 0 || kdvOrani > 100) throw new Ret(400, 'KDV oranı 0 ile 100 arasında olmalı.')
  return { iskonto: kurus(gerekli(bulunan(MaliKalemTipi.Iskonto)?.tutar, 'İskonto')), kdvOrani }
}

const satirYaz = (satir: Satir, i: number) => ({
  id: satir.id,
  damga: satir.damga,
  siraNo: i + 1,
  stokId: satir.stok?.id,
  stokKod: satir.stok?.kod,
  stokAd: satir.stok?.ad,
  stok: satir.stok && { ...satir.stok, satisFiyati: lira(satir.stok.satisFiyati) },
  aciklama: satir.aciklama,
  miktar: satir.miktar,
  birimFiyat: lira(satir.birimFiyat),
  tutar: lira(satirTutari(satir)),
})

function hesapYaz(satirlar: readonly Satir[], iskonto: number, kdvOrani: number) {
  const { araTutar, matrah, kdv, tutar } = belgeHesapla(satirlar, iskonto, kdvOrani)
  return {
    araTutar: lira(araTutar),
    tutar: lira(tutar),
    hareketler: satirlar.map(satirYaz),
    maliKalemler: [
      { tipi: MaliKalemTipi.Iskonto, siraNo: 1, matrah: lira(araTutar), tutar: lira(iskonto) },
      { tipi: MaliKalemTipi.Kdv, siraNo: 2, oran: kdvOrani, matrah: lira(matrah), tutar: lira(kdv) },
    ],
  }
}

function listeSatiri(dunya: Dunya, belge: TicariBelge) {
  const { hesap } = belge
  return {
    id: belge.id,
    belgeNo: belge.belgeNo,
    saticiBelgeNo: belge.saticiBelgeNo,
    cariHesapId: hesap.id,
    cariHesapKodu: hesap.hesapKodu,
    cariHesapAdi: gorunenAd(hesap),
    kartTuru: hesap.kartTuru,
    cariHesap: hesap,
    tarih: belge.tarih,
    vadeTarihi: gunBasi(belge.vade),
    tutar: lira(belge.tutar),
    odenen: lira(dunya.defter.odenen(belge)),
    kalanTutar: lira(dunya.defter.kalan(belge)),
    iptalMi: belge.iptal !== undefined,
  }
}

function suzulen(dunya: Dunya, islem: Islem, f: SatisBelgeOzetFiltreDTO): TicariBelge[] {
  const bulunan = dunya.belgeler.filter(
    (belge) =>
      belge.islem === islem &&
      (f.cariHesapId === undefined || belge.hesap.id === f.cariHesapId) &&
      aralikta(belge.tarih.toPlainDate(), f.tarihBaslangic, f.tarihBitis) &&
      bulunur(f.arama, belge.belgeNo, belge.saticiBelgeNo, gorunenAd(belge.hesap), belge.aciklama),
  )
  return eskidenYeniye(bulunan).reverse()
}

const vadesi = (vade: TarihSaat | undefined, tarih: Gun): Gun => (vade ? gunOku(vade, 'Vade') : tarih)

/** The accounts that trade documents may name. */
const ticariKartlar: CariHesapKartTip[] = [
  CariHesapKartTip.Musteri,
  CariHesapKartTip.Satici,
  CariHesapKartTip.Diger,
]

/** The total that a document comes to, or a refusal of lines that add up to none. */
function toplamDenetle(satirlar: readonly Satir[], iskonto: number, kdvOrani: number): number {
  if (satirlar.length === 0) throw new Ret(400, 'En az bir satır ekleyin.')
  const { araTutar, tutar } = belgeHesapla(satirlar, iskonto, kdvOrani)
  if (iskonto > araTutar) throw new Ret(400, 'İskonto ara toplamdan büyük olamaz.')
  return tutar
}

/** A new document, checked but not yet stored. */
function belgeTaslagi(dunya: Dunya, islem: Islem, istek: Yazilan<SatisBelgeCreateDTO> | undefined) {
  const { cariHesapId, tarih, vadeTarihi, aciklama, hareketler, saticiBelgeNo } = istek ?? {}
  if (islem === TicariIslemTip.Alis) gerekli(istek?.islemAnahtari, 'İşlem anahtarı')
  const hesap = bul(dunya.hesaplar, gerekli(cariHesapId, 'Cari hesap'), 'Cari hesap')
  if (!hesap.aktif || !ticariKartlar.includes(hesap.kartTuru))
    throw new Ret(400, `${gorunenAd(hesap)} hesabına bu belge kesilemez.`)
  uzunlukDenetle(aciklama, 500, 'Açıklama')
  const satirlar = satirlariOku(dunya, hareketler, islem)
  const { iskonto, kdvOrani } = maliKalemOku(istek?.maliKalemler)
  const an = belgeAni(tarih)
  const vade = vadesi(vadeTarihi, an.toPlainDate())
  const tutar = toplamDenetle(satirlar, iskonto, kdvOrani)
  const belge = { islem, hesap, tarih: an, vade, aciklama, saticiBelgeNo, satirlar, iskonto, kdvOrani }
  return { belge, tutar }
}

function olustur(dunya: Dunya, islem: Islem, istek: SatisBelgeCreateDTO): string {
  const { id } = ticariBelgeOlustur(dunya, belgeTaslagi(dunya, islem, istek).belge)
  dunya.degisti()
  return id
}

/** Stores a document with its payment, or neither of them. */
function olusturVeOde(dunya: Dunya, islem: Islem, istek: SatisBelgeKaydetVeOdemeAlDTO): string {
  const taslak = belgeTaslagi(dunya, islem, istek.belge)
  const tutar = kurus(istek.tutar)
  if (tutar > taslak.tutar) throw new Ret(400, 'Ödeme tutarı belge tutarını aşamaz.')
  const makbuz = odemeYaz(dunya, {
    tur: islem === TicariIslemTip.Alis ? CariBelgeTip.TediyeMakbuzu : CariBelgeTip.TahsilatMakbuzu,
    hesap: taslak.belge.hesap,
    islemTip: istek.islemTip,
    tarih: taslak.belge.tarih,
    aciklama: istek.aciklama,
    kalemler: [{ karsiHesapId: istek.karsiHesapId, tutar }],
  })
  const belge = ticariBelgeOlustur(dunya, taslak.belge)
  for (const kalem of makbuz.kalemler) kalem.belge = belge
  dunya.degisti()
  return belge.id
}

/** Changes what the request calls changed: the document's own fields, and each line by itself. */
function guncelle(dunya: Dunya, islem: Islem, istek: Yazilan<SatisBelgeUpdateDTO>): void {
  const belge = acikBelge(dunya, islem, istek)
  const satirlar = satirlariOku(dunya, istek.hareketler, islem, belge.satirlar)
  const baslik =
    gerekli(istek.rowState, 'Belge durumu') === RowStateTip.Unchanged
      ? {}
      : {
          aciklama: istek.aciklama,
          saticiBelgeNo: istek.saticiBelgeNo,
          vade: vadesi(istek.vadeTarihi, belge.tarih.toPlainDate()),
          ...maliKalemOku(istek.maliKalemler),
        }
  uzunlukDenetle(istek.aciklama, 500, 'Açıklama')
  const { iskonto, kdvOrani } = { ...belge, ...baslik }
  const tutar = toplamDenetle(satirlar, iskonto, kdvOrani)
  if (tutar < dunya.defter.odenen(belge)) throw new Ret(400, 'Belge tutarı ödenen tutardan az olamaz.')
  Object.assign(belge, baslik, { tutar })
  belge.satirlar = satirlar.map((satir) => ({
    ...satir,
    id: satir.id ?? dunya.yeniId(),
    damga: satir.damga ?? dunya.yeniDamga(),
  }))
  dunya.degisti(belge)
}

function acikBelge(dunya: Dunya, islem: Islem, istek: { id?: string; damga?: string }): TicariBelge {
  const belge = belgeBul(dunya, islem, istek.id)
  damgaDenetle(belge, istek.damga)
  if (belge.iptal) throw new Ret(400, 'Bu belge iptal edilmiş.')
  return belge
}

/** Cancels a document with the receipts named; any other receipt on it stands in the way. */
function iptalEt(
  dunya: Dunya,
  islem: Islem,
  istek: { id?: string; damga?: string; neden?: string },
  makbuzlar: readonly { id?: string; damga?: string }[] = [],
): void {
  const belge = acikBelge(dunya, islem, istek)
  const iptal = { neden: iptalNedeni(istek.neden), tarih: simdi() }
  const bagli = bagliMakbuzlar(dunya, [belge]).filter((makbuz) => !makbuz.iptal)
  for (const makbuz of bagli) {
    const secilen = makbuzlar.find(({ id }) => id === makbuz.id)
    if (makbuz.tur === CariBelgeTip.TediyeMakbuzu)
      throw new Ret(400, `${makbuz.belgeNo} numaralı iade bu satışa bağlı.`)
    if (!secilen) throw new Ret(400, `Önce ${makbuz.belgeNo} numaralı makbuzu iptal edin.`)
    if (kilitliMi(dunya, makbuz)) throw new Ret(400, `${makbuz.belgeNo} kasa kapamasına kilitli.`)
    damgaDenetle(makbuz, secilen.damga)
  }
  for (const kayit of [belge, ...bagli]) kayit.iptal = iptal
  dunya.degisti(belge, ...bagli)
}

/** What sales and purchases have in common. */
function ortakIslemler(islem: Islem) {
  return {
    liste(f: SatisBelgeGetAllByFilterDTO, dunya: Dunya) {
      const acik = (belge: TicariBelge) => dunya.defter.kalan(belge) > 0
      const bulunan = suzulen(dunya, islem, f).filter(
        (belge) =>
          (f.iptalDahil || !belge.iptal) &&
          (f.odemeDurumu === undefined || acik(belge) === (f.odemeDurumu === TicariBelgeOdemeDurumu.Acik)),
      )
      return sayfala(bulunan, f, (belge) => listeSatiri(dunya, belge))
    },

    ozet(f: SatisBelgeOzetFiltreDTO, dunya: Dunya) {
      const belgeler = suzulen(dunya, islem, f).filter((belge) => !belge.iptal)
      const toplamlar = (liste: TicariBelge[]) => ({
        adet: liste.length,
        tutar: lira(topla(liste, (belge) => belge.tutar)),
        odenen: lira(topla(liste, (belge) => dunya.defter.odenen(belge))),
      })
      const gunler = Map.groupBy(belgeler, (belge) => belge.tarih.toPlainDate().toString())
      return {
        ...toplamlar(belgeler),
        odemeBekleyenAdet: belgeler.filter((belge) => dunya.defter.kalan(belge) > 0).length,
        kalan: lira(topla(belgeler, (belge) => dunya.defter.kalan(belge))),
        gunler: [...gunler].map(([gun, liste]) => ({
          tarih: gunBasi(Temporal.PlainDate.from(gun)),
          ...toplamlar(liste),
        })),
      }
    },

    detay(id: string, dunya: Dunya) {
      const belge = belgeBul(dunya, islem, id)
      return {
        ...listeSatiri(dunya, belge),
        ...hesapYaz(belge.satirlar, belge.iskonto, belge.kdvOrani),
        damga: belge.damga,
        aciklama: belge.aciklama,
        iptalNedeni: belge.iptal?.neden,
        iptalTarihi: belge.iptal?.tarih,
        tahsilatlar: bagliMakbuzlar(dunya, [belge]).map((makbuz) => bagliMakbuz(dunya, makbuz, [belge])),
      }
    },

    hesapla(istek: SatisHesaplaDTO, dunya: Dunya) {
      const belge = istek.id ? belgeBul(dunya, islem, istek.id) : undefined
      const satirlar = satirlariOku(dunya, istek.hareketler, islem, belge?.satirlar)
      const { iskonto, kdvOrani } = maliKalemOku(istek.maliKalemler)
      const hesap = hesapYaz(satirlar, iskonto, kdvOrani)
      const odenen = belge ? lira(dunya.defter.odenen(belge)) : 0
      const satista = islem === TicariIslemTip.Satis
      const cariSatir = {
        islemTip: satista ? CariIslemTip.Satis : CariIslemTip.Alis,
        ba: satista ? CariBATip.Borc : CariBATip.Alacak,
        tutar: hesap.tutar,
      }
      const kalanTutar = lira(Math.max(0, kurus(hesap.tutar) - kurus(odenen)))
      return { ...hesap, cariSatirlar: [cariSatir], odenen, kalanTutar }
    },
  }
}

const satis = ortakIslemler(TicariIslemTip.Satis)
const alis = ortakIslemler(TicariIslemTip.Alis)

export const ticariBelge: Sunan<SatisBelgeApi & AlisBelgeApi> = {
  apiSatisBelgeGetAllPost: (f, { dunya }) => satis.liste(f, dunya),
  apiAlisBelgeGetAllPost: (f, { dunya }) => alis.liste(f, dunya),
  apiSatisBelgeGetOzetPost: (f, { dunya }) => satis.ozet(f, dunya),
  apiAlisBelgeGetOzetPost: (f, { dunya }) => alis.ozet(f, dunya),
  apiSatisBelgeGetByIdGet: ({ id }, { dunya }) => satis.detay(id, dunya),
  apiAlisBelgeGetByIdGet: ({ id }, { dunya }) => alis.detay(id, dunya),
  apiSatisBelgeSonrakiSatisNoGet: (_, { dunya }) => ({ belgeNo: dunya.sonrakiNo('SAT') }),
  apiAlisBelgeSonrakiAlisNoGet: (_, { dunya }) => ({ belgeNo: dunya.sonrakiNo('ALM') }),
  apiSatisBelgeHesaplaPost: (istek, { dunya }) => satis.hesapla(istek, dunya),
  apiAlisBelgeHesaplaPost: (istek, { dunya }) => alis.hesapla(istek, dunya),
  apiSatisBelgeCreatePost: (istek, { dunya }) => olustur(dunya, TicariIslemTip.Satis, istek),
  apiAlisBelgeCreatePost: (istek, { dunya }) => olustur(dunya, TicariIslemTip.Alis, istek),
  apiSatisBelgeCreateWithPaymentPost(istek, { dunya, kullanici }) {
    menuIste(kullanici, MenuEnum.Tahsilat)
    gerekli(istek.tahsilatIslemAnahtari, 'Tahsilatın işlem anahtarı')
    return olusturVeOde(dunya, TicariIslemTip.Satis, istek)
  },
  apiAlisBelgeCreateWithPaymentPost(istek, { dunya, kullanici }) {
    menuIste(kullanici, MenuEnum.Tediye)
    gerekli(istek.tediyeIslemAnahtari, 'Tediyenin işlem anahtarı')
    return olusturVeOde(dunya, TicariIslemTip.Alis, istek)
  },
  apiSatisBelgeUpdatePut: (istek, { dunya }) => guncelle(dunya, TicariIslemTip.Satis, istek),
  apiAlisBelgeUpdatePut: (istek, { dunya }) => guncelle(dunya, TicariIslemTip.Alis, istek),
  apiSatisBelgeCancelPost: (istek, { dunya }) => iptalEt(dunya, TicariIslemTip.Satis, istek),
  apiAlisBelgeCancelPost: (istek, { dunya }) => iptalEt(dunya, TicariIslemTip.Alis, istek),
  apiSatisBelgeCancelWithPaymentsPost: (istek, { dunya }) =>
    iptalEt(dunya, TicariIslemTip.Satis, istek, istek.makbuzlar),
}
