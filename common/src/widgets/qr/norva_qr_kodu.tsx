import { useMemo } from 'react'
import type { QrAdresi } from './qr_adresi.ts'
import { QrMatrisi } from './qr_matrisi.ts'

/** Light modules that a reader needs on every side. */
const bosluk = 4

/** One path for the whole symbol, a rectangle for each run of dark modules: nothing can show between them. */
function yol({ moduller }: QrMatrisi): string {
  let yol = ''
  moduller.forEach((satir, i) => {
    for (let j = satir.indexOf(true); j >= 0; ) {
      const acik = satir.indexOf(false, j)
      const son = acik < 0 ? satir.length : acik
      yol += `M${j + bosluk} ${i + bosluk}h${son - j}v1h${j - son}z`
      j = satir.indexOf(true, son)
    }
  })
  return yol
}

interface Ozellikler {
  adres: QrAdresi
  /** Side of the square in pixels, its white margin included. */
  boyut: number
  erisimEtiketi: string
}

/** A QR symbol for somebody else's camera: black on white in both themes. */
export function NorvaQrKodu({ adres, boyut, erisimEtiketi }: Ozellikler) {
  const { metin } = adres
  const matris = useMemo(() => QrMatrisi.olustur(metin), [metin])
  const en = matris.kenar + 2 * bosluk
  return (
    <svg width={boyut} height={boyut} viewBox={`0 0 ${en} ${en}`} role="img" aria-label={erisimEtiketi}>
      <rect width={en} height={en} fill="#fff" />
      <path d={yol(matris)} fill="#000" shapeRendering="crispEdges" />
    </svg>
  )
}
