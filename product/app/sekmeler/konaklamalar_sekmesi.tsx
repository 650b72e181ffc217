/*
 * Shows the accommodation tab as one page with two segments, the active stays and the occupancy.
 * The rights providers decide which segments are offered and whether the page has its new-entry
 * action, so a right that changes while the tab is open redraws it. The search request that came
 * with the location goes to the list of active stays only.
 */
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import type { Match } from '#common/platform/gezinme/routes.ts'
import { SegmentliSayfa } from '#common/widgets/sayfa/segmentli_sayfa.tsx'
import {
  aktifKonaklamalarGorunurProvider,
  dolulukGorunurProvider,
  gorunurKonaklamaIslemleriProvider,
} from '#product/core/menu_yetkileri.ts'
import { DolulukEkrani } from '#product/features/doluluk/presentation/doluluk_ekrani.tsx'
import { KonaklamalarEkrani } from '#product/features/konaklamalar/presentation/konaklamalar_ekrani.tsx'
import type { ListeAramaIstegi } from '#product/shared/liste/liste_arama_istegi.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { useAramaEylemi } from './arama_eylemi.ts'
import { gorunenSegmentler } from './gorunen_segmentler.ts'

const etiketler = { aktif: 'Aktif', doluluk: 'Doluluk' }
/**
 * The type follows the keys above. A further key would show the occupancy page until the choice in
 * `sayfa` knows it, since everything but 'aktif' ends there.
 */
type KonaklamaSegmenti = keyof typeof etiketler

interface Ozellikler {
  segment: KonaklamaSegmenti
  konum: Match
  istek?: ListeAramaIstegi | undefined
}

export function KonaklamalarSekmesi({ segment, konum, istek }: Ozellikler) {
  const router = useRouter()
  const gorunur = {
    aktif: useWatch(aktifKonaklamalarGorunurProvider),
    doluluk: useWatch(dolulukGorunurProvider),
  }
  // This right is separate from those of the segments: a user may see both lists and still get no
  // action, because `yeniEylemi` then returns undefined.
  const yeniGiris = useWatch(gorunurKonaklamaIslemleriProvider).includes('yeniGiris')
  return (
    <SegmentliSayfa
      baslik="Konaklama"
      segmentler={gorunenSegmentler(etiketler, gorunur)}
      ilkSegment={segment}
      konum={konum}
      sayfa={(gosterilen) =>
        gosterilen === 'aktif' ? <KonaklamalarEkrani istek={istek} /> : <DolulukEkrani />
      }
      yeniEylemi={() => (yeniGiris ? () => void router.push(Rotalar.yeniGiris()) : undefined)}
      onAra={useAramaEylemi()}
    />
  )
}
