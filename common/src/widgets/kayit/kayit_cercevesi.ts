import { useEffect, useEffectEvent, useState } from 'react'
import type { FormGirdisi } from '#common/core/kayit/form_notifier.ts'
import { gunBasi, simdi } from '#common/core/model/tarih_saat.ts'
import { formTaslagiProvider, type KurtarilanForm } from '#common/core/taslak/form_taslagi_deposu.ts'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { useContainer, useListen, useWatch, useWatchIf } from '#common/platform/durum/react.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import { useAddress, useOverlays, usePageGuard, useRouter } from '#common/platform/gezinme/react.ts'
import { belirsizdenCikisOnayi, cikisOnayi, onaySor } from '../yuzey/diyalog.tsx'
import { useKisaBildirim } from '../yuzey/kisa_bildirim.tsx'
import type { FormSaglayicisi, KayitSaglayicisi } from './kayit_saglayicisi.ts'

interface AcikForm<I, R> {
  kayit: KayitSaglayicisi<I, R>
  form: FormSaglayicisi
  /** The location that opens the form again after a forced end of the session. */
  rota: string
  /** Where its record is found: there the form leads where no page lies below it. */
  liste: string
  /** Where to look whether it was saved. */
  belirsizMesaji: string
  /** The record that the form changes, as it was when the form was opened. */
  acilan?: AsyncProvider<unknown> | undefined
  /** What to say to whoever leaves the form half-filled. */
  yarimMesaji?: string | undefined
  /** Something that belongs to the form, such as an upload, is on its way: nobody leaves before its end. */
  mesgul?: boolean
}

/** What the parts around a form need of it. */
export interface KayitCercevesi<I = unknown, R = unknown>
  extends Pick<AcikForm<I, R>, 'kayit' | 'form' | 'mesgul'> {
  /** Closes the form without asking. */
  kapat: () => void
  /** The day on which the form was opened. */
  acilis: Temporal.PlainDateTime
  /** Goes back from the form, if it lets the user go. */
  geri: () => Promise<void>
  /** Starts again from the record as it is now. */
  onFormuYenile: (() => void) | undefined
}

/**
 * Keeps a form and its save together for as long as the page is there, and beyond it when the session ends by
 * force: after signing in the form comes back as it was, on the record that it was opened on, and a save whose outcome
 * was open with its own key. It alone decides how the form is left: not while it is being sent, and after a question
 * where something would be lost. Call it in the page itself, before anything is loaded.
 */
export function useKayitCercevesi<I, R>({
  kayit,
  form,
  rota,
  liste,
  belirsizMesaji,
  acilan,
  yarimMesaji = 'Girdikleriniz kaydedilmeden silinecek.',
  mesgul = false,
}: AcikForm<I, R>): KayitCercevesi<I, R> {
  const container = useContainer()
  const overlays = useOverlays()
  const router = useRouter()
  const bildirim = useKisaBildirim()
  const depo = container.read(formTaslagiProvider)
  // An attempt to save is no input.
  const girdi = () => valueKey({ ...container.read(form), denendi: undefined })
  const [{ ilkGirdi, acilis }] = useState(() => {
    const ilkGirdi = girdi()
    const kurtarilan = depo.bak(form.key)
    if (kurtarilan) {
      container.read(form.notifier).geriYukle(kurtarilan.girdi as FormGirdisi)
      void container.read(kayit.notifier).geriYukle(kurtarilan.kayit)
    }
    return { ilkGirdi, acilis: kurtarilan?.acilis ?? gunBasi(simdi()) }
  })
  // Watched by the whole page, the inputs outlive a reload of what the form offers.
  useWatch(form)
  const { asama, acik } = useWatch(kayit)
  useWatchIf(acilan)
  // A browser that loads the page again would offer to save the same once more.
  useAddress(asama === 'duzenleniyor' && !acik ? undefined : liste)

  const yarimMi = () => container.read(kayit).asama === 'duzenleniyor' && girdi() !== ilkGirdi
  usePageGuard(() => {
    const { asama, acik } = container.read(kayit)
    if (mesgul || asama === 'gonderiliyor') return false
    if (acik)
      return async () => {
        const evet = await belirsizdenCikisOnayi(overlays, belirsizMesaji)
        if (evet) container.read(kayit.notifier).vazgec()
        return evet
      }
    return !yarimMi() || (() => cikisOnayi(overlays, yarimMesaji))
  })
  // A refusal is of what stood there before. A record that somebody else has changed stays changed.
  useListen(form, () => {
    if (!acilan || !container.read(kayit).cakisma) container.read(kayit.notifier).hatayiKaldir()
  })
  // What was told before would hide why the save failed.
  useListen(kayit, ({ asama }) => {
    if (asama === 'gonderiliyor') bildirim.gizle()
  })

  const yakalayici = useEffectEvent((): KurtarilanForm | undefined => {
    const durum = container.read(kayit)
    if (durum.asama === 'tamam' && !mesgul) return undefined
    return {
      girdi: container.read(form),
      kayit: durum,
      acilis,
      acilan: acilan && { anahtar: acilan.key, kayit: container.read(acilan).current },
    }
  })
  useEffect(() => {
    depo.alindi(form.key)
    return depo.kaynakEkle({ anahtar: form.key, rota, yakalayici: () => yakalayici() })
  }, [depo, rota, form.key])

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
    if (acilan) container.invalidate(acilan)
    container.invalidate(form)
  }
  const kapat = () => router.popOrGo(liste)
  return {
    kayit,
    form,
    kapat,
    mesgul,
    acilis,
    async geri() {
      if (!(await router.back())) kapat()
    },
    onFormuYenile: acilan && (() => void formuYenile()),
  }
}
