/*
 * Writes a fixed set of customers, firms, goods and staff entries whose documents show particular
 * states: paid, partly paid, cancelled, overdue, in advance. The four steps of Hikaye share the
 * world, one generator and a queue of free beds. mallar has to run before konuklar, which looks up
 * by name two of the goods added there. The world must already hold the drawn rooms, stays, goods,
 * firms and staff, because they are found by name or by kind and not created here. Days are given
 * as a number of days before today.
 */
import { BelgeTipi } from '#product/api/model/musteri.ts'
import {
  BirimTip,
  CariBATip,
  CariBelgeTip,
  CariHesapKartTip,
  CariIslemTip,
  OdemePeriyodu,
  StokTip,
  TicariIslemTip,
  Uyruk,
} from '#product/api/model/ortak.ts'
import { StokIslemTip } from '#product/api/model/stok.ts'
import { iskontoVeKdv, makbuzOlustur, ticariBelgeOlustur } from '../dunya/belgeler.ts'
import type { Dunya } from '../dunya/dunya.ts'
import type {
  BelgeSatiri,
  Gun,
  Hesap,
  Iptal,
  Konaklama,
  Makbuz,
  Stok,
  TicariBelge,
  Yatak,
} from '../dunya/kayitlar.ts'
import { bugun, gunBasi } from '../dunya/zaman.ts'
import { firmaBilgisi, hesapEkle, kisi, muhtelifOdemeler } from './hesaplar.ts'
import { paraHesabi } from './kasa.ts'
import { konaklamaUret } from './konaklamalar.ts'
import type { Rastgele } from './rastgele.ts'
import { ornekResim } from './resim.ts'
import { icBarkod, stokEkle, stokFisiYaz } from './ticaret.ts'

const { Nakit, KrediKarti, HavaleEft } = CariIslemTip
const { Gunluk, Haftalik, Aylik } = OdemePeriyodu

/** Drawn once for all houses: it takes a while. */
const havluResmi = ornekResim([96, 148, 170])

/**
 * A string in place of a Stok is a line of free text with no goods behind it. Without lira the
 * line takes the sale price of the goods, or 0 for free text.
 */
type Satir = [stok: Stok | string, miktar: number, lira?: number]

/**
 * People, firms and goods with a story of their own. The rest of the house is drawn by lot; these are the same in
 * every house, so that whoever tries the app finds them by name.
 */
export function tanidiklariUret(dunya: Dunya, r: Rastgele): void {
  const hikaye = new Hikaye(dunya, r)
  hikaye.mallar()
  hikaye.konuklar()
  hikaye.firmalar()
  hikaye.personel()
}

class Hikaye {
  readonly #dunya: Dunya
  readonly #r: Rastgele
  /**
   * Worked out once, at the start, and used up from the front by #kal, so that no two stories
   * share a bed. konuklar takes five, so at least five must be free.
   */
  readonly #bosYataklar: Yatak[]

  constructor(dunya: Dunya, r: Rastgele) {
    this.#dunya = dunya
    this.#r = r
    this.#bosYataklar = bosYatakBul(dunya)
  }

