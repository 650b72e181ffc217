import { useEffect, useState } from 'react'
import type { FormGirdisi, FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { formTaslagiProvider } from '#common/core/taslak/form_taslagi_deposu.ts'
import type { Provider } from '#common/platform/durum/provider.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import { useOverlays, usePageGuard } from '#common/platform/gezinme/react.ts'
import { cikisOnayi, onaySor } from '../yuzey/diyalog.tsx'
import type { KayittanCikis } from './kayit_kabugu.tsx'
import type { KayitSaglayicisi } from './kayit_saglayicisi.ts'

/** The provider of any form's inputs. */
export interface FormSaglayicisi extends Provider<FormGirdisi> {
  readonly notifier: Provider<Pick<FormNotifier<FormGirdisi>, 'geriYukle'>>
}

/** What the parts around a form need of it. */
export interface KayitCercevesi<K extends KayitSaglayicisi = KayitSaglayicisi> extends KayittanCikis {
  kayit: K
  /** Starts again from the record as it is now. */
  onFormuYenile?: (() => void) | undefined
}

interface AcikForm<K extends KayitSaglayicisi> extends KayittanCikis {
  kayit: K
  /** The inputs. */
  form: FormSaglayicisi
  /** The location that opens the form again after a forced end of the session. */
  rota: string
  /** Has the record read again that the form changes. */
  yenile?: (() => void) | undefined
  /** What to say to whoever leaves the form half-filled. */
  yarimMesaji?: string | undefined
}

/**
 * Keeps a form and its save together for as long as the page is there, and beyond it when the session ends by
 * force: after signing in the form comes back as it was, a save whose outcome was open with its own key. What was
 * typed goes only after a question. Gives what the other parts around the form need. Call it in the page itself,
 * before anything is loaded.
 */
export function useKayitCercevesi<K extends KayitSaglayicisi>({
  form,
  rota,
  yenile,
  yarimMesaji = 'Girdikleriniz kaydedilmeden silinecek.',
  ...cikis
}: AcikForm<K>): KayitCercevesi<K> {
  const { kayit } = cikis
  const container = useContainer()
  const overlays = useOverlays()
  const depo = container.read(formTaslagiProvider)
  // An attempt to save is no input.
  const girdi = () => valueKey({ ...container.read(form), denendi: undefined })
  const [ilkGirdi] = useState(() => {
    const ilk = girdi()
    const kurtarilan = depo.bak(form.key)
    if (kurtarilan) {
      container.read(form.notifier).geriYukle(kurtarilan.girdi as FormGirdisi)
      void container.read(kayit.notifier).geriYukle(kurtarilan.kayit)
    }
    return ilk
  })
  // Watched by the whole page, the inputs outlive a reload of what the form offers.
  useWatch(form)
  useWatch(kayit)

  const yarimMi = () =>
    !cikis.mesgul && container.read(kayit).asama === 'duzenleniyor' && girdi() !== ilkGirdi
  usePageGuard(() => !yarimMi() || cikisOnayi(overlays, yarimMesaji))

  // biome-ignore lint/correctness/useExhaustiveDependencies: equal keys mean the same value, whatever object describes it
  useEffect(() => {
    depo.alindi(form.key)
    return depo.kaynakEkle({
      anahtar: form.key,
      rota,
      yakalayici() {
        const { asama, anahtar, istek } = container.read(kayit)
        return asama === 'tamam' ? undefined : { girdi: container.read(form), kayit: { anahtar, istek } }
      },
    })
  }, [depo, rota, form.key, kayit.key])

  const formuYenile = async () => {
    const onay =
      !yarimMi() ||
      (await onaySor(overlays, {
        baslik: 'Form yenilensin mi?',
        mesaj: 'Girdikleriniz silinir; form kaydın güncel hâliyle açılır.',
        evet: 'Yenile',
        rol: 'delete',
      }))
    if (!onay) return
    container.read(kayit.notifier).hatayiKaldir()
    yenile?.()
    container.invalidate(form)
  }
  return { ...cikis, onFormuYenile: yenile && (() => void formuYenile()) }
}
