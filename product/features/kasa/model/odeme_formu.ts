import { Para } from '#common/core/para/para.ts'
import type { CariSecenek } from '#product/shared/cari/cari_secenek.ts'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'
import { tutarMetni, yazilanTutar } from '#product/shared/kasa/yazilan_tutar.ts'
import type { AcikBorc, AcikBorclar } from './acik_borc.ts'
import { dagit } from './dagitim.ts'

/** The id of the line for what is owed outside documents. */
export const devirId = '__devir__'

/** The inputs of a form that settles open items: either its total was typed, and the lines follow from it, or they were. */
export class OdemeFormu {
  /** Only where the user has picked one. */
  readonly cari?: CariSecenek
  readonly kanal: OdemeKanali = 'nakit'
  /** The money account of the lines that have none of their own. */
  readonly hesapId?: string
  /** Only where the user has picked one: else the day on which the receipt is saved. */
  readonly tarih?: Temporal.PlainDateTime
  /** The total as typed, and the last amount that could be read there. */
  readonly toplam?: { readonly metin: string; readonly tutar?: Para }
  /** The amounts of the lines as typed. */
  readonly tutarlar: Readonly<Record<string, string>> = {}
  /** The money accounts picked for single lines. */
  readonly satirHesaplari: Readonly<Record<string, string>> = {}
  readonly aciklama: string = ''
  readonly denendi: boolean = false

  constructor(alanlar: Partial<OdemeFormu> = {}) {
    Object.assign(this, alanlar)
  }
}

/** The open items as lines, with what stands in the amount field of each. */
export function odemeSatirlari(form: OdemeFormu, { satirlar, belgeDisiBakiye }: AcikBorclar) {
  const devir: AcikBorc[] =
    belgeDisiBakiye.kurus > 0
      ? [{ id: devirId, turEtiketi: 'Devir bakiyesi (belge dışı)', kalan: belgeDisiBakiye }]
      : []
  // Documents are settled before what belongs to none.
  const sirayla = [...satirlar, ...devir]
  const paylar =
    form.toplam?.tutar &&
    dagit(
      sirayla.map(({ kalan }) => kalan),
      form.toplam.tutar,
    )
  const yazilanlar = sirayla.map((borc, i) => ({
    borc,
    metin: paylar ? tutarMetni(paylar[i]!) : (form.tutarlar[borc.id] ?? ''),
  }))
  return [...yazilanlar.slice(satirlar.length), ...yazilanlar.slice(0, satirlar.length)]
}

/** Everything that is open together. */
export function kalanToplam({ satirlar, belgeDisiBakiye }: AcikBorclar): Para {
  return Para.topla([belgeDisiBakiye, ...satirlar.map(({ kalan }) => kalan)])
}

/** Another total: it is spread over the lines anew. */
export function toplamYaz(form: OdemeFormu, metin: string): Partial<OdemeFormu> {
  return { toplam: { metin, tutar: yazilanTutar(metin) ?? form.toplam?.tutar } }
}

/** Corrects one line. The others keep what they show, and the total follows from them. */
export function satirTutariYaz(
  form: OdemeFormu,
  borclar: AcikBorclar,
  id: string,
  metin: string,
): Partial<OdemeFormu> {
  const gorunen = odemeSatirlari(form, borclar).map((satir) => [satir.borc.id, satir.metin])
  return { toplam: undefined, tutarlar: { ...Object.fromEntries(gorunen), [id]: metin } }
}
