import { simdikiAnProvider } from '#common/core/veri/simdiki_an.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { HizliSuzgecSatiri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { NorvaSatirGrubu, SatirGruplari } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { OrtakIkon } from '../../ortak/ortak_ikon.ts'
import { hatirlaticilarProvider } from '../application/hatirlatici_provider.ts'
import { hatirlaticiGruplari } from '../model/hatirlatici_gruplari.ts'
import type { Hatirlatici } from '../model/hatirlatici_modelleri.ts'
import { type HatirlaticiSuzgeci, hatirlaticiSuzgecEtiketleri } from '../model/hatirlatici_suzgeci.ts'
import { HatirlaticiSatiri } from './hatirlatici_satiri.tsx'

const suzgecler = Object.entries(hatirlaticiSuzgecEtiketleri) as [HatirlaticiSuzgeci, string][]

interface Ozellikler {
  suzgec: HatirlaticiSuzgeci
  onSuzgec: (suzgec: HatirlaticiSuzgeci) => void
}

/** The reminders that fit the chosen filter, by day. */
export function HatirlaticiListesi({ suzgec, onSuzgec }: Ozellikler) {
  return (
    <>
      <HizliSuzgecSatiri
        suzgecler={suzgecler.map(([deger, etiket]) => ({ deger, etiket }))}
        secili={suzgec}
        onChanged={onSuzgec}
      />
      <Durumlu deger={useWatch(hatirlaticilarProvider)} tekrar={hatirlaticilarProvider} eskisiKalsin>
        {(liste) => <Gruplar liste={liste} suzgec={suzgec} />}
      </Durumlu>
    </>
  )
}

function Gruplar({ liste, suzgec }: { liste: readonly Hatirlatici[]; suzgec: HatirlaticiSuzgeci }) {
  const an = useWatch(simdikiAnProvider)
  const gruplar = hatirlaticiGruplari(liste, suzgec, an)
  if (gruplar.length === 0) return <BosDurum mesaj="Hatırlatıcı yok." ikon={OrtakIkon.saat} />
  return (
    <SatirGruplari>
      {gruplar.map(([baslik, hatirlaticilar]) => (
        <NorvaSatirGrubu key={baslik} baslik={baslik}>
          {hatirlaticilar.map((hatirlatici) => (
            <HatirlaticiSatiri key={hatirlatici.id} hatirlatici={hatirlatici} simdi={an} />
          ))}
        </NorvaSatirGrubu>
      ))}
    </SatirGruplari>
  )
}
