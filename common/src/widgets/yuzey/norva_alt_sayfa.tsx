import type { ReactNode } from 'react'
import { useRouter } from '#common/platform/gezinme/react.ts'
import type { NorvaButonRolu } from '#common/theme/renk_rolleri.ts'
import { IkiDugme } from '../temel/iki_dugme.tsx'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { NorvaButton } from '../temel/norva_button.tsx'
import { AltYuzey } from './alt_yuzey.tsx'
import s from './norva_alt_sayfa.module.css'

interface Ozellikler {
  baslik: string
  altBaslik?: string | undefined
  anaEtiket: string
  anaRol?: NorvaButonRolu
  /** Without it the main button is disabled. */
  anaEylem?: (() => void) | undefined
  ikincilEtiket: string
  /** Without it the second button closes the sheet. */
  ikincilEylem?: (() => void) | undefined
  yukleniyor?: boolean
  hata?: string | undefined
  /** Nothing closes the sheet, the second button included. */
  kilitli?: boolean
  children: ReactNode
}

/** The common frame of sheets: title, content, an error and two buttons. */
export function NorvaAltSayfa({
  baslik,
  altBaslik,
  anaEtiket,
  anaRol = 'save',
  anaEylem,
  ikincilEtiket,
  ikincilEylem,
  yukleniyor,
  hata,
  kilitli,
  children,
}: Ozellikler) {
  const router = useRouter()
  const kapat = ikincilEylem ?? (() => void router.back())
  return (
    <AltYuzey
      baslik={baslik}
      altBaslik={altBaslik}
      kilitli={kilitli}
      alt={
        <div className={s.alt}>
          {hata && <MesajKutusu mesaj={hata} ton="hata" />}
          <IkiDugme
            ikincil={<NorvaButton etiket={ikincilEtiket} onPressed={kilitli ? undefined : kapat} />}
            birincil={
              <NorvaButton etiket={anaEtiket} rol={anaRol} onPressed={anaEylem} yukleniyor={yukleniyor} />
            }
          />
        </div>
      }
    >
      {children}
    </AltYuzey>
  )
}
