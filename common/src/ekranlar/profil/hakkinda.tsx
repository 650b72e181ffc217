/*
 * Opens a dialog titled with the given product name that shows the version read from package.json
 * and the brand below it. Kapat closes it without a value, so the promise from open is dropped.
 */
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { MarkaYazisi } from '#common/widgets/marka/marka_yazisi.tsx'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { Diyalog } from '#common/widgets/yuzey/diyalog.tsx'
import { version } from '../../../../package.json'
import s from './hakkinda.module.css'

export const surum = version

export function hakkindaAc(overlays: Overlays, uygulamaAdi: string): void {
  void overlays.open<void>((kapat) => (
    <Diyalog baslik={uygulamaAdi} dugmeler={<NorvaButton etiket="Kapat" onPressed={() => kapat()} />}>
      <p>{surum}</p>
      <p className={s.yapimci}>
        <span className={s.marka}>
          <MarkaYazisi />
        </span>
        © Orun
      </p>
    </Diyalog>
  ))
}
