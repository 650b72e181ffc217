/** Lower case by the Turkish rules: I becomes ı and İ becomes i. */
function kucuk(metin: string): string {
  return metin.replaceAll('İ', 'i').replaceAll('I', 'ı').toLowerCase()
}

/** Where `aranan` stands in `metin`, whatever the case, from left to right. */
export function eslesmeler(metin: string, aranan: string): [bas: number, son: number][] {
  const parca = kucuk(aranan.trim())
  const katlanan = kucuk(metin)
  // Some letters change their length; the places would no longer be those of the text itself.
  if (!parca || katlanan.length !== metin.length) return []
  const bulunan: [number, number][] = []
  for (let bas = katlanan.indexOf(parca); bas >= 0; bas = katlanan.indexOf(parca, bas + parca.length)) {
    bulunan.push([bas, bas + parca.length])
  }
  return bulunan
}
