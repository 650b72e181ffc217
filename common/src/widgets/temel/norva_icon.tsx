import s from './norva_icon.module.css'

/** A single-colour drawing: the text of an SVG file, imported with `?raw`. */
export interface NorvaIkonu {
  readonly svg: string
}

interface Ozellikler {
  ikon: NorvaIkonu
  /** Side of its square in pixels. */
  boyut?: number
  /** A colour of the theme, such as `var(--soluk-metin)`; the colour of the text around it when absent. */
  renk?: string
  /** Read out by a screen reader; without it the icon is silent. */
  etiket?: string
}

export function NorvaIcon({ ikon, boyut = 24, renk, etiket }: Ozellikler) {
  return (
    <span
      className={s.ikon}
      style={{ width: boyut, height: boyut, color: renk }}
      // biome-ignore lint/security/noDangerouslySetInnerHtml: the drawings are files of this project
      dangerouslySetInnerHTML={{ __html: ikon.svg }}
      {...(etiket ? { role: 'img', 'aria-label': etiket } : { 'aria-hidden': true })}
    />
  )
}
