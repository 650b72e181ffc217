/*
 * Times two ways through the same text of 1,000 made-up rows: parsing it alone, and parsing it and
 * then handing the result to `Yanit.fromJson`. Both run in each of 300 rounds, and the medians of
 * the two lists are divided. As parsing is part of both, a ratio of 4 means that the decoding
 * itself takes three times as long as the parsing.
 */
import { AktifKonaklamaSatirDTOPageDTOCustomResponse as Yanit } from '../../product/api/model/konaklama.ts'
import type { Olcum } from '../bench.ts'

/** A page of stays as the server sends it: dates with and without fractions, codes, a nested account, nulls. */
function sayfaMetni(satirSayisi: number): string {
  const iki = (n: number) => String(n).padStart(2, '0')
  // All values follow from the row number, so the text is the same on every run. Row 4 arrives on
  // `2026-05-05T04:04:04.104`; row 3, like every third, has null for the last payment. Days end at
  // 28, which every month has.
  const pageData = Array.from({ length: satirSayisi }, (_, i) => ({
    konaklamaId: `3f2504e0-4f89-41d3-9a0c-${String(i).padStart(12, '0')}`,
    cariHesapId: `7c9e6679-7425-40de-944b-${String(i).padStart(12, '0')}`,
    musteriAdi: `Ayşe Yılmaz ${i}`,
    yer: `2. Kat / Oda ${200 + (i % 40)} / Yatak ${1 + (i % 4)}`,
    katAdi: '2. Kat',
    odaNo: String(200 + (i % 40)),
    yatakNo: String(1 + (i % 4)),
    girisTarihi: `2026-0${1 + (i % 9)}-${iki(1 + (i % 28))}T${iki(i % 24)}:${iki(i % 60)}:${iki(i % 59)}.${100 + (i % 900)}`,
    sonrakiOdemeTarihi: `2026-1${i % 3}-${iki(1 + (i % 28))}T00:00:00`,
    sonTahsilatTarihi:
      i % 3 ? `2026-0${1 + (i % 9)}-${iki(1 + (i % 28))}T${iki(i % 24)}:${iki(i % 60)}:00` : null,
    sonTahsilatTutar: i % 3 ? 1250.5 + i : null,
    odemePeriyodu: 1 + (i % 3),
    kalanBorc: i * 12.25,
    gecikmeVar: i % 5 === 0,
    cariHesap: {
      hesapKodu: `M-${10000 + i}`,
      kartTuru: 1,
      kimlikTuru: 1,
      aktif: true,
      ad: 'Ayşe',
      soyad: `Yılmaz ${i}`,
      unvan: null,
      telefon1: `0532 000 ${iki(i % 100)} ${iki(i % 97)}`,
      telefon2: null,
      eposta: null,
      uyruk: 1 + (i % 2),
      dogumTarihi: `19${50 + (i % 50)}-0${1 + (i % 9)}-${iki(1 + (i % 28))}T00:00:00`,
    },
  }))
  const sayfa = { pageData, pageNumber: 1, pageRows: satirSayisi, totalPage: 1, totalRecords: satirSayisi }
  return JSON.stringify({ data: sayfa, statusCode: 200, succeeded: true, error: null })
}

/** From text to records, in turns with `JSON.parse` alone. The median of each counts: garbage is part of the cost. */
export async function olc(): Promise<Olcum> {
  const metin = sayfaMetni(1000)
  const sureler: [yalniz: number[], kit: number[]] = [[], []]
  for (let tur = 0; tur < 300; tur++) {
    for (const [i, is] of [() => JSON.parse(metin), () => Yanit.fromJson(JSON.parse(metin))].entries()) {
      const bas = performance.now()
      is()
      sureler[i]?.push(performance.now() - bas)
    }
  }
  // With 300 rounds this takes index 150 of the sorted times. The number of rounds must stay even:
  // 301 would give index 150.5, which holds nothing, and the median would become 0.
  const [yalniz, kit] = sureler.map((liste) => liste.sort((a, b) => a - b)[liste.length / 2] ?? 0) as [
    number,
    number,
  ]
  return {
    ad: 'Decoding a reply of 1,000 rows, against JSON.parse',
    oran: kit / yalniz,
    sinir: 4,
    not: `${kit.toFixed(2)} ms against ${yalniz.toFixed(2)} ms`,
  }
}
