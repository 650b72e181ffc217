/*
 * Draws a bell button that shows the unread count twice: 120 reads '99+' in the badge but stays
 * 120 in the accessible label. At zero both leave the number out.
 */
import zilSvg from '@material-symbols/svg-400/outlined/notifications.svg?raw'
import { NorvaIcon } from '../temel/norva_icon.tsx'
import s from './bildirim_zili.module.css'

interface Ozellikler {
  /** How many notifications are unread. */
  sayi: number
  dokununca: () => void
}

export function BildirimZili({ sayi, dokununca }: Ozellikler) {
  return (
    <button
      type="button"
      className={s.zil}
      aria-label={sayi > 0 ? `Bildirimler, ${sayi} okunmamış` : 'Bildirimler'}
      onClick={dokununca}
    >
      <NorvaIcon ikon={{ svg: zilSvg }} boyut={22} />
      {sayi > 0 && <span className={s.sayi}>{sayi > 99 ? '99+' : sayi}</span>}
    </button>
  )
}
