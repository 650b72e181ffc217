// By hand, because older WebViews that we still serve lack `Uint8Array.fromBase64`.

/** How many bytes at a time: each is an argument of one call, and a call takes only so many. */
const parca = 0x8000

export function taban64e(veri: Uint8Array): string {
  let metin = ''
  for (let i = 0; i < veri.length; i += parca) {
    metin += String.fromCharCode(...veri.subarray(i, i + parca))
  }
  return btoa(metin)
}

export function taban64ten(metin: string): Uint8Array<ArrayBuffer> {
  const ham = atob(metin)
  const veri = new Uint8Array(ham.length)
  for (let i = 0; i < ham.length; i += 1) veri[i] = ham.charCodeAt(i)
  return veri
}
