import {
  type ComponentProps,
  type KeyboardEvent,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react'
import { MetinAlani } from './metin_alani.tsx'

interface Ozellikler extends Omit<ComponentProps<typeof MetinAlani>, 'klavye' | 'olaylar' | 'ref'> {
  /** Only whole numbers. */
  tam?: boolean
}

/** Milliseconds from key to key that no hand keeps up over several of them; a scanner takes only a few. */
const enHizliEl = 40
const enKisaKod = 4

/**
 * A field for a number, an amount or a rate. What is typed is meant to replace its value, which is therefore selected;
 * and a hand scanner, which types into whatever has the focus, leaves it as it was. Codes are texts, also where all
 * their characters are digits.
 */
export function SayiAlani({ tam = false, kabul = tam ? /\d/ : /[0-9.,]/, ...o }: Ozellikler) {
  const alan = useRef<HTMLInputElement & HTMLTextAreaElement>(null)
  /** Typed, but held back until the next key would be too late for a scanner. */
  const [tutulan, setTutulan] = useState<{ metin: string }>()
  const deger = tutulan?.metin ?? o.deger
  const yazilan = useRef<string>(undefined)
  /** Nobody has typed here, or placed the cursor, since the value came. */
  const dokunulmadi = useRef(true)
  const tustan = useRef(false)
  /** The keys that are held back, and what the field was like before. */
  const seri = useRef({ adet: 0, ilk: 0, metin: '', bas: 0, bit: 0 })

  useLayoutEffect(() => {
    if (deger === yazilan.current) return
    dokunulmadi.current = true
    if (alan.current === document.activeElement) alan.current?.select()
  }, [deger])

  const bildir = (metin: string) => {
    setTutulan(undefined)
    o.onDegisti(metin)
  }
  const vakitDoldu = useEffectEvent(bildir)
  useEffect(() => {
    if (!tutulan) return
    const sayac = setTimeout(() => vakitDoldu(tutulan.metin), 2 * enHizliEl)
    return () => clearTimeout(sayac)
  }, [tutulan])

  const yazildi = (metin: string) => {
    yazilan.current = metin
    dokunulmadi.current = false
    if (tustan.current) setTutulan({ metin })
    else bildir(metin)
    tustan.current = false
  }
  const okutulduysaGeriAl = (olay: KeyboardEvent<HTMLInputElement>) => {
    const { key, repeat, timeStamp, currentTarget } = olay
    const { adet, ilk, metin, bas, bit } = seri.current
    if (tutulan && key === 'Enter' && adet >= enKisaKod && timeStamp - ilk <= adet * enHizliEl) {
      olay.preventDefault()
      olay.stopPropagation()
      yazilan.current = metin
      dokunulmadi.current = true
      currentTarget.value = metin
      currentTarget.setSelectionRange(bas, bit)
      setTutulan(undefined)
    }
    tustan.current = key.length === 1
    // A key that is held down repeats as fast.
    if (!tustan.current || repeat) return
    if (tutulan) {
      seri.current.adet += 1
    } else {
      const { value, selectionStart, selectionEnd } = currentTarget
      const once = { metin: value, bas: selectionStart ?? 0, bit: selectionEnd ?? 0 }
      seri.current = { adet: 1, ilk: timeStamp, ...once }
    }
  }
  return (
    <MetinAlani
      {...o}
      ref={alan}
      deger={deger}
      onDegisti={yazildi}
      klavye={tam ? 'tamsayi' : 'ondalik'}
      kabul={kabul}
      olaylar={{
        onKeyDownCapture: okutulduysaGeriAl,
        onFocus: () => dokunulmadi.current && alan.current?.select(),
        onClick() {
          if (dokunulmadi.current) alan.current?.select()
          dokunulmadi.current = false
        },
        onBlur() {
          // Whoever only leaves the window goes on typing where they were.
          dokunulmadi.current ||= alan.current !== document.activeElement
          if (tutulan) bildir(tutulan.metin)
        },
      }}
    />
  )
}
