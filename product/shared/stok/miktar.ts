const bicim = new Intl.NumberFormat('tr-TR', { maximumFractionDigits: 3 })

/** A quantity with its unit: 1.234,5 Adet */
export function miktarMetni(miktar: number, birim?: string): string {
  return birim ? `${bicim.format(miktar)} ${birim}` : bicim.format(miktar)
}
