/*
 * Ends a stay. The form, the preview and the check-out itself share `cikisHesabi`, which works out
 * the figures without writing anything, so the same rules give the amount shown and the amount
 * booked. The check-out calculates afresh, compares the result with what the user confirmed, pays
 * back money if needed, and only then adjusts the rents, adds the missing periods and closes the
 * stay. `mahsupEt` comes last and uses up credit against documents that are still open.
 */
import type { KonaklamaApi } from '#product/api/api/konaklama_api.ts'
import { CariBATip, CariBelgeTip, CariIslemTip } from '#product/api/model/ortak.ts'
import { Ret } from '../../http/yanit.ts'
import { makbuzOlustur } from '../dunya/belgeler.ts'
import { aktifMi, bul, type Dunya, yeri, yerMetni } from '../dunya/dunya.ts'
import type { Donem, Gun, Hesap, Konaklama, TicariBelge } from '../dunya/kayitlar.ts'
import { bekleyenDonemler, donemFiyati, type KalinanUcret, kalinanUcret, yerFiyati } from '../dunya/kira.ts'
import { bugun, gunBasi, once, simdi } from '../dunya/zaman.ts'
import { odemeYaz } from './makbuz.ts'
import { gerekli, gorunenAd, gunOku, lira, liraOlsa, topla } from './ortak.ts'
import type { Sunan } from './sunan.ts'

/**
 * The first step of all three check-out operations, so an ended stay can be neither previewed nor
 * closed a second time.
 */
export function surenKonaklama(dunya: Dunya, id: string | undefined): Konaklama {
  const konaklama = bul(dunya.konaklamalar, id, 'Konaklama')
  if (!aktifMi(konaklama)) throw new Ret(400, 'Bu konaklama sona ermiş.')
  return konaklama
}

interface CikisHesabi {
  /** What the rents written so far come to when the guest leaves on the day. */
  kiralar: { belge: TicariBelge; ucret: KalinanUcret }[]
  /** Periods that begin before the day and are not written yet. */
  ekDonemler: { donem: Donem; ucret: KalinanUcret }[]
  /** The account after the check-out: above zero the guest leaves owing, below zero money goes back. */
  bakiye: number
}

function cikisHesabi(dunya: Dunya, konaklama: Konaklama, gun: Gun): CikisHesabi {
  if (once(gun, konaklama.giris)) throw new Ret(400, 'Çıkış tarihi giriş tarihinden önce olamaz.')
  // Whoever leaves on the day of the check-in pays for one night.
  const cikis = gun.equals(konaklama.giris) ? gun.add({ days: 1 }) : gun
  const fiyat = yerFiyati(yeri(konaklama))
  // Each rent is charged at the price of the place it was written for, which may differ from the
  // present one after a move; a document without a place uses the present one. Cancelled rents are
  // left out, so they are not reduced again.
  const kiralar = dunya.belgeler.flatMap((belge) =>
    belge.konaklama === konaklama && belge.donem && !belge.iptal
      ? [
          {
            belge,
            ucret: kalinanUcret(belge.donem, cikis, belge.tutar, yerFiyati(belge.yer ?? yeri(konaklama))),
          },
        ]
      : [],
  )
  // The day before is passed because the night of the check-out day is not slept: for a guest
  // leaving on the 10th, a period that would begin on the 10th is not charged.
  const ekDonemler = bekleyenDonemler(konaklama, cikis.subtract({ days: 1 })).map((donem) => ({
    donem,
    ucret: kalinanUcret(donem, cikis, donemFiyati(fiyat, donem.periyot) ?? 0, fiyat),
  }))
  // The ledger still holds the full rents, so the reduction is taken off and the unwritten periods
  // are added. A balance of 1000 with a rent cut from 3000 to 1800 gives 1000 - 1200 = -200, money
  // to return; a further period of 500 would turn that into 300 owed.
  const eskiBakiye = dunya.defter.hesap(konaklama.hesap).bakiye
  const indirim = kiralar.reduce((toplam, { belge, ucret }) => toplam + belge.tutar - ucret.tutar, 0)
  const ek = ekDonemler.reduce((toplam, { ucret }) => toplam + ucret.tutar, 0)
  return { kiralar, ekDonemler, bakiye: eskiBakiye - indirim + ek }
}

/** What guests have to their credit settles what they still owe: nobody who has left is asked for it again. */
function mahsupEt(dunya: Dunya, hesap: Hesap): void {
  // Credit shows up as a negative `belgeDisi`, so the sign is turned. Without credit the first
  // `tutar` is zero or less and the loop ends at once.
  let alacak = -dunya.defter.belgeDisi(hesap)
  const kalemler: { belge: TicariBelge; tutar: number }[] = []
  for (const belge of dunya.defter.hesap(hesap).acikBelgeler) {
    // Credit of 500 against open documents of 300 and 400 gives lines of 300 and 200; the next
    // round finds nothing left and stops.
    const tutar = Math.min(alacak, dunya.defter.kalan(belge))
    if (tutar <= 0) break
    kalemler.push({ belge, tutar })
    alacak -= tutar
  }
  if (kalemler.length === 0) return
  const fis = {
    tur: CariBelgeTip.CariDevirFisi,
    hesap,
    islemTip: CariIslemTip.Devir,
    tarih: simdi(),
    aciklama: 'Çıkışta mahsup',
  }
  // The two slips carry the same total. The first ties it to the documents, the second has one
  // line without a document as its counterpart; the first alone would credit the account with
  // money that nobody paid. The second leaves `ba` to `makbuzOlustur`.
  makbuzOlustur(dunya, { ...fis, ba: CariBATip.Alacak, kalemler })
  makbuzOlustur(dunya, { ...fis, kalemler: [{ tutar: topla(kalemler, ({ tutar }) => tutar) }] })
  dunya.degisti()
}

