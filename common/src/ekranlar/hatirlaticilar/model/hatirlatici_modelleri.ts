import { ayniSozler } from '#common/core/kayit/ayni_sozler.ts'
import type { Nesne } from '#common/core/model/json_degeri.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import type { HatirlaticiTekrari } from './hatirlatici_tekrari.ts'

type An = Temporal.PlainDateTime

/** Who sees a record, with the code that stands for it on the wire. */
export const kimGorsunKodlari = { yalnizBen: 0, isletme: 1 }
type KimGorsun = keyof typeof kimGorsunKodlari
export const kimGorsunEtiketleri: Record<KimGorsun, string> = { yalnizBen: 'Yalnız ben', isletme: 'İşletme' }

/** Anything but the code of `isletme` keeps a record private. */
export function kimGorsunKodundan(kod: unknown): KimGorsun {
  return kod === kimGorsunKodlari.isletme ? 'isletme' : 'yalnizBen'
}

/** A reminder as the list shows it. */
export interface Hatirlatici {
  readonly id: string
  readonly baslik: string
  readonly aciklama?: string
  /** When it is due, if at any time. */
  readonly zaman?: An
  readonly tamamlandi: boolean
  readonly tekrarlayan: boolean
  readonly gorunurluk: KimGorsun
  readonly olusturanAdi?: string
  readonly benimMi: boolean
}

/** A note as the list shows it. */
export interface Not {
  readonly id: string
  readonly baslik: string
  /** How the content begins. */
  readonly onizleme: string
  readonly gorunurluk: KimGorsun
  /** When it was last changed. */
  readonly tarih?: An
}

/** A file that the server keeps with a reminder or note. */
export interface Ek {
  readonly id: string
  readonly dosyaAdi: string
  /** In bytes. */
  readonly boyut: number
}

/** What the user edits, the same for a reminder and a note. A note has neither a time nor a repetition. */
export interface HatirlaticiGirdisi {
  /** As typed. */
  readonly baslik: string
  /** The content of a note. */
  readonly aciklama: string
  readonly zaman?: An | undefined
  readonly tekrar: HatirlaticiTekrari
  readonly gorunurluk: KimGorsun
}

/** Whether a stored record says what was sent; `eski` is what it said before. */
export function ayniGirdi(
  giden: HatirlaticiGirdisi,
  kayitli: HatirlaticiGirdisi,
  eski: HatirlaticiGirdisi | undefined,
): boolean {
  return ayniSozler(saklanan(giden), saklanan(kayitli), eski && saklanan(eski))
}

function saklanan({ baslik, aciklama, zaman, tekrar, gorunurluk }: HatirlaticiGirdisi) {
  const saniye = zaman?.round({ smallestUnit: 'second', roundingMode: 'floor' })
  return [baslik, aciklama, saniye, zaman && tekrar.kural, gorunurluk]
}

interface Duzenleme {
  readonly id: string
  /** Goes back with every change, so that nobody overwrites what somebody else did meanwhile. */
  readonly damga: string
  readonly girdi: HatirlaticiGirdisi
  readonly benimMi: boolean
  readonly ekler: readonly Ek[]
  /** The record as it came, to go back with a change. */
  readonly gelen: Nesne
}

export interface HatirlaticiDuzenleme extends Duzenleme {
  readonly tur: 'hatirlatici'
  readonly tamamlandi: boolean
}

export interface NotDuzenleme extends Duzenleme {
  readonly tur: 'not'
}

export type DuzenlenenKayit = HatirlaticiDuzenleme | NotDuzenleme

/** What somebody else may have changed of a record that is being edited. A new file changes its stamp, but not this. */
export function duzenlemeSurumu(kayit: DuzenlenenKayit): string {
  const { gelen, girdi, tur } = kayit
  return valueKey([
    { ...gelen, damga: undefined },
    girdi.gorunurluk,
    tur === 'hatirlatici' && kayit.tamamlandi,
  ])
}

export interface HatirlaticiSayilari {
  readonly bugun: number
  readonly planlanan: number
  readonly tamamlanan: number
  readonly tumu: number
}
