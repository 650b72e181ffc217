const uluslararasi = (rakamlar: string) => (/^\d{8,15}$/.test(rakamlar) ? `+${rakamlar}` : undefined)

/** What stands between several numbers in one text, and never within an international one. */
const ayraclar = /[^\d\s()+.-]|\s-\s/

/**
 * What to dial for a number as somebody wrote it down: "+" and digits, or a short service number. Of several in one
 * text it is the first.
 */
export function telefonNormallestir(metin: string): string | undefined {
  const parcalar = metin.split(ayraclar)
  const ilk = () => parcalar.map(tekNumara).find((numara) => numara?.startsWith('+'))
  return metin.trim().startsWith('+') ? (ilk() ?? tekNumara(metin)) : (tekNumara(metin) ?? ilk())
}

/** Several numbers of this country with no more than blanks between them. */
const yanYana = /^(?:(?:00)?90|0)?([2-5]\d{9})(?:(?:(?:00)?90|0)?[2-5]\d{9})+$/

function tekNumara(metin: string): string | undefined {
  const rakamlar = metin
    // The zero in "+90 (0) 532 …" is for callers within the country.
    .replace(/^(\s*(?:\+|00).*)\(0\)/, '$1')
    .replace(/[^0-9]/g, '')
    .replace(/^((?:00)?90)0(?=\d{10}$)/, '$1')
  const [, ilki] = yanYana.exec(rakamlar) ?? []
  if (ilki) return `+90${ilki}`
  if (metin.trim().startsWith('+')) return uluslararasi(rakamlar)
  if (rakamlar.startsWith('00')) return uluslararasi(rakamlar.slice(2))
  if (/^\d{3}$/.test(rakamlar)) return rakamlar
  const yurtIci = /^(?:90|0)(\d{10})$|^([2-5]\d{9})$/.exec(rakamlar)
  return yurtIci ? `+90${yurtIci[1] ?? yurtIci[2]}` : undefined
}
