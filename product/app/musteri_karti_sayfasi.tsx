import type { Match } from '#common/platform/gezinme/routes.ts'
import { AktifKonaklamaOzetSatiri } from '#product/features/konaklamalar/presentation/aktif_konaklama_ozet_satiri.tsx'
import { MusteriKonaklamaSekmesi } from '#product/features/konaklamalar/presentation/musteri_konaklama_sekmesi.tsx'
import { MusteriKartiEkrani } from '#product/features/musteri/presentation/musteri_karti_ekrani.tsx'

interface Ozellikler {
  musteriId: string
  /** The stay that the user came for. */
  konaklama: string | undefined
  /** The location that led here. */
  konum: Match
}

/** The customer card with the stays of the customer. */
export function MusteriKartiSayfasi({ musteriId, konaklama, konum }: Ozellikler) {
  return (
    <MusteriKartiEkrani
      musteriId={musteriId}
      konaklama={<MusteriKonaklamaSekmesi musteriId={musteriId} />}
      aktifKonaklama={(dokununca) => <AktifKonaklamaOzetSatiri musteriId={musteriId} onTap={dokununca} />}
      ilkSekme={konaklama === undefined ? 'ozet' : 'konaklama'}
      konum={konum}
    />
  )
}
