interface SatirGrubu<T> {
  /** Stays the same while rows before it come and go. */
  readonly anahtar: string
  readonly baslik: string
  readonly satirlar: T[]
  /** The place of its first row in the list. */
  readonly ilk: number
}

/** Neighbours with the same heading, in the order given. */
export function satirGruplari<T>(satirlar: readonly T[], baslik: (satir: T) => string): SatirGrubu<T>[] {
  const gruplar: SatirGrubu<T>[] = []
  for (const [ilk, satir] of satirlar.entries()) {
    const ad = baslik(satir)
    const grup = gruplar.at(-1)
    if (grup?.baslik === ad) {
      grup.satirlar.push(satir)
      continue
    }
    const kacinci = gruplar.filter((onceki) => onceki.baslik === ad).length
    gruplar.push({ anahtar: `${ad} ${kacinci}`, baslik: ad, satirlar: [satir], ilk })
  }
  return gruplar
}
