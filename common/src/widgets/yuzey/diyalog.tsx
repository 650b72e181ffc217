import { type ReactNode, useId } from 'react'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import type { NorvaButonRolu } from '#common/theme/renk_rolleri.ts'
import { NorvaButton } from '../temel/norva_button.tsx'
import s from './diyalog.module.css'
import { Perde, usePencere } from './pencere.tsx'

interface Ozellikler {
  baslik: string
  children?: ReactNode
  /** In a row at the lower end, the main one last. */
  dugmeler: ReactNode
  /** A tap outside does not close it; the back key does. */
  perdeKapatmaz?: boolean
}

/** A question or a notice in the middle of the screen. Open it with `overlays.open((kapat) => <Diyalog …>)`. */
export function Diyalog({ baslik, children, dugmeler, perdeKapatmaz }: Ozellikler) {
  const kutu = usePencere()
  const id = useId()
  return (
    <div className={s.alan}>
      <Perde kapatmaz={perdeKapatmaz} />
      <div
        ref={kutu}
        role="alertdialog"
        aria-modal="true"
        aria-labelledby={`${id}-baslik`}
        aria-describedby={`${id}-icerik`}
        tabIndex={-1}
        className={s.kutu}
      >
        <h2 id={`${id}-baslik`} className={s.baslik}>
          {baslik}
        </h2>
        <div id={`${id}-icerik`} className={s.icerik}>
          {children}
        </div>
        <div className={s.dugmeler}>{dugmeler}</div>
      </div>
    </div>
  )
}

interface Soru {
  baslik: string
  mesaj?: string
  /** The button that leaves everything as it is. */
  hayir?: string
  /** The button that goes on, in the colours of its role. */
  evet: string
  rol: NorvaButonRolu
}

/** Asks before something is done. Dismissing the question means no. */
export async function onaySor(
  overlays: Overlays,
  { baslik, mesaj, hayir = 'Vazgeç', evet, rol }: Soru,
): Promise<boolean> {
  const yanit = await overlays.open<boolean>((kapat) => (
    <Diyalog
      baslik={baslik}
      dugmeler={
        <>
          <NorvaButton etiket={hayir} onPressed={() => kapat(false)} />
          <NorvaButton etiket={evet} rol={rol} onPressed={() => kapat(true)} />
        </>
      }
    >
      {mesaj}
    </Diyalog>
  ))
  return yanit ?? false
}

/** Whether to leave something unfinished. */
export function cikisOnayi(overlays: Overlays, mesaj: string): Promise<boolean> {
  return onaySor(overlays, {
    baslik: 'Yarıda bırakılsın mı?',
    mesaj,
    hayir: 'Devam Et',
    evet: 'Yarıda Bırak',
    rol: 'delete',
  })
}

/** Whether to leave a save whose outcome is open. */
export function belirsizdenCikisOnayi(overlays: Overlays, mesaj: string): Promise<boolean> {
  return onaySor(overlays, { baslik: 'Vazgeç', mesaj, hayir: 'Kal', evet: 'Vazgeç', rol: 'back' })
}
