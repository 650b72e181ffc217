/** The text without the blanks around it. A blank one says nothing: it counts as missing. */
export function dolu(metin: string | undefined): string | undefined {
  return metin?.trim() || undefined
}