  mallar(): void {
    // Only goods get a place in the store; services and the other kind get just their unit.
    const depo = { depo: 'Ana Depo', raf: 'E-1' }
    const ekle = (ad: string, lira: number, birim: BirimTip, tip: StokTip = StokTip.Mal) =>
      stokEkle(this.#dunya, this.#r, tip, ad, lira, tip === StokTip.Mal ? { birim, ...depo } : { birim })
    const kayisi = ekle('Kuru Kayısı', 420, BirimTip.Kg)
    // stoklariUret numbers its own codes by position in a list of 27, so 900 stays clear of them.
    kayisi.icBarkod = icBarkod(900)
    const ip = ekle('Çamaşır İpi', 17.5, BirimTip.Metre)
    ekle('Toplantı Odası', 350, BirimTip.Saat, StokTip.Hizmet)
    ekle('Yedek Anahtar', 125, BirimTip.Adet, StokTip.Diger)
    this.#stok('Havlu').resim = havluResmi

    // The sign of miktar gives the direction, as stokFisiYaz reads it: 12.5 comes in, -0.35 goes
    // out.
    const fis = (stok: Stok, islemTip: StokIslemTip, miktar: number, gunOnce: number, aciklama: string) =>
      stokFisiYaz(this.#dunya, stok, islemTip, miktar, gun(gunOnce), aciklama)
    fis(kayisi, StokIslemTip.Giris, 12.5, 30, 'Pazardan alındı')
    fis(kayisi, StokIslemTip.Fire, -0.35, 6, 'Nem almış')
    fis(ip, StokIslemTip.Giris, 100, 45, 'İlk rulo')
    fis(this.#stok('Su 0,5 L'), StokIslemTip.Sayim, -3, 5, 'Ay sonu sayımı: eksik')
    fis(this.#stok('Bisküvi'), StokIslemTip.Sayim, 2, 5, 'Ay sonu sayımı: fazla')
    fis(this.#stok('Ayran'), StokIslemTip.Fire, -4, 9, 'Tarihi geçti')
    // A cancelled slip stays in the list and only gets its iptal, so this one stands beside the
    // slip of -4 for the same goods and day.
    fis(this.#stok('Ayran'), StokIslemTip.Fire, -40, 9, 'Tarihi geçti').iptal = iptal('Miktar yanlış', 9)
  }

  konuklar(): void {
    const selin = this.#musteri('Selin', 'Aydoğan')
    this.#belgele(selin, BelgeTipi.Kimlik, 'Ön yüz')
    // Weeks of this stay begin 17, 10 and 3 days ago. The receipts below settle the first and part
    // of the second, so at least two rents must come back.
    const [ilkKira, ikinciKira] = this.#kal(selin, Haftalik, 17) as [TicariBelge, TicariBelge]
    const ilkSatis = this.#satis(selin, 12, [
      [this.#stok('Kuru Kayısı'), 0.75],
      [this.#stok('Çamaşır İpi'), 2.5],
    ])
    // One line of free text with its own price and one of goods at their sale price. Prices in a
    // Satir are in lira, but the discount is in hundredths: 25_50 is 25.50 lira.
    const ikinciSatis = this.#satis(
      selin,
      2,
      [
        ['Kayıp dolap anahtarı', 1, 149.9],
        [this.#stok('Çikolata'), 3],
      ],
      { iskonto: 25_50 },
    )
    // One receipt settles two documents in full, a rent and a sale.
    this.#makbuz(selin, 8, Nakit, [
      [ilkKira, ilkKira.tutar],
      [ilkSatis, ilkSatis.tutar],
    ])
    // Only a third of the second rent is paid here, rounded to a whole hundredth of a lira; the
    // rest stays owed.
    this.#makbuz(selin, 1, KrediKarti, [
      [ikinciKira, Math.round(ikinciKira.tutar / 3)],
      [ikinciSatis, ikinciSatis.tutar],
    ])
    this.#satis(selin, 3, [[this.#stok('Terlik'), 1]]).iptal = iptal('İade etti', 3)

    const melis = this.#musteri('Melis', 'Duru')
    const [aylikKira] = this.#kal(melis, Aylik, 12) as [TicariBelge]
    this.#makbuz(melis, 12, HavaleEft, [[aylikKira, aylikKira.tutar]])
    // An entry without a document is money that settles nothing yet: here 2,000 lira in advance.
    this.#makbuz(melis, 2, Nakit, [[undefined, 2_000_00]]).aciklama = 'Gelecek ay için avans'
    const havlu = this.#satis(melis, 4, [[this.#stok('Havlu'), 1]])
    this.#makbuz(melis, 4, Nakit, [[havlu, havlu.tutar]])
    // The kind is given by hand because for a customer it would be money in; here 100 lira of the
    // price goes back.
    this.#makbuz(melis, 3, Nakit, [[havlu, 100_00]], CariBelgeTip.TediyeMakbuzu).aciklama =
      'Kusurlu mal iadesi'
    this.#makbuz(melis, 0, Nakit, [[undefined, 20_000_00]]).iptal = iptal('Tutar yanlış yazıldı', 0)

    const ferit = this.#musteri('Ferit', 'Balcı')
    // Six nights, from 9 days ago up to the check-out 3 days ago. The receipt below covers the
    // first three rents only, so this customer left owing money.
    const gunler = this.#kal(ferit, Gunluk, 9, 3)
    this.#makbuz(
      ferit,
      7,
      Nakit,
      gunler.slice(0, 3).map((kira) => [kira, kira.tutar]),
    )

    const tuncay = this.#musteri('Tuncay', 'Erol')
    const [yanlisKira] = this.#kal(tuncay, Haftalik, 3) as [TicariBelge]
    const yanlisMakbuz = this.#makbuz(tuncay, 3, Nakit, [[yanlisKira, yanlisKira.tutar]])
    const yanlisGiris = yanlisKira.konaklama as Konaklama
    // The stay, its rent and the receipt are cancelled together, so that none of them still counts
    // without the others. yanlisGiris is the same object that #kal put in dunya.konaklamalar, so
    // the mark shows there too.
    for (const kayit of [yanlisGiris, yanlisKira, yanlisMakbuz]) kayit.iptal = iptal('Yanlış kişi seçildi', 2)

    const kerem = this.#musteri('Kerem', 'Uslu', { aktif: false, aciklama: 'Bir daha alınmayacak.' })
    // Far enough back to miss every drawn stay: those end less than 365 days ago and last at most
    // nine months, so they begin some 640 days ago at the earliest.
    const eskiKiralar = this.#kal(kerem, Haftalik, 800, 786)
    for (const kira of eskiKiralar) this.#makbuz(kerem, 786, Nakit, [[kira, kira.tutar]])

    // These fields are laid over the drawn person, so the undefined clears any tcKimlikNo drawn
    // before. The passport ran out 20 days ago.
    const nadia = this.#musteri('Nadia', 'Rahimi', {
      uyruk: Uyruk.Yabanci,
      uyrukUlke: 'Afganistan',
      ulke: 'Afganistan',
      tcKimlikNo: undefined,
      pasaportNo: 'P03418827',
      pasaportGecerlilikTarihi: gunBasi(gun(20)),
    })
    this.#belgele(nadia, BelgeTipi.Pasaport, 'Süresi dolmuş')
    this.#belgele(nadia, BelgeTipi.Fotograf)
  }

  firmalar(): void {
    const acente = this.#hesap('Çağrı Turizm Acentesi')
    // Quantities are 2, 3 and 4. With 15 days to pay, the first two fell due 30 and 5 days ago and
    // the third is due in 11 days. Only the first two are named, as the third gets no payment.
    const [ilk, ikinci] = [45, 20, 4].map((gunOnce, i) =>
      this.#satis(acente, gunOnce, [[this.#stok('Havalimanı Servisi'), i + 2]], { vadeGunu: 15 }),
    ) as [TicariBelge, TicariBelge]
    this.#makbuz(acente, 18, HavaleEft, [
      [ilk, ilk.tutar],
      [ikinci, 1_000_00],
    ])

    const gida = this.#hesap('Güven Gıda Toptan')
    // The quantity of the first goods grows with each purchase: 24, 36, 48, 60. The receipt below
    // pays half of the first and 250 lira of the second; the last two stay open.
    const alimlar = [50, 33, 12, 1].map((gunOnce, i) =>
      this.#alis(gida, gunOnce, [
        [this.#stok('Makarna'), 24 + i * 12, 24.75],
        [this.#stok('Hazır Çorba'), 12, 21.4],
      ]),
    ) as [TicariBelge, TicariBelge]
    this.#makbuz(gida, 10, HavaleEft, [
      [alimlar[0], Math.round(alimlar[0].tutar / 2)],
      [alimlar[1], 250_00],
    ])
    this.#alis(gida, 15, [[this.#stok('Makarna'), 240, 24.75]]).iptal = iptal('Mal geri gönderildi', 14)

    const tekstil = this.#hesap('Özşahin Tekstil')
    const ucu = [28, 21, 14].map((gunOnce) =>
      this.#alis(tekstil, gunOnce, [[this.#stok('Havlu'), 10, 152.35]], { iskonto: 75_00 }),
    )
    // One payment over three purchases: the first two in full, 400 lira towards the third.
    this.#makbuz(
      tekstil,
      6,
      HavaleEft,
      ucu.map((belge, i) => [belge, i < 2 ? belge.tutar : 400_00]),
    )
    hesapEkle(this.#dunya.hesaplar, this.#r, CariHesapKartTip.Diger, { unvan: muhtelifOdemeler })
    const firma = { ...firmaBilgisi(this.#r), unvan: 'Marmara Ambalaj', aktif: false }
    hesapEkle(this.#dunya.hesaplar, this.#r, CariHesapKartTip.Satici, firma)
  }

  /** One is still owed a bonus, another has had an advance. */
  personel(): void {
    // Takes the first two staff accounts in the order of the list; there must be at least two.
    const [primli, avansli] = this.#dunya.hesaplar.filter(
      ({ kartTuru }) => kartTuru === CariHesapKartTip.Personel,
    ) as [Hesap, Hesap]
    // Built directly and not through #makbuz, because no money moves: the entry has no karsiHesap
    // and only credits the account with 2,500 lira.
    makbuzOlustur(this.#dunya, {
      tur: CariBelgeTip.PersonelHakedisFisi,
      ba: CariBATip.Alacak,
      islemTip: CariIslemTip.Hakedis,
      hesap: primli,
      tarih: gunBasi(gun(2)),
      aciklama: 'Bayram primi',
      kalemler: [{ tutar: 2_500_00 }],
    })
    this.#makbuz(avansli, 5, Nakit, [[undefined, 1_750_00]]).aciklama = 'Avans'
  }

  /**
   * The name must match exactly. The cast hides a miss, which would show up only later as
   * undefined, so a renamed card must be renamed here too.
   */
  #stok(ad: string): Stok {
    return this.#dunya.stoklar.find((stok) => stok.ad === ad) as Stok
  }

  #hesap(unvan: string): Hesap {
    return this.#dunya.hesaplar.find((hesap) => hesap.unvan === unvan) as Hesap
  }

  #musteri(ad: string, soyad: string, bilgi: Partial<Hesap> = {}): Hesap {
    // bilgi comes last and wins over what kisi drew.
    const tam = { ...kisi(this.#r, { ad, soyad }), ...bilgi }
    return hesapEkle(this.#dunya.hesaplar, this.#r, CariHesapKartTip.Musteri, tam)
  }

  #belgele(hesap: Hesap, belgeTipi: BelgeTipi, aciklama?: string): void {
    const orijinalDosyaAdi = `IMG_${this.#r.rakamlar(4)}.jpg`
    const bilgi = { boyut: this.#r.tam(180, 900) * 1024, olusturmaTarihi: gunBasi(gun(4)).add({ hours: 11 }) }
    hesap.belgeler.push({ id: this.#dunya.yeniId(), belgeTipi, orijinalDosyaAdi, aciklama, ...bilgi })
  }

  /** A stay in a bed that was free; gives its rents, the first one first. */
  #kal(hesap: Hesap, periyot: OdemePeriyodu, girisGunOnce: number, cikisGunOnce?: number): TicariBelge[] {
    // Takes the bed out of the queue for good, even if the stay is cancelled later.
    const yatak = this.#bosYataklar.shift() as Yatak
    const konaklama = konaklamaUret(this.#dunya, hesap, {
      r: this.#r,
      oda: yatak.oda,
      yatak,
      periyot,
      giris: gun(girisGunOnce),
      cikis: cikisGunOnce === undefined ? undefined : gun(cikisGunOnce),
    })
    // konaklamaUret has already written the rents but does not add the stay itself.
    this.#dunya.konaklamalar.push(konaklama)
    // Finds the rents by the identity of the stay object; their order is that of dunya.belgeler.
    return this.#dunya.belgeler.filter((belge) => belge.konaklama === konaklama)
  }

  #satis(hesap: Hesap, gunOnce: number, satirlar: Satir[], ek: { iskonto?: number; vadeGunu?: number } = {}) {
    return this.#belge(TicariIslemTip.Satis, hesap, gunOnce, satirlar, { kdvOrani: 20, ...ek })
  }

  #alis(hesap: Hesap, gunOnce: number, satirlar: Satir[], ek: { iskonto?: number } = {}) {
    const belge = this.#belge(TicariIslemTip.Alis, hesap, gunOnce, satirlar, {
      kdvOrani: 10,
      vadeGunu: 30,
      ...ek,
    })
    // The number on the supplier's own paper is set afterwards, since #belge has no parameter for
    // it.
    belge.saticiBelgeNo = `F${this.#r.rakamlar(9)}`
    return belge
  }

  #belge(
    islem: TicariIslemTip,
    hesap: Hesap,
    gunOnce: number,
    satirlar: Satir[],
    { iskonto = 0, kdvOrani, vadeGunu = 0 }: { iskonto?: number; kdvOrani: number; vadeGunu?: number },
  ): TicariBelge {
    // The due date may lie ahead: a purchase 12 days ago with 30 days to pay gives gun(-18), which
    // is 18 days from now.
    return ticariBelgeOlustur(this.#dunya, {
      islem,
      hesap,
      tarih: gunBasi(gun(gunOnce)),
      vade: gun(gunOnce - vadeGunu),
      satirlar: satirlar.map(([mal, miktar, lira]): Omit<BelgeSatiri, 'id' | 'damga'> => {
        const ne = typeof mal === 'string' ? { aciklama: mal } : { stok: mal }
        const fiyat = typeof mal === 'string' ? 0 : mal.satisFiyati
        // Turns lira into hundredths; rounding removes the binary fraction that a product such as
        // 149.9 * 100 can carry.
        return { ...ne, miktar, birimFiyat: lira === undefined ? fiyat : Math.round(lira * 100) }
      }),
      maliKalemler: iskontoVeKdv(iskonto, kdvOrani),
    })
  }

  /** Money in from whoever owes, money out to suppliers and staff; one line for each document that it settles. */
  #makbuz(
    hesap: Hesap,
    gunOnce: number,
    islemTip: CariIslemTip,
    kalemler: [belge: TicariBelge | undefined, tutar: number][],
    tur = hesap.kartTuru === CariHesapKartTip.Satici || hesap.kartTuru === CariHesapKartTip.Personel
      ? CariBelgeTip.TediyeMakbuzu
      : CariBelgeTip.TahsilatMakbuzu,
  ): Makbuz {
    // All lines of a receipt go through the one money account that belongs to the way of paying.
    const karsiHesap = paraHesabi(this.#dunya, islemTip)
    return makbuzOlustur(this.#dunya, {
      tur,
      hesap,
      islemTip,
      tarih: gunBasi(gun(gunOnce)),
      kalemler: kalemler.map(([belge, tutar]) => ({ belge, karsiHesap, tutar })),
    })
  }
}

