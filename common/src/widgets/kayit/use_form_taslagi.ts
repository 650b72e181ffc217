import { useEffect } from 'react'
import type { KayitAsamasi } from '#common/core/kayit/kayit_durumu.ts'
import { formTaslagiProvider } from '#common/core/taslak/form_taslagi_deposu.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { useYarimForm } from './yarim_form.ts'

interface TaslakliForm {
  /** By which the form finds its own draft again. */
  anahtar: string
  /** The location that opens the form again. */
  rota: string
  form: Provider<unknown>
  kayit: Provider<{ readonly asama: KayitAsamasi }>
}

/**
 * Has the form rescued when the session ends by force, unless its save is already on the way. Whoever goes back
 * from a form that they began to fill is asked first.
 */
export function useFormTaslagi({ anahtar, rota, form, kayit }: TaslakliForm): void {
  const container = useContainer()
  const girdi = () => (container.read(kayit).asama === 'duzenleniyor' ? container.read(form) : undefined)
  useYarimForm(girdi)
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal keys mean the same value, whatever object describes it
  useEffect(() => {
    const depo = container.read(formTaslagiProvider)
    const id = depo.kaynakEkle({ anahtar, rota, yakalayici: girdi })
    return () => depo.kaynakSil(id)
  }, [container, anahtar, rota, form.key, kayit.key])
}
