import {
  type ChangeEvent,
  type CompositionEvent,
  type HTMLInputAutoCompleteAttribute,
  type InputHTMLAttributes,
  type ReactNode,
  type Ref,
  useId,
  useRef,
  useState,
} from 'react'
import s from './alan.module.css'
import { AlanCercevesi, type AlanOzellikleri, alanAria } from './alan.tsx'
import { sigmayan } from './hatali_alan.ts'
import { type YazimKurallari, yazilan } from './yazilan.ts'

type Klavye = 'metin' | 'kod' | 'tamsayi' | 'ondalik' | 'telefon' | 'eposta' | 'adres'

const klavyeler = {
  metin: 'text',
  kod: 'text',
  tamsayi: 'numeric',
  ondalik: 'decimal',
  telefon: 'tel',
  eposta: 'email',
  adres: 'url',
} as const

type Giris = HTMLInputElement | HTMLTextAreaElement

interface Ozellikler extends AlanOzellikleri, YazimKurallari {
  deger: string
  onDegisti: (metin: string) => void
  /** An example, shown while the field is focused and empty. */
  ipucu?: string
  /** A unit after the text, such as "₺". */
  birim?: string
  /** A button at the end of the field. */
  sonEk?: ReactNode
  klavye?: Klavye
  /** Several lines: how many are there from the start, and how many at most before they scroll. */
  satirlar?: readonly [enAz: number, enCok: number]
  /** Shows dots in place of the text. */
  gizli?: boolean
  /** What the keyboard may fill in. */
  otomatik?: HTMLInputAutoCompleteAttribute
  enterTusu?: 'next' | 'done' | 'search' | 'send'
  onEnter?: () => void
  /** What else the input of a single line has. */
  giris?: InputHTMLAttributes<HTMLInputElement>
  /** For tests and saved forms. */
  ad?: string
  ref?: Ref<HTMLInputElement & HTMLTextAreaElement>
}

/** A field for a text, a number or an amount. */
export function MetinAlani({ hata, ...kalan }: Ozellikler) {
  const id = useId()
  /** What the field held before the keyboard began a word. It may not be changed under its hands. */
  const kelimeOncesi = useRef<string>(undefined)
  const [ilkUzunluk] = useState(kalan.deger.trim().length)
  const { enFazla = Number.POSITIVE_INFINITY, klavye = 'metin' } = kalan
  // What was stored that way is not for this form to judge.
  const uzun = kalan.deger.trim().length > Math.max(enFazla, ilkUzunluk)
  const o = { ...kalan, hata: hata ?? (uzun ? `En fazla ${enFazla} karakter olabilir.` : undefined) }

  const yazildi = (alan: Giris, gelen: string | undefined) => {
    const { value: yeni, selectionStart } = alan
    const eski = kelimeOncesi.current ?? o.deger
    const son = selectionStart ?? yeni.length
    // A password may have any character, also while it is shown.
    const [metin, imlec] = o.gizli === undefined ? yazilan({ eski, yeni, imlec: son, gelen }, o) : [yeni, son]
    if (metin !== yeni) {
      alan.value = metin
      alan.setSelectionRange(imlec, imlec)
    }
    o.onDegisti(metin)
  }
  const degisti = ({ target, nativeEvent }: ChangeEvent<Giris>) => {
    const { isComposing, data } = nativeEvent as InputEvent
    if (isComposing) o.onDegisti(target.value)
    else yazildi(target, data ?? undefined)
  }
  const ortak = {
    id,
    ref: o.ref,
    name: o.ad,
    className: s.giris,
    value: o.deger,
    onChange: degisti,
    onCompositionStart() {
      kelimeOncesi.current = o.deger
    },
    onCompositionEnd({ currentTarget, data }: CompositionEvent<Giris>) {
      // A word may only have been touched.
      if (currentTarget.value !== kelimeOncesi.current) yazildi(currentTarget, data)
      kelimeOncesi.current = undefined
    },
    // The style sheet asks whether the placeholder shows.
    placeholder: o.ipucu ?? ' ',
    disabled: o.kapali,
    inputMode: klavyeler[klavye],
    autoComplete: o.otomatik ?? 'off',
    // A keyboard that takes a code for a misspelt word writes another one.
    ...((o.otomatik || klavye !== 'metin') && {
      autoCapitalize: klavye === 'kod' ? 'characters' : 'none',
      autoCorrect: 'off',
      spellCheck: false,
    }),
    ...alanAria(o, id),
    // The browser's own limit would take the end of a pasted text away unsaid.
    ...(uzun && sigmayan),
  }
  return (
    <AlanCercevesi
      {...o}
      id={id}
      son={
        <>
          {o.birim && <span className={s.son}>{o.birim}</span>}
          {o.sonEk}
        </>
      }
    >
      {o.satirlar ? (
        <textarea
          {...ortak}
          rows={o.satirlar[0]}
          style={{ minHeight: yukseklik(o.satirlar[0]), maxHeight: yukseklik(o.satirlar[1]) }}
        />
      ) : (
        <input
          {...o.giris}
          {...ortak}
          type={o.gizli ? 'password' : 'text'}
          enterKeyHint={o.enterTusu}
          onKeyDown={(olay) => {
            if (olay.key !== 'Enter' || !o.onEnter || olay.nativeEvent.isComposing) return
            olay.preventDefault()
            o.onEnter()
          }}
        />
      )}
    </AlanCercevesi>
  )
}

const yukseklik = (satir: number) => `calc(${satir}lh + 2 * var(--bosluk))`
