import { Para } from '#common/core/para/para.ts'
import type { CariSecenek } from '#product/shared/cari/cari_secenek.ts'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'
import { tutarMetni, yazilanTutar } from '#product/shared/kasa/yazilan_tutar.ts'
import { type AcikBorc, type AcikBorclar, borcAdi, devirBorcu } from './acik_borc.ts'
import { dagit } from './dagitim.ts'

/** What stands in the amount field of a debt. */
interface BorcTutari {
  readonly metin: string
  /** The name of the debt, which may close before the form is saved. */
  readonly ad: string
}

/** By the ids of the debts. */
type BorcTutarlari = Readonly<Record<string, BorcTutari>>

/**
 * The inputs of a form that settles open items. A typed total is spread over what is open at that moment; from then on
 * every amount belongs to its debt, whatever becomes of the debts.
 */
export class OdemeFormu {
  /** Only where the user has picked one. */
  readonly cari?: CariSecenek
  readonly kanal: OdemeKanali = 'nakit'
  /** The money account of the lines that have none of their own. */
  readonly hesapId?: string
  /** Only where the user has picked one: else the day on which the receipt is saved. */
  readonly tarih?: Temporal.PlainDateTime
  /** The total as typed, for as long as the amounts are those that it was spread into. */
  readonly toplam?: string
  readonly tutarlar: BorcTutarlari = {}
  /** Amounts that had lost their debts when another one was typed. */
  readonly dusenler: BorcTutarlari = {}
  /** The money accounts picked for single lines. */
  readonly satirHesaplari: Readonly<Record<string, string>> = {}
  readonly aciklama: string = ''
  readonly denendi: boolean = false

  constructor(alanlar: Partial<OdemeFormu> = {}) {
    Object.assign(this, alanlar)
  }

  /** Begins with the sum that is asked for, as far as it is open. */
  static istenenle(borclar: AcikBorclar, tutar: Para): OdemeFormu {
    const metin = tutarMetni(Para.enKucuk(tutar, kalanToplam(borclar)))
    return new OdemeFormu(toplamYaz(new OdemeFormu(), borclar, metin))
  }
}

/** Documents are settled before what belongs to none. */
const odemeSirasi = (borclar: AcikBorclar): AcikBorc[] => [...borclar.satirlar, ...devirBorcu(borclar)]

/** The open items as lines, with what stands in the amount field of each. */
export function odemeSatirlari({ tutarlar }: OdemeFormu, borclar: AcikBorclar) {
  const yazilanlar = odemeSirasi(borclar).map((borc) => ({ borc, metin: tutarlar[borc.id]?.metin ?? '' }))
  return [...yazilanlar.slice(borclar.satirlar.length), ...yazilanlar.slice(0, borclar.satirlar.length)]
}

/** The amounts whose debts are not open any more: they count for nothing. */
export function dusenTutarlar({ tutarlar, dusenler }: OdemeFormu, borclar: AcikBorclar): BorcTutarlari {
  const acik = new Set(odemeSirasi(borclar).map(({ id }) => id))
  return Object.fromEntries(
    Object.entries({ ...dusenler, ...tutarlar }).filter(
      ([id, { metin }]) => !acik.has(id) && yazilanTutar(metin)?.kurus !== 0,
    ),
  )
}

export function tutarlarToplami(tutarlar: BorcTutarlari): Para {
  return Para.topla(Object.values(tutarlar).flatMap(({ metin }) => yazilanTutar(metin) ?? []))
}

/** Everything that is open together. */
export function kalanToplam({ satirlar, belgeDisiBakiye }: AcikBorclar): Para {
  return Para.topla([belgeDisiBakiye, ...satirlar.map(({ kalan }) => kalan)])
}

/** Another total: it is spread over the lines anew. One that cannot be read leaves them as they are. */
export function toplamYaz(form: OdemeFormu, borclar: AcikBorclar, metin: string): Partial<OdemeFormu> {
  const toplam = yazilanTutar(metin)
  if (!toplam) return { toplam: metin }
  const sirayla = odemeSirasi(borclar)
  const paylar = dagit(
    sirayla.map(({ kalan }) => kalan),
    toplam,
  )
  return {
    toplam: metin,
    tutarlar: borcTutarlari(sirayla.map((borc, i) => ({ borc, metin: tutarMetni(paylar[i]!) }))),
    dusenler: dusenTutarlar(form, borclar),
  }
}

/** Corrects one line. The others keep what they show, and the total follows from them. */
export function satirTutariYaz(
  form: OdemeFormu,
  borclar: AcikBorclar,
  id: string,
  metin: string,
): Partial<OdemeFormu> {
  const satirlar = odemeSatirlari(form, borclar)
  return {
    toplam: undefined,
    tutarlar: borcTutarlari(satirlar.map((satir) => (satir.borc.id === id ? { ...satir, metin } : satir))),
    dusenler: dusenTutarlar(form, borclar),
  }
}

function borcTutarlari(satirlar: readonly { borc: AcikBorc; metin: string }[]): BorcTutarlari {
  return Object.fromEntries(satirlar.map(({ borc, metin }) => [borc.id, { metin, ad: borcAdi(borc) }]))
}
