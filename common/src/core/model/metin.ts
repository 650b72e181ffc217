/** The text without the blanks around it. A blank one says nothing: it counts as missing. */
export function dolu(metin: string | undefined): string | undefined {
  return metin?.trim() || undefined
}

/** Gives what makes something of each of these texts, under its name. */
export function herBirinden<A extends string>(adlar: readonly A[]) {
  return <T>(cevir: (ad: A) => T) => Object.fromEntries(adlar.map((ad) => [ad, cevir(ad)])) as Record<A, T>
}

/** Signs that nobody sees or types, as they come along with copied numbers and names. Emoji and scripts need others. */
const gorunmeyen = /[\u00ad\u061c\u200b\u200e\u200f\u202a-\u202e\u2060\u2066-\u2069\ufeff]/g

/** A text as it looks: what is searched for, dialled or printed is no other than what one sees. */
export function duzMetin(metin: string): string {
  return metin.replace(gorunmeyen, '').replace(/[\t\p{Zs}]/gu, ' ')
}
