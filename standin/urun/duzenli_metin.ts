/** What people write in words. */
const sozler = /^(title|description|content|baslik|not|notlar|aciklama|ad|soyad|unvan|adres)$/

/** The request with its texts as a tidy server keeps them: one blank between two words, and a capital to begin with. */
export function duzenliMetinlerle(girdi: unknown): unknown {
  if (Array.isArray(girdi)) return girdi.map(duzenliMetinlerle)
  if (girdi?.constructor !== Object) return girdi
  return Object.fromEntries(
    Object.entries(girdi).map(([alan, deger]) => [
      alan,
      sozler.test(alan) && typeof deger === 'string' ? duzenli(deger) : duzenliMetinlerle(deger),
    ]),
  )
}

const duzenli = (metin: string) =>
  metin
    .trim()
    .replaceAll(/ +/g, ' ')
    .replace(/^\p{L}/u, (harf) => harf.toLocaleUpperCase('tr'))
