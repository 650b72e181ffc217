import { NorvaUstCubuk } from '../sayfa/norva_ust_cubuk.tsx'
import { NorvaOkutucu } from './norva_okutucu.tsx'
import css from './okutucu_sayfasi.module.css'

/** The scanner on a page of its own, for one code. */
export function OkutucuSayfasi({ kapat }: { kapat: (metin?: string) => void }) {
  return (
    <div role="dialog" aria-modal="true" aria-label="Barkod Okut" className={css.sayfa}>
      <NorvaUstCubuk baslik="Barkod Okut" kapat onGeri={() => kapat()} />
      <NorvaOkutucu mod="tek" okununca={kapat} ipucu="Barkod / QR" dugmeMetni="Gönder" />
    </div>
  )
}
