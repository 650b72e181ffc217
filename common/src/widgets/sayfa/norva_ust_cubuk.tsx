/*
 * Lays out a page's top bar: leading button, title with an optional second line, then actions and
 * menu. What appears follows from the props alone: a button is drawn when its callback is given,
 * and a wrapper only when it has something to hold, so no empty box takes up space.
 */
import type { ReactNode } from 'react'
import { siniflar } from '#common/theme/siniflar.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { DuzIkonDugmesi, NorvaIkonDugmesi } from '../temel/norva_ikon_dugmesi.tsx'
import type { NorvaMenu } from '../yuzey/menu_ogesi.ts'
import { MenuDugmesi } from '../yuzey/norva_menu.tsx'
import s from './norva_ust_cubuk.module.css'

interface Ozellikler {
  baslik: string
  /** Without it there is no leading button. */
  onGeri?: (() => void) | undefined
  /** The leading button closes instead of going back. */
  kapat?: boolean
  /** Further actions, before the edit and payment buttons. */
  eylemler?: ReactNode
  /**
   * An empty string counts as absent; the second line then appears only for `altEk`.
   */
  altBaslik?: string | undefined
  /** After `altBaslik` on the second line. */
  altEk?: ReactNode
  /**
   * Its presence puts the edit button in the bar.
   */
  onDuzenle?: (() => void) | undefined
  /**
   * Its presence puts the payment button in the bar, last among the actions; `odemeEtiketi` has no
   * effect without it.
   */
  onOdeme?: (() => void) | undefined
  odemeEtiketi?: string
  menu?: NorvaMenu
}

export function NorvaUstCubuk({ odemeEtiketi = 'Ödeme Al', menu = [], ...o }: Ozellikler) {
  // Callers can write entries as `condition && entry`. The false ones go before the length is
  // checked, so a menu of [false, false] draws no menu button.
  const ogeler = menu.filter((oge) => oge !== false)
  return (
    <header className={s.cubuk}>
      {o.onGeri && (
        <DuzIkonDugmesi
          ikon={o.kapat ? AppIcons.close : AppIcons.back}
          boyut={24}
          etiket={o.kapat ? 'Kapat' : 'Geri'}
          zararsiz
          onPressed={o.onGeri}
        />
      )}
      <div className={siniflar(s.yazilar, !o.onGeri && s.geriYok)}>
        <h1 className={s.baslik}>{o.baslik}</h1>
        {(o.altBaslik || o.altEk) && (
          <div className={s.altSatir}>
            {o.altBaslik && <span className={s.altBaslik}>{o.altBaslik}</span>}
            {o.altEk}
          </div>
        )}
      </div>
      <div className={s.sag}>
        {(o.eylemler || o.onDuzenle || o.onOdeme) && (
          <div className={s.eylemler}>
            {o.eylemler}
            {o.onDuzenle && (
              <NorvaIkonDugmesi ikon={AppIcons.edit} etiket="Düzenle" rol="create" onPressed={o.onDuzenle} />
            )}
            {o.onOdeme && (
              <NorvaIkonDugmesi
                ikon={AppIcons.payment}
                etiket={odemeEtiketi}
                rol="create"
                onPressed={o.onOdeme}
              />
            )}
          </div>
        )}
        {ogeler.length > 0 && <MenuDugmesi menu={ogeler} />}
      </div>
    </header>
  )
}
