import type { Container } from '#common/platform/durum/container.ts'
import { sayfalarProvider } from './sayfalar.ts'

/** While the first page is drawn the engine seems idle, and is not. */
const ilkSayfaSuresi = 1000

const bosAn = () => new Promise((devam) => requestIdleCallback(devam, { timeout: 5000 }))

/** Fetches the code of the next pages while the user still reads or types: each is then there at once. */
export async function onHazirlik(container: Container): Promise<void> {
  await new Promise((devam) => setTimeout(devam, ilkSayfaSuresi))
  // Until now the page had an empty one: a browser reads it in the way of the first page.
  document.querySelector('link[rel=icon]')?.setAttribute('href', '/favicon.ico')
  await bosAn()
  try {
    const { sonrakiler } = await import('./ekranlar.ts')
    container.read(sayfalarProvider)
    for (const getir of sonrakiler) {
      await bosAn()
      await getir()
    }
  } catch {
    // Whoever opens the page fetches it again, and reports a failure.
  }
}
