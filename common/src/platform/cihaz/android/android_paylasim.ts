import { Directory, Filesystem } from '@capacitor/filesystem'
import { Share, type ShareOptions } from '@capacitor/share'
import { taban64e } from '../../taban64.ts'
import type { Paylasim } from '../cihaz.ts'

/** Files are handed over from the cache folder, each in a folder of its own; the system clears them away. */
export const androidPaylasim: Paylasim = {
  async belge(icerik, dosyaAdi) {
    const { uri } = await Filesystem.writeFile({
      path: `paylasim/${crypto.randomUUID()}/${dosyaAdi}`,
      data: taban64e(icerik),
      directory: Directory.Cache,
      recursive: true,
    })
    await paylas({ files: [uri] })
  },

  metin: (metin) => paylas({ text: metin }),
}

async function paylas(secenekler: ShareOptions): Promise<void> {
  try {
    await Share.share({ ...secenekler, dialogTitle: 'Paylaş' })
  } catch (hata) {
    if ((hata as Error).message !== 'Share canceled') throw hata
  }
}
