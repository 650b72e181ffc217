import type { PencereBilgisi } from '#common/platform/cihaz/cihaz.ts'
import { Izlenen, useIzlenen } from './izlenen.ts'

const enAzYukseklik = 120

const acik = new Izlenen(false)
let tuslar = false

/** How much of the page lies under the keyboard: `--klavye`. Where the page has made room itself, nothing. */
function olc(): number {
  const { height = innerHeight, scale = 1, offsetTop = 0 } = globalThis.visualViewport ?? {}
  document.documentElement.style.setProperty('--klavye', `${Math.max(0, innerHeight - height - offsetTop)}px`)
  return innerHeight - height * scale
}

function yaziAlani(oge: Element | null): boolean {
  return oge instanceof HTMLElement && (oge.isContentEditable || oge.matches('input, textarea'))
}

/**
 * Follows the on-screen keyboard and the system's text size. Where the device reports neither, the keyboard is
 * known by what it covers, and the browser sees to the texts.
 */
export function pencereyiIzle(pencere: PencereBilgisi | undefined): () => void {
  const bitis = new AbortController()
  const olculdu = () => {
    const ortulen = olc()
    if (!pencere) acik.deger = ortulen > enAzYukseklik && yaziAlani(document.activeElement)
  }
  for (const olay of ['resize', 'scroll'])
    globalThis.visualViewport?.addEventListener(olay, olculdu, { signal: bitis.signal })
  // A key of the screen's keyboard has no place on a real one.
  const basildi = ({ code }: KeyboardEvent) => {
    tuslar ||= !pencere && code !== ''
  }
  addEventListener('keydown', basildi, { capture: true, signal: bitis.signal })
  const birak = pencere?.dinle(({ klavyeAcik, gercekKlavye = false, yaziOlcegi }) => {
    acik.deger = klavyeAcik
    tuslar = gercekKlavye
    document.documentElement.style.fontSize = `${yaziOlcegi * 100}%`
  })
  return () => {
    bitis.abort()
    birak?.()
  }
}

export function useKlavyeAcik(): boolean {
  return useIzlenen(acik)
}

/** Puts the on-screen keyboard away, if it is open: its field gives up the focus. */
export function klavyeyiKapat(): boolean {
  const acikti = acik.deger
  if (acikti) (document.activeElement as HTMLElement | null)?.blur()
  return acikti
}

/**
 * Whether there are real keys, be it those of a hand scanner: then a field may take the focus unasked, which would
 * otherwise bring up the on-screen keyboard.
 */
export function gercekKlavyeVar(): boolean {
  return tuslar || matchMedia('(pointer: fine)').matches
}
