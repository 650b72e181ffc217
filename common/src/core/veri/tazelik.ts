import type { YasamDongusu } from '#common/platform/cihaz/cihaz.ts'
import type { Container } from '#common/platform/durum/container.ts'
import type { Ref } from '#common/platform/durum/provider.ts'
import type { Router } from '#common/platform/gezinme/router.ts'
import { sayac } from './sayac.ts'

export const tazelikProvider = sayac()

/** Has what is on show asked for again. It stays there meanwhile: nothing says that it is wrong. */
export function tazele(okuyan: Pick<Ref, 'read'>): void {
  okuyan.read(tazelikProvider.notifier).artir()
}

/**
 * Has the data of this build follow `tazele`. What only covered pages show is asked for when they are uncovered,
 * and nothing is drawn again where the answer is the same.
 */
export function tazeTut(ref: Ref): void {
  ref.listen(tazelikProvider, () => {
    if (!ref.pending) ref.invalidateSelf({ quiet: true })
  })
}

/** Who opens a page, or returns to one or to the app, sees data asked for anew. Returns the end of it. */
export function sayfalariIzle(
  router: Router,
  container: Container,
  yasamDongusu: Pick<YasamDongusu, 'dinle'>,
): () => void {
  let { page } = router
  const sayfalar = router.subscribe(() => {
    if (router.page === page) return
    page = router.page
    tazele(container)
  })
  const uygulama = yasamDongusu.dinle((onPlanda) => onPlanda && tazele(container))
  return () => {
    sayfalar()
    uygulama()
  }
}
