import type { ReactNode } from 'react'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { siniflar } from '#common/theme/siniflar.ts'
import { NorvaButton } from '../temel/norva_button.tsx'
import type { NorvaIkonu } from '../temel/norva_icon.tsx'
import { AltYuzey } from './alt_yuzey.tsx'
import s from './eylem_sec.module.css'

interface EylemSecenegi<T> {
  deger: T
  etiket: string
  ikon: NorvaIkonu
}

/** The actions that a sheet offers, clearly apart from the buttons below that only close it. */
export function EylemListesi({ children }: { children: ReactNode }) {
  return <div className={siniflar(s.dugmeler, s.ayri)}>{children}</div>
}

/** Asks which of a few things to do. Resolves with nothing when dismissed. */
export function eylemSec<T>(
  overlays: Overlays,
  baslik: string,
  secenekler: readonly EylemSecenegi<T>[],
): Promise<T | undefined> {
  return overlays.open<T>((kapat) => (
    <AltYuzey baslik={baslik}>
      <div className={s.dugmeler}>
        {secenekler.map(({ deger, etiket, ikon }) => (
          <NorvaButton
            key={etiket}
            etiket={etiket}
            ikon={ikon}
            rol="create"
            tamGenislik
            onPressed={() => kapat(deger)}
          />
        ))}
        <NorvaButton etiket="Vazgeç" tamGenislik onPressed={() => kapat()} />
      </div>
    </AltYuzey>
  ))
}
