/*
 * Draws the card tab with its two segments, accounts and stock. The location supplies the starting
 * segment, kind, filter and search request; the user's rights then limit which segments and kinds
 * appear. The chosen kind lives here and not in `HesapSegmenti`, because the action for a new
 * account depends on it too. In the same way the stock list reports its class upwards for the
 * action that creates a stock card.
 */
import { useRef } from 'react'
import { useWatch } from '#common/platform/durum/react.ts'
import { useChoice, useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import type { Match } from '#common/platform/gezinme/routes.ts'
import { SegmentliSayfa } from '#common/widgets/sayfa/segmentli_sayfa.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { DuzIkonDugmesi } from '#common/widgets/temel/norva_ikon_dugmesi.tsx'
import { eylemSec } from '#common/widgets/yuzey/eylem_sec.tsx'
import { borcluListesiGorunurProvider, stoklarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { gorunurHesapTurleriProvider } from '#product/features/cari/application/cari_yetkileri.ts'
import type { MusteriSuzgeci } from '#product/features/musteri/model/musteri_filtresi.ts'
import type { StokSinifi } from '#product/features/stok/model/stok_sinifi.ts'
import { StoklarEkrani } from '#product/features/stok/presentation/stoklar_ekrani.tsx'
import { type CariKartTuru, cariKartTurleri } from '#product/shared/cari/cari_kart_turu.ts'
import type { ListeAramaIstegi } from '#product/shared/liste/liste_arama_istegi.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { useAramaEylemi } from './arama_eylemi.ts'
import { gorunenSegmentler } from './gorunen_segmentler.ts'
import { HesapSegmenti } from './hesap_segmenti.tsx'

/**
 * The keys double as the type of a segment, and their order is that of the tabs.
 */
const etiketler = { hesap: 'Hesap', stok: 'Stok' }
type KartSegmenti = keyof typeof etiketler

interface Ozellikler {
  segment: KartSegmenti
  konum: Match
  tur?: CariKartTuru
  suzgec?: MusteriSuzgeci | undefined
  istek?: ListeAramaIstegi | undefined
}

export function KartSekmesi({ segment, konum, tur, suzgec, istek }: Ozellikler) {
  const router = useRouter()
  const turler = useWatch(gorunurHesapTurleriProvider)
  const stoklar = useWatch(stoklarGorunurProvider)
  const alacaklar = useWatch(borcluListesiGorunurProvider)
  const [secilen, setSecilen] = useChoice(tur, konum)
  // The choice counts only while its kind is visible. With customers as the sole visible kind the
  // result is 'musteri' even if nothing was chosen; with two visible kinds and a choice outside
  // them it is `undefined`, which shows all.
  const gecerliTur =
    turler.find((gorunen) => gorunen === secilen) ?? (turler.length === 1 ? turler[0] : undefined)
  // A ref is enough, since the class is read only when the action runs; a state would redraw the
  // whole tab at each change.
  const stokSinifi = useRef<StokSinifi>(undefined)
  // A search text is meant for the list that was asked for, not for the other one.
  const istegi = (liste: KartSegmenti) => (liste === segment ? istek : undefined)
  const yeniHesap = useYeniHesap()

  const yeniEylemleri = {
    // A settled kind is passed as a list of one, which skips the question about the kind.
    hesap: () => void yeniHesap(gecerliTur ? [gecerliTur] : turler),
    // Until the stock list has reported a class, a new card starts as 'mal'.
    stok: () => void router.push(Rotalar.stokYeniSinifiyla(stokSinifi.current ?? 'mal')),
  }
  return (
    <SegmentliSayfa
      baslik="Kart"
      segmentler={gorunenSegmentler(etiketler, { hesap: turler.length > 0, stok: stoklar })}
      ilkSegment={segment}
      konum={konum}
      sayfa={(gosterilen) =>
        gosterilen === 'hesap' ? (
          <HesapSegmenti
            turler={turler}
            tur={gecerliTur}
            onTur={setSecilen}
            konum={konum}
            suzgec={suzgec}
            istek={istegi('hesap')}
          />
        ) : (
          <StoklarEkrani
            istek={istegi('stok')}
            onSinif={(sinif) => {
              stokSinifi.current = sinif
            }}
          />
        )
      }
      yeniEylemi={(gosterilen) => yeniEylemleri[gosterilen]}
      ekDugme={
        alacaklar && (
          <DuzIkonDugmesi
            ikon={AppIcons.alacaklar}
            etiket="Alacaklar"
            renk="var(--soluk-metin)"
            onPressed={() => router.go('/alacaklar')}
          />
        )
      }
      onAra={useAramaEylemi()}
    />
  )
}

/** Opens the form of a new account; among several kinds the user chooses first. */
function useYeniHesap() {
  // The hooks run here during rendering; the returned function needs only their results and can be
  // called from an event.
  const router = useRouter()
  const overlays = useOverlays()
  return async (turler: readonly CariKartTuru[]) => {
    // One kind is taken directly, and an empty list gives `undefined`.
    const tur =
      turler.length > 1
        ? await eylemSec(
            overlays,
            'Yeni hesap',
            turler.map((deger) => ({
              deger,
              etiket: `Yeni ${cariKartTurleri[deger].etiket}`,
              ikon: AppIcons.add,
            })),
          )
        : turler[0]
    // Without a kind no form is opened.
    if (tur) await router.push(Rotalar.cariYeni(tur))
  }
}
