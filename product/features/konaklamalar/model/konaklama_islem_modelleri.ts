import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'
import type { KiraDonemi } from './konaklama_modelleri.ts'

export interface Secenek {
  readonly id: string
  readonly metin: string
}

export interface OdaSecenegi extends Secenek {
  /** The room's own label, without its floor. */
  readonly odaMetni?: string
  readonly katId?: string
}

export interface GirisSecenekleri {
  /** Customers without an active stay. */
  readonly musteriler: readonly Secenek[]
  readonly katlar: readonly Secenek[]
  readonly odalar: readonly OdaSecenegi[]
  /** Of the next rent document. */
  readonly sonrakiBelgeNo?: string
}

/** What a check-in would cost. */
export interface GirisOnizleme {
  readonly ilkBelgeNo?: string
  /** The rent periods that the check-in writes at once. */
  readonly donemler: readonly KiraDonemi[]
  readonly toplam: Para
  /** The place has a price of 0: no debt arises. */
  readonly ucretsiz: boolean
  readonly sonrakiOdemeTarihi?: TarihSaat
}

/** Who leaves, and from where. */
export interface CikisFormu {
  readonly konaklamaId: string
  readonly cariHesapId?: string
  readonly musteriAdi: string
  readonly girisTarihi?: TarihSaat
  readonly kaldigiYer?: string
  readonly kalanBorc: Para
  readonly iadeTutari: Para
  readonly borcluAyrilacak: boolean
}

/** What a check-out on a certain day means in money. */
export interface CikisOnizleme {
  readonly gun: Temporal.PlainDateTime
  readonly kalanBorc: Para
  readonly iadeTutari: Para
  readonly odemeIadesi: Para
  readonly borcluAyrilacak: boolean
}

export function iadeVar({ iadeTutari, odemeIadesi }: CikisOnizleme): boolean {
  return iadeTutari.kurus > 0 || odemeIadesi.kurus > 0
}

export interface OdaDegistirFormu {
  readonly konaklamaId: string
  readonly cariHesapId?: string
  readonly musteriAdi: string
  readonly mevcutYer?: string
  /** The rooms that the stay may move to. */
  readonly odalar: readonly OdaSecenegi[]
  /** Goes back with the change. */
  readonly damga?: string
}