export const cikis = {
  apiKonaklamaGetCikisFormGet({ konaklamaId }, { dunya }) {
    const konaklama = surenKonaklama(dunya, konaklamaId)
    const { hesap } = konaklama
    // For a check-in that is still ahead, the check-in day is used, since `cikisHesabi` refuses an
    // earlier one.
    const { bakiye } = cikisHesabi(
      dunya,
      konaklama,
      once(bugun(), konaklama.giris) ? konaklama.giris : bugun(),
    )
    return {
      konaklamaId: konaklama.id,
      cariHesapId: hesap.id,
      musteriAdi: gorunenAd(hesap),
      hesapKodu: hesap.hesapKodu,
      telefon1: hesap.telefon1,
      telefon2: hesap.telefon2,
      eposta: hesap.eposta,
      tcKimlikNo: hesap.tcKimlikNo,
      pasaportNo: hesap.pasaportNo,
      odemePeriyodu: konaklama.periyot,
      girisTarihi: gunBasi(konaklama.giris),
      kaldigiYer: yerMetni(yeri(konaklama)),
      kalanBorc: lira(Math.max(0, bakiye)),
      iadeTutari: lira(Math.max(0, -bakiye)),
      borcluAyrilacak: bakiye > 0,
    }
  },

  apiKonaklamaCikisOnizlePost(istek, { dunya }) {
    const konaklama = surenKonaklama(dunya, istek.konaklamaId)
    const gun = gunOku(istek.cikisTarihi, 'Çıkış tarihi')
    const { kiralar, bakiye } = cikisHesabi(dunya, konaklama, gun)
    const iade = lira(Math.max(0, -bakiye))
    // The details describe the first rent that gets cheaper; if none does, `erkenCikis` stays
    // undefined.
    const erken = kiralar.find(({ belge, ucret }) => ucret.tutar < belge.tutar)
    return {
      kalanBorc: lira(Math.max(0, bakiye)),
      iadeTutari: iade,
      hesaplananIade: iade,
      borcluAyrilacak: bakiye > 0,
      odemeIadesi: iade,
      odemeIadesiEnAz: 0,
      odemeIadesiEnFazla: iade,
      iskonto: 0,
      iskontoTavani: lira(Math.max(0, bakiye)),
      cikisSonrasiBakiye: lira(bakiye),
      erkenCikis: erken?.belge.donem && {
        donemBaslangic: gunBasi(erken.belge.donem.baslangic),
        donemBitis: gunBasi(erken.belge.donem.bitis),
        periyot: erken.belge.donem.periyot,
        donemTutari: lira(erken.belge.tutar),
        kalinanGun: erken.ucret.gun,
        ucretHafta: erken.ucret.ucretHafta,
        ucretGun: erken.ucret.ucretGun,
        haftalikFiyat: liraOlsa(yerFiyati(yeri(konaklama)).haftalik),
        gunlukFiyat: liraOlsa(yerFiyati(yeri(konaklama)).gunluk),
        kalinanUcret: lira(erken.ucret.tutar),
        odenen: lira(dunya.defter.odenen(erken.belge)),
        iskonto: 0,
      },
    }
  },

  apiKonaklamaCikisPost(istek, { dunya }) {
    const konaklama = surenKonaklama(dunya, istek.konaklamaId)
    const gun = gunOku(istek.cikisTarihi, 'Çıkış tarihi')
    const { kiralar, ekDonemler, bakiye } = cikisHesabi(dunya, konaklama, gun)
    // The figures have changed since the preview that the user confirmed.
    if ((istek.iadeyiOnayla === true) !== bakiye < 0) throw new Ret(409)
    // Done before the rents are touched, so that a refund that is refused leaves the stay as it
    // was. `bakiye` already includes the reductions made below.
    if (bakiye < 0) {
      gerekli(istek.iadeIslemAnahtari, 'İşlem anahtarı')
      odemeYaz(dunya, {
        tur: CariBelgeTip.TediyeMakbuzu,
        hesap: konaklama.hesap,
        islemTip: istek.iadeIslemTip,
        tarih: simdi(),
        aciklama: 'Çıkış iadesi',
        kalemler: [{ karsiHesapId: istek.iadeHesapId, tutar: -bakiye }],
      })
    }
    for (const { belge, ucret } of kiralar) {
      if (ucret.tutar === belge.tutar) continue
      // A period that costs nothing any more is cancelled instead of being kept as a document over
      // zero.
      if (ucret.tutar === 0) belge.iptal = { neden: 'Erken çıkış', tarih: simdi() }
      else belge.tutar = ucret.tutar
    }
    for (const { donem, ucret } of ekDonemler) {
      const belge = dunya.kiraYaz(konaklama, donem)
      // `kiraYaz` may return no document; if it does return one, its amount is replaced by the
      // charge up to the check-out day.
      if (belge) belge.tutar = ucret.tutar
    }
    konaklama.cikis = gun
    // The place ends on the same day as the stay. `yeriDenetle` treats that day as free, so the
    // next guest can move in on it.
    yeri(konaklama).bitis = gun
    if (istek.notlar) konaklama.notlar = [konaklama.notlar, istek.notlar].filter(Boolean).join('\n')
    dunya.degisti(konaklama)
    // Has to follow the changes above, because the credit and the open documents it reads depend
    // on the final rents and the refund.
    mahsupEt(dunya, konaklama.hesap)
    return konaklama.id
  },
} satisfies Partial<Sunan<KonaklamaApi>>
