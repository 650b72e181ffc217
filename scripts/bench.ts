/**
 * Runs every measurement of `scripts/bench/`, or those named on the command line. Each one compares the app
 * with something run beside it, so that the figures mean the same on any machine.
 */
import { readdir } from 'node:fs/promises'

export interface Olcum {
  ad: string
  /** How many times the cost of what it was compared with. */
  oran: number
  /** The largest ratio allowed, where there is a promise. */
  sinir?: number
  /** Further figures worth reading. */
  not?: string
}

const secilen = process.argv.slice(2)
const dosyalar = (await readdir(new URL('./bench/', import.meta.url)))
  .filter((dosya) => dosya.endsWith('.ts') && (secilen.length === 0 || secilen.includes(dosya.slice(0, -3))))
  .sort()

let asan = 0
for (const dosya of dosyalar) {
  const { olc } = (await import(`./bench/${dosya}`)) as { olc: () => Promise<Olcum | Olcum[]> }
  for (const { ad, oran, sinir, not } of [await olc()].flat()) {
    const asti = sinir !== undefined && oran > sinir
    if (asti) asan += 1
    const soz = sinir === undefined ? '' : ` (at most ${sinir}${asti ? ': EXCEEDED' : ''})`
    console.log(`${ad}: ${oran.toFixed(2)}${soz}${not ? `\n    ${not}` : ''}`)
  }
}
process.exit(asan > 0 ? 1 : 0)
