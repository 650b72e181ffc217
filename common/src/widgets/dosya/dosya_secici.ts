import { provider } from '#common/platform/durum/provider.ts'
import { fotoKucult } from './foto_kucult.ts'

/** `belge` is any file, `galeri` a photo of the device, `kamera` a new one. */
export type DosyaKaynagi = 'belge' | 'galeri' | 'kamera'

export interface SecilenDosya {
  readonly ad: string
  readonly bytes: Uint8Array<ArrayBuffer>
  /** A photo that could be read: small, upright and a JPEG. */
  readonly fotoMu?: boolean
}

export interface DosyaSecici {
  /** Gives nothing when the user cancels; fails when the device refuses. Photos arrive small and as JPEG. */
  sec(kaynak: DosyaKaynagi): Promise<SecilenDosya | undefined>
}

/** How long after the return to the page a chosen file may still arrive, in ms. */
const gecikme = 3000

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
    // Some WebViews never tell that the user cancelled.
    const donus = () => {
      if (document.visibilityState === 'visible') setTimeout(() => tamam(giris.files?.[0]), gecikme)
    }
    document.addEventListener('visibilitychange', donus, { signal })
    giris.click()
  }).finally(() => bitis.abort())
}

async function sec(kaynak: DosyaKaynagi): Promise<SecilenDosya | undefined> {
  const dosya = await dosyaSor(kaynak)
  if (!dosya) return undefined
  const jpeg = kaynak === 'belge' ? undefined : await fotoKucult(dosya)
  if (jpeg) return { ad: `${dosya.name.replace(/\.[^.]*$/, '')}.jpg`, bytes: jpeg, fotoMu: true }
  return { ad: dosya.name, bytes: new Uint8Array(await dosya.arrayBuffer()) }
}

export const dosyaSeciciProvider = provider<DosyaSecici>(() => ({ sec }))
