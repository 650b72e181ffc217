import svg from './marka.svg?raw'
import s from './marka_yazisi.module.css'

/** The maker's mark: "orun", a place to stay, in Old Turkic letters. As high as the text around it. */
export function MarkaYazisi() {
  // Not a mask, which the engine reads as a document of its own: this is on the first screen.
  // biome-ignore lint/security/noDangerouslySetInnerHtml: a file of this project
  return <span className={s.yazi} aria-hidden="true" dangerouslySetInnerHTML={{ __html: svg }} />
}
