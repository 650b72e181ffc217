interface SatirGrubu<T> {
  readonly baslik: string
  readonly satirlar: T[]
  /** The place of its first row in the list. */
  readonly ilk: number
}

/** Neighbours with the same heading, in the order given. */
export function satirGruplari<T>(satirlar: readonly T[], baslik: (satir: T) => string): SatirGrubu<T>[] {
  const gruplar: SatirGrubu<T>[] = []
  for (const [i, satir] of satirlar.entries()) {
    const grup = gruplar.at(-1)
    if (grup?.baslik === baslik(satir)) grup.satirlar.push(satir)
    else gruplar.push({ baslik: baslik(satir), satirlar: [satir], ilk: i })
  }
  return gruplar
}
