import { useEffect, useState } from 'react'
import type { Provider } from '#common/platform/durum/provider.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import { useOverlays, usePageGuard } from '#common/platform/gezinme/react.ts'
import { belirsizdenCikisOnayi } from '#common/widgets/diyalog.tsx'
import type { KayitAsamasi } from '../kayit/kayit_durumu.ts'
import { formTaslagiProvider } from './form_taslagi_deposu.ts'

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
  const overlays = useOverlays()
  const [ilkHali] = useState(() => valueKey(container.read(form)))
  usePageGuard(
    () =>
      container.read(kayit).asama !== 'duzenleniyor' ||
      valueKey(container.read(form)) === ilkHali ||
      belirsizdenCikisOnayi(overlays, 'Girdikleriniz kaydedilmedi.'),
  )
  // biome-ignore lint/correctness/useExhaustiveDependencies: equal keys mean the same value, whatever object describes it
  useEffect(() => {
    const depo = container.read(formTaslagiProvider)
    const yakalayici = () =>
      container.read(kayit).asama === 'duzenleniyor' ? container.read(form) : undefined
    const id = depo.kaynakEkle({ anahtar, rota, yakalayici })
    return () => depo.kaynakSil(id)
  }, [container, anahtar, rota, form.key, kayit.key])
}
