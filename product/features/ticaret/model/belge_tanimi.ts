import type { KasaIslemi } from '#product/core/menu_yetkileri.ts'
import type { CariKartTuru } from '#product/shared/cari/cari_kart_turu.ts'
import type { YeniBelge } from '#product/shared/rotalar.ts'

/**
 * What tells a sale from a purchase: words, rules and locations. Both names, "Satış" and "Alım", take the same
 * endings, so that most texts need no more than the name.
 */
export interface BelgeTanimi {
  /** Names its icon and its printed receipt. */
  readonly kod: 'satis' | 'alim'
  readonly ad: string
  /** As it stands within a sentence. */
  readonly kucukAd: string

  /** Whom the document is for. */
  readonly cari: {
    readonly ad: string
    readonly formEtiketi: string
    readonly kisaAd: string
    /** What an account is called where one, or a list of them, cannot be had. */
    readonly hesapAdi?: string
    /** Stands in for a missing name. */
    readonly adsiz: string
    /** "Vade: … vade gününe göre" */
    readonly kimin: string
    /** What the list is searched by, besides the number. */
    readonly aranan: string
    /** The kinds of account that the document may name; any where there are none. */
    readonly turler?: readonly CariKartTuru[]
    /** The kind that it is chosen from first; without it all kinds are searched at once. */
    readonly ilkTur?: CariKartTuru
  }

  /** The money that settles the document. */
  readonly odeme: {
    /** The right to take or pay it. */
    readonly islem: KasaIslemi
    readonly ad: string
    readonly eylem: string
    /** The action on a stored document. */
    readonly belgeEylemi: string
    readonly odenen: string
    /** The location of the cash desk's form for it. */
    readonly rota: (cariId: string, belgeId: string) => string
  }

  /** A line needs a stock card; else a description will do. */
  readonly stokZorunlu: boolean
  /** A stock card brings its price into the line. */
  readonly fiyatKarttan: boolean
  /** The document also has the number that the other side gave it. */
  readonly saticiBelgeNo: boolean
  /** The server is known to recognise a repeated plain save by its key. */
  readonly tekrarEdilebilir: boolean
  /** Its receipts are cancelled with it; else they have to be cancelled first. */
  readonly makbuzlariylaIptal: boolean
  /** The server gives its lines in their order; else they go by their numbers. */
  readonly satirlarSirali: boolean

  readonly rotalar: {
    readonly liste: string
    readonly belge: (id: string) => string
    readonly yeni: (belge?: YeniBelge) => string
    readonly duzenle: (id: string) => string
  }
}
