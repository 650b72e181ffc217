import { Fragment, type ReactNode } from 'react'
import s from './parcalar.module.css'

/** Longer ones are whole sentences. */
const enUzunParca = 30

interface Ozellikler {
  metin: string
  /** How a part is written; as it is, without it. */
  yaz?: (parca: string) => ReactNode
}

/** What `birlestir` joined, on as many lines as it needs: a line ends between two parts, not within a date or an amount. */
export function Parcalar({ metin, yaz = (parca) => parca }: Ozellikler) {
  // A part that is too long for a line of its own still keeps its amount whole, and its last word the dot.
  const parcalar = metin.replaceAll(' ₺', '\u00a0₺').split(' · ')
  return parcalar.map((parca, sira) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a part is its place
    <Fragment key={sira}>
      {sira > 0 && ' '}
      <span {...(parca.length < enUzunParca ? { className: s.parca } : { 'data-uzun': true })}>
        {yaz(parca)}
        {sira < parcalar.length - 1 && <span className={s.nokta}> ·</span>}
      </span>
    </Fragment>
  ))
}
