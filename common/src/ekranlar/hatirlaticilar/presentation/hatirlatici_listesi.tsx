/*
 * Shows the filter bar and below it the reminders that pass the chosen filter, under group
 * headings. hatirlaticilarProvider supplies one of two lists, completed or not, and
 * suzulenHatirlaticilar narrows it further. Filter, headings and rows use the same moment from
 * simdikiAnProvider, so they cannot disagree about what is due.
 */
import { simdikiAnProvider } from '#common/core/veri/simdiki_an.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { ListeSuzgecleri } from '#common/widgets/liste/hizli_suzgec_satiri.tsx'
import { UzunSatirlar } from '#common/widgets/liste/uzun_satirlar.tsx'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { OrtakIkon } from '../../ortak/ortak_ikon.ts'
import { hatirlaticilarProvider, hatirlaticiSayilariProvider } from '../application/hatirlatici_provider.ts'
import { grupEtiketi, suzulenHatirlaticilar } from '../model/hatirlatici_gruplari.ts'
import type { Hatirlatici } from '../model/hatirlatici_modelleri.ts'
import { type HatirlaticiSuzgeci, hatirlaticiSuzgecEtiketleri } from '../model/hatirlatici_suzgeci.ts'
import { HatirlaticiSatiri } from './hatirlatici_satiri.tsx'

interface Ozellikler {
  suzgec: HatirlaticiSuzgeci
  onSuzgec: (suzgec: HatirlaticiSuzgeci) => void
}

/** The reminders that fit the chosen filter, by day. */
export function HatirlaticiListesi({ suzgec, onSuzgec }: Ozellikler) {
  const container = useContainer()
  // Only 'tamamlanan' reads the list of completed ones; the other filters share a single provider,
  // and moving between them just filters the same data again.
  const provider = hatirlaticilarProvider(suzgec === 'tamamlanan')
  const tekrar = () => {
    // The list is measured by them.
    container.invalidate(hatirlaticiSayilariProvider)
    container.invalidate(provider)
  }
  // The key on Gruplar remounts it when the filter changes, so no row or list state carries over
  // from one filter to the next.
  return (
    <>
      <ListeSuzgecleri etiketler={hatirlaticiSuzgecEtiketleri} secili={suzgec} onChanged={onSuzgec} />
      <Durumlu deger={useWatch(provider)} tekrar={tekrar} eskisiKalsin>
        {(liste) => <Gruplar key={suzgec} liste={liste} suzgec={suzgec} />}
      </Durumlu>
    </>
  )
}

function Gruplar({ liste, suzgec }: { liste: readonly Hatirlatici[]; suzgec: HatirlaticiSuzgeci }) {
  // Watched, so a new moment filters and groups the rows again without the list being loaded
  // again.
  const an = useWatch(simdikiAnProvider)
  const suzulenler = suzulenHatirlaticilar(liste, suzgec, an)
  // Checked after filtering, because a list with entries can still have none that fit the filter.
  if (suzulenler.length === 0) return <BosDurum mesaj="Hatırlatıcı yok." ikon={OrtakIkon.saat} />
  return (
    <UzunSatirlar
      satirlar={suzulenler}
      baslik={(hatirlatici) => grupEtiketi(hatirlatici, suzgec, an)}
      satirOlustur={(hatirlatici) => <HatirlaticiSatiri hatirlatici={hatirlatici} simdi={an} />}
    />
  )
}
