import s from './marka_yazisi.module.css'

/** The maker's mark: "orun", a place to stay, in Old Turkic letters. As high as the text around it. */
export function MarkaYazisi() {
  return <span className={s.yazi} aria-hidden="true" />
}
