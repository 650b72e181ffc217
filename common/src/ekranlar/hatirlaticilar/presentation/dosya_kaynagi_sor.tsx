/*
 * Opens a sheet with a button for each source a file can come from, and gives the pressed one to
 * the caller as a promise.
 */
import type { Overlays } from '#common/platform/gezinme/react.ts'
import type { DosyaKaynagi } from '#common/widgets/dosya/dosya_secici.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaButton } from '#common/widgets/temel/norva_button.tsx'
import { AltYuzey } from '#common/widgets/yuzey/alt_yuzey.tsx'
import s from './hatirlatici_formu.module.css'

/**
 * `as const` keeps each `kaynak` a literal type; widened to string, it would not fit the argument
 * of `kapat`.
 */
const kaynaklar = [
  { kaynak: 'kamera', etiket: 'Fotoğraf Çek', ikon: AppIcons.camera },
  { kaynak: 'galeri', etiket: 'Galeriden Seç', ikon: AppIcons.gallery },
  { kaynak: 'belge', etiket: 'Belge Seç', ikon: AppIcons.files },
] as const

/**
 * The result may be undefined, so a caller has to cope with no source at all.
 */
export function dosyaKaynagiSor(overlays: Overlays): Promise<DosyaKaynagi | undefined> {
  return overlays.open<DosyaKaynagi>((kapat) => (
    <AltYuzey baslik="Dosya Ekle">
      <div className={s.sutun}>
        {kaynaklar.map(({ kaynak, etiket, ikon }) => (
          <NorvaButton key={kaynak} etiket={etiket} ikon={ikon} tamGenislik onPressed={() => kapat(kaynak)} />
        ))}
      </div>
    </AltYuzey>
  ))
}
