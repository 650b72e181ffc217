import { AppIcons } from '../temel/app_icons.ts'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import s from './kayit_tamam.module.css'

/** The good news at the head of what has just been saved. */
export function KayitTamam({ mesaj }: { mesaj: string }) {
  return (
    <h2 className={s.tamam}>
      <NorvaIcon ikon={AppIcons.check} />
      {mesaj}
    </h2>
  )
}
