/*
 * Answers GET requests for printable documents with a PDF that is written by hand, without a PDF
 * library. The path picks the menu items that open the document and the function that turns a
 * record into lines of text; those lines then go to one writer that lays them out. Rights are
 * asked for before the id is read or any record is looked up. Amounts are in kuruş until they are
 * put into a line.
 */
import { MenuEnum } from '#product/api/model/ortak.ts'
import type { Istek } from '../http/istek.ts'
import { Ret, type Yanit } from '../http/yanit.ts'
import { makbuzTutari } from './dunya/defter.ts'
import { bul, type Dunya, yeri, yerMetni } from './dunya/dunya.ts'
import type { TicariBelge } from './dunya/kayitlar.ts'
import { gorunenAd } from './islemler/ortak.ts'
import type { Cagri } from './islemler/sunan.ts'
import { menuIste } from './yetkiler.ts'

/**
 * 1250050 kuruş becomes 12.500,50 TL. The minimum of two digits keeps round sums in the same form,
 * 48000 as 480,00 TL.
 */
const para = (kurus: number) => `${(kurus / 100).toLocaleString('tr-TR', { minimumFractionDigits: 2 })} TL`

const gun = (tarih: { toLocaleString(dil: string, secenek: Intl.DateTimeFormatOptions): string }) =>
  tarih.toLocaleString('tr-TR', { day: '2-digit', month: '2-digit', year: 'numeric' })

const belgeSatirlari = (dunya: Dunya, belge: TicariBelge): string[] => [
  belge.belgeNo,
  gorunenAd(belge.hesap),
  `Tarih: ${gun(belge.tarih)}`,
  ...belge.satirlar.map(
    ({ stok, aciklama, miktar }) => `${stok?.ad ?? aciklama} x ${miktar.toLocaleString('tr-TR')}`,
  ),
  `Tutar: ${para(belge.tutar)}`,
  `Kalan: ${para(dunya.defter.kalan(belge))}`,
]

const { AktifKonaklamalar, AlisBelgeleri, GunlukDefter, Musteriler, Satislar, Tahsilat, Tediye } = MenuEnum

/** Who may have each of them; one of the menu items is enough. */
const acanMenuler: Record<string, MenuEnum[]> = {
  '/api/Konaklama/KonaklamaOzetiPdf': [AktifKonaklamalar],
  '/api/Konaklama/KiraBelgePdf': [AktifKonaklamalar, Musteriler],
  '/api/SatisBelge/Pdf': [Satislar],
  '/api/AlisBelge/Pdf': [AlisBelgeleri],
  '/api/CariHesap/MusteriOzetiPdf': [Musteriler],
  '/api/CariBelge/Pdf': [Tahsilat, Tediye, GunlukDefter],
}

/** The printable documents by path; the first line is the title. */
const belgeler: Record<string, (dunya: Dunya, id: string) => string[]> = {
  '/api/Konaklama/KonaklamaOzetiPdf'(dunya, id) {
    const konaklama = bul(dunya.konaklamalar, id, 'Konaklama')
    // The balance is taken for the account, not for this one stay.
    const { bakiye } = dunya.defter.hesap(konaklama.hesap)
    const satirlar = [gorunenAd(konaklama.hesap), yerMetni(yeri(konaklama)), `Giriş: ${gun(konaklama.giris)}`]
    return ['Konaklama Özeti', ...satirlar, `Kalan Borç: ${para(bakiye)}`]
  },
  '/api/Konaklama/KiraBelgePdf': (dunya, id) => [
    'Kira Belgesi',
    ...belgeSatirlari(dunya, bul(dunya.belgeler, id, 'Belge')),
  ],
  '/api/SatisBelge/Pdf': (dunya, id) => [
    'Satış Belgesi',
    ...belgeSatirlari(dunya, bul(dunya.belgeler, id, 'Belge')),
  ],
  '/api/AlisBelge/Pdf': (dunya, id) => [
    'Alım Belgesi',
    ...belgeSatirlari(dunya, bul(dunya.belgeler, id, 'Belge')),
  ],
  '/api/CariHesap/MusteriOzetiPdf'(dunya, id) {
    const hesap = bul(dunya.hesaplar, id, 'Müşteri')
    const { borc, alacak, bakiye } = dunya.defter.hesap(hesap)
    const tutarlar = [`Borç: ${para(borc)}`, `Ödenen: ${para(alacak)}`, `Kalan: ${para(bakiye)}`]
    return ['Müşteri Özeti', gorunenAd(hesap), hesap.hesapKodu, ...tutarlar]
  },
  '/api/CariBelge/Pdf'(dunya, id) {
    const makbuz = bul(dunya.makbuzlar, id, 'Belge')
    return ['Makbuz', makbuz.belgeNo, gorunenAd(makbuz.hesap), gun(makbuz.tarih), para(makbuzTutari(makbuz))]
  },
}

