/*
 * Joins the customer card with the parts that show stays, and holds the open tab so that a tap on
 * the active stay can switch it. Beside the card it places Ahead elements for the data of the open
 * tab, so what is named there follows the tab and the user's rights.
 */
import { Ahead, useWatch } from '#common/platform/durum/react.ts'
import { useChoice } from '#common/platform/gezinme/react.ts'
import type { Match } from '#common/platform/gezinme/routes.ts'
import { aktifKonaklamalarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { acikBorclarProvider } from '#product/features/kasa/application/kasa_provider.ts'
import {
  bekleyenKiraProvider,
  gecmisKonaklamalarProvider,
  musteriAktifKonaklamalarProvider,
} from '#product/features/konaklamalar/application/konaklama_provider.ts'
import { AktifKonaklamaOzetSatiri } from '#product/features/konaklamalar/presentation/aktif_konaklama_ozet_satiri.tsx'
import { MusteriKonaklamaSekmesi } from '#product/features/konaklamalar/presentation/musteri_konaklama_sekmesi.tsx'
import {
  MusteriKartiEkrani,
  type MusteriSekmesi,
} from '#product/features/musteri/presentation/musteri_karti_ekrani.tsx'

interface Ozellikler {
  musteriId: string
  /** The stay that the user came for. */
  konaklama: string | undefined
  konum: Match
}

/** The customer card with the stays of the customer. */
export function MusteriKartiSayfasi({ musteriId, konaklama, konum }: Ozellikler) {
  // Only undefined means that no particular stay was asked for; the card then opens on the
  // summary.
  const [sekme, setSekme] = useChoice<MusteriSekmesi>(konaklama === undefined ? 'ozet' : 'konaklama', konum)
  // This right governs the active stays and the pending rent, but not the open debts or the past
  // stays.
  const aktifler = useWatch(aktifKonaklamalarGorunurProvider)
  // With the right and a given stay, the stays tab names four sources, the summary one and
  // 'belgeler' none. Without the right, the stays tab still names two.
  return (
    <>
      <MusteriKartiEkrani
        musteriId={musteriId}
        konaklama={<MusteriKonaklamaSekmesi musteriId={musteriId} />}
        aktifKonaklama={
          <AktifKonaklamaOzetSatiri musteriId={musteriId} onTap={() => setSekme('konaklama')} />
        }
        sekme={sekme}
        onSekme={setSekme}
      />
      {aktifler && sekme !== 'belgeler' && <Ahead of={musteriAktifKonaklamalarProvider(musteriId)} />}
      {sekme === 'konaklama' && (
        <>
          {aktifler && konaklama && <Ahead of={bekleyenKiraProvider(konaklama)} />}
          <Ahead of={acikBorclarProvider(musteriId)} />
          <Ahead of={gecmisKonaklamalarProvider(musteriId)} />
        </>
      )}
    </>
  )
}
