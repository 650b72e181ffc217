import { type ReactNode, type Ref, type UIEvent, useId } from 'react'
import { PageBoundary } from '#common/platform/gezinme/page_boundary.tsx'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import s from './alt_yuzey.module.css'
import { Perde, usePencere } from './pencere.tsx'
import { useSurukleKapat } from './surukle_kapat.ts'

interface Ozellikler {
  baslik: string
  /** At most two lines of the title: for texts of any length that a user wrote. */
  kisaBaslik?: boolean
  altBaslik?: string | undefined
  /** Stays in place below the content while that scrolls: buttons, as a rule. */
  alt?: ReactNode
  /** Stays in place above the content. */
  ust?: ReactNode
  /** Nothing closes the sheet: neither the finger nor the back key nor a tap outside. */
  kilitli?: boolean
  /** As high as it may become, whatever it holds: for lists that are searched, and still higher below a camera. */
  yuksek?: boolean | 'kamera'
  kaydirici?: Ref<HTMLDivElement>
  children: ReactNode
}

/**
 * The sheet that comes up from the lower edge. Open it with `overlays.open((kapat) => <AltYuzey …>)`; a tap
 * outside, the back key and a pull downwards close it without a result.
 */
export function AltYuzey({
  baslik,
  kisaBaslik,
  altBaslik,
  alt,
  ust,
  kilitli = false,
  yuksek,
  kaydirici,
  children,
}: Ozellikler) {
  const router = useRouter()
  const yuzey = usePencere(kilitli)
  const baslikId = useId()
  const kapat = async () => {
    await router.back()
    return !router.shown
  }
  const tut = useSurukleKapat(yuzey, kilitli, kapat)

  return (
    <div className={s.alan}>
      <Perde />
      <div
        ref={yuzey}
        role="dialog"
        aria-modal="true"
        aria-labelledby={baslikId}
        tabIndex={-1}
        className={siniflar(s.yuzey, yuksek && s.yuksek, yuksek === 'kamera' && s.kamera)}
        onPointerDown={tut}
      >
        <div className={s.bas} data-tutamac>
          <div className={s.tutamac} />
          <h2 id={baslikId} className={siniflar(s.baslik, kisaBaslik && s.kisaBaslik)}>
            {baslik}
          </h2>
          {altBaslik && <p className={s.altBaslik}>{altBaslik}</p>}
        </div>
        {ust}
        <div ref={kaydirici} className={s.icerik} onScroll={kaymayiYaz}>
          <PageBoundary>{children}</PageBoundary>
        </div>
        {alt}
      </div>
    </div>
  )
}

/** Rows in a sheet: their texts stand below its title. */
export function YuzeySatirlari({ children }: { children: ReactNode }) {
  return <div className={s.satirlar}>{children}</div>
}

/** Only a content that stands at its top leaves a downward movement to the sheet. */
function kaymayiYaz({ currentTarget: icerik }: UIEvent<HTMLElement>) {
  icerik.toggleAttribute('data-kaymis', icerik.scrollTop > 0)
}
