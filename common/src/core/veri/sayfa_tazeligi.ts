import type { Container } from '#common/platform/durum/container.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider, type Ref } from '#common/platform/durum/provider.ts'
import type { Router } from '#common/platform/gezinme/router.ts'

/** Counts how often another page came on top. */
class SayfaSirasi extends Notifier<number> {
  override build(): number {
    return 0
  }

  ilerle(): void {
    this.state += 1
  }
}

const sayfaSirasiProvider = notifierProvider(() => new SayfaSirasi())

/**
 * Who opens a page or returns to one sees data asked for anew, with the old ones on show meanwhile. `tazeTut`
 * has it so for the data of one build; what a covered page shows waits until the page is uncovered.
 */
export function tazeTut(ref: Ref): void {
  ref.listen(sayfaSirasiProvider, () => {
    if (!ref.pending) ref.invalidateSelf()
  })
}

/** Has the data follow the pages of this router. Returns the end of it. */
export function sayfalariIzle(router: Router, container: Container): () => void {
  let { page } = router
  return router.subscribe(() => {
    if (router.page === page) return
    page = router.page
    container.read(sayfaSirasiProvider.notifier).ilerle()
  })
}
