import { Para } from '#common/core/para/para.ts'
import { sameValue } from '#common/platform/durum/value_key.ts'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'
import { type BelgeKaydi, type SatirIcerigi, type SatirKaydi, satirIcerigi } from './ticari_belge.ts'

export type SatirDurumu = 'eklendi' | 'degisti' | 'degismedi' | 'silindi'

export interface SatirIstegi extends SatirIcerigi {
  readonly durum: SatirDurumu
  /** The stored line as it came; none for a new one. */
  readonly gelen?: SatirKaydi
}

/** All that the totals of a draft depend on. Equal questions have one answer. */
export interface HesapIstegi {
  /** The stored document that is being edited, as it came. */
  readonly gelen?: BelgeKaydi
  /** Removed lines too. */
  readonly satirlar: readonly SatirIstegi[]
  /** Of its sums. A stored document keeps its own of what is missing; the rate is in percent. */
  readonly yazilan: { readonly iskonto?: Para; readonly kdvOrani?: number }
}

export interface BelgeIstegi extends HesapIstegi {
  readonly cariHesapId: string
  readonly tarih: Temporal.PlainDateTime
  /** Without one the server sets it. */
  readonly vade?: Temporal.PlainDateTime
  readonly saticiBelgeNo?: string
  readonly aciklama?: string
}

/** The money that is taken or paid in the same save. */
export interface OdemeIstegi {
  readonly karsiHesapId: string
  readonly kanal: OdemeKanali
  readonly tutar: Para
  readonly aciklama?: string
}

export interface BelgeIslemi {
  readonly belge: BelgeIstegi
  /** Only with a new document. */
  readonly odeme?: OdemeIstegi
}

/** Whether a stored document comes to the same as before, whatever else its lines say. */
export function toplamAyniMi({ gelen, satirlar, yazilan }: HesapIstegi): boolean {
  if (!gelen || !sameValue(yazilan, {})) return false
  const kalanlar = satirlar.filter(({ durum }) => durum !== 'silindi')
  return araTutar(kalanlar).esit(araTutar(gelen.hareketler ?? []))
}

function araTutar(satirlar: readonly Partial<SatirIcerigi>[]): Para {
  const tutarlar = satirlar.map(satirIcerigi).map(({ miktar, birimFiyat }) => miktar * birimFiyat)
  // 0.35 × 0.7 alone would be a little less than 0.245.
  return Para.topla(tutarlar.map((tutar) => Para.sayidan(Number(tutar.toFixed(8)))))
}

/** Whether a line costs what it did. */
export function tutariAyniMi({ durum, gelen, miktar, birimFiyat }: SatirIstegi): boolean {
  if (durum !== 'degisti') return durum === 'degismedi'
  return gelen?.miktar === miktar && gelen.birimFiyat === birimFiyat
}
