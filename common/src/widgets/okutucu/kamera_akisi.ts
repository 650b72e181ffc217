import type { KameraHatasi } from './okutucu_kamerasi.ts'

/** What the browser's types do not know yet. */
interface FenerliYetenekler extends MediaTrackCapabilities {
  torch?: boolean
}

/** Opens the rear camera, finely enough for the thin bars of a shop barcode. */
export async function kameraAc(): Promise<MediaStream> {
  if (!navigator.mediaDevices) throw new DOMException('No camera here', 'NotSupportedError')
  return navigator.mediaDevices.getUserMedia({
    video: { facingMode: 'environment', width: { ideal: 1280 }, height: { ideal: 720 } },
  })
}

const hatalar: Record<string, KameraHatasi> = {
  NotAllowedError: 'izinYok',
  SecurityError: 'izinYok',
  NotFoundError: 'desteklenmiyor',
  NotSupportedError: 'desteklenmiyor',
}

export function kameraHatasi(hata: unknown): KameraHatasi {
  return (hata instanceof DOMException && hatalar[hata.name]) || 'acilamadi'
}

/** Whether the user has allowed the camera meanwhile, in the settings. */
export async function tarayiciIzniVar(): Promise<boolean> {
  try {
    return (await navigator.permissions.query({ name: 'camera' })).state === 'granted'
  } catch {
    return false
  }
}

export function feneriVar(kamera: MediaStreamTrack): boolean {
  return (kamera.getCapabilities() as FenerliYetenekler).torch === true
}

export function feneriAyarla(kamera: MediaStreamTrack, acik: boolean): Promise<void> {
  return kamera.applyConstraints({ advanced: [{ torch: acik } as MediaTrackConstraintSet] })
}
