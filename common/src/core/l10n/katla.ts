/**
 * Folds a text for searching: case, the dot of the i and the marks of ç ğ ö ş ü do not matter, so that a guest is
 * found however the name was typed. Nor does it matter whether a line may break at a blank.
 */
function katla(metin: string): string {
  return metin.normalize('NFKD').replace(/\p{M}/gu, '').toLowerCase().replaceAll('ı', 'i')
}

/** Whether `metin` holds what the user searches for. An empty search finds everything. */
export function icerir(metin: string, aranan: string): boolean {
  const parca = katla(aranan.trim())
  return parca === '' || katla(metin).includes(parca)
}

/** Where `aranan` stands in `metin`, from left to right. */
export function eslesmeler(metin: string, aranan: string): [bas: number, son: number][] {
  const parca = katla(aranan.trim())
  if (!parca) return []
  // A folded letter may be shorter or longer than the one in the text: each knows the place it came from.
  let katlanan = ''
  const yerler: number[] = []
  let yer = 0
  for (const harf of metin) {
    const kati = katla(harf)
    for (let i = 0; i < kati.length; i += 1) yerler.push(yer)
    katlanan += kati
    yer += harf.length
  }
  yerler.push(metin.length)
  const bulunan: [number, number][] = []
  for (let bas = katlanan.indexOf(parca); bas >= 0; bas = katlanan.indexOf(parca, bas + parca.length))
    bulunan.push([yerler[bas] as number, yerler[bas + parca.length] as number])
  return bulunan
}
