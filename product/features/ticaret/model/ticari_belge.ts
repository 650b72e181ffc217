import { dolu } from '#common/core/model/metin.ts'
import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import type {
  AlisBelgeUpdateDTO,
  AlisHareketCreateDTO,
  TicariBelgeMaliKalemGirisDTO,
} from '#product/api/model/ticari_belge.ts'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'

export const maliKalemEtiketleri = { iskonto: 'İskonto', kdv: 'KDV' }
type MaliKalemTuru = keyof typeof maliKalemEtiketleri

/** What is taken off the lines of a document, or added to them. */
export interface MaliKalem {
  /** None where the server does not say. */
  readonly tur?: MaliKalemTuru
  readonly aciklama?: string
  /** In percent, where the amount follows from one. */
  readonly oran?: number
  readonly tutar: Para
  /** As it goes back with a change. */
  readonly gelen: TicariBelgeMaliKalemGirisDTO
}

/** The sums of a document as the server works them out. */
export interface BelgeTutarlari {
  /** Of the lines, before discount and tax. */
  readonly araTutar: Para
  /** At least one discount and one tax, even if they are zero. */
  readonly kalemler: readonly MaliKalem[]
  readonly tutar: Para
  readonly odenen: Para
  readonly kalan: Para
}

/** What a change of a document sends. Sales leave out the supplier's own number. */
export type BelgeKaydi = AlisBelgeUpdateDTO & { readonly id: string }
export type SatirKaydi = AlisHareketCreateDTO

export interface TicariBelge extends BelgeTutarlari {
  readonly id: string
  readonly damga?: string
  /** The document as it came, to go back with a change. */
  readonly gelen: BelgeKaydi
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

export interface SatirIcerigi {
  readonly stokId?: string | undefined
  readonly aciklama?: string | undefined
  readonly miktar: number
  /** In lira: a price may be finer than a kuruş. */
  readonly birimFiyat: number
}

/** All that a line says; blanks around its description say nothing. */
export function satirIcerigi({
  stokId,
  aciklama,
  miktar = 1,
  birimFiyat = 0,
}: Partial<SatirIcerigi>): SatirIcerigi & Record<keyof SatirIcerigi, unknown> {
  return { stokId, aciklama: dolu(aciklama), miktar, birimFiyat }
}

export interface BelgeSatiri extends SatirIcerigi {
  readonly id: string
  readonly stokEtiketi?: string
  readonly tutar: Para
  /** The line as it came, to go back with a change. */
  readonly gelen: SatirKaydi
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

export interface TicariBelgeOzeti {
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

/** The first of its kind: all that the form has fields for. */
export function maliKalem({ kalemler }: BelgeTutarlari, tur: MaliKalemTuru): MaliKalem | undefined {
  return kalemler.find((kalem) => kalem.tur === tur)
}

/** Whether the form can hold what makes up the total: one discount, and one tax of a known rate. */
export function toplamDuzenlenirMi(tutarlar: BelgeTutarlari): boolean {
  return tutarlar.kalemler.length === 2 && maliKalem(tutarlar, 'kdv')?.oran !== undefined
}

/** The version of a stored document: a change of its lines may leave its own stamp as it was. */
export function belgeSurumu({ damga, hareketler = [] }: BelgeKaydi): string {
  return valueKey([damga, new Set(hareketler.map((satir) => valueKey([satir.id, satir.damga])))])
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
