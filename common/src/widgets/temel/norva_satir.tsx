import { createContext, type MouseEvent, type ReactNode, useContext } from 'react'
import { siniflar } from '#common/theme/siniflar.ts'
import { AppIcons } from './app_icons.ts'
import { NorvaIcon } from './norva_icon.tsx'
import s from './norva_satir.module.css'
import { Parcalar } from './parcalar.tsx'

interface Ozellikler {
  baslik: ReactNode
  /** A text may take five lines. Elements stand below each other, each as long as it is. */
  altBaslik?: ReactNode
  /** Right after the title, such as a `NorvaPill`. */
  yanEk?: ReactNode
  /** Before the texts: an icon or an avatar, nothing that can be tapped by itself. */
  onEk?: ReactNode
  sagMetin?: ReactNode
  sagAltMetin?: string | undefined
  /** Colour of `sagMetin`. */
  sagRenk?: string | undefined
  sagAltRenk?: string | undefined
  /** No line below, where whatever holds the row draws its own. The last row of a group needs no telling. */
  cizgisiz?: boolean
  onTap?: (() => void) | undefined
  onLongPress?: (() => void) | undefined
  /** It cannot be tapped now. */
  kapali?: boolean
  chevron?: boolean
  /** A larger, lighter title. */
  ikiSatir?: boolean
}

/** The id for the title of the row inside: by it a button that is called the same in every row says whose it is. */
export const SatirBasligi = createContext<string | undefined>(undefined)

/** One row of a list; the whole row is one touch area. */
export function NorvaSatir(o: Ozellikler) {
  const sinif = siniflar(s.satir, o.cizgisiz && s.cizgisiz)
  const baslikId = useContext(SatirBasligi)
  const sagVar = Boolean(o.sagMetin || o.sagAltMetin)
  const icerik = (
    <>
      {o.onEk && <span className={s.onEk}>{o.onEk}</span>}
      <span className={s.govde}>
        <span className={s.orta}>
          <span className={s.ustSatir}>
            <span id={baslikId} className={siniflar(s.baslik, o.ikiSatir && s.ikiSatir)}>
              {o.baslik}
            </span>
            {o.yanEk}
          </span>
          {o.altBaslik && (
            <span className={siniflar(s.altBaslik, typeof o.altBaslik === 'string' && s.altMetin)}>
              {typeof o.altBaslik === 'string' ? <Parcalar metin={o.altBaslik} /> : o.altBaslik}
            </span>
          )}
        </span>
        {sagVar && (
          <span className={s.sag}>
            {o.sagMetin && (
              <span className={s.sagMetin} style={{ color: o.sagRenk }}>
                {o.sagMetin}
              </span>
            )}
            {o.sagAltMetin && (
              <span className={s.sagAltMetin} style={{ color: o.sagAltRenk }}>
                {o.sagAltMetin}
              </span>
            )}
          </span>
        )}
      </span>
      {o.chevron && <NorvaIcon ikon={AppIcons.chevronRight} boyut={18} renk="var(--soluk-metin)" />}
    </>
  )
  if (!o.onTap && !o.onLongPress) return <div className={sinif}>{icerik}</div>

  // The browser reports a long press as a call for the context menu.
  const uzunBasma = (olay: MouseEvent) => {
    olay.preventDefault()
    o.onLongPress?.()
  }
  return (
    <button
      type="button"
      className={sinif}
      disabled={o.kapali}
      onClick={o.onTap}
      onContextMenu={o.onLongPress && uzunBasma}
    >
      {icerik}
    </button>
  )
}
