/*
 * Lays out the home page in columns inside a scroller that can refresh it. Each permission gives
 * either false or the provider of its summary, and that one value decides both whether the section
 * is drawn and whether a refresh reloads it. The bell, the reminders and the quick actions arrive
 * as ready nodes, so the refresh here does not reach them.
 */
import type { ReactNode } from 'react'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { Sutun, Sutunlar } from '#common/widgets/sayfa/sutunlar.tsx'
import {
  borcluListesiGorunurProvider,
  dashboardGorunurProvider,
  gunlukDefterGorunurProvider,
} from '#product/core/menu_yetkileri.ts'
import {
  anaSayfaOzetiProvider,
  gunlukDefterOzetiProvider,
  odemeBekleyenlerProvider,
} from '../application/ana_sayfa_provider.ts'
import s from './ana_sayfa.module.css'
import { AnaSayfaBasligi } from './ana_sayfa_basligi.tsx'
import { GunlukDefter } from './gunluk_defter.tsx'
import { KpiBolumu } from './kpi_bolumu.tsx'
import { OdemeBekleyenler } from './odeme_bekleyenler.tsx'

interface Ozellikler {
  zil: ReactNode
  hatirlaticilar: ReactNode
  hizliIslemler: ReactNode
}

/** What needs the user now: today's reminders, the key figures, who is to pay and what the day brought in. */
export function AnaSayfaEkrani({ zil, hatirlaticilar, hizliIslemler }: Ozellikler) {
  const container = useContainer()
  // The hook stands to the left of && so that it runs on every render. The provider is only named
  // here; the section watches it itself, so a hidden one is not loaded from this page.
  const kpi = useWatch(dashboardGorunurProvider) && anaSayfaOzetiProvider
  const borclular = useWatch(borcluListesiGorunurProvider) && odemeBekleyenlerProvider
  const defter = useWatch(gunlukDefterGorunurProvider) && gunlukDefterOzetiProvider

  // A summary that fails says so in its own place.
  const yenile = () =>
    Promise.allSettled([kpi, borclular, defter].map((ozet) => ozet && container.refresh<unknown>(ozet)))

  return (
    <Kaydirici bos barsiz onYenile={yenile}>
      <div className={s.icerik}>
        <AnaSayfaBasligi zil={zil} />
        <Sutunlar>
          <Sutun>
            {hatirlaticilar}
            {kpi && <KpiBolumu />}
            {hizliIslemler}
          </Sutun>
          {borclular && (
            <Sutun>
              <OdemeBekleyenler />
            </Sutun>
          )}
          {defter && (
            <Sutun>
              <GunlukDefter />
            </Sutun>
          )}
        </Sutunlar>
      </div>
    </Kaydirici>
  )
}
