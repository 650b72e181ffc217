/*
 * Shows the scanner as a modal dialog that ends with the first accepted text: `kapat` is itself
 * the handler and receives it. The back button calls `kapat` without a text, which means that no
 * code was given.
 */
import { NorvaUstCubuk } from '../sayfa/norva_ust_cubuk.tsx'
import { NorvaOkutucu } from './norva_okutucu.tsx'
import css from './okutucu_sayfasi.module.css'

interface Ozellikler {
  kapat: (metin?: string) => void
  yoksay?: (metin: string) => boolean
}

/** The scanner on a page of its own, for one code. */
export function OkutucuSayfasi({ kapat, yoksay }: Ozellikler) {
  return (
    <div role="dialog" aria-modal="true" aria-label="Barkod Okut" className={css.sayfa}>
      <NorvaUstCubuk baslik="Barkod Okut" kapat onGeri={() => kapat()} />
      <NorvaOkutucu mod="tek" okununca={kapat} yoksay={yoksay} ipucu="Barkod / QR" dugmeMetni="Gönder" />
    </div>
  )
}
