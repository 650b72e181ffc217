/*
 * Draws the button that switches the camera's torch. The state lives in `kamera.fener`, not here.
 */
import { AppIcons } from '../temel/app_icons.ts'
import { useIzlenen } from '../temel/izlenen.ts'
import { DuzIkonDugmesi } from '../temel/norva_ikon_dugmesi.tsx'
import type { OkutucuKamerasi } from './okutucu_kamerasi.ts'

/** Nothing where the camera has no torch. */
export function FenerDugmesi({ kamera }: { kamera: OkutucuKamerasi }) {
  const durum = useIzlenen(kamera.fener)
  if (durum === 'yok') return null
  const acik = durum === 'acik'
  // Icon and label name what a press will do: while the torch is on, they offer to turn it off.
  return (
    <DuzIkonDugmesi
      ikon={acik ? AppIcons.torchOff : AppIcons.torchOn}
      etiket={acik ? 'Feneri kapat' : 'Feneri aç'}
      onPressed={() => void kamera.feneriDegistir()}
    />
  )
}
