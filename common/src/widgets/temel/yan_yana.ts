import type { CSSProperties } from 'react'

/**
 * Names that share one line: their number and the letters of the longest, as `--adet` and `--harf`. With them a
 * style can make all of them smaller before one is cut.
 */
export function yanYana(adlar: readonly string[]): CSSProperties {
  return { '--adet': adlar.length, '--harf': Math.max(...adlar.map((ad) => ad.length)) } as CSSProperties
}
