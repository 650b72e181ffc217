/*
 * Lists the stock cards page by page, beneath a search box, a filter by kind and one by status.
 * All three write to one filter through suz, and the list is read from the provider for that
 * filter, so a change in any of them leads to another list. Only the kind is also reported to the
 * caller.
 */
import { useRouter } from '#common/platform/gezinme/react.ts'
import { ListeAramaSatiri } from '#common/widgets/liste/arama_satiri.tsx'
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { ListeSimgeDugmesi } from '#common/widgets/liste/liste_simge_dugmesi.tsx'
import { SayfaliListeGovdesi } from '#common/widgets/liste/sayfali_liste_govdesi.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import type { ListeAramaIstegi } from '#product/shared/liste/liste_arama_istegi.ts'
import { useSuzgec } from '#product/shared/liste/use_suzgec.ts'
import { stoklarProvider } from '../application/stok_provider.ts'
import { stokDurumEtiketleri, tumStoklar } from '../model/stok_modelleri.ts'
import { type StokSinifi, stokSinifEtiketleri } from '../model/stok_sinifi.ts'
import { StokSatirGorunumu } from './stok_satir_gorunumu.tsx'

/**
 * 'tumu' stands for no kind at all. It is turned into undefined before it reaches the filter.
 */
const sinifEtiketleri = { tumu: 'Tümü', ...stokSinifEtiketleri }

interface Ozellikler {
  istek: ListeAramaIstegi | undefined
  /** Told the kind that the list is narrowed to. */
  onSinif: (sinif: StokSinifi | undefined) => void
}

export function StoklarEkrani({ istek, onSinif }: Ozellikler) {
  const router = useRouter()
  // aramaAnahtari is the React key of the search box. When it changes, the box is built anew and
  // starts from the search text in the filter; without that, it could go on showing text that no
  // longer applies.
  const { filtre, suz, aramaAnahtari } = useSuzgec(tumStoklar, istek)
  const liste = useSayfaliListe(stoklarProvider(filtre))
  // The filter and the caller must learn of the kind together, so the filter row goes through here
  // instead of calling suz itself. Choosing "Tümü" hands undefined to both, which takes the
  // narrowing back.
  const sinifla = (sinif: StokSinifi | undefined) => {
    suz({ sinif })
    onSinif(sinif)
  }

  return (
    <SayfaliListeGovdesi
      {...liste}
      sayacBirimi="kart"
      bosMesaj="Stok kartı yok."
      bosIkon={AppIcons.stok}
      ustKisim={
        <>
          <ListeAramaSatiri
            key={aramaAnahtari}
            ipucu="Kod, ad, barkod"
            baslangic={filtre.arama}
            onDegisti={(arama) => suz({ arama })}
            ek={
              <ListeSimgeDugmesi
                ikon={AppIcons.qrCode}
                ipucu="Barkod okut"
                aktif
                onTap={() => router.go('/okut-sekmesi')}
              />
            }
          />
          <ListeSuzgecleri
            etiketler={sinifEtiketleri}
            secili={filtre.sinif ?? 'tumu'}
            onChanged={(sinif) => sinifla(sinif === 'tumu' ? undefined : sinif)}
            durum={liste.durum}
          />
          <ListeSuzgecleri
            etiketler={stokDurumEtiketleri}
            secili={filtre.durum}
            onChanged={(durum) => suz({ durum })}
          />
        </>
      }
      satirOlustur={(kart) => <StokSatirGorunumu kart={kart} />}
    />
  )
}
