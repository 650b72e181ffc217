import { Fragment } from 'react'
import s from './parcalar.module.css'

/** Longer ones are whole sentences. */
const enUzunParca = 30

/** What `birlestir` joined, on as many lines as it needs: a line ends between two parts, not within a date or an amount. */
export function Parcalar({ metin }: { metin: string }) {
  // A part that is too long for a line of its own still keeps its amount whole.
  const parcalar = metin.replaceAll(' ₺', '\u00a0₺').split(' · ')
  return parcalar.map((parca, sira) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: a part is its place
    <Fragment key={sira}>
      {sira > 0 && ' '}
      <span className={parca.length < enUzunParca ? s.parca : undefined}>
        {sira < parcalar.length - 1 ? `${parca}\u00a0·` : parca}
      </span>
    </Fragment>
  ))
}
