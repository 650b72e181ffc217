import {
  type ChangeEvent,
  type HTMLInputAutoCompleteAttribute,
  type InputHTMLAttributes,
  type ReactNode,
  type Ref,
  useId,
} from 'react'
import s from './alan.module.css'
import { AlanCercevesi, type AlanOzellikleri, alanAria } from './alan.tsx'

type Klavye = 'metin' | 'tamsayi' | 'ondalik' | 'telefon' | 'eposta' | 'adres'

const klavyeler = {
  metin: 'text',
  tamsayi: 'numeric',
  ondalik: 'decimal',
  telefon: 'tel',
  eposta: 'email',
  adres: 'url',
} as const

interface Ozellikler extends AlanOzellikleri {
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
  enFazla?: number
  /** The characters that may be typed, such as `/[0-9.,]/`; others are dropped. */
  kabul?: RegExp
  /** Whether a text says more than the field is for: nothing is typed that would make it so. */
  fazlaMi?: ((metin: string) => boolean) | undefined
  /** Shows dots in place of the text. */
  gizli?: boolean
  /** What the keyboard may fill in; also switches correction and suggestions off. */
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
export function MetinAlani(o: Ozellikler) {
  const id = useId()
  const degisti = ({ target }: ChangeEvent<HTMLInputElement | HTMLTextAreaElement>) => {
    if (o.kabul) suz(target, o.kabul, o)
    o.onDegisti(target.value)
  }
  const ortak = {
    id,
    ref: o.ref,
    name: o.ad,
    className: s.giris,
    value: o.deger,
    onChange: degisti,
    // The style sheet asks whether the placeholder shows.
    placeholder: o.ipucu ?? ' ',
    disabled: o.kapali,
    // Where characters are dropped, only those that stay count: of a pasted "123 456 789 01" nothing may be missing.
    maxLength: o.kabul ? undefined : o.enFazla,
    inputMode: klavyeler[o.klavye ?? 'metin'],
    autoComplete: o.otomatik ?? 'off',
    ...(o.otomatik && { autoCapitalize: 'none', autoCorrect: 'off', spellCheck: false }),
    ...alanAria(o, id),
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

/** Drops what may not be typed, or does not fit any more, and leaves the cursor where it was. */
function suz(
  alan: HTMLInputElement | HTMLTextAreaElement,
  kabul: RegExp,
  { deger: eski, enFazla = Number.POSITIVE_INFINITY, fazlaMi = () => false }: Ozellikler,
): void {
  const uygun = (metin: string) => [...metin].filter((harf) => kabul.test(harf)).join('')
  const temiz = uygun(alan.value)
  // A full field takes nothing more, wherever it is typed.
  const dolu = temiz.length > enFazla && eski.length === enFazla
  const kisalir = temiz.length < eski.length && fazlaMi(eski)
  const sigan = dolu || (fazlaMi(temiz) && !kisalir) ? eski : temiz.slice(0, enFazla)
  if (sigan === alan.value) return
  const fazla = sigan === eski ? temiz.length - eski.length : 0
  const yer = uygun(alan.value.slice(0, alan.selectionStart ?? undefined)).length - fazla
  alan.value = sigan
  alan.setSelectionRange(yer, yer)
}
