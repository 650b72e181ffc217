import { cihazProvider, type Paylasim } from '#common/platform/cihaz/cihaz.ts'
import { provider } from '#common/platform/durum/provider.ts'

/** A name that every file system takes. */
export function paylasimDosyaAdi(ad: string): string {
  // biome-ignore lint/suspicious/noControlCharactersInRegex: they are what must go
  const temiz = ad.replace(/[\\/:*?"<>|\x00-\x1f]/g, '-').trim()
  return ['', '.', '..'].includes(temiz) ? 'belge' : temiz
}

/** Hands documents and texts to the system's share sheet; fails when that cannot be opened. */
export const paylasiciProvider = provider<Paylasim>((ref) => {
  const { paylasim } = ref.watch(cihazProvider)
  return {
    belge: (icerik, dosyaAdi) => paylasim.belge(icerik, paylasimDosyaAdi(dosyaAdi)),
    metin: (metin) => paylasim.metin(metin),
  }
})
