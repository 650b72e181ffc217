import {
  createContext,
  type KeyboardEvent,
  type ReactNode,
  useContext,
  useEffect,
  useEffectEvent,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { PartScope } from '#common/platform/durum/react.ts'
import { Kaydirici } from '../liste/kaydirici.tsx'
import { Ardindan } from '../temel/ardindan.tsx'
import { surukle } from '../temel/surukleme.ts'
import { yanYana } from '../temel/yan_yana.ts'
import s from './sekmeli_kaydirma.module.css'

type Yenile = () => Promise<unknown>

/** Where the body of a tab says how it is refreshed. */
interface Yuva {
  current: Yenile | undefined
}

const YuvaBaglami = createContext<Yuva>({ current: undefined })

interface Ozellikler {
  /** Scrolls away; the tabs stay. */
  ustKisim: ReactNode
  sekmeler: readonly string[]
  /** One for each tab, built when it is first chosen: a `SekmeGovdesi`, or a component that draws one. */
  govdeler: readonly ReactNode[]
  secili: number
  onSecildi: (sira: number) => void
}

/** A page with a summary above tabs. Every tab that was opened keeps its content and its scroll position. */
export function SekmeliKaydirma({ ustKisim, sekmeler, govdeler, secili, onSecildi }: Ozellikler) {
  const id = useId()
  const alan = useRef<HTMLDivElement>(null)
  const ust = useRef<HTMLDivElement>(null)
  const govde = useRef<HTMLDivElement>(null)
  const yuvalar = useRef<Yuva[]>([])
  const kaymalar = useRef(new Map<number, number>())
  const [acilanlar, setAcilanlar] = useState<readonly number[]>([])
  if (!acilanlar.includes(secili)) setAcilanlar([...acilanlar, secili])

  // A tab remembers how far it was scrolled itself. How much of the summary shows is the same for all.
  useLayoutEffect(() => {
    const kaydirici = alan.current!
    // Before anything was scrolled there is nothing to measure, which would hold up the new page.
    if (kaymalar.current.size > 0) {
      const ustBoyu = ust.current!.offsetHeight
      const kendi = kaymalar.current.get(secili) ?? 0
      if (kendi > 0 || kaydirici.scrollTop > ustBoyu) kaydirici.scrollTop = ustBoyu + kendi
    }
    const yaz = () =>
      kaymalar.current.set(secili, Math.max(0, kaydirici.scrollTop - ust.current!.offsetHeight))
    kaydirici.addEventListener('scroll', yaz)
    return () => kaydirici.removeEventListener('scroll', yaz)
  }, [secili])

  const gec = (yon: number) => {
    if (sekmeler[secili + yon] !== undefined) onSecildi(secili + yon)
  }
  useYanaKaydirma(govde, gec)
  const tus = (olay: KeyboardEvent<HTMLElement>) => {
    const yon = { ArrowRight: 1, ArrowLeft: -1 }[olay.key]
    if (!yon) return
    gec(yon)
    olay.currentTarget.querySelectorAll('button')[secili + yon]?.focus({ preventScroll: true })
  }

  return (
    <div className={s.cerceve}>
      <Kaydirici ref={alan} bos onYenile={async () => yuvalar.current[secili]?.current?.()}>
        <div ref={ust}>{ustKisim}</div>
        <div role="tablist" className={s.cubuk} style={yanYana(sekmeler)} onKeyDown={tus}>
          {sekmeler.map((baslik, sira) => (
            <button
              key={baslik}
              type="button"
              role="tab"
              id={`${id}-${sira}`}
              className={s.sekme}
              aria-selected={sira === secili}
              tabIndex={sira === secili ? 0 : -1}
              onClick={() => onSecildi(sira)}
            >
              {baslik}
            </button>
          ))}
        </div>
        <div ref={govde} className={s.govdeler}>
          {govdeler.map((icerik, sira) => {
            yuvalar.current[sira] ??= { current: undefined }
            return (
              <div
                // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place
                key={sira}
                role="tabpanel"
                aria-labelledby={`${id}-${sira}`}
                hidden={sira !== secili}
                className={s.govde}
              >
                <YuvaBaglami value={yuvalar.current[sira]}>
                  {acilanlar.includes(sira) && (
                    <PartScope shown={sira === secili}>
                      <Ardindan>{icerik}</Ardindan>
                    </PartScope>
                  )}
                </YuvaBaglami>
              </div>
            )
          })}
        </div>
      </Kaydirici>
    </div>
  )
}

interface GovdeOzellikleri {
  children: ReactNode
  yenile: Yenile
}

/** The content of one tab of a `SekmeliKaydirma`. */
export function SekmeGovdesi({ children, yenile }: GovdeOzellikleri) {
  const yuva = useContext(YuvaBaglami)
  useEffect(() => {
    yuva.current = yenile
  })
  return <div className={s.icerik}>{children}</div>
}

/** A finger that wipes the body aside goes on to the next tab. */
function useYanaKaydirma(govde: { current: HTMLElement | null }, gec: (yon: number) => void): void {
  const yanaGec = useEffectEvent(gec)
  useEffect(() => {
    const oge = govde.current!
    let kayma = 0
    return surukle(oge, {
      eksen: 'x',
      yalnizParmak: true,
      tasi(fark) {
        kayma += fark
        oge.style.translate = `${kayma / 2}px 0`
      },
      birak(hiz) {
        const yeter = Math.abs(kayma) > oge.offsetWidth / 4 || Math.abs(hiz) > 600
        if (yeter) yanaGec(kayma > 0 ? -1 : 1)
        kayma = 0
        oge.style.translate = ''
      },
    })
  }, [govde])
}
