import {
  type HTMLInputAutoCompleteAttribute,
  type InputHTMLAttributes,
  type ReactNode,
  type Ref,
  useId,
} from 'react'
import { forCodes } from '#common/platform/gezinme/marks.ts'
import s from './alan.module.css'
import { AlanCercevesi, type AlanOzellikleri, alanAria } from './alan.tsx'
import { sigmayan } from './hatali_alan.ts'
import { useYazim } from './use_yazim.ts'
import type { YazimKurallari } from './yazilan.ts'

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

interface Ozellikler extends AlanOzellikleri, YazimKurallari {
  deger: string
  /** The stored text that is being edited. As long as it stays the same, it is not for this form to judge. */
  kayitli?: string | undefined
  /** A text that is too long is called by the field's name. */
  adiyla?: boolean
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
  const { etiket, deger, kayitli, enFazla = Number.POSITIVE_INFINITY, klavye = 'metin' } = kalan
  const uzun = deger !== kayitli && deger.trim().length > enFazla
  const sinir = `${kalan.adiyla ? `${etiket} en` : 'En'} fazla ${enFazla} karakter olabilir.`
  const o = { ...kalan, hata: hata ?? (uzun ? sinir : undefined) }

  // A password may have any character, also while it is shown.
  const yazim = useYazim({ ...o, kurallar: o.gizli === undefined ? o : undefined })
  const ortak = {
    id,
    ref: o.ref,
    name: o.ad,
    className: s.giris,
    value: o.deger,
    ...yazim,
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
    ...(/^(kod|tamsayi)$/.test(klavye) && forCodes),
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
