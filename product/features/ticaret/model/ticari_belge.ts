import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'

/** The sums of a document as the server works them out. */
export interface BelgeTutarlari {
  /** Of the lines, before discount and tax. */
  readonly araTutar: Para
  readonly iskonto: Para
  /** In percent. */
  readonly kdvOrani: number
  readonly kdv: Para
  readonly tutar: Para
  readonly odenen: Para
  readonly kalan: Para
}

/** A stored sale or purchase. */
export interface TicariBelge extends BelgeTutarlari {
  readonly id: string
  /** Goes back with every change. */
  readonly damga?: string
  readonly belgeNo?: string
  /** The supplier's own number. */
  readonly saticiBelgeNo?: string
  readonly cariId?: string
  readonly cariAd?: string
  readonly cariKodu?: string
  readonly tarih?: TarihSaat
  readonly vade?: TarihSaat
  readonly aciklama?: string
  readonly iptal: boolean
  readonly iptalNedeni?: string
  readonly iptalTarihi?: TarihSaat
  readonly satirlar: readonly BelgeSatiri[]
  /** The receipts linked to a sale, cancelled ones too. */
  readonly makbuzlar: readonly BagliMakbuz[]
}

export interface BelgeSatiri {
  readonly id: string
  readonly damga?: string
  readonly stokId?: string
  readonly stokEtiketi?: string
  readonly aciklama?: string
  readonly miktar: number
  readonly birimFiyat: Para
  readonly tutar: Para
}

export interface BagliMakbuz {
  readonly id: string
  readonly damga?: string
  readonly belgeNo?: string
  /** Money paid back, not taken in. */
  readonly iade: boolean
  readonly tarih?: TarihSaat
  readonly kanal?: OdemeKanali
  readonly tutar: Para
  readonly iptal: boolean
  /** Locked by a cash closing. */
  readonly kilitli: boolean
  /** Also covers other documents. */
  readonly baskaKalemVar: boolean
}

/** A document in a list. */
export interface BelgeOzeti {
  readonly id: string
  readonly belgeNo?: string
  readonly cariId?: string
  readonly cariAd?: string
  readonly telefon?: string
  readonly tarih?: TarihSaat
  readonly tutar: Para
  readonly kalan: Para
  readonly iptal: boolean
}

export const belgeDurumEtiketleri = { iptal: 'İptal', acik: 'Açık', kapali: 'Kapalı' }
export type BelgeDurumu = keyof typeof belgeDurumEtiketleri

/** Only an open document can still be paid. */
export function belgeDurumu({ iptal, kalan }: Pick<TicariBelge, 'iptal' | 'kalan'>): BelgeDurumu {
  if (iptal) return 'iptal'
  return kalan.kurus > 0 ? 'acik' : 'kapali'
}

/** What a line is called: its stock card, else its description. */
export function satirBasligi({
  stokEtiketi,
  aciklama,
}: Pick<BelgeSatiri, 'stokEtiketi' | 'aciklama'>): string {
  return stokEtiketi ?? (aciklama?.trim() || '—')
}

/** The receipts that a cancellation would take along. */
export function gecerliMakbuzlar({ makbuzlar }: TicariBelge): BagliMakbuz[] {
  return makbuzlar.filter(({ iptal }) => !iptal)
}
