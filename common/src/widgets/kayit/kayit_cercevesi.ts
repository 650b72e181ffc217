import { useEffect, useState } from 'react'
import type { FormGirdisi, FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { formTaslagiProvider } from '#common/core/taslak/form_taslagi_deposu.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import type { KayittanCikis } from './kayit_kabugu.tsx'
import type { KayitSaglayicisi } from './kayit_saglayicisi.ts'
import { useYarimForm } from './yarim_form.ts'

/** The provider of any form's inputs. */
export interface FormSaglayicisi extends Provider<FormGirdisi> {
  readonly notifier: Provider<Pick<FormNotifier<FormGirdisi>, 'geriYukle'>>
}

interface Cikis<K extends KayitSaglayicisi> extends KayittanCikis {
  kayit: K
}

interface AcikForm<K extends KayitSaglayicisi> extends Cikis<K> {
  /** The inputs. */
  form: FormSaglayicisi
  /** The location that opens the form again after a forced end of the session. Without it the form is not kept. */
  rota?: string | undefined
}

/**
 * Keeps a form and its save together for as long as the page is there, and beyond it when the session ends by
 * force: after signing in the form comes back as it was, a save whose outcome was open with its own key.
 * Gives what the other parts around the form need. Call it in the page itself, before anything is loaded.
 */
export function useKayitCercevesi<K extends KayitSaglayicisi>({
  form,
  rota,
  ...cikis
}: AcikForm<K>): Cikis<K> {
  const { kayit } = cikis
  const container = useContainer()
  const depo = container.read(formTaslagiProvider)
  const [geriGeldi] = useState(() => {
    const kurtarilan = depo.bak(form.key)
    if (!kurtarilan) return false
    container.read(form.notifier).geriYukle(kurtarilan.girdi as FormGirdisi)
    void container.read(kayit.notifier).geriYukle(kurtarilan.kayit)
    return true
  })
  // Watched by the whole page, the inputs outlive a reload of what the form offers.
  useWatch(form)
  useWatch(kayit)

  const duzenlenen = () => {
    // To have tried to save is no input.
    if (!cikis.mesgul && container.read(kayit).asama === 'duzenleniyor')
      return { ...container.read(form), denendi: undefined }
    return undefined
  }
  useYarimForm(duzenlenen, geriGeldi)

  // biome-ignore lint/correctness/useExhaustiveDependencies: equal keys mean the same value, whatever object describes it
  useEffect(() => {
    depo.alindi(form.key)
    if (rota === undefined) return
    return depo.kaynakEkle({
      anahtar: form.key,
      rota,
      yakalayici() {
        const girdi = container.read(form)
        const { asama, anahtar, istek } = container.read(kayit)
        return asama === 'tamam' ? undefined : { girdi, kayit: { anahtar, istek } }
      },
    })
  }, [depo, rota, form.key, kayit.key])
  return cikis
}
