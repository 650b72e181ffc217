import { Fragment, type ReactNode } from 'react'
import s from './parcalar.module.css'

/** Shorter ones, such as a date or a telephone number, are never broken. */
const enUzunParca = 20
/** Longer ones are names of firms and whole sentences. */
const uzunYazi = 30

interface Ozellikler {
  metin: string
  /** How a part is written; as it is, without it. */
  yaz?: (parca: string) => ReactNode
}

/** What `birlestir` joined, on as many lines as it needs: a line ends between two parts, not within a date or an amount. */
export function Parcalar({ metin, yaz = (parca) => parca }: Ozellikler) {
  // A part that is too long for a line of its own still keeps an amount and a room's number whole, and begins no line with
  // a stroke or dot.
  const parcalar = metin.replace(/ (?=[₺/])|(?<=\p{L}) (?=\d+(?![\d.,]))/gu, '\u00a0').split(' · ')
  return parcalar.map((parca, sira) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a part is its place
    <Fragment key={sira}>
      {sira > 0 && ' '}
      <span
        className={parca.length < enUzunParca ? s.parca : undefined}
        data-uzun={parca.length >= uzunYazi || undefined}
      >
        {yaz(parca)}
        {sira < parcalar.length - 1 && <span className={s.nokta}> ·</span>}
      </span>
    </Fragment>
  ))
}
