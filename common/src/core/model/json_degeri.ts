export type Nesne = Record<string, unknown>

/** The value as a JSON object, or nothing. */
export function nesne(deger: unknown): Nesne | undefined {
  return typeof deger === 'object' && deger !== null && !Array.isArray(deger) ? (deger as Nesne) : undefined
}

export function doluMetinMi(deger: unknown): deger is string {
  return typeof deger === 'string' && deger !== ''
}
