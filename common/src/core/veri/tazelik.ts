import type { YasamDongusu } from '#common/platform/cihaz/cihaz.ts'
import type { Container } from '#common/platform/durum/container.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider, type Ref } from '#common/platform/durum/provider.ts'
import type { Router } from '#common/platform/gezinme/router.ts'

class Tazelik extends Notifier<number> {
  override build(): number {
    return 0
  }

  /** Has what is on show asked for again. It stays there meanwhile: nothing says that it is wrong. */
  tazele(): void {
    this.state += 1
  }
}

export const tazelikProvider = notifierProvider(() => new Tazelik())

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
  const tazele = () => container.read(tazelikProvider.notifier).tazele()
  let { page } = router
  const sayfalar = router.subscribe(() => {
    if (router.page === page) return
    page = router.page
    tazele()
  })
  const uygulama = yasamDongusu.dinle((onPlanda) => onPlanda && tazele())
  return () => {
    sayfalar()
    uygulama()
  }
}
