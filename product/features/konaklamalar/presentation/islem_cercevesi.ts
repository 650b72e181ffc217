import type { Provider } from '#common/platform/durum/provider.ts'
import { useContainer, useListen, useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { useFormTaslagi } from '#common/widgets/kayit/use_form_taslagi.ts'
import { konaklamaKayitProvider } from '../application/konaklama_islem_provider.ts'
import type { IslemFormu } from '../model/konaklama_istegi.ts'

interface AcikForm {
  anahtar: IslemFormu
  /** The location that opens the form again. */
  rota: string
  /** Its inputs. */
  form: Provider<unknown>
}

/** Keeps the inputs of a stay operation. Gives what the frame around its form needs: the save, and the way out. */
export function useIslemCercevesi({ anahtar, rota, form }: AcikForm) {
  const router = useRouter()
  const kayit = konaklamaKayitProvider(anahtar)
  // Watched by the whole page, the inputs outlive a reload of what the form offers.
  useWatch(form)
  useFormTaslagi({ anahtar, rota, form, kayit })
  return {
    kayit,
    belirsizMesaji: 'Kaydedilmiş olabilir; konaklama listesinden kontrol edin.',
    kapat: () => router.popOrGo('/konaklamalar'),
  }
}

export type IslemCercevesi = ReturnType<typeof useIslemCercevesi>

/** A conflict means that the server knows more than the form shows: what it shows is then loaded again. */
export function useCakismadaYenile(kayit: IslemCercevesi['kayit'], ...eskiyenler: Provider<unknown>[]): void {
  const container = useContainer()
  useListen(kayit, ({ cakisma }) => {
    if (cakisma) for (const eskiyen of eskiyenler) container.invalidate(eskiyen)
  })
}
