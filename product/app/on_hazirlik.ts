/** What the user comes to next, in this order. */
const sonrakiler = [
  () => import('./kabuk.tsx'),
  () => import('./ana_sayfa.tsx'),
  () => import('./sekmeler/konaklamalar_sekmesi.tsx'),
  () => import('./musteri_karti_sayfasi.tsx'),
  () => import('./sekmeler/kart_sekmesi.tsx'),
  () => import('./sekmeler/finans_sekmesi.tsx'),
  () => import('#common/ekranlar/bildirimler/presentation/bildirimler_ekrani.tsx'),
  () => import('#product/features/okutma/presentation/okut_ekrani.tsx'),
]

/** While the first page is drawn the engine seems idle, and is not. */
const ilkSayfaSuresi = 1000

const bosAn = () => new Promise((devam) => requestIdleCallback(devam, { timeout: 5000 }))

/** Fetches the code of the next pages while the user still reads or types: each is then there at once. */
export async function onHazirlik(): Promise<void> {
  await new Promise((devam) => setTimeout(devam, ilkSayfaSuresi))
  // Until now the page had an empty one: a browser reads it in the way of the first page.
  document.querySelector('link[rel=icon]')?.setAttribute('href', '/favicon.ico')
  for (const getir of sonrakiler) {
    await bosAn()
    // Whoever opens the page fetches it again, and reports a failure.
    await getir().catch(() => {})
  }
}
