/*
 * Shows the brand's loading screen: a card with the product's name, the maker's mark, a subtitle
 * and a waiting indicator. It holds no state.
 */
import { NorvaBekliyor } from '../temel/norva_bekliyor.tsx'
import { MarkaYazisi } from './marka_yazisi.tsx'
import { NorvaDisGolge } from './norva_dis_golge.tsx'
import s from './norva_yukleme_ekrani.module.css'
import { NorvaZemin } from './norva_zemin.tsx'

export function NorvaYuklemeEkrani({ urunAdi, altBaslik }: { urunAdi: string; altBaslik: string }) {
  // `akisAcik` is false, so `NorvaZemin` leaves out its drifting rows and the background stays
  // still.
  return (
    <div className={s.ekran}>
      <NorvaZemin akisAcik={false} />
      <NorvaDisGolge>
        <div className={s.kart}>
          <h1 className={s.baslik}>{urunAdi}</h1>
          <div className={s.marka}>
            <MarkaYazisi />
          </div>
          <p className={s.altBaslik}>{altBaslik}</p>
          <NorvaBekliyor mesaj="" />
        </div>
      </NorvaDisGolge>
    </div>
  )
}
