import { sameValue } from '#common/platform/durum/value_key.ts'

/** What of a form says something else than when it was opened. What was changed back is not among it. */
export function degisenler<F extends object>(acilan: F, simdiki: F): Partial<F> {
  const alanlar = Object.entries(simdiki).filter(
    ([alan, deger]) => !sameValue(deger, acilan[alan as keyof F]),
  )
  return Object.fromEntries(alanlar) as Partial<F>
}
