/*
 * Draws the entries of a menu next to the button they belong to, over a full backdrop. It runs no
 * entry itself: a chosen one is handed to `onKapat`, a tap beside the menu hands over nothing, and
 * the caller acts on it.
 */
import { useLayoutEffect, useRef, useState } from 'react'
import { Menu, MenuItem } from 'react-aria-components/Menu'
import { siniflar } from '#common/theme/siniflar.ts'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import s from './menu_listesi.module.css'
import type { NorvaMenuOgesi } from './menu_ogesi.ts'

interface Ozellikler {
  menu: readonly NorvaMenuOgesi[]
  /** Where the button lies that the menu belongs to: the menu opens under it, or above it where there is more room. */
  yer: DOMRect
  onKapat: (secilen?: NorvaMenuOgesi) => void
}

export function MenuListesi({ menu, yer: { top, bottom, right }, onKapat }: Ozellikler) {
  const kutu = useRef<HTMLDivElement>(null)
  const [yukari, setYukari] = useState(false)
  // With a window 800 high and a button from 700 to 740, 52 px are left below. A menu of 200 px
  // does not fit there and 700 is more than 52, so it opens upwards, at most 692 high. Measured
  // before painting, so the first position is never seen.
  const altta = innerHeight - bottom - 8
  useLayoutEffect(() => setYukari(kutu.current!.scrollHeight > altta && top > altta), [top, altta])
  const yer = yukari
    ? { bottom: innerHeight - top, maxHeight: top - 8, transformOrigin: 'bottom right' }
    : { top: bottom, maxHeight: altta }
  return (
    <>
      {/* biome-ignore lint/a11y/noStaticElementInteractions lint/a11y/useKeyWithClickEvents: the Escape key does the same */}
      <div className={s.zemin} onClick={() => onKapat()} />
      <Menu
        ref={kutu}
        aria-label="Diğer işlemler"
        autoFocus="first"
        className={s.menu!}
        style={{ ...yer, right: Math.max(8, innerWidth - right) }}
      >
        {menu.map((oge) => (
          <MenuItem
            key={oge.etiket}
            id={oge.etiket}
            textValue={oge.etiket}
            isDisabled={!oge.calistir}
            className={siniflar(s.oge, oge.tehlikeli && s.tehlikeli)}
            onAction={() => onKapat(oge)}
          >
            <NorvaIcon ikon={oge.ikon} boyut={18} />
            <span>{oge.etiket}</span>
          </MenuItem>
        ))}
      </Menu>
    </>
  )
}
