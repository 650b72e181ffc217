import { type KeyboardEvent, useLayoutEffect, useRef, useState } from 'react'
import { type Overlays, useOverlays } from '#common/platform/gezinme/react.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaIcon, type NorvaIkonu } from '../temel/norva_icon.tsx'
import { DuzIkonDugmesi } from '../temel/norva_ikon_dugmesi.tsx'
import s from './norva_menu.module.css'

export interface NorvaMenuOgesi {
  etiket: string
  /** Without it the entry is shown, but cannot be chosen. */
  calistir?: (() => void) | undefined
  ikon: NorvaIkonu
  /** Cannot be undone: drawn in red. */
  tehlikeli?: boolean
}

/** Opens a menu at the end of an element: under it, or above it where there is more room. The chosen entry runs once the menu is gone. */
export async function menuAc(
  overlays: Overlays,
  capa: Element,
  menu: readonly NorvaMenuOgesi[],
  etiket: string,
): Promise<void> {
  const { top, bottom, right } = capa.getBoundingClientRect()
  const secilen = await overlays.open<NorvaMenuOgesi>((close) => (
    <NorvaMenu menu={menu} etiket={etiket} ust={top} alt={bottom} sag={innerWidth - right} onSec={close} />
  ))
  secilen?.calistir?.()
}

/** The three dots of a bar. */
export function MenuDugmesi({
  menu,
  etiket = 'Diğer işlemler',
}: {
  menu: readonly NorvaMenuOgesi[]
  etiket?: string
}) {
  const overlays = useOverlays()
  const yer = useRef<HTMLSpanElement>(null)
  const [acik, setAcik] = useState(false)
  const ac = async () => {
    setAcik(true)
    await menuAc(overlays, yer.current!.firstElementChild!, menu, etiket)
    setAcik(false)
  }
  return (
    <span ref={yer}>
      <DuzIkonDugmesi ikon={AppIcons.more} etiket={etiket} menuAcik={acik} onPressed={ac} />
    </span>
  )
}

interface MenuOzellikleri {
  menu: readonly NorvaMenuOgesi[]
  etiket: string
  /** Where the element lies that the menu belongs to. */
  ust: number
  alt: number
  sag: number
  onSec: (oge?: NorvaMenuOgesi) => void
}

function NorvaMenu({ menu, etiket, ust, alt, sag, onSec }: MenuOzellikleri) {
  const kutu = useRef<HTMLDivElement>(null)
  const [yukari, setYukari] = useState(false)
  useLayoutEffect(() => {
    const altta = innerHeight - alt - 8
    setYukari(kutu.current!.scrollHeight > altta && ust > altta)
  }, [ust, alt])
  const yer = yukari
    ? { bottom: innerHeight - ust, maxHeight: ust - 8, transformOrigin: 'bottom right' }
    : { top: alt, maxHeight: `calc(100% - ${alt + 8}px)` }
  const tasi = (olay: KeyboardEvent<HTMLElement>) => {
    const ogeler = [...olay.currentTarget.querySelectorAll<HTMLElement>('button:enabled')]
    const yer = ogeler.indexOf(document.activeElement as HTMLElement)
    const hedef = {
      ArrowDown: yer + 1,
      ArrowUp: yer - 1,
      Home: 0,
      End: -1,
    }[olay.key]
    if (hedef === undefined) return
    olay.preventDefault()
    ogeler.at(hedef % ogeler.length)?.focus()
  }
  return (
    <>
      {/* biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: the Escape key does the same */}
      <div className={s.zemin} onClick={() => onSec()} />
      <div
        ref={kutu}
        role="menu"
        aria-label={etiket}
        className={s.menu}
        style={{ ...yer, right: Math.max(8, sag) }}
        onKeyDown={tasi}
        tabIndex={-1}
      >
        {menu.map((oge, i) => (
          <button
            key={oge.etiket}
            type="button"
            role="menuitem"
            className={siniflar(s.oge, oge.tehlikeli && s.tehlikeli)}
            disabled={!oge.calistir}
            // biome-ignore lint/a11y/noAutofocus: a menu takes the focus when it opens
            autoFocus={i === menu.findIndex(({ calistir }) => calistir)}
            onClick={() => onSec(oge)}
          >
            <NorvaIcon ikon={oge.ikon} boyut={18} />
            <span>{oge.etiket}</span>
          </button>
        ))}
      </div>
    </>
  )
}
