/*
 * Turns a menu into a sheet of rows and runs what was picked. A tap merely closes the sheet with
 * its item; the action starts once `open` has settled.
 */
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { AltYuzey, YuzeySatirlari } from '#common/widgets/yuzey/alt_yuzey.tsx'
import type { NorvaMenu, NorvaMenuOgesi } from '#common/widgets/yuzey/menu_ogesi.ts'

/** Shows what can be done with a row of a list. The sheet is gone before the chosen action runs. */
export async function satirMenusuGoster(overlays: Overlays, baslik: string, menu: NorvaMenu): Promise<void> {
  // An entry may be `false`, which lets a caller write a condition in front of an item.
  const eylemler = menu.filter((oge) => oge !== false)
  const secilen = await overlays.open<NorvaMenuOgesi>((kapat) => (
    <AltYuzey baslik={baslik} kisaBaslik>
      <YuzeySatirlari>
        {eylemler.map((eylem) => (
          <NorvaSatir
            key={eylem.etiket}
            baslik={eylem.etiket}
            onEk={
              <NorvaIcon
                ikon={eylem.ikon}
                boyut={20}
                renk={eylem.tehlikeli ? 'var(--hata-pill-yazi)' : 'var(--secondary-vurgu)'}
              />
            }
            onTap={() => kapat(eylem)}
          />
        ))}
      </YuzeySatirlari>
    </AltYuzey>
  ))
  // A sheet closed without a choice runs nothing. The action is not awaited, so this promise may
  // settle before it ends.
  secilen?.calistir?.()
}
