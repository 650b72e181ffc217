import type { Paylasim } from '../cihaz.ts'

/** The browser's share sheet; where there is none, a document is downloaded instead. */
export const webPaylasim: Paylasim = {
  async belge(icerik, dosyaAdi) {
    const pdf = /\.pdf$/i.test(dosyaAdi)
    const dosya = new File([icerik], dosyaAdi, pdf ? { type: 'application/pdf' } : {})
    const veri = { files: [dosya] }
    if (!navigator.canShare?.(veri)) return indir(dosya)
    try {
      await paylas(veri)
    } catch (hata) {
      // The browser forgets the user's tap while a large document is on its way.
      if (!(hata instanceof DOMException && hata.name === 'NotAllowedError')) throw hata
      indir(dosya)
    }
  },

  metin: (metin) => paylas({ text: metin }),
}

async function paylas(veri: ShareData): Promise<void> {
  try {
    await navigator.share(veri)
  } catch (hata) {
    if (!(hata instanceof DOMException && hata.name === 'AbortError')) throw hata
  }
}

function indir(dosya: File): void {
  const adres = URL.createObjectURL(dosya)
  Object.assign(document.createElement('a'), { href: adres, download: dosya.name }).click()
  // The download reads the address later than the click.
  setTimeout(() => URL.revokeObjectURL(adres), 60_000)
}
