import { type ComponentProps, useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { flushSync } from 'react-dom'
import { forNumbers, pause } from '#common/platform/gezinme/marks.ts'
import { MetinAlani } from './metin_alani.tsx'
import { tekSayi } from './yazilan.ts'

interface Ozellikler extends Omit<ComponentProps<typeof MetinAlani>, 'klavye' | 'giris' | 'ref'> {
  /** Only whole numbers. */
  tam?: boolean
}

function odaktaysaSec(alan: HTMLInputElement | null): void {
  if (alan === document.activeElement) alan?.select()
}

/**
 * A field for a number, an amount or a rate. What is typed is meant to replace its value, which is therefore selected.
 * Codes are texts, also where all their characters are digits.
 */
export function SayiAlani({ tam = false, kabul = tam ? /\d/ : /[0-9.,]/, ...o }: Ozellikler) {
  const alan = useRef<HTMLInputElement & HTMLTextAreaElement>(null)
  /** The value that the user has typed, or found selected on entering the field. Any other is selected when it comes. */
  const eldeki = useRef<string>(undefined)
  /** What keys have typed is passed on after a pause: it may be a scanned code, which is taken back. */
  const [tutulan, setTutulan] = useState<{ metin: string }>()
  const tustan = useRef(false)
  /** The value was selected when the first of these keys came. */
  const seciliydi = useRef(false)

  useLayoutEffect(() => {
    if (eldeki.current !== o.deger) odaktaysaSec(alan.current)
  }, [o.deger])

  const bildir = (metin: string) => {
    setTutulan(undefined)
    if (metin === o.deger) return
    eldeki.current = metin
    o.onDegisti(metin)
  }
  const vakitDoldu = useEffectEvent(bildir)
  useEffect(() => {
    if (!tutulan) return
    const sayac = setTimeout(() => vakitDoldu(tutulan.metin), pause)
    // Not every press of a button takes the focus away first: what is on show is what it finds.
    const basildi = () => flushSync(() => vakitDoldu(tutulan.metin))
    addEventListener('click', basildi, { capture: true, once: true })
    return () => {
      clearTimeout(sayac)
      removeEventListener('click', basildi, true)
    }
  }, [tutulan])

  const yazildi = (metin: string) => {
    if (tustan.current) {
      setTutulan({ metin })
    } else {
      bildir(metin)
      if (metin === o.deger && seciliydi.current) odaktaysaSec(alan.current)
    }
    tustan.current = false
  }
  return (
    <MetinAlani
      {...o}
      ref={alan}
      deger={tutulan?.metin ?? o.deger}
      onDegisti={yazildi}
      klavye={tam ? 'tamsayi' : 'ondalik'}
      kabul={kabul}
      oku={tekSayi}
      giris={{
        ...forNumbers,
        onKeyDownCapture({ key, currentTarget: { value, selectionStart, selectionEnd } }) {
          tustan.current = key.length === 1
          if (!tutulan) seciliydi.current = selectionStart === 0 && selectionEnd === value.length
        },
        onPaste(olay) {
          const metin = olay.clipboardData.getData('text').trim()
          // The browser would join the cells of a table, and make one number of them.
          const hucreler = metin.split(/[\t\r\n]+/)
          const yapisan = hucreler.length > 1 ? hucreler.join(' / ') : tekSayi(metin)
          if (!yapisan) return
          // Written this way, it can be undone.
          olay.preventDefault()
          document.execCommand('insertText', false, yapisan)
        },
        onFocus() {
          if (eldeki.current !== o.deger) odaktaysaSec(alan.current)
        },
        onClick() {
          // Only the next tap places the cursor.
          if (eldeki.current !== o.deger) odaktaysaSec(alan.current)
          eldeki.current = o.deger
        },
        onBlur() {
          if (tutulan) bildir(tutulan.metin)
          // Whoever only leaves the window goes on typing where they were.
          if (alan.current !== document.activeElement) eldeki.current = undefined
        },
      }}
    />
  )
}
