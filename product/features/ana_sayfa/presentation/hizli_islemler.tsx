/*
 * Offers the quick actions of the home page, each with a gorunur flag taken from the user's menu
 * permissions. The whole list goes on to HizliIslemSirasi with its flags, hidden entries included.
 */
import { useWatch } from '#common/platform/durum/react.ts'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { type HizliIslem, HizliIslemSirasi } from '#common/widgets/temel/hizli_islem_kart.tsx'
import {
  gorunurKasaIslemleriProvider,
  gorunurKonaklamaIslemleriProvider,
  satislarGorunurProvider,
} from '#product/core/menu_yetkileri.ts'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { Rotalar } from '#product/shared/rotalar.ts'

/** What is started most often, as far as the user may start it. */
export function HizliIslemler() {
  // Watched once for two entries, since collecting and paying out both depend on the cash
  // permissions.
  const kasaIslemleri = useWatch(gorunurKasaIslemleriProvider)
  // Two entries call useWatch inside this literal. That holds only while the list is fixed: an
  // entry added under a condition would change the order of the hooks between renders.
  const islemler: HizliIslem[] = [
    {
      etiket: 'Yeni Giriş',
      ikon: VyIkonlari.yeniGiris,
      aile: 'olustur',
      konum: Rotalar.yeniGiris(),
      gorunur: useWatch(gorunurKonaklamaIslemleriProvider).includes('yeniGiris'),
    },
    {
      etiket: 'Tahsilat Al',
      ikon: AppIcons.tahsilat,
      aile: 'odeme',
      konum: Rotalar.tahsilat(),
      gorunur: kasaIslemleri.includes('tahsilat'),
    },
    {
      etiket: 'Tediye Yap',
      ikon: AppIcons.tediye,
      aile: 'odeme',
      konum: '/tediye',
      gorunur: kasaIslemleri.includes('tediye'),
    },
    {
      etiket: 'Yeni Satış',
      ikon: AppIcons.satis,
      aile: 'olustur',
      konum: Rotalar.satisYeni(),
      gorunur: useWatch(satislarGorunurProvider),
    },
  ]
  // If no entry is visible, some gives false and React draws nothing, so no heading stands over an
  // empty row.
  return (
    islemler.some(({ gorunur }) => gorunur) && (
      <section>
        <BolumBasligi baslik="Hızlı İşlem" />
        <HizliIslemSirasi islemler={islemler} />
      </section>
    )
  )
}
