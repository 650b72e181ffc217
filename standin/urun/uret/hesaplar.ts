/*
 * Creates the accounts of a generated house: money accounts, expenses, firms, staff and customers.
 * All of them pass through hesapEkle, which gives the code and the defaults, while the other
 * functions only draw the details for one kind of holder. The order of creation matters, as it
 * sets the codes and the places in the list.
 */
import { kodTablosu } from '#product/api/kit/kodlar.ts'
import { CariHesapKartTip, CariKimlikTip, Uyruk } from '#product/api/model/ortak.ts'
import type { Hesap } from '../dunya/kayitlar.ts'
import { bugun, gunBasi } from '../dunya/zaman.ts'
import { adres, epostaAdresi, kimlikNo, kisiAdi, telefon, yabanciKisi } from './adlar.ts'
import type { Rastgele } from './rastgele.ts'

const { Musteri, Kasa, Banka, Personel, Diger, Gider, Satici } = CariHesapKartTip

/**
 * One letter for each kind. The wages in kasa.ts cut off exactly one character to get at the
 * number in a code.
 */
export const hesapOnEki = kodTablosu(CariHesapKartTip, {
  Musteri: 'M',
  Kasa: 'K',
  Banka: 'B',
  Personel: 'P',
  Diger: 'D',
  Gider: 'G',
  Satici: 'S',
})

/**
 * Cash and bank must stay in front and in this order: paraHesabi in kasa.ts picks its accounts
 * from the first four places in the list.
 */
const unvanlar: [CariHesapKartTip, string[]][] = [
  [Kasa, ['Merkez Kasa', 'Resepsiyon Kasası']],
  [Banka, ['Vadesiz TL Hesabı', 'POS Hesabı']],
  [
    Gider,
    [
      'Elektrik',
      'Su',
      'Doğalgaz',
      'İnternet ve Telefon',
      'Temizlik Giderleri',
      'Bakım Onarım',
      'Vergi ve Harçlar',
    ],
  ],
  [Diger, ['Çağrı Turizm Acentesi', 'Ilıca İnşaat Ltd. Şti.', 'Belediye Sosyal Hizmetler']],
  [
    Satici,
    [
      'Güven Gıda Toptan',
      'Işık Temizlik Ürünleri',
      'Özşahin Tekstil',
      'Anadolu Su Dağıtım',
      'Yıldız Kırtasiye',
      'Çınar Mobilya',
      'Şirin Çamaşırhane',
      'Ege Elektrik Malzemeleri',
    ],
  ],
]

/** The account of whoever is paid over the counter without one of their own. */
export const muhtelifOdemeler = 'Muhtelif Ödemeler'

/**
 * Digits and capitals without I, L, O and U, 32 characters in all.
 */
const kodAlfabesi = [...'0123456789ABCDEFGHJKMNPQRSTVWXYZ']

export function qrKoduUret(r: Rastgele): string {
  return `M${Array.from({ length: 25 }, () => r.sec(kodAlfabesi)).join('')}`
}

/** Adds an account with the next code of its kind. */
export function hesapEkle(
  hesaplar: Hesap[],
  r: Rastgele,
  kartTuru: CariHesapKartTip,
  bilgi: Partial<Hesap>,
): Hesap {
  // The number comes from counting the accounts of this kind, so the first customer is M0001.
  // Taking an account out of the list before adding another would give a code twice.
  const sira = hesaplar.filter((hesap) => hesap.kartTuru === kartTuru).length + 1
  // The details are spread last and win over the defaults, which is how a foreigner gets another
  // country. The stamp stays empty until dunyaUret fills it.
  const hesap: Hesap = {
    id: r.uuid(),
    damga: '',
    hesapKodu: `${hesapOnEki.oku(kartTuru)}${String(sira).padStart(4, '0')}`,
    kartTuru,
    aktif: true,
    qrKodu: qrKoduUret(r),
    belgeler: [],
    ulke: 'Türkiye',
    ...bilgi,
  }
  hesaplar.push(hesap)
  return hesap
}

export function hesaplarUret(r: Rastgele, musteriSayisi: number): Hesap[] {
  const hesaplar: Hesap[] = []
  const ekle = (kartTuru: CariHesapKartTip, bilgi: Partial<Hesap>) => hesapEkle(hesaplar, r, kartTuru, bilgi)
  for (const [kartTuru, adlar] of unvanlar)
    for (const unvan of adlar) {
      // Only suppliers and the other firms get an address, a tax number and a contact.
      const firma = kartTuru === Satici || kartTuru === Diger
      ekle(kartTuru, { unvan, kimlikTuru: CariKimlikTip.Kurumsal, ...(firma ? firmaBilgisi(r) : {}) })
    }
  for (let i = 0; i < 6; i++) ekle(Personel, kisi(r))
  for (let i = 0; i < musteriSayisi; i++) ekle(Musteri, r.olasi(0.08) ? yabanci(r) : kisi(r))
  return hesaplar
}

export function firmaBilgisi(r: Rastgele): Partial<Hesap> {
  const yer = adres(r)
  const { ad, soyad } = kisiAdi(r)
  const vergi = { vergiNo: r.rakamlar(10), vergiDairesi: yer.ilce, vadeGunu: 30 }
  return { ...yer, ...vergi, irtibat1: `${ad} ${soyad}`, telefon1: telefon(r) }
}

/**
 * A caller that already has a name passes it in; only without one is a name drawn, ahead of all
 * the other details.
 */
export function kisi(r: Rastgele, { ad, soyad } = kisiAdi(r)): Partial<Hesap> {
  return {
    ...iletisim(r, ad, soyad),
    ...adres(r),
    uyruk: Uyruk.TcVatandasi,
    tcKimlikNo: kimlikNo(r),
  }
}

function yabanci(r: Rastgele): Partial<Hesap> {
  const { ad, soyad, uyrukUlke } = yabanciKisi(r)
  return {
    ...iletisim(r, ad, soyad),
    uyruk: Uyruk.Yabanci,
    uyrukUlke,
    ulke: uyrukUlke,
    pasaportNo: `U${r.rakamlar(8)}`,
    pasaportGecerlilikTarihi: gunBasi(bugun().add({ days: r.tam(60, 2500) })),
  }
}

function iletisim(r: Rastgele, ad: string, soyad: string): Partial<Hesap> {
  // Days of birth stop at 28 because that day exists in every month, and an impossible date would
  // make the constructor throw.
  return {
    ad,
    soyad,
    kimlikTuru: CariKimlikTip.Bireysel,
    telefon1: r.olasi(0.95) ? telefon(r) : undefined,
    telefon2: r.olasi(0.15) ? telefon(r) : undefined,
    eposta: r.olasi(0.5) ? epostaAdresi(ad, soyad) : undefined,
    dogumTarihi: new Temporal.PlainDateTime(r.tam(1962, 2006), r.tam(1, 12), r.tam(1, 28)),
  }
}
