/*
 * Creates the goods and services and a year of trade in them. stoklariUret has to run first, since
 * sales and purchases draw from its cards; ticaretiUret also needs stays, to find buyers, and
 * suppliers. devirleriUret belongs at the end: it reads all movements written so far and works out
 * the opening stock they need. stokEkle and stokFisiYaz are the shared ways to add a card and a
 * slip. Prices are in lira in the tables and in hundredths in the records.
 */
import { kodTablosu } from '#product/api/kit/kodlar.ts'
import {
  BirimTip,
  CariHesapKartTip,
  CariIslemTip,
  StokTip,
  TicariIslemTip,
} from '#product/api/model/ortak.ts'
import { StokIslemTip, StokYon } from '#product/api/model/stok.ts'
import { iskontoVeKdv, ticariBelgeOlustur } from '../dunya/belgeler.ts'
import type { Dunya } from '../dunya/dunya.ts'
import type { Gun, Hesap, Stok, StokFisi } from '../dunya/kayitlar.ts'
import { etkisi, stokHareketleri } from '../dunya/stok_defteri.ts'
import { bugun, gunBasi, once } from '../dunya/zaman.ts'
import { gunIcinde, ode } from './kasa.ts'
import type { Rastgele } from './rastgele.ts'

const mallar: [ad: string, lira: number, raf: string][] = [
  ['Su 0,5 L', 10, 'A-1'],
  ['Su 1,5 L', 20, 'A-1'],
  ['Ayran', 25, 'A-2'],
  ['Meyve Suyu', 35, 'A-2'],
  ['Maden Suyu', 20, 'A-1'],
  ['Çay (Demlik Poşet)', 95, 'A-3'],
  ['Hazır Kahve', 15, 'A-3'],
  ['Bisküvi', 30, 'A-4'],
  ['Çikolata', 45, 'A-4'],
  ['Kek', 25, 'A-4'],
  ['Makarna', 40, 'B-1'],
  ['Hazır Çorba', 35, 'B-1'],
  ['Ton Balığı', 110, 'B-1'],
  ['Şampuan', 120, 'C-1'],
  ['Diş Macunu', 85, 'C-1'],
  ['Diş Fırçası', 60, 'C-1'],
  ['Tıraş Bıçağı', 45, 'C-1'],
  ['Sabun', 30, 'C-2'],
  ['Çamaşır Deterjanı', 190, 'C-2'],
  ['Islak Mendil', 55, 'C-2'],
  ['Havlu', 250, 'D-1'],
  ['Nevresim Takımı', 780, 'D-1'],
  ['Yastık', 320, 'D-1'],
  ['Terlik', 140, 'D-2'],
  ['Priz Çoklayıcı', 210, 'D-3'],
  ['Şarj Kablosu', 180, 'D-3'],
  ['Asma Kilit', 95, 'D-3'],
]

const hizmetler: [ad: string, lira: number][] = [
  ['Çamaşır Yıkama', 150],
  ['Ütü', 60],
  ['Oda Temizliği', 200],
  ['Öğle Yemeği', 180],
  ['Akşam Yemeği', 220],
  ['Otopark (Günlük)', 120],
  ['Havalimanı Servisi', 900],
]

/** An EAN-13 with its check digit. */
export function ean13(ilk12: string): string {
  // Weights go 1, 3, 1, 3 from the left. For 200000000001 the sum is 2 + 3 = 5, so the check digit
  // is 5. The outer % 10 turns a 10 into 0. The input must have exactly 12 digits; this is not
  // checked.
  const toplam = [...ilk12].reduce((t, rakam, i) => t + Number(rakam) * (i % 2 === 0 ? 1 : 3), 0)
  return ilk12 + ((10 - (toplam % 10)) % 10)
}

export const icBarkod = (sira: number): string => ean13(`2${String(sira).padStart(11, '0')}`)

export const stokOnEki = kodTablosu(StokTip, { Mal: 'MAL', Hizmet: 'HZM', Diger: 'DGR' })

/** Adds a card with the next code of its kind; the price is in lira. */
export function stokEkle(
  dunya: Dunya,
  r: Rastgele,
  tip: StokTip,
  ad: string,
  lira: number,
  bilgi: Partial<Stok> = {},
): Stok {
  // Counts the cards of the same kind, so after the 27 goods of the list the next number is 0028.
  // Numbers would repeat if cards were ever removed.
  const sira = dunya.stoklar.filter((stok) => stok.tip === tip).length + 1
  const stok: Stok = {
    id: r.uuid(),
    damga: dunya.yeniDamga(),
    kod: `${stokOnEki.oku(tip)}${String(sira).padStart(4, '0')}`,
    ad,
    tip,
    birim: BirimTip.Adet,
    satisFiyati: Math.round(lira * 100),
    aktif: true,
    ...bilgi,
  }
  dunya.stoklar.push(stok)
  return stok
}

export function stoklariUret(dunya: Dunya, r: Rastgele): void {
  mallar.forEach(([ad, lira, raf], i) => {
    // About four in five goods get a drawn barcode, the others an internal code from their
    // position; no card here has both.
    const barkod = r.olasi(0.8) ? ean13(`869${r.rakamlar(9)}`) : undefined
    const ek = { barkod, icBarkod: barkod ? undefined : icBarkod(i + 1), depo: 'Ana Depo', raf }
    stokEkle(dunya, r, StokTip.Mal, ad, lira, { ...ek, aktif: ad !== 'Ton Balığı' })
  })
  for (const [ad, lira] of hizmetler) stokEkle(dunya, r, StokTip.Hizmet, ad, lira)
}

