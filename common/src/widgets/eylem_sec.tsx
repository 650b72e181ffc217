/*
 * Offers actions in an overlay, a button for each and a last one to give up. Tapping an action
 * closes the overlay with its deger, which settles the promise; the last button closes it without
 * a value.
 */
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { AltYuzey } from './alt_yuzey.tsx'
import s from './eylem_sec.module.css'
import { NorvaButton } from './norva_button.tsx'
import type { NorvaIkonu } from './norva_icon.tsx'

export interface EylemSecenegi<T> {
  /**
   * Should not be undefined, which the caller could not tell from a dismissal.
   */
  deger: T
  /**
   * Also the React key, so it must be unique within the list.
   */
  etiket: string
  ikon: NorvaIkonu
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
