import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'
import type { CikisOnizleme, GirisOnizleme } from './konaklama_islem_modelleri.ts'
import type { OdemePeriyot } from './konaklama_modelleri.ts'

/** A check-in, and also the question what it would cost. */
export interface GirisIstegi {
  readonly tur: 'giris'
  readonly cariHesapId: string
  readonly odaId: string
  /** None where the whole room is rented. */
  readonly yatakId?: string
  readonly tumOda: boolean
  readonly girisTarihi: Temporal.PlainDateTime
  readonly periyot: OdemePeriyot
  readonly notlar?: string
  /** The rent that was on show. Not sent: the server works it out anew. */
  readonly gorulen?: GirisOnizleme
}

/** A check-out. It names no amounts: the server pays back what its preview showed. */
export interface CikisIstegi {
  readonly tur: 'cikis'
  readonly konaklamaId: string
  readonly cikisTarihi: Temporal.PlainDateTime
  /** The user agreed to the refund; account and channel are given with it. */
  readonly iade: boolean
  readonly iadeHesapId?: string
  readonly iadeKanali?: OdemeKanali
  /** The figures that the user saw. Not sent: the server works them out anew. */
  readonly gorulen?: CikisOnizleme
  /** The guest's account, to which the result leads. Not sent either. */
  readonly cariHesapId?: string | undefined
  readonly notlar?: string
}

export interface OdaDegistirIstegi {
  readonly tur: 'odaDegistir'
  readonly konaklamaId: string
  readonly yeniOdaId: string
  readonly yeniYatakId?: string
  readonly degisimTarihi: Temporal.PlainDateTime
  readonly neden?: string
  /** The version of the stay that the form was made from. */
  readonly damga?: string
}

export type KonaklamaIstegi = GirisIstegi | CikisIstegi | OdaDegistirIstegi
export type KonaklamaIslemTuru = KonaklamaIstegi['tur']

/** Names one form: the operation, and what it was opened for. Its draft and its save go by it. */
export type IslemFormu = `${KonaklamaIslemTuru}:${string}`
