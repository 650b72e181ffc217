import type { Provider } from '#common/platform/durum/provider.ts'
import { useContainer, useListen } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { konaklamaKayitProvider } from '../application/konaklama_islem_provider.ts'
import type { IslemFormu } from '../model/konaklama_istegi.ts'

/** What the frame of a stay operation needs: its save, and the way out. */
export function useIslemCikisi(form: IslemFormu) {
  const router = useRouter()
  return {
    kayit: konaklamaKayitProvider(form),
    belirsizMesaji: 'Kaydedilmiş olabilir; konaklama listesinden kontrol edin.',
    kapat: () => router.popOrGo('/konaklamalar'),
  }
}

/** A conflict means that the server knows more than the form shows: what it shows is then loaded again. */
export function useCakismadaYenile(kayit: IslemCikisi['kayit'], ...eskiyenler: Provider<unknown>[]): void {
  const container = useContainer()
  useListen(kayit, ({ cakisma }) => {
    if (cakisma) for (const eskiyen of eskiyenler) container.invalidate(eskiyen)
  })
}

export type IslemCikisi = ReturnType<typeof useIslemCikisi>
