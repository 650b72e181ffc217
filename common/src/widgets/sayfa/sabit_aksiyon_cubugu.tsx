import type { ReactNode } from 'react'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { IkiDugme } from '../temel/iki_dugme.tsx'
import { NorvaButton } from '../temel/norva_button.tsx'
import s from './sabit_aksiyon_cubugu.module.css'

interface Ozellikler {
  birincil: ReactNode
  ikincilEtiket: string
  /** Without it the second button goes back. */
  ikincilEylem?: (() => void) | undefined
}

/** The bar at the lower edge of a page, with its two actions. */
export function SabitAksiyonCubugu({ birincil, ikincilEtiket, ikincilEylem }: Ozellikler) {
  const router = useRouter()
  return (
    <div className={s.cubuk}>
      <IkiDugme
        ikincil={
          <NorvaButton etiket={ikincilEtiket} onPressed={ikincilEylem ?? (() => void router.back())} />
        }
        birincil={birincil}
      />
    </div>
  )
}
