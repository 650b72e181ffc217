import { kodTablosu } from '#product/api/kit/kodlar.ts'
import { OdaTipi } from '#product/api/model/ortak.ts'
import type { Fiyat, Kat, Oda } from '../dunya/kayitlar.ts'
import type { Rastgele } from './rastgele.ts'

/** Ten rooms and 25 beds on every floor. */
const katPlani = [
  OdaTipi.Tek,
  OdaTipi.Tek,
  OdaTipi.Cift,
  OdaTipi.Cift,
  OdaTipi.Cift,
  OdaTipi.Cift,
  OdaTipi.UcKisilik,
  OdaTipi.UcKisilik,
  OdaTipi.DortKisilik,
  OdaTipi.Kogus,
]

/** Lira a month for one bed, by room type. */
const yatakAylik = kodTablosu(OdaTipi, {
  Tek: 14_500,
  Cift: 9_750,
  UcKisilik: 8_250,
  DortKisilik: 7_200,
  Kogus: 5_900,
})

function fiyat(aylikLira: number): Fiyat {
  const yuvarla = (lira: number) => Math.round(lira / 10) * 1000
  return { aylik: aylikLira * 100, haftalik: yuvarla(aylikLira * 0.3), gunluk: yuvarla(aylikLira * 0.055) }
}

export function binaUret(r: Rastgele, katSayisi: number): Kat[] {
  const katlar = Array.from({ length: katSayisi }, (_, i) => katUret(r, i + 1))
  const sonKat = katlar.at(-1)?.odalar ?? []
  // The corners that every house has: a room under repair, a broken bed, a free bed for the caretaker, a dormitory
  // that is let by the month only.
  const [gorevli, , tadilatta, bozuk] = sonKat as [Oda, Oda, Oda, Oda]
  for (const yatak of gorevli.yataklar) yatak.fiyat = { aylik: 0, haftalik: 0, gunluk: 0 }
  gorevli.fiyat = {}
  tadilatta.aktif = false
  for (const yatak of bozuk.yataklar.slice(0, 1)) yatak.aktif = false
  for (const yatak of sonKat.at(-1)?.yataklar ?? []) yatak.fiyat = { aylik: yatak.fiyat.aylik }
  return katlar
}

function katUret(r: Rastgele, sira: number): Kat {
  const kat: Kat = { id: r.uuid(), ad: `${sira}. Kat`, odalar: [] }
  kat.odalar = katPlani.map((tip, i) => odaUret(r, kat, tip, `${sira}${String(i + 1).padStart(2, '0')}`))
  return kat
}

function odaUret(r: Rastgele, kat: Kat, tip: OdaTipi, no: string): Oda {
  const aylik = yatakAylik.oku(tip)
  const butun = tip <= OdaTipi.UcKisilik ? fiyat(Math.round((aylik * tip * 0.95) / 50) * 50) : {}
  const oda: Oda = { id: r.uuid(), kat, no, tip, aktif: true, fiyat: butun, yataklar: [] }
  oda.yataklar = Array.from({ length: tip }, (_, i) => ({
    id: r.uuid(),
    oda,
    no: String(i + 1),
    aktif: true,
    fiyat: fiyat(aylik),
  }))
  return oda
}
