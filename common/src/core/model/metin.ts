/** The text without the blanks around it. A blank one says nothing: it counts as missing. */
export function dolu(metin: string | undefined): string | undefined {
  return metin?.trim() || undefined
}

/** Signs that nobody sees or types, as they come along with copied numbers and names. Emoji and scripts need others. */
const gorunmeyen = /[\u00ad\u061c\u200b\u200e\u200f\u202a-\u202e\u2060\u2066-\u2069\ufeff]/g

/** A text as it looks: what is searched for, dialled or printed is no other than what one sees. */
export function duzMetin(metin: string): string {
  return metin.replace(gorunmeyen, '').replace(/[\t\p{Zs}]/gu, ' ')
}
