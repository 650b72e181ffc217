/*
 * Draws the finance tab with its four segments: cash book, receipts, sales and purchases. Four
 * objects keyed by segment supply the label, the visibility, the body and the action for a new
 * entry, and `SegmentliSayfa` asks for the last two with the segment it shows. That can differ
 * from `segment`, which only names the one the location asked for.
 */
import { useWatch } from '#common/platform/durum/react.ts'
import { lazyScreen } from '#common/platform/gezinme/lazy_screen.ts'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import type { Match } from '#common/platform/gezinme/routes.ts'
import { SegmentliSayfa } from '#common/widgets/sayfa/segmentli_sayfa.tsx'
import {
  alimlarGorunurProvider,
  gorunurKasaIslemleriProvider,
  gunlukDefterGorunurProvider,
  makbuzlarGorunurProvider,
  satislarGorunurProvider,
} from '#product/core/menu_yetkileri.ts'
import { kasaIslemiAc } from '#product/features/kasa/presentation/kasa_islemi_ac.ts'
import { useIstek } from '#product/shared/liste/use_suzgec.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { useAramaEylemi } from './arama_eylemi.ts'
import { gorunenSegmentler } from './gorunen_segmentler.ts'

const KasaDefteriEkrani = lazyScreen(
  async () => (await import('#product/features/kasa/presentation/kasa_defteri_ekrani.tsx')).KasaDefteriEkrani,
)
const MakbuzlarEkrani = lazyScreen(
  async () => (await import('#product/features/kasa/presentation/makbuzlar_ekrani.tsx')).MakbuzlarEkrani,
)
const SatislarEkrani = lazyScreen(async () => (await import('../ticaret_ekranlari.tsx')).SatislarEkrani)
const AlimlarEkrani = lazyScreen(async () => (await import('../ticaret_ekranlari.tsx')).AlimlarEkrani)

/**
 * The order of the keys is the order of the tabs, as `gorunenSegmentler` keeps it while filtering.
 * The keys also form the type, so a new segment must be added to the records below as well.
 */
const etiketler = { defter: 'Defter', makbuzlar: 'Makbuzlar', satislar: 'Satışlar', alimlar: 'Alımlar' }
type FinansSegmenti = keyof typeof etiketler

interface Ozellikler {
  segment: FinansSegmenti
  konum: Match
  /** The day of the cash book. */
  gun?: Temporal.PlainDate | undefined
}

export function FinansSekmesi({ segment, konum, gun }: Ozellikler) {
  const router = useRouter()
  const overlays = useOverlays()
  // All four rights are watched on each render, since hooks may not be called conditionally.
  const gorunur = {
    defter: useWatch(gunlukDefterGorunurProvider),
    makbuzlar: useWatch(makbuzlarGorunurProvider),
    satislar: useWatch(satislarGorunurProvider),
    alimlar: useWatch(alimlarGorunurProvider),
  }
  // Whoever is led to the cash book finds that of the day, whatever it was narrowed down to before.
  const defterSirasi = useIstek(segment === 'defter' ? konum : undefined)
  const kasaIslemleri = useWatch(gorunurKasaIslemleriProvider)

  // Functions, so that only the shown segment's element is created.
  const govdeler = {
    // A changed key makes React mount the screen anew, which drops its former filters.
    defter: () => <KasaDefteriEkrani key={defterSirasi} gun={gun} />,
    makbuzlar: () => <MakbuzlarEkrani />,
    satislar: () => <SatislarEkrani />,
    alimlar: () => <AlimlarEkrani />,
  }
  // Without any permitted cash operation there is no action for the cash book and the receipts.
  const kasaIslemi =
    kasaIslemleri.length > 0 ? () => void kasaIslemiAc(router, overlays, kasaIslemleri) : undefined
  const yeniEylemleri = {
    defter: kasaIslemi,
    makbuzlar: kasaIslemi,
    satislar: () => void router.push(Rotalar.satisYeni()),
    alimlar: () => void router.push(Rotalar.alimYeni()),
  }
  return (
    <SegmentliSayfa
      baslik="Ticari"
      segmentler={gorunenSegmentler(etiketler, gorunur)}
      ilkSegment={segment}
      konum={konum}
      sayfa={(gosterilen) => govdeler[gosterilen]()}
      yeniEylemi={(gosterilen) => yeniEylemleri[gosterilen]}
      onAra={useAramaEylemi()}
    />
  )
}