const gun = (gunOnce: number): Gun => bugun().subtract({ days: gunOnce })

const iptal = (neden: string, gunOnce: number): Iptal => ({ neden, tarih: gunBasi(gun(gunOnce)) })

/** The beds that are free and let by the week, those free for the longest time first. */
function bosYatakBul(dunya: Dunya): Yatak[] {
  // Sorted by end with open stays last, so for a bed with several stays the Map keeps the latest
  // end. A stay without a bed holds the whole room and counts for each of its beds.
  const sonGunler = new Map(
    dunya.konaklamalar
      .flatMap(({ yerlesimler }) => yerlesimler)
      .flatMap(({ oda, yatak, bitis }) =>
        (yatak ? [yatak] : oda.yataklar).map((tutulan) => [tutulan, bitis] as const),
      )
      .sort(([, a], [, b]) => (a && b ? Temporal.PlainDate.compare(a, b) : a ? -1 : b ? 1 : 0)),
  )
  // A bed that no stay ever held counts as free for 365 days.
  return dunya.odalar
    .filter((oda) => oda.aktif)
    .flatMap((oda) => oda.yataklar)
    .filter((yatak) => yatak.aktif && yatak.fiyat.haftalik && !dunya.doluluk.has(yatak))
    .sort((a, b) => Temporal.PlainDate.compare(sonGunler.get(a) ?? gun(365), sonGunler.get(b) ?? gun(365)))
}
