/*
 * Heads a list with its title and shows search, the caller's own element and the add button in
 * that order, leaving out the two buttons whose handler is not given. The add button also works on
 * its own.
 */
import type { ReactNode } from 'react'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaButton } from '../temel/norva_button.tsx'
import { DuzIkonDugmesi } from '../temel/norva_ikon_dugmesi.tsx'
import { SiganYazi } from '../temel/sigan_yazi.tsx'
import s from './liste_parcalari.module.css'

interface Ozellikler {
  baslik: string
  onYeni?: (() => void) | undefined
  /** Tooltip and spoken name of the add button. */
  yeniEtiketi?: string
  onAra?: (() => void) | undefined
  ekDugme?: ReactNode
}

export function ListeBasligi({ baslik, onYeni, yeniEtiketi = 'Yeni Ekle', onAra, ekDugme }: Ozellikler) {
  return (
    <header className={s.baslik}>
      <h1>
        <SiganYazi metin={baslik} sinif={s.ad} />
      </h1>
      {onAra && <DuzIkonDugmesi ikon={AppIcons.search} etiket="Ara" onPressed={onAra} />}
      {ekDugme}
      {onYeni && <YeniEkleDugmesi onYeni={onYeni} etiket={yeniEtiketi} />}
    </header>
  )
}

/**
 * Its visible word stays "Ekle"; what the caller passes as `etiket` goes into `ipucu`.
 */
export function YeniEkleDugmesi({ onYeni, etiket }: { onYeni: () => void; etiket: string }) {
  return (
    <NorvaButton etiket="Ekle" ipucu={etiket} rol="create" ikon={AppIcons.add} kompakt onPressed={onYeni} />
  )
}
