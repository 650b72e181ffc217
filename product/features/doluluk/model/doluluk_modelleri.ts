import { type TarihSaat, yerelde } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'

export const dolulukHaliEtiketleri = { bos: 'Boş', kismen: 'Kısmen', dolu: 'Dolu', pasif: 'Pasif' }
export type DolulukHali = keyof typeof dolulukHaliEtiketleri

export const yatakHaliEtiketleri = { bos: 'Boş', odemeYakin: 'Ödeme yakın', dolu: 'Dolu', pasif: 'Pasif' }
export type YatakHali = keyof typeof yatakHaliEtiketleri

/** Beds. The server counts them; more may be taken than there are. */
export interface Doluluk {
  readonly toplamKapasite: number
  readonly doluSayisi: number
}

/** The board of all floors, with what a search found. */
export interface KatlarPano extends Doluluk {
  readonly katlar: readonly KatOzeti[]
  /** The search that the two lists of hits answer; empty without one. */
  readonly arama?: string
  readonly musteriSonuclari: readonly MusteriSonucu[]
  readonly odaSonuclari: readonly OdaSonucu[]
}

export interface KatOzeti extends Doluluk {
  readonly katId: string
  readonly katAdi: string
  readonly odaSayisi: number
}

interface MusteriSonucu {
  readonly cariHesapId: string
  readonly ad: string
  readonly odaId?: string
  readonly yer?: string
  readonly gecikmeVar: boolean
}

interface OdaSonucu extends Doluluk {
  readonly odaId: string
  readonly katAdi: string
  readonly odaNo: string
}

export interface KatPano extends Doluluk {
  readonly katId: string
  readonly katAdi: string
  readonly odalar: readonly OdaOzeti[]
}

export interface OdaOzeti extends Doluluk {
  readonly odaId: string
  readonly odaNo: string
  /** As shown, such as "Çift Kişilik". */
  readonly odaTipi?: string
  readonly aktif: boolean
}

export interface OdaPano extends OdaOzeti {
  readonly yataklar: readonly Yatak[]
  readonly katId?: string
  readonly katAdi?: string
  /** As shown: by the room or by the bed. */
  readonly kiralamaTipi?: string
  readonly aylikFiyat?: Para
}

export interface Yatak {
  readonly yatakNo: string
  readonly yatakId?: string
  readonly aktif: boolean
  readonly dolu: boolean
  readonly cariHesapId?: string
  readonly konaklamaId?: string
  readonly musteriAdi?: string
  readonly girisTarihi?: TarihSaat
  readonly sonrakiOdemeTarihi?: TarihSaat
  readonly kalanBorc: Para
  readonly gecikmeVar: boolean
  /** The bed's own price, or else the room's. */
  readonly aylikFiyat?: Para
}

export function katHali({ toplamKapasite, doluSayisi }: Doluluk): DolulukHali {
  if (toplamKapasite === 0 || doluSayisi === 0) return 'bos'
  return doluSayisi < toplamKapasite ? 'kismen' : 'dolu'
}

export function odaHali(oda: Doluluk & { readonly aktif: boolean }): DolulukHali {
  return oda.aktif ? katHali(oda) : 'pasif'
}

const yakinSaniye = 7 * 24 * 60 * 60

/** Give every bed of a board the same `simdi`. An overdue payment is not a near one: `gecikmeVar` tells it. */
export function yatakHali(
  { aktif, dolu, sonrakiOdemeTarihi }: Yatak,
  simdi: Temporal.PlainDateTime,
): YatakHali {
  if (!aktif) return 'pasif'
  if (!dolu) return 'bos'
  if (!sonrakiOdemeTarihi) return 'dolu'
  const bugun = simdi.toPlainDate().toPlainDateTime()
  const odeme = yerelde(sonrakiOdemeTarihi)
  const yakin =
    Temporal.PlainDateTime.compare(odeme, bugun) >= 0 &&
    Temporal.PlainDateTime.compare(odeme, bugun.add({ seconds: yakinSaniye })) <= 0
  return yakin ? 'odemeYakin' : 'dolu'
}

/** Taken beds in percent, above 100 where more are taken than there are. */
export function dolulukYuzdesi({ toplamKapasite, doluSayisi }: Doluluk): number {
  return toplamKapasite === 0 ? 0 : Math.round((doluSayisi * 100) / toplamKapasite)
}

export function bosYatakSayisi({ toplamKapasite, doluSayisi }: Doluluk): number {
  return Math.max(0, Math.min(toplamKapasite, toplamKapasite - doluSayisi))
}

/** Rooms in use in which nobody sleeps. */
export function bosOdaSayisi({ odalar }: KatPano): number {
  return odalar.filter((oda) => oda.aktif && oda.doluSayisi === 0).length
}
