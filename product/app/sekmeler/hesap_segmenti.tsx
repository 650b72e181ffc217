/*
 * Shows one account list and, when more than one kind is visible, a row of filters above it. The
 * chosen kind is owned by the parent, which passes `tur` in and learns of changes through `onTur`.
 * The remaining props form the location's request, which is handed on to the customer list only.
 */
import { useChoice } from '#common/platform/gezinme/react.ts'
import type { Match } from '#common/platform/gezinme/routes.ts'
import { HizliSuzgecSatiri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { CariListesiEkrani } from '#product/features/cari/presentation/cari_listesi_ekrani.tsx'
import type { MusteriSuzgeci } from '#product/features/musteri/model/musteri_filtresi.ts'
import { MusterilerEkrani } from '#product/features/musteri/presentation/musteriler_ekrani.tsx'
import { type CariKartTuru, cariKartTurleri } from '#product/shared/cari/cari_kart_turu.ts'
import type { ListeAramaIstegi } from '#product/shared/liste/liste_arama_istegi.ts'
import s from './hesap_segmenti.module.css'

interface Ozellikler {
  turler: readonly CariKartTuru[]
  /** None stands for all kinds. */
  tur: CariKartTuru | undefined
  onTur: (tur: CariKartTuru | undefined) => void
  konum: Match
  suzgec: MusteriSuzgeci | undefined
  istek: ListeAramaIstegi | undefined
}

/** The account lists: of the customers, of another kind, or of all kinds together. */
export function HesapSegmenti({ turler, tur, onTur, ...istenen }: Ozellikler) {
  // Whoever has chosen a kind since has had what the location asked for.
  const [kalan, setKalan] = useChoice<Partial<typeof istenen>>(istenen, istenen.konum)
  // The other list is keyed by its kind, so switching between two kinds mounts a fresh list and
  // carries no state over.
  return (
    <>
      {turler.length > 1 && (
        <div className={s.suzgecler}>
          <HizliSuzgecSatiri<CariKartTuru | undefined>
            suzgecler={[
              { etiket: 'Tümü' },
              ...turler.map((deger) => ({ deger, etiket: cariKartTurleri[deger].etiket })),
            ]}
            secili={tur}
            onChanged={(secilen) => {
              // Without this, returning to the customers would apply the old filter and search
              // text again. The entry 'Tümü' has no `deger`, so choosing it reports `undefined`.
              setKalan({})
              onTur(secilen)
            }}
          />
        </div>
      )}
      {tur === 'musteri' ? <MusterilerEkrani {...kalan} /> : <CariListesiEkrani key={tur ?? ''} tur={tur} />}
    </>
  )
}
