/*
 * Draws the button that opens a menu as an overlay and waits for the choice. The list is loaded by
 * a dynamic import.
 */
import { useRef, useState } from 'react'
import { lazyScreen } from '#common/platform/gezinme/lazy_screen.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { DuzIkonDugmesi } from '../temel/norva_ikon_dugmesi.tsx'
import type { NorvaMenuOgesi } from './menu_ogesi.ts'

const MenuListesi = lazyScreen(async () => (await import('./menu_listesi.tsx')).MenuListesi)

/** The three dots of a bar. The chosen entry runs once the menu is gone. */
export function MenuDugmesi({ menu }: { menu: readonly NorvaMenuOgesi[] }) {
  const overlays = useOverlays()
  const dugme = useRef<HTMLButtonElement>(null)
  const [acik, setAcik] = useState(false)
  const ac = async () => {
    setAcik(true)
    // The button is measured when the overlay is drawn, so the menu follows its present place.
    // Dismissal yields undefined, and then nothing runs, just as for an entry without `calistir`.
    const secilen = await overlays.open<NorvaMenuOgesi>((kapat) => (
      <MenuListesi menu={menu} yer={dugme.current!.getBoundingClientRect()} onKapat={kapat} />
    ))
    setAcik(false)
    secilen?.calistir?.()
  }
  return (
    <DuzIkonDugmesi ref={dugme} ikon={AppIcons.more} etiket="Diğer işlemler" menuAcik={acik} onPressed={ac} />
  )
}
