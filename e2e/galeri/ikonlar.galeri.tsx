/*
 * Draws the icons of both sets at sizes 40 and 20 above their keys, in as many columns of at least
 * 72px as fit. A key found in both sets appears once, with the icon from VyIkonlari.
 */
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { GaleriSayfasi } from './galeri_sayfasi.tsx'

export default function Ikonlar() {
  return (
    <GaleriSayfasi>
      <div style={{ display: 'grid', gridTemplateColumns: 'repeat(auto-fill, minmax(72px, 1fr))', gap: 10 }}>
        {Object.entries({ ...AppIcons, ...VyIkonlari }).map(([ad, ikon]) => (
          <figure key={ad} style={{ textAlign: 'center', fontSize: 10 }}>
            <NorvaIcon ikon={ikon} boyut={40} /> <NorvaIcon ikon={ikon} boyut={20} />
            <figcaption>{ad}</figcaption>
          </figure>
        ))}
      </div>
    </GaleriSayfasi>
  )
}
