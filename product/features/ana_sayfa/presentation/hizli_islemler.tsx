import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import type { HizliIslemAilesi } from '#common/theme/renk_rolleri.ts'
import { BolumBasligi } from '#common/widgets/sayfa/bolum_basligi.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { HizliIslemKart, HizliIslemSirasi } from '#common/widgets/temel/hizli_islem_kart.tsx'
import type { NorvaIkonu } from '#common/widgets/temel/norva_icon.tsx'
import {
  gorunurKasaIslemleriProvider,
  gorunurKonaklamaIslemleriProvider,
  satislarGorunurProvider,
} from '#product/core/menu_yetkileri.ts'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { Rotalar } from '#product/shared/rotalar.ts'

interface HizliIslem {
  etiket: string
  ikon: NorvaIkonu
  aile: HizliIslemAilesi
  konum: string
  gorunur: boolean
}

/** What is started most often, as far as the user may start it. */
export function HizliIslemler() {
  const router = useRouter()
  const kasaIslemleri = useWatch(gorunurKasaIslemleriProvider)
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
  const gorunenler = islemler.filter(({ gorunur }) => gorunur)
  if (gorunenler.length === 0) return null
  return (
    <section>
      <BolumBasligi baslik="Hızlı İşlem" />
      <HizliIslemSirasi>
        {gorunenler.map(({ etiket, ikon, aile, konum }) => (
          <HizliIslemKart
            key={etiket}
            etiket={etiket}
            ikon={ikon}
            aile={aile}
            onTap={() => void router.push(konum)}
          />
        ))}
      </HizliIslemSirasi>
    </section>
  )
}
