import { type ChangeEvent, type CompositionEvent, useRef } from 'react'
import { type YazimKurallari, yazilan } from './yazilan.ts'

type Giris = HTMLInputElement | HTMLTextAreaElement

interface Ozellikler {
  deger: string
  onDegisti: (metin: string) => void
  /** Without them every text is taken as it is. */
  kurallar: YazimKurallari | undefined
}

/** Holds what is typed into an input to the rules of its field. */
export function useYazim({ deger, onDegisti, kurallar }: Ozellikler) {
  /** What the field held before the keyboard began a word. It may not be changed under its hands. */
  const kelimeOncesi = useRef<string>(undefined)

  const yazildi = (alan: Giris, gelen: string | undefined) => {
    const { value: yeni, selectionStart } = alan
    if (!kurallar) {
      onDegisti(yeni)
      return
    }
    const eski = kelimeOncesi.current ?? deger
    const [metin, imlec] = yazilan({ eski, yeni, imlec: selectionStart ?? yeni.length, gelen }, kurallar)
    if (metin !== yeni) {
      alan.value = metin
      alan.setSelectionRange(imlec, imlec)
    }
    onDegisti(metin)
  }
  return {
    onChange({ target, nativeEvent }: ChangeEvent<Giris>) {
      const { isComposing, data } = nativeEvent as InputEvent
      if (isComposing) onDegisti(target.value)
      else yazildi(target, data ?? undefined)
    },
    onCompositionStart() {
      kelimeOncesi.current = deger
    },
    onCompositionEnd({ currentTarget, data }: CompositionEvent<Giris>) {
      // A word may only have been touched.
      if (currentTarget.value !== kelimeOncesi.current) yazildi(currentTarget, data)
      kelimeOncesi.current = undefined
    },
  }
}
