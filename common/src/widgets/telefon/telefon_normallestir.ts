const uluslararasi = (rakamlar: string) => (/^\d{8,15}$/.test(rakamlar) ? `+${rakamlar}` : undefined)

/** What to dial for a number as somebody wrote it down: "+" and digits, or a short service number. */
export function telefonNormallestir(metin: string): string | undefined {
  const rakamlar = metin.replace(/[^0-9]/g, '')
  if (metin.trim().startsWith('+')) return uluslararasi(rakamlar)
  if (rakamlar.startsWith('00')) return uluslararasi(rakamlar.slice(2))
  if (/^\d{3}$/.test(rakamlar)) return rakamlar
  const yurtIci = /^(?:90|0)(\d{10})$|^([2-5]\d{9})$/.exec(rakamlar)
  return yurtIci ? `+90${yurtIci[1] ?? yurtIci[2]}` : undefined
}
