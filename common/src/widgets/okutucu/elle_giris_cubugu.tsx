import { type FormEvent, useState } from 'react'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import css from './elle_giris_cubugu.module.css'

interface Ozellikler {
  ipucu: string
  dugmeMetni: string
  mesgul: boolean
  gonder: (metin: string) => void
}

/** For codes that the camera cannot read. While the button is disabled, the keyboard's send key does nothing either. */
export function ElleGirisCubugu({ ipucu, dugmeMetni, mesgul, gonder }: Ozellikler) {
  const [metin, setMetin] = useState('')
  const kirpik = metin.trim()
  const elle = (olay: FormEvent) => {
    olay.preventDefault()
    setMetin('')
    gonder(kirpik)
  }
  return (
    <form className={css.cubuk} onSubmit={elle}>
      <NorvaIcon ikon={AppIcons.barcode} boyut={20} renk="var(--soluk-metin)" />
      <input
        className={css.giris}
        value={metin}
        onChange={(olay) => setMetin(olay.target.value)}
        placeholder={ipucu}
        aria-label={ipucu}
        enterKeyHint="send"
        autoComplete="off"
        autoCorrect="off"
        autoCapitalize="none"
        spellCheck={false}
      />
      <button type="submit" className={css.dugme} disabled={!kirpik || mesgul}>
        {dugmeMetni}
      </button>
    </form>
  )
}
