/*
 * Makes up names, phone numbers, addresses and identity numbers for the accounts of a generated
 * house. Every choice is drawn from the generator that the caller passes in, and nothing is
 * remembered between calls. The order and number of draws are therefore part of the result: one
 * draw more or less shifts what the same generator gives afterwards.
 */
import { sade } from '../islemler/ortak.ts'
import type { Rastgele } from './rastgele.ts'

const kadinAdlari =
  'Ayşe Fatma Emine Zeynep Elif Merve Büşra Esra Hatice Gülsüm Şeyma Tuğba Özlem Pınar Songül Nurgül İrem Ceren Gizem Ebru Sevgi Yasemin Derya Hülya Çiğdem Ümmühan Nazlı Ilgın Rabia Melike'.split(
    ' ',
  )
const erkekAdlari =
  'Mehmet Mustafa Ahmet Ali Hüseyin Hasan İbrahim İsmail Osman Yusuf Murat Ömer Ramazan Halil Süleyman Abdullah Mahmut Recep Salih Fatih Kadir Emre Hakan Adem Kemal Yaşar Bekir Musa Uğur Çağrı Gökhan Serkan Tolga Barış Özgür Volkan Ilgaz Şükrü Ferhat Cihan'.split(
    ' ',
  )
const soyadlar =
  'Yılmaz Kaya Demir Çelik Şahin Yıldız Yıldırım Öztürk Aydın Özdemir Arslan Doğan Kılıç Aslan Çetin Kara Koç Kurt Özkan Şimşek Polat Korkmaz Çakır Erdoğan Yavuz Can Acar Şen Aktaş Güler Yalçın Güneş Bozkurt Bulut Keskin Ünal Turan Gül Özer Işık Kaplan Avcı Sarı Tekin Taş Köse Yüksel Ateş Aksoy Ceylan Uçar Duman Ergin Ekinci Irmak Tunç Karataş Başaran Uysal Sönmez'.split(
    ' ',
  )

const sehirler: readonly [il: string, ilceler: string[]][] = [
  ['İstanbul', ['Kadıköy', 'Üsküdar', 'Fatih', 'Şişli']],
  ['Ankara', ['Çankaya', 'Keçiören', 'Mamak']],
  ['İzmir', ['Bornova', 'Karşıyaka', 'Buca']],
  ['Konya', ['Selçuklu', 'Meram']],
  ['Gaziantep', ['Şahinbey', 'Şehitkamil']],
  ['Samsun', ['İlkadım', 'Atakum']],
  ['Şanlıurfa', ['Eyyübiye', 'Haliliye']],
  ['Trabzon', ['Ortahisar', 'Akçaabat']],
]

const sokaklar = ['Lale', 'Çınar', 'Gül', 'Şehit Ömer', 'İnönü', 'Cumhuriyet', 'Zafer', 'Okul', 'Bağlar']

const yabancilar: readonly [ad: string, soyad: string, ulke: string][] = [
  ['Anna', 'Petrova', 'Rusya'],
  ['Omar', 'Haddad', 'Suriye'],
  ['Lukas', 'Weber', 'Almanya'],
  ['Aziza', 'Karimova', 'Özbekistan'],
  ['Dmytro', 'Kovalenko', 'Ukrayna'],
  ['Nino', 'Beridze', 'Gürcistan'],
  ['Farid', 'Aliyev', 'Azerbaycan'],
  ['Sara', 'Ahmadi', 'İran'],
]

export function kisiAdi(r: Rastgele): { ad: string; soyad: string } {
  // Three in ten names come from the women's list. A second name is drawn from the same list as
  // the first, and can turn out to be the same name.
  const adlar = r.olasi(0.3) ? kadinAdlari : erkekAdlari
  const ikinci = r.olasi(0.15) ? ` ${r.sec(adlar)}` : ''
  return { ad: r.sec(adlar) + ikinci, soyad: r.sec(soyadlar) }
}

export function yabanciKisi(r: Rastgele): { ad: string; soyad: string; uyrukUlke: string } {
  // The country belongs to the first name; the surname comes from a second draw and may be from
  // another row. Eight rows thus give up to 64 names.
  const [ad, , uyrukUlke] = r.sec(yabancilar)
  return { ad, soyad: r.sec(yabancilar)[1], uyrukUlke }
}

export function telefon(r: Rastgele): string {
  return `0${r.sec(['532', '533', '535', '541', '542', '505', '506', '553'])} ${r.rakamlar(3)} ${r.rakamlar(2)} ${r.rakamlar(2)}`
}

export function adres(r: Rastgele): { il: string; ilce: string; adres: string; postaKodu: string } {
  // The district is drawn from the list of the chosen city, so the two belong together.
  const [il, ilceler] = r.sec(sehirler)
  const sokak = `${r.sec(sokaklar)} Sok. No: ${r.tam(1, 120)}/${r.tam(1, 24)}`
  return { il, ilce: r.sec(ilceler), adres: sokak, postaKodu: r.rakamlar(5) }
}

/** An identity number with correct check digits. */
export function kimlikNo(r: Rastgele): string {
  // The first digit starts at 1 because an identity number cannot begin with zero.
  const d = [r.tam(1, 9), ...Array.from({ length: 8 }, () => r.tam(0, 9))]
  // Even indexes are the odd places, first, third and so on, as counting starts at zero.
  const tek = d.filter((_, i) => i % 2 === 0).reduce((a, b) => a + b, 0)
  const cift = d.filter((_, i) => i % 2 === 1).reduce((a, b) => a + b, 0)
  // The 100 keeps the remainder from going negative, since tek can be as low as 1 and cift as high
  // as 36. For 123456789 the sums are 25 and 20, so the tenth digit is 255 % 10 = 5 and the last
  // is 50 % 10 = 0.
  const onuncu = (tek * 7 - cift + 100) % 10
  return [...d, onuncu, (tek + cift + onuncu) % 10].join('')
}

/**
 * Spaces are taken out because a first name can consist of two.
 */
export function epostaAdresi(ad: string, soyad: string): string {
  return `${sade(`${ad}.${soyad}`).replace(/\s/g, '')}@ornek.com`
}