/** Answers a request for a printable document; nothing for any other request. */
export function pdfYanitla({ dunya, kullanici }: Cagri, { yontem, yol, sorgu }: Istek): Yanit | undefined {
  // A receipt can carry its id as the last part of the path, while the others carry it in the
  // query. The path is cut back to its bare form so that both tables find it under one key.
  const [, yoldakiId] = /^\/api\/CariBelge\/Pdf\/([^/]+)$/.exec(yol) ?? []
  const tamYol = yoldakiId ? '/api/CariBelge/Pdf' : yol
  // Another verb gives false and an unknown path gives undefined; both leave before any right is
  // asked for.
  const belge = yontem === 'GET' && belgeler[tamYol]
  if (!belge) return undefined
  // A document needs an entry in both tables: without one here, menuIste is called with no menu
  // item at all.
  menuIste(kullanici, ...(acanMenuler[tamYol] ?? []))
  const id = yoldakiId ? decodeURIComponent(yoldakiId) : sorgu.get('id')
  // An empty id is refused like one that is not there.
  if (!id) throw new Ret(400, 'İstekte id eksik.')
  return { durum: 200, govde: pdfYaz(belge(dunya, id)), tur: 'application/pdf' }
}

/** The Turkish letters that the standard encoding lacks, in places of letters that Turkish does not need. */
const turkce: Record<string, [kod: number, ad: string]> = {
  ğ: [240, 'gbreve'],
  Ğ: [208, 'Gbreve'],
  ı: [253, 'dotlessi'],
  İ: [221, 'Idotaccent'],
  ş: [254, 'scedilla'],
  Ş: [222, 'Scedilla'],
}

/** A one-page document of plain lines. */
function pdfYaz(satirlar: string[]): Buffer {
  // Backslashes and brackets have a meaning inside a PDF string, so they are escaped first. The
  // second step adds backslashes of its own for the octal codes, and the first would double them
  // if the two changed places.
  const yazi = satirlar
    .map((satir) => satir.replace(/[\\()]/g, '\\$&').replace(/[^\x20-\x7e]/g, harfKodu))
    .map((satir, i) => `/F1 ${i === 0 ? 20 : 12} Tf (${satir}) Tj 0 -26 Td`)
    .join('\n')
  // Text starts at a height of 770 and goes down 26 for each line, so thirty lines fit on the
  // page. Only ASCII is left by now, which makes the length in characters the length in bytes that
  // /Length must state.
  const icerik = `BT 60 770 Td\n${yazi}\nET`
  // Each pair puts a Turkish letter in the place of the one that WinAnsi has at that code. The
  // codes must be those that harfKodu writes, so both read the same table.
  const farklar = Object.values(turkce).map(([kod, ad]) => `${kod} /${ad}`)
  const kodlama = `<< /Type /Encoding /BaseEncoding /WinAnsiEncoding /Differences [${farklar.join(' ')}] >>`
  // The order is the numbering: the first entry becomes object 1, and references such as 4 0 R
  // rely on it.
  const nesneler = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    '<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Contents 4 0 R /Resources << /Font << /F1 5 0 R >> >> >>',
    `<< /Length ${icerik.length} >>\nstream\n${icerik}\nendstream`,
    `<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica /Encoding ${kodlama} >>`,
  ]
  let pdf = '%PDF-1.4\n'
  // The offset is noted before the object is appended, as the cross-reference table needs the
  // place where it starts. Every entry must be exactly 20 bytes long, which the padding and the
  // space before the line break see to.
  const yerler = nesneler.map((nesne, i) => {
    const yer = pdf.length
    pdf += `${i + 1} 0 obj\n${nesne}\nendobj\n`
    return `${String(yer).padStart(10, '0')} 00000 n \n`
  })
  const xref = pdf.length
  pdf += `xref\n0 ${nesneler.length + 1}\n0000000000 65535 f \n${yerler.join('')}`
  pdf += `trailer\n<< /Size ${nesneler.length + 1} /Root 1 0 R >>\nstartxref\n${xref}\n%%EOF\n`
  // One byte for each character, so that offsets counted in characters hold in the file.
  return Buffer.from(pdf, 'latin1')
}

/**
 * ğ is in the table with 240 and gives \360; ç is not, and its own code 231 gives \347. A
 * character above 255 that the table lacks becomes a question mark.
 */
function harfKodu(harf: string): string {
  const kod = turkce[harf]?.[0] ?? harf.charCodeAt(0)
  return kod < 256 ? `\\${kod.toString(8).padStart(3, '0')}` : '?'
}
