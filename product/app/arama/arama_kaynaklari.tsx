/*
 * Defines where the search looks and asks those sources for one text. Each entry of `kaynaklar`
 * ties a right to a list and to the rows that show it. `aramaProvider` drops the sources whose
 * right is missing before it asks for their lists, then watches the rest, so its groups are built
 * again when a right or a reply changes.
 */
import type { ReactNode } from 'react'
import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import { type AsyncProvider, family, type Provider, provider } from '#common/platform/durum/provider.ts'
import {
  aktifKonaklamalarGorunurProvider,
  musterilerGorunurProvider,
  stoklarGorunurProvider,
} from '#product/core/menu_yetkileri.ts'
import { aktifKonaklamalarProvider } from '#product/features/konaklamalar/application/konaklama_provider.ts'
import { tumKonaklamalar } from '#product/features/konaklamalar/model/konaklama_filtresi.ts'
import { musterilerProvider } from '#product/features/musteri/application/musteri_provider.ts'
import { tumMusteriler } from '#product/features/musteri/model/musteri_filtresi.ts'
import { stoklarProvider } from '#product/features/stok/application/stok_provider.ts'
import { tumStoklar } from '#product/features/stok/model/stok_modelleri.ts'
import { KonaklamaSonucu, MusteriSonucu, StokSonucu } from './sonuc_satirlari.tsx'

interface AramaKaynagi<T = unknown> {
  /**
   * Has to be unique: the results use it as React key, as filter value and to remember the order
   * of arrival.
   */
  etiket: string
  baslik: string
  gorunur: Provider<boolean>
  liste: (aranan: string) => AsyncProvider<SayfaliListe<T>>
  /**
   * Written as a method on purpose of typing: TypeScript compares method parameters loosely, so a
   * source of one record type fits `AramaKaynagi<unknown>`. As a function property it would be
   * rejected under strict function types.
   */
  satir(kayit: T, aranan: string): ReactNode
  /** What the way to the full list says after the number of records. */
  tumu: string
  /** The full list. */
  konum: string
}

/** Which kind of record it is matters only between a list and its own rows. */
const kaynak = <T,>(tanim: AramaKaynagi<T>): AramaKaynagi => tanim

const kaynaklar = [
  kaynak({
    etiket: 'Konaklama',
    baslik: 'KONAKLAMALAR',
    gorunur: aktifKonaklamalarGorunurProvider,
    // `arama` comes after the spread, so it replaces any search text that the base filter holds.
    liste: (arama) => aktifKonaklamalarProvider({ ...tumKonaklamalar, arama }),
    // The key is set here because `SonucGrubu`, which maps the rows, does not know the record's
    // type or its id.
    satir: (kayit, aranan) => <KonaklamaSonucu key={kayit.konaklamaId} kayit={kayit} aranan={aranan} />,
    tumu: 'konaklamanın tümünü gör',
    konum: '/konaklamalar',
  }),
  kaynak({
    etiket: 'Müşteri',
    baslik: 'MÜŞTERİLER',
    gorunur: musterilerGorunurProvider,
    liste: (arama) => musterilerProvider({ ...tumMusteriler, arama }),
    satir: (kayit, aranan) => <MusteriSonucu key={kayit.id} kayit={kayit} aranan={aranan} />,
    tumu: 'müşterinin tümünü gör',
    konum: '/musteriler',
  }),
  kaynak({
    etiket: 'Stok',
    baslik: 'STOK',
    gorunur: stoklarGorunurProvider,
    liste: (arama) => stoklarProvider({ ...tumStoklar, arama }),
    satir: (kayit, aranan) => <StokSonucu key={kayit.id} kayit={kayit} aranan={aranan} />,
    tumu: 'stok kartının tümünü gör',
    konum: '/kart/stok',
  }),
]

export interface AramaGrubu {
  kaynak: AramaKaynagi
  /**
   * Travels with its reply so that a failed group can be invalidated and asked again without the
   * others.
   */
  saglayici: AsyncProvider<SayfaliListe<unknown>>
  bulunan: AsyncValue<SayfaliListe<unknown>>
}

/** The sources that the user may see, asked for a text. */
export const aramaProvider = family((aranan: string) =>
  provider(
    (ref): AramaGrubu[] =>
      kaynaklar
        .filter(({ gorunur }) => ref.watch(gorunur))
        .map((kaynak) => {
          const saglayici = kaynak.liste(aranan)
          return { kaynak, saglayici, bulunan: ref.watch(saglayici) }
        }),
    { autoDispose: true },
  ),
)
