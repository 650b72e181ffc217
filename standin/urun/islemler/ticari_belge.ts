import { kendiGunu, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { AlisBelgeApi } from '#product/api/api/alis_belge_api.ts'
import type { SatisBelgeApi } from '#product/api/api/satis_belge_api.ts'
import {
  CariBATip,
  CariBelgeTip,
  CariIslemTip,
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
import { belgeHesapla, makbuzOlustur, satirTutari, ticariBelgeOlustur } from '../dunya/belgeler.ts'
import { bul, type Dunya, damgaDenetle } from '../dunya/dunya.ts'
import type { BelgeSatiri, Gun, TicariBelge } from '../dunya/kayitlar.ts'
import { aralikta, eskidenYeniye, gunBasi, simdi } from '../dunya/zaman.ts'
import { bagliMakbuz, bagliMakbuzlar, kilitliMi } from './konaklama_iptali.ts'
import { belgeAni } from './makbuz.ts'
import { bulunur, gerekli, gorunenAd, kurus, lira, sayfala, topla } from './ortak.ts'
import type { Sunan } from './sunan.ts'

type Islem = typeof TicariIslemTip.Satis | typeof TicariIslemTip.Alis
type Satir = Omit<BelgeSatiri, 'id' | 'damga'> & Partial<Pick<BelgeSatiri, 'id' | 'damga'>>

/** Purchases send the supplier's own number too; all else is alike. */
type Yazilan<T> = T & { readonly saticiBelgeNo?: string }

const belgeAdi = (islem: Islem) => (islem === TicariIslemTip.Satis ? 'Satış belgesi' : 'Alım belgesi')

function satirOku(dunya: Dunya, satir: SatisHareketCreateDTO, islem: Islem): Satir {
  const stok = satir.stokId ? bul(dunya.stoklar, satir.stokId, 'Stok kartı') : undefined
  if (!stok && (islem === TicariIslemTip.Alis || !satir.aciklama))
    throw new Ret(400, 'Her satırda stok kartı seçin.')
  const miktar = gerekli(satir.miktar, 'Miktar')
  if (miktar <= 0) throw new Ret(400, 'Miktar sıfırdan büyük olmalı.')
  const { id, aciklama } = satir
  return { id, stok, aciklama, miktar, birimFiyat: kurus(satir.birimFiyat) }
}

const satirlariOku = (dunya: Dunya, satirlar: readonly SatisHareketCreateDTO[] = [], islem: Islem): Satir[] =>
  satirlar
    .filter((satir) => satir.rowState !== RowStateTip.Deleted)
    .map((satir) => satirOku(dunya, satir, islem))

function maliKalemOku(kalemler: SatisHesaplaDTO['maliKalemler'] = []): { iskonto: number; kdvOrani: number } {
  const bulunan = (tipi: MaliKalemTipi) => kalemler.find((kalem) => kalem.tipi === tipi)
  return {
    iskonto: kurus(bulunan(MaliKalemTipi.Iskonto)?.tutar),
    kdvOrani: bulunan(MaliKalemTipi.Kdv)?.oran ?? 0,
  }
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

const vadesi = (vade: TarihSaat | undefined, tarih: Gun): Gun => (vade ? kendiGunu(vade) : tarih)

function olustur(dunya: Dunya, islem: Islem, istek: Yazilan<SatisBelgeCreateDTO> | undefined): TicariBelge {
  const { cariHesapId, tarih, vadeTarihi, aciklama, hareketler, maliKalemler, saticiBelgeNo } = istek ?? {}
  const hesap = bul(dunya.hesaplar, gerekli(cariHesapId, 'Cari hesap'), 'Cari hesap')
  const satirlar = satirlariOku(dunya, hareketler, islem)
  if (satirlar.length === 0) throw new Ret(400, 'En az bir satır ekleyin.')
  const an = belgeAni(tarih)
  const belge = ticariBelgeOlustur(dunya, {
    islem,
    hesap,
    tarih: an,
    vade: vadesi(vadeTarihi, an.toPlainDate()),
    aciklama,
    saticiBelgeNo,
    satirlar,
    ...maliKalemOku(maliKalemler),
  })
  dunya.degisti()
  return belge
}

function olusturVeOde(dunya: Dunya, islem: Islem, istek: SatisBelgeKaydetVeOdemeAlDTO): string {
  const karsiHesap = bul(dunya.hesaplar, istek.karsiHesapId, 'Kasa/banka hesabı')
  const islemTip = gerekli(istek.islemTip, 'Ödeme türü')
  const tutar = kurus(istek.tutar)
  const belge = olustur(dunya, islem, istek.belge)
  if (tutar <= 0 || tutar > belge.tutar) {
    dunya.belgeler = dunya.belgeler.filter((aday) => aday !== belge)
    throw new Ret(400, 'Ödeme tutarı belge tutarını aşamaz.')
  }
  makbuzOlustur(dunya, {
    tur: islem === TicariIslemTip.Alis ? CariBelgeTip.TediyeMakbuzu : CariBelgeTip.TahsilatMakbuzu,
    hesap: belge.hesap,
    islemTip,
    tarih: belge.tarih,
    aciklama: istek.aciklama,
    kalemler: [{ belge, karsiHesap, tutar }],
  })
  dunya.degisti()
  return belge.id
}

function guncelle(dunya: Dunya, islem: Islem, istek: Yazilan<SatisBelgeUpdateDTO>): void {
  const belge = acikBelge(dunya, islem, istek)
  const satirlar = satirlariOku(dunya, istek.hareketler, islem)
  const { iskonto, kdvOrani } = maliKalemOku(istek.maliKalemler)
  const { tutar } = belgeHesapla(satirlar, iskonto, kdvOrani)
  if (tutar < dunya.defter.odenen(belge)) throw new Ret(400, 'Belge tutarı ödenen tutardan az olamaz.')
  belge.satirlar = satirlar.map((satir) => ({
    ...satir,
    id: satir.id ?? dunya.yeniId(),
    damga: dunya.yeniDamga(),
  }))
  belge.aciklama = istek.aciklama
  belge.saticiBelgeNo = istek.saticiBelgeNo ?? belge.saticiBelgeNo
  belge.vade = vadesi(istek.vadeTarihi, belge.tarih.toPlainDate())
  Object.assign(belge, { iskonto, kdvOrani, tutar })
  dunya.degisti(belge)
}

function acikBelge(dunya: Dunya, islem: Islem, istek: { id?: string; damga?: string }): TicariBelge {
  const belge = bul(dunya.belgeler, istek.id, belgeAdi(islem))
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
  const iptal = { neden: gerekli(istek.neden, 'İptal nedeni'), tarih: simdi() }
  const bagli = bagliMakbuzlar(dunya, [belge]).filter((makbuz) => !makbuz.iptal)
  for (const makbuz of bagli) {
    const secilen = makbuzlar.find(({ id }) => id === makbuz.id)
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
      const belge = bul(dunya.belgeler, id, belgeAdi(islem))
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
      const { iskonto, kdvOrani } = maliKalemOku(istek.maliKalemler)
      const hesap = hesapYaz(satirlariOku(dunya, istek.hareketler, islem), iskonto, kdvOrani)
      const belge = istek.id ? bul(dunya.belgeler, istek.id, belgeAdi(islem)) : undefined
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
  apiSatisBelgeCreatePost: (istek, { dunya }) => olustur(dunya, TicariIslemTip.Satis, istek).id,
  apiAlisBelgeCreatePost: (istek, { dunya }) => olustur(dunya, TicariIslemTip.Alis, istek).id,
  apiSatisBelgeCreateWithPaymentPost: (istek, { dunya }) => olusturVeOde(dunya, TicariIslemTip.Satis, istek),
  apiAlisBelgeCreateWithPaymentPost: (istek, { dunya }) => olusturVeOde(dunya, TicariIslemTip.Alis, istek),
  apiSatisBelgeUpdatePut: (istek, { dunya }) => guncelle(dunya, TicariIslemTip.Satis, istek),
  apiAlisBelgeUpdatePut: (istek, { dunya }) => guncelle(dunya, TicariIslemTip.Alis, istek),
  apiSatisBelgeCancelPost: (istek, { dunya }) => iptalEt(dunya, TicariIslemTip.Satis, istek),
  apiAlisBelgeCancelPost: (istek, { dunya }) => iptalEt(dunya, TicariIslemTip.Alis, istek),
  apiSatisBelgeCancelWithPaymentsPost: (istek, { dunya }) =>
    iptalEt(dunya, TicariIslemTip.Satis, istek, istek.makbuzlar),
}
