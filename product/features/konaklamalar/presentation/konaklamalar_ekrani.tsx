/*
 * Shows the active stays as a paged list under a search field with dates and a row of quick
 * filters. One filter object links them: the controls change it through suz, and the list is read
 * from the provider made for it.
 */
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { SayfaliListeGovdesi } from '#common/widgets/liste/sayfali_liste_govdesi.tsx'
import { TarihliArama } from '#common/widgets/liste/tarihli_arama.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import type { ListeAramaIstegi } from '#product/shared/liste/liste_arama_istegi.ts'
import { useSuzgec } from '#product/shared/liste/use_suzgec.ts'
import { aktifKonaklamalarProvider } from '../application/konaklama_provider.ts'
import { hizli, hizliSuzgecEtiketleri, hizliyle, tumKonaklamalar } from '../model/konaklama_filtresi.ts'
import { KonaklamaSatirGorunumu } from './konaklama_satir_gorunumu.tsx'

/** Who stays here now, and who owes. */
export function KonaklamalarEkrani({ istek }: { istek?: ListeAramaIstegi | undefined }) {
  // An outside wish, if given, enters the filter here. The key goes to the search field, and when
  // it changes React mounts a new field in place of the old one, dropping what that field held.
  const { filtre, suz, aramaAnahtari } = useSuzgec(tumKonaklamalar, istek)
  // The filter is the provider's argument, so changing it selects another list instead of altering
  // the one on show.
  const liste = useSayfaliListe(aktifKonaklamalarProvider(filtre))
  return (
    <SayfaliListeGovdesi
      {...liste}
      sayacBirimi="kayıt"
      bosIkon={VyIkonlari.bed}
      ustKisim={
        <>
          <TarihliArama key={aramaAnahtari} ipucu="Müşteri, oda ara" filtre={filtre} onDegisti={suz} />
          <ListeSuzgecleri
            etiketler={hizliSuzgecEtiketleri}
            secili={hizli(filtre)}
            onChanged={(suzgec) => suz(hizliyle(suzgec))}
            durum={liste.durum}
          />
        </>
      }
      satirOlustur={(konaklama, sira) => <KonaklamaSatirGorunumu konaklama={konaklama} ilk={sira === 0} />}
    />
  )
}
