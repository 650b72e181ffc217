import { useState } from 'react'
import type { TarihFiltresi } from '#common/core/model/tarih_filtresi.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { ListeAramaSatiri } from '#common/widgets/liste/arama_satiri.tsx'
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { SayfaliListeGovdesi } from '#common/widgets/liste/sayfali_liste_govdesi.tsx'
import { TarihFiltresiCipleri, TarihFiltresiDugmesi } from '#common/widgets/liste/tarih_filtresi_dugmesi.tsx'
import { useSayfaliListe } from '#common/widgets/liste/use_sayfali_liste.ts'
import {
  gorunurKasaIslemleriProvider,
  gorunurKonaklamaIslemleriProvider,
} from '#product/core/menu_yetkileri.ts'
import type { ListeAramaIstegi } from '#product/shared/model/liste_arama_istegi.ts'
import { useAramaIstegi } from '#product/shared/widgets/use_arama_istegi.ts'
import { VyIkonlari } from '#product/shared/widgets/vy_ikonlari.ts'
import { aktifKonaklamalarProvider } from '../application/konaklama_provider.ts'
import { hizli, hizliSuzgecEtiketleri, hizliyle, tumKonaklamalar } from '../model/konaklama_filtresi.ts'
import { KonaklamaSatirGorunumu } from './konaklama_satir_gorunumu.tsx'

/** Who stays here now, and who owes. */
export function KonaklamalarEkrani({ istek }: { istek?: ListeAramaIstegi | undefined }) {
  const [filtre, setFiltre] = useState({ ...tumKonaklamalar, arama: istek?.metin ?? '' })
  const aramaAnahtari = useAramaIstegi(istek, (arama) => setFiltre({ ...filtre, arama }))
  const liste = useSayfaliListe(aktifKonaklamalarProvider(filtre))
  const cikisVar = useWatch(gorunurKonaklamaIslemleriProvider).includes('cikis')
  const tahsilatVar = useWatch(gorunurKasaIslemleriProvider).includes('tahsilat')
  const tarihle = (tarih: TarihFiltresi) => setFiltre({ ...filtre, tarih })

  return (
    <SayfaliListeGovdesi
      {...liste}
      eskisiKalsin
      sayacBirimi="kayıt"
      bosIkon={VyIkonlari.bed}
      ustKisim={
        <>
          <ListeAramaSatiri
            key={aramaAnahtari}
            ipucu="Müşteri, oda ara"
            baslangic={filtre.arama}
            onDegisti={(arama) => setFiltre({ ...filtre, arama })}
            ek={<TarihFiltresiDugmesi filtre={filtre.tarih} onChanged={tarihle} />}
          />
          <TarihFiltresiCipleri filtre={filtre.tarih} onChanged={tarihle} />
          <ListeSuzgecleri
            etiketler={hizliSuzgecEtiketleri}
            secili={hizli(filtre)}
            onChanged={(suzgec) => setFiltre(hizliyle(filtre, suzgec))}
            durum={liste.durum}
          />
        </>
      }
      satirOlustur={(konaklama, sira) => (
        <KonaklamaSatirGorunumu
          key={konaklama.konaklamaId}
          konaklama={konaklama}
          ilk={sira === 0}
          cikisVar={cikisVar}
          tahsilatVar={tahsilatVar}
        />
      )}
    />
  )
}
