/** The choices of a field, from the table of their labels. */
export function etiketSecenekleri<T extends string>(etiketler: Readonly<Record<T, string>>) {
  return (Object.keys(etiketler) as T[]).map((deger) => ({ deger, metin: etiketler[deger] }))
}
