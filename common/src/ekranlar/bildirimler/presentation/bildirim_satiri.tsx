/*
 * Draws one notification as a row with a symbol, texts, time and a menu button. It keeps no state:
 * the look follows from the notification alone, and taps are handed to the callbacks of the
 * screen.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { OrtakIkon } from '../../ortak/ortak_ikon.ts'
import type { Bildirim } from '../model/bildirim_modelleri.ts'
import s from './bildirim_satiri.module.css'

/** The colours of the symbol before a row. */
type BildirimTonu = 'hatirlatici' | 'notr'

interface Ozellikler {
  bildirim: Bildirim
  onAc: () => void
  /**
   * Called by a long press on the row as well as by the button beside it, so both open the same
   * menu.
   */
  onMenu: () => void
}

export function BildirimSatiri({ bildirim, onAc, onMenu }: Ozellikler) {
  // A missing okunma means unread, and that shows in three ways: the row's class, the dot on the
  // symbol, and a hidden word for screen readers, who get nothing from the other two.
  const { baslik, govde, hatirlaticiId, olusturulma, okunma } = bildirim
  // The value is also the name of a class in the CSS module, looked up as s[ton], so renaming one
  // means renaming the other. It chooses the icon too.
  const ton: BildirimTonu = hatirlaticiId === undefined ? 'notr' : 'hatirlatici'
  return (
    <div className={siniflar(s.satir, !okunma && s.okunmamis)}>
      <NorvaSatir
        baslik={
          <>
            {!okunma && <span className="yalniz-okuyucu">Okunmamış. </span>}
            {baslik || 'Bildirim'}
          </>
        }
        altBaslik={govde && <span className={s.govde}>{govde}</span>}
        onEk={
          <span className={siniflar(s.simge, s[ton])}>
            <NorvaIcon ikon={ton === 'hatirlatici' ? OrtakIkon.saat : OrtakIkon.bildirim} boyut={18} />
            {!okunma && <span className={s.nokta} />}
          </span>
        }
        sagMetin={olusturulma && Bicim.saat(olusturulma)}
        onTap={onAc}
        onLongPress={onMenu}
      />
      {/* What a long press opens, for those who cannot press long. */}
      <button type="button" className={s.menu} aria-label="Bildirim işlemleri" onClick={onMenu}>
        <NorvaIcon ikon={AppIcons.more} boyut={20} />
      </button>
    </div>
  )
}
