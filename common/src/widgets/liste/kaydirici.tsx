import { createContext, type ReactNode, type Ref, type RefObject, useImperativeHandle, useRef } from 'react'
import { siniflar } from '#common/theme/siniflar.ts'
import { useCekipYenileme } from './cekip_yenileme.ts'
import s from './kaydirici.module.css'

/** The area that a component is scrolled in. */
export const KaydiriciBaglami = createContext<RefObject<HTMLElement | null>>({ current: null })

interface Ozellikler {
  children: ReactNode
  /** Pulling down at the top calls it; the figure turns until the promise settles. */
  onYenile?: (() => Promise<unknown>) | undefined
  /** The content brings its own layout instead of a column with the page's margins. */
  bos?: boolean
  /** No bar stands above it: it keeps clear of the system's own. */
  barsiz?: boolean
  ref?: Ref<HTMLDivElement>
}

/** The one scrolling area of a page. It takes the height that the page has left. */
export function Kaydirici({ children, onYenile, bos, barsiz, ref }: Ozellikler) {
  const alan = useRef<HTMLDivElement>(null)
  const daire = useRef<HTMLDivElement>(null)
  useImperativeHandle(ref, () => alan.current!, [])
  const yenileniyor = useCekipYenileme(alan, daire, onYenile)

  return (
    <div
      ref={alan}
      className={siniflar(s.kaydirici, barsiz && s.barsiz, onYenile && s.cekilir)}
      data-ustte={onYenile && ''}
    >
      {onYenile && (
        <div className={s.gosterge}>
          <div
            ref={daire}
            className={siniflar(s.daire, s.birakildi, yenileniyor && s.yenileniyor)}
            {...(yenileniyor ? { role: 'status', 'aria-label': 'Yenileniyor' } : { 'aria-hidden': true })}
          >
            <svg width="24" height="24" viewBox="0 0 24 24" aria-hidden="true">
              <circle cx="12" cy="12" r="9" />
            </svg>
          </div>
        </div>
      )}
      <KaydiriciBaglami value={alan}>
        <div className={bos ? undefined : s.icerik}>{children}</div>
      </KaydiriciBaglami>
    </div>
  )
}
