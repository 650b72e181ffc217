import type { Overlays } from '#common/platform/gezinme/react.ts'
import { NorvaIcon, type NorvaIkonu } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { AltYuzey, YuzeySatirlari } from '#common/widgets/yuzey/alt_yuzey.tsx'

export interface SatirEylemi {
  etiket: string
  ikon: NorvaIkonu
  /** It deletes or undoes something. */
  tehlikeli: boolean
  calistir: () => void
}

/** Shows what can be done with a row of a list. The sheet is gone before the chosen action runs. */
export async function satirMenusuGoster(
  overlays: Overlays,
  baslik: string,
  eylemler: readonly SatirEylemi[],
): Promise<void> {
  const secilen = await overlays.open<SatirEylemi>((kapat) => (
    <AltYuzey baslik={baslik} kisaBaslik>
      <YuzeySatirlari>
        {eylemler.map((eylem) => (
          <NorvaSatir
            key={eylem.etiket}
            baslik={eylem.etiket}
            onEk={
              <NorvaIcon
                ikon={eylem.ikon}
                renk={eylem.tehlikeli ? 'var(--hata-pill-yazi)' : 'var(--secondary-vurgu)'}
              />
            }
            onTap={() => kapat(eylem)}
          />
        ))}
      </YuzeySatirlari>
    </AltYuzey>
  ))
  secilen?.calistir()
}
