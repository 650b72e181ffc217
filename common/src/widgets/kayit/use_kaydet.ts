import { useLayoutEffect, useRef, useState } from 'react'
import { tutarlarDegisti } from '#common/core/kayit/gorulen.ts'
import { tazele } from '#common/core/veri/tazelik.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { ilkHatayaGit, uzunMetin } from '../alan/hatali_alan.ts'
import type { KayitCercevesi } from './kayit_cercevesi.ts'

/**
 * What a form stands for: its request, or the text that says why there is none; an empty one where the fields say it.
 * Nothing while something that it needs is on its way.
 */
type FormIstegi<I> = NoInfer<I> | string | undefined

export interface KaydedilenForm<I> extends KayitCercevesi<I> {
  istek: FormIstegi<I>
  /** Sums up what the fields say. */
  hataOzeti?: string | undefined
  /** Something else to say, such as why a file could not be added. */
  mesaj?: string | undefined
}

/** What the save buttons of a form do, and what stands beside them. */
export function useKaydet<I extends object>({ kayit, form, istek, hataOzeti, mesaj }: KaydedilenForm<I>) {
  const container = useContainer()
  const { asama, hata } = useWatch(kayit)
  const { denendi } = useWatch(form)
  const [uzun, setUzun] = useState<string>()
  const [degisti, setDegisti] = useState(false)
  useLayoutEffect(() => {
    if (denendi) setUzun(uzunMetin())
  })
  const son = useRef(istek)
  son.current = istek

  /** `sor` asks for what else belongs into the request. Nothing is sent where it gives nothing. */
  const kaydet = async (sor?: () => Promise<Partial<I> | undefined>) => {
    const islemler = container.read(kayit.notifier)
    container.read(form.notifier).denendi()
    setDegisti(false)
    if (typeof istek === 'string' || uzunMetin()) {
      // Whoever presses again may know that a colleague has cleared what stood in the way.
      if (denendi) tazele(container)
      ilkHatayaGit()
      return
    }
    const ek = sor ? await sor() : {}
    if (!ek) return
    // The form may have changed meanwhile: another day may have begun.
    if (typeof son.current === 'object') await islemler.ilkGonder({ ...son.current, ...ek })
    else setDegisti(son.current === undefined)
  }
  const engel =
    (typeof istek === 'string' && istek) ||
    (istek === '' || uzun ? (hataOzeti ?? uzun) : degisti && tutarlarDegisti.yedek)
  return {
    kaydet: asama === 'duzenleniyor' && istek !== undefined ? kaydet : undefined,
    /** What the server has said comes first: the form may have changed because of it. */
    mesaj:
      hata ?? ([mesaj, denendi && asama === 'duzenleniyor' && engel].filter(Boolean).join(' ') || undefined),
  }
}
