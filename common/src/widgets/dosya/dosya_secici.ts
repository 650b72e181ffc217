import { hataMesaji } from '#common/core/errors/hataya.ts'
import { type Cihaz, cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { provider } from '#common/platform/durum/provider.ts'
import { LoadError } from '#common/platform/hatalar.ts'
import { fotoKucult } from './foto_kucult.ts'

/** `belge` is any file, `galeri` a photo of the device, `kamera` a new one. */
export type DosyaKaynagi = 'belge' | 'galeri' | 'kamera'

export interface SecilenDosya {
  readonly ad: string
  /** Not read yet, however large: look at its `size` first. */
  readonly icerik: Blob
  /** A photo that could be read: small, upright and a JPEG. */
  readonly fotoMu?: boolean
}

interface DosyaSecici {
  /** Gives nothing when the user cancels; fails when the device refuses. Photos arrive small and as JPEG. */
  sec(kaynak: DosyaKaynagi): Promise<SecilenDosya | undefined>
}

/** How long a chosen file may still be on its way to somebody who uses the page again, in ms. */
const gecikme = 1000

/** Nothing larger is read as a photo, in bytes. */
const enBuyukFoto = 50 * 1024 * 1024

/** Ends the waiting for an earlier choice, which the browser may have forgotten. */
let oncekiniBirak = () => {}

function dosyaSor(kaynak: DosyaKaynagi): Promise<File | undefined> {
  oncekiniBirak()
  const giris = document.createElement('input')
  giris.type = 'file'
  if (kaynak !== 'belge') giris.accept = 'image/*'
  if (kaynak === 'kamera') giris.capture = 'environment'
  const bitis = new AbortController()
  const { signal } = bitis
  return new Promise<File | undefined>((tamam, olmadi) => {
    // Without a fresh tap the browser would open nothing, and say nothing.
    if (navigator.userActivation?.isActive === false) {
      olmadi(new DOMException('The picker needs a tap.', 'NotAllowedError'))
      return
    }
    oncekiniBirak = () => tamam(undefined)
    giris.addEventListener('change', () => tamam(giris.files?.[0]), { signal })
    giris.addEventListener('cancel', () => tamam(undefined), { signal })
    // Some WebViews never tell that the user cancelled. There the picker covers the page: whoever touches the
    // page again has left it.
    const dokunus = () => setTimeout(() => tamam(giris.files?.[0]), gecikme)
    const donus = () => {
      document.removeEventListener('pointerdown', dokunus, true)
      if (document.visibilityState === 'visible')
        document.addEventListener('pointerdown', dokunus, { signal, capture: true })
    }
    document.addEventListener('visibilitychange', donus, { signal })
    giris.click()
  }).finally(() => bitis.abort())
}

export class KameraIzniYok extends Error {}

/** What to say when a choice has failed; `olmayan` is the sentence that names it. */
export function secilemediMetni(hata: unknown, olmayan: string): string {
  if (hata instanceof LoadError) return `${olmayan} ${hataMesaji(hata)}`
  return hata instanceof KameraIzniYok
    ? `${olmayan} Telefonun ayarlarından uygulamaya kamera izni verin.`
    : `${olmayan} Uygulamanın kamera ve dosya izinlerini kontrol edin.`
}

async function sec(
  kaynak: DosyaKaynagi,
  kameraIzniVar: Cihaz['kameraIzniVar'],
): Promise<SecilenDosya | undefined> {
  const dosya = await dosyaSor(kaynak)
  // The WebView asks for the camera as it opens it. A refusal looks like a change of mind there.
  if (!dosya && kaynak === 'kamera' && (await kameraIzniVar?.()) === false) throw new KameraIzniYok()
  if (!dosya) return undefined
  const foto = kaynak !== 'belge' && dosya.size <= enBuyukFoto
  const jpeg = foto ? await fotoKucult(dosya) : undefined
  if (!jpeg) return { ad: dosya.name, icerik: dosya }
  const icerik = new Blob([jpeg], { type: 'image/jpeg' })
  return { ad: `${dosya.name.replace(/\.[^.]*$/, '')}.jpg`, icerik, fotoMu: true }
}

export const dosyaSeciciProvider = provider<DosyaSecici>((ref) => {
  const { kameraIzniVar } = ref.watch(cihazProvider)
  return { sec: (kaynak) => sec(kaynak, kameraIzniVar) }
})
