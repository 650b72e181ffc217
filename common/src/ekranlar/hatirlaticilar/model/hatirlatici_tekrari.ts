/** How often a reminder comes back. Two choices with the same rule are the same. */
export interface HatirlaticiTekrari {
  readonly etiket: string
  /** The recurrence rule that the server keeps. */
  readonly kural?: string
}

export const tekrarsiz: HatirlaticiTekrari = { etiket: 'Yok' }

export const tekrarSecenekleri: readonly HatirlaticiTekrari[] = [
  tekrarsiz,
  { etiket: 'Her gün', kural: 'FREQ=DAILY' },
  { etiket: 'Her hafta', kural: 'FREQ=WEEKLY' },
  { etiket: 'Her ay', kural: 'FREQ=MONTHLY' },
  { etiket: 'Her yıl', kural: 'FREQ=YEARLY' },
]

/** A rule that is none of ours was made elsewhere and is kept as it is. */
export function tekrarKuralindan(kural: string | undefined): HatirlaticiTekrari {
  if (!kural?.trim()) return tekrarsiz
  return tekrarSecenekleri.find((secenek) => secenek.kural === kural) ?? { etiket: 'Özel', kural }
}