/** A year of the small shop: a few sales a day, a purchase a week. */
export function ticaretiUret(dunya: Dunya, r: Rastgele): void {
  // Goes from the oldest day to today, so the documents are created in the order of their days.
  // Each day has a generator of its own.
  for (let gunOnce = 365; gunOnce >= 0; gunOnce--) {
    const g = r.dal(gunOnce)
    const gun = bugun().subtract({ days: gunOnce })
    // Today always has three sales; any other day may have none.
    const adet = gunOnce === 0 ? 3 : g.tam(0, 3)
    for (let i = 0; i < adet; i++) satisUret(dunya, g, kalanBiri(dunya, g, gun), gun)
    // Holds for 2, 9, 16 days ago and so on, so the latest purchase is two days old.
    if (gunOnce % 7 === 2) alisUret(dunya, g, gun)
  }
}

/** Somebody who stayed on the day, as far as a few tries find one. */
function kalanBiri(dunya: Dunya, r: Rastgele, gun: Gun): Hesap {
  // Draws up to 30 times more until the stay covers the day; after that the last one drawn is
  // taken, whether it does or not. There must be at least one stay.
  let konaklama = r.sec(dunya.konaklamalar)
  for (
    let i = 0;
    i < 30 && (once(gun, konaklama.giris) || (konaklama.cikis && once(konaklama.cikis, gun)));
    i++
  )
    konaklama = r.sec(dunya.konaklamalar)
  return konaklama.hesap
}

function satisUret(dunya: Dunya, r: Rastgele, hesap: Hesap, gun: Gun): void {
  const satirlar = Array.from({ length: r.tam(1, 3) }, () => {
    const stok = r.sec(dunya.stoklar)
    return { stok, miktar: r.tam(1, 3), birimFiyat: stok.satisFiyati }
  })
  const tarih = gunIcinde(r, gun)
  ticariBelgeOlustur(dunya, {
    islem: TicariIslemTip.Satis,
    hesap,
    tarih,
    vade: gun.add({ days: r.sec([0, 0, 0, 7]) }),
    satirlar,
    maliKalemler: iskontoVeKdv(0, 20),
  })
}

function alisUret(dunya: Dunya, r: Rastgele, gun: Gun): void {
  const saticilar = dunya.hesaplar.filter((hesap) => hesap.kartTuru === CariHesapKartTip.Satici)
  // karistir shuffles a copy, so the purchase has 2 to 5 different goods, each in a multiple of
  // six from 12 to 48, at 60% of the sale price.
  const satirlar = r
    .karistir(dunya.stoklar.filter((stok) => stok.tip === StokTip.Mal))
    .slice(0, r.tam(2, 5))
    .map((stok) => ({ stok, miktar: r.tam(2, 8) * 6, birimFiyat: Math.round(stok.satisFiyati * 0.6) }))
  const belge = ticariBelgeOlustur(dunya, {
    islem: TicariIslemTip.Alis,
    hesap: r.sec(saticilar),
    tarih: gunIcinde(r, gun),
    vade: gun.add({ days: 30 }),
    saticiBelgeNo: `F${r.rakamlar(9)}`,
    satirlar,
    maliKalemler: iskontoVeKdv(r.olasi(0.2) ? 50_00 : 0, 10),
  })
  const odeme = gun.add({ days: r.tam(0, 40) })
  // A payment day still to come is left out and the purchase stays open. One made more than 40
  // days ago is always paid.
  if (!once(bugun(), odeme)) ode(dunya, r, belge, belge.tutar, odeme, CariIslemTip.HavaleEft)
}

/** Writes what was on the shelves before, so that nothing was ever sold that was not there. */
export function devirleriUret(dunya: Dunya, r: Rastgele): void {
  for (const stok of dunya.stoklar.filter(({ tip }) => tip === StokTip.Mal)) {
    let kalan = 0
    let enAz = 0
    for (const hareket of stokHareketleri(dunya, stok)) {
      kalan += etkisi(hareket)
      // Keeps the lowest level reached when starting from nothing: -3, +12, -10 runs through -3, 9
      // and -1, so at least 3 must have been there before.
      enAz = Math.min(enAz, kalan)
    }
    // Rounded up because quantities can be fractions: a low of -2.5 needs 3. The draw adds up to
    // 40 spare.
    const miktar = r.tam(0, 40) + Math.ceil(-enAz)
    // 400 days ago lies before the first day of the drawn trade, 365 days ago.
    const gun = bugun().subtract({ days: 400 })
    if (miktar > 0) stokFisiYaz(dunya, stok, StokIslemTip.Devir, miktar, gun, 'Yıl başı devri')
  }
}

/** Writes a slip; a quantity below zero goes out. */
export function stokFisiYaz(
  dunya: Dunya,
  stok: Stok,
  islemTip: StokIslemTip,
  miktar: number,
  gun: Gun,
  aciklama: string,
): StokFisi {
  // The sign is kept only in yon, and miktar is stored without it: -0.35 becomes Cikis with 0.35.
  // Zero counts as Giris.
  const fis: StokFisi = {
    id: dunya.yeniId(),
    belgeNo: dunya.yeniNo('STF'),
    stok,
    islemTip,
    yon: miktar < 0 ? StokYon.Cikis : StokYon.Giris,
    tarih: gunBasi(gun),
    miktar: Math.abs(miktar),
    birimFiyat: Math.round(stok.satisFiyati * 0.6),
    aciklama,
  }
  dunya.stokFisleri.push(fis)
  return fis
}
