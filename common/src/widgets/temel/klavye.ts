import { useSyncExternalStore } from 'react'

const enAzYukseklik = 120

let acik = false
let genislik = 0
let tamYukseklik = 0
const izleyenler = new Set<() => void>()

/**
 * The keyboard either shrinks the page or only covers its lower end, as the engine likes. Both show in the
 * part of the page that can be seen. `--klavye` says how much of the page is covered.
 */
function olc(): void {
  const gorunen = globalThis.visualViewport
  if (!gorunen) return
  const yukseklik = gorunen.height * gorunen.scale
  if (genislik !== innerWidth) {
    genislik = innerWidth
    tamYukseklik = 0
  }
  tamYukseklik = Math.max(tamYukseklik, yukseklik)
  const yeni = tamYukseklik - yukseklik > enAzYukseklik && yaziAlani(document.activeElement)
  const ortulen = yeni ? Math.max(0, innerHeight - gorunen.height - gorunen.offsetTop) : 0
  document.documentElement.style.setProperty('--klavye', `${ortulen}px`)
  if (yeni === acik) return
  acik = yeni
  for (const degisti of izleyenler) degisti()
}

function yaziAlani(oge: Element | null): boolean {
  return oge instanceof HTMLElement && (oge.isContentEditable || oge.matches('input, textarea'))
}

olc()
globalThis.visualViewport?.addEventListener('resize', olc)
globalThis.visualViewport?.addEventListener('scroll', olc)

function izle(degisti: () => void): () => void {
  izleyenler.add(degisti)
  return () => izleyenler.delete(degisti)
}

/** Whether the on-screen keyboard is open. */
export function useKlavyeAcik(): boolean {
  return useSyncExternalStore(izle, () => acik)
}
