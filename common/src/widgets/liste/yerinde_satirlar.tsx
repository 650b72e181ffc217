import { Component, type ContextType, createRef, type ReactNode } from 'react'
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { KaydiriciBaglami } from './kaydirici.tsx'
import s from './sayfali_satirlar.module.css'

interface Ozellikler {
  liste: SayfaliListe<unknown>
  children: ReactNode
}

interface Gorunen {
  readonly sira: number
  readonly kimlik: string
  readonly ust: number
}

/**
 * Keeps the rows that are being read where they are while others come or go above them: a finger on its way would
 * hit a neighbour. The browser does so only as long as a row stays in its block.
 *
 * A class, since only a class is asked before the page changes.
 */
export class YerindeSatirlar extends Component<Ozellikler> {
  static override contextType = KaydiriciBaglami
  declare context: ContextType<typeof KaydiriciBaglami>
  readonly #kutu = createRef<HTMLDivElement>()

  /** The rows in sight. None at the beginning of the list, where one sees what is new. */
  override getSnapshotBeforeUpdate({ liste }: Ozellikler): Gorunen[] {
    const alan = this.context.current
    if (liste === this.props.liste || !alan || alan.scrollTop === 0) return []
    const { top, bottom } = alan.getBoundingClientRect()
    const gorunenler: Gorunen[] = []
    let sira = 0
    for (const blok of this.#bloklar()) {
      const yer = blok.getBoundingClientRect()
      if (sira === 0 && yer.top >= top) return []
      if (yer.top > bottom) break
      // Rows out of sight have no layout, and are not to be given one.
      if (yer.bottom > top) {
        for (const [i, satir] of [...blok.children].entries()) {
          const ust = satir.getBoundingClientRect().top
          const kimlik = liste.kimlik(liste.satirlar[sira + i])
          if (ust >= top && kimlik !== undefined) gorunenler.push({ sira: sira + i, kimlik, ust })
        }
      }
      sira += blok.children.length
    }
    return gorunenler
  }

  override componentDidUpdate(_: Ozellikler, __: unknown, gorunenler: Gorunen[]): void {
    if (gorunenler.length === 0) return
    const { liste } = this.props
    const siralar = new Map(liste.satirlar.map((satir, i) => [liste.kimlik(satir), i]))
    const kalan = gorunenler.find(({ kimlik }) => siralar.has(kimlik))
    const alan = this.context.current
    let sira = kalan && siralar.get(kalan.kimlik)
    if (!alan || !kalan || sira === undefined || sira === kalan.sira) return
    for (const { children } of this.#bloklar()) {
      const satir = children[sira]
      if (satir) {
        alan.scrollTop += satir.getBoundingClientRect().top - kalan.ust
        return
      }
      sira -= children.length
    }
  }

  override render(): ReactNode {
    return (
      <div ref={this.#kutu} className={s.kutusuz}>
        {this.props.children}
      </div>
    )
  }

  #bloklar(): Iterable<HTMLElement> {
    return this.#kutu.current?.querySelectorAll<HTMLElement>(`.${s.blok}`) ?? []
  }
}
