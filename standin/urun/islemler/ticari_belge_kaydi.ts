/*
 * Creates, changes and cancels trade documents. New ones pass through belgeTaslagi, which checks
 * without storing; stored ones are fetched by acikBelge, which turns away cancelled ones. Both
 * ways lead to toplamDenetle, so the same limits hold for the total. Nothing here undoes a
 * half-made change, so refusals must come before the first write, and dunya.degisti closes each
 * operation.
 */
import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import { CariBelgeTip, CariHesapKartTip, RowStateTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import type {
  SatisBelgeCreateDTO,
  SatisBelgeKaydetVeOdemeAlDTO,
  SatisBelgeUpdateDTO,
} from '#product/api/model/ticari_belge.ts'
import { Ret } from '../../http/yanit.ts'
import { belgeHesapla, ticariBelgeOlustur } from '../dunya/belgeler.ts'
import { bul, type Dunya, damgaDenetle } from '../dunya/dunya.ts'
import type { Gun, Hesap, MaliKalem, TicariBelge } from '../dunya/kayitlar.ts'
import { simdi } from '../dunya/zaman.ts'
import { bagliMakbuzlar, kilitliMi } from './konaklama_iptali.ts'
import { belgeAni, odemeYaz } from './makbuz.ts'
import { gerekli, gorunenAd, gunOku, iptalNedeni, kurus, uzunlukDenetle } from './ortak.ts'
import {
  belgeBul,
  type Islem,
  maliKalemOku,
  type Satir,
  saklananKalemler,
  satirlaraGore,
  satirlariOku,
} from './ticari_satirlar.ts'

/** Purchases send the supplier's own number too; all else is alike. */
type Yazilan<T> = T & { readonly saticiBelgeNo?: string }

/** Without a day of its own a document falls due as agreed with the account. */
const vadesi = (vade: TarihSaat | undefined, tarih: Gun, { vadeGunu = 0 }: Hesap): Gun =>
  vade ? gunOku(vade, 'Vade') : tarih.add({ days: vadeGunu })

/** The accounts that trade documents may name. */
const ticariKartlar: CariHesapKartTip[] = [
  CariHesapKartTip.Musteri,
  CariHesapKartTip.Satici,
  CariHesapKartTip.Diger,
]

/** The total that a document comes to, or a refusal of lines that add up to none. */
function toplamDenetle(satirlar: readonly Satir[], maliKalemler: readonly MaliKalem[]): number {
  // Without lines the total would be 0 and pass the checks below.
  if (satirlar.length === 0) throw new Ret(400, 'En az bir satır ekleyin.')
  const { araTutar, iskonto, tutar } = belgeHesapla(satirlar, maliKalemler)
  // A larger discount would push the total below zero; one equal to the subtotal is still allowed.
  if (iskonto > araTutar) throw new Ret(400, 'İskonto ara toplamdan büyük olamaz.')
  return tutar
}

/** A new document, checked but not yet stored. */
function belgeTaslagi(dunya: Dunya, islem: Islem, istek: Yazilan<SatisBelgeCreateDTO> | undefined) {
  // The document part of a request may be missing; the empty object turns that into a proper
  // refusal further down instead of a TypeError.
  const { cariHesapId, tarih, vadeTarihi, aciklama, hareketler, saticiBelgeNo } = istek ?? {}
  if (islem === TicariIslemTip.Alis) gerekli(istek?.islemAnahtari, 'İşlem anahtarı')
  const hesap = bul(dunya.hesaplar, gerekli(cariHesapId, 'Cari hesap'), 'Cari hesap')
  // Both must hold: an active account, and a kind that trade documents may name.
  if (!hesap.aktif || !ticariKartlar.includes(hesap.kartTuru))
    throw new Ret(400, `${gorunenAd(hesap)} hesabına bu belge kesilemez.`)
  uzunlukDenetle(aciklama, 500, 'Açıklama')
  uzunlukDenetle(saticiBelgeNo, 40, 'Satıcı Belge No')
  // No stored lines are given, so only lines marked as added get through.
  const satirlar = satirlariOku(dunya, hareketler, islem)
  // Needs the finished lines, since whether an amount is kept depends on what its rate gives on
  // them.
  const maliKalemler = saklananKalemler(satirlar, maliKalemOku(dunya, istek?.maliKalemler))
  const an = belgeAni(tarih)
  // Counted from the document's own day: 10 March with 30 days agreed falls due on 9 April.
  const vade = vadesi(vadeTarihi, an.toPlainDate(), hesap)
  const tutar = toplamDenetle(satirlar, maliKalemler)
  const belge = { islem, hesap, tarih: an, vade, aciklama, saticiBelgeNo, satirlar, maliKalemler }
  return { belge, tutar }
}

export function olustur(dunya: Dunya, islem: Islem, istek: SatisBelgeCreateDTO): string {
  const { id } = ticariBelgeOlustur(dunya, belgeTaslagi(dunya, islem, istek).belge)
  dunya.degisti()
  return id
}

/** Stores a document with its payment, or neither of them. */
export function olusturVeOde(dunya: Dunya, islem: Islem, istek: SatisBelgeKaydetVeOdemeAlDTO): string {
  const taslak = belgeTaslagi(dunya, islem, istek.belge)
  const tutar = kurus(istek.tutar)
  // Paying a part is fine, and so is the exact total. Both sides are in kuruş, so the comparison
  // is exact.
  if (tutar > taslak.tutar) throw new Ret(400, 'Ödeme tutarı belge tutarını aşamaz.')
  // Written before the document, so that a refusal of the payment leaves no document behind.
  const makbuz = odemeYaz(dunya, {
    tur: islem === TicariIslemTip.Alis ? CariBelgeTip.TediyeMakbuzu : CariBelgeTip.TahsilatMakbuzu,
    hesap: taslak.belge.hesap,
    islemTip: istek.islemTip,
    tarih: taslak.belge.tarih,
    aciklama: istek.aciklama,
    kalemler: [{ karsiHesapId: istek.karsiHesapId, tutar }],
  })
  const belge = ticariBelgeOlustur(dunya, taslak.belge)
  // The document exists only now, so the receipt's lines can be tied to it no earlier.
  for (const kalem of makbuz.kalemler) kalem.belge = belge
  dunya.degisti()
  return belge.id
}

/** Changes what the request calls changed: the document's own fields, and each line by itself. */
export function guncelle(dunya: Dunya, islem: Islem, istek: Yazilan<SatisBelgeUpdateDTO>): void {
  const belge = acikBelge(dunya, islem, istek)
  const satirlar = satirlariOku(dunya, istek.hareketler, islem, belge.satirlar)
  // An unchanged document means that only lines differ: its note, due date and supplier number in
  // the request are ignored. Otherwise a note that is left out is cleared, since Object.assign
  // copies undefined too.
  const yalnizSatirlar = gerekli(istek.rowState, 'Belge durumu') === RowStateTip.Unchanged
  const baslik = yalnizSatirlar
    ? { maliKalemler: satirlaraGore(belge, satirlar) }
    : {
        aciklama: istek.aciklama,
        saticiBelgeNo: istek.saticiBelgeNo,
        vade: vadesi(istek.vadeTarihi, belge.tarih.toPlainDate(), belge.hesap),
        maliKalemler: saklananKalemler(satirlar, maliKalemOku(dunya, istek.maliKalemler)),
      }
  // The stored text is passed along so that an overlong old one does not block other changes.
  uzunlukDenetle(baslik.aciklama, 500, 'Açıklama', belge.aciklama)
  uzunlukDenetle(baslik.saticiBelgeNo, 40, 'Satıcı Belge No', belge.saticiBelgeNo)
  const tutar = toplamDenetle(satirlar, baslik.maliKalemler)
  // With 300 paid, lines that come to 250 are refused, while exactly 300 is accepted.
  if (tutar < dunya.defter.odenen(belge)) throw new Ret(400, 'Belge tutarı ödenen tutardan az olamaz.')
  // The first write; each check that may refuse stands above it.
  Object.assign(belge, baslik, { tutar })
  // New lines have no id or stamp yet, and changed ones lost their stamp in satirlariOku; both get
  // fresh ones here, while untouched lines keep theirs.
  belge.satirlar = satirlar.map((satir) => ({
    ...satir,
    id: satir.id ?? dunya.yeniId(),
    damga: satir.damga ?? dunya.yeniDamga(),
  }))
  // Where lines are stamped by themselves, a change to lines alone does not report the document as
  // changed.
  dunya.degisti(...(yalnizSatirlar && dunya.farklar.has('satirDamgasi') ? [] : [belge]))
}

function acikBelge(dunya: Dunya, islem: Islem, istek: { id?: string; damga?: string }): TicariBelge {
  const belge = belgeBul(dunya, islem, istek.id)
  damgaDenetle(belge, istek.damga)
  if (belge.iptal) throw new Ret(400, 'Bu belge iptal edilmiş.')
  return belge
}

/** Cancels a document with the receipts named; any other receipt on it stands in the way. */
export function iptalEt(
  dunya: Dunya,
  islem: Islem,
  istek: { id?: string; damga?: string; neden?: string },
  makbuzlar: readonly { id?: string; damga?: string }[] = [],
): void {
  const belge = acikBelge(dunya, islem, istek)
  // One record for the document and its receipts, so they share reason and moment.
  const iptal = { neden: iptalNedeni(istek.neden), tarih: simdi() }
  // Receipts cancelled earlier neither stand in the way nor have their own reason overwritten.
  const bagli = bagliMakbuzlar(dunya, [belge]).filter((makbuz) => !makbuz.iptal)
  // All receipts are judged before any is marked: a refusal at the third leaves the first two as
  // they were.
  for (const makbuz of bagli) {
    // Money paid back on a sale blocks the cancellation even if the request names that receipt.
    if (islem === TicariIslemTip.Satis && makbuz.tur === CariBelgeTip.TediyeMakbuzu)
      throw new Ret(400, `${makbuz.belgeNo} numaralı iade bu satışa bağlı.`)
    const secilen = makbuzlar.find(({ id }) => id === makbuz.id)
    if (!secilen) throw new Ret(400, `Önce ${makbuz.belgeNo} numaralı makbuzu iptal edin.`)
    if (kilitliMi(dunya, makbuz)) throw new Ret(400, `${makbuz.belgeNo} kasa kapamasına kilitli.`)
    damgaDenetle(makbuz, secilen.damga)
  }
  for (const kayit of [belge, ...bagli]) kayit.iptal = iptal
  dunya.degisti(belge, ...bagli)
}
