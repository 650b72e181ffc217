/*
 * Draws a customer's current stays as compact rows: the place as title, the payment period and
 * next payment date below it, and a pill where gecikmeVar is set. Visibility is decided first, in
 * an outer component; an inner one then hands the customer's provider to a shared list widget,
 * together with the text and icon for an empty result. Tapping a row calls the caller's one
 * callback, whichever stay it was.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { birlestir } from '#common/core/l10n/birlestir.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { DurumluSatirlar } from '#common/widgets/temel/durumlu_satirlar.tsx'
import { NorvaIcon } from '#common/widgets/temel/norva_icon.tsx'
import { NorvaPill } from '#common/widgets/temel/norva_pill.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { Parcalar } from '#common/widgets/temel/parcalar.tsx'
import { aktifKonaklamalarGorunurProvider } from '#product/core/menu_yetkileri.ts'
import { VyIkonlari } from '#product/shared/ikonlar/vy_ikonlari.ts'
import { musteriAktifKonaklamalarProvider } from '../application/konaklama_provider.ts'
import { odemePeriyotEtiketleri, yerEtiketi } from '../model/konaklama_modelleri.ts'

interface Ozellikler {
  musteriId: string
  onTap: () => void
}

/** Where the customer stays now, in short, for the summary of the customer card. */
export function AktifKonaklamaOzetSatiri(ozellikler: Ozellikler) {
  // Satirlar is mounted only where the right is there, so without it the stays of this customer
  // are not even asked for from here.
  return useWatch(aktifKonaklamalarGorunurProvider) && <Satirlar {...ozellikler} />
}

function Satirlar({ musteriId, onTap }: Ozellikler) {
  const aktifler = musteriAktifKonaklamalarProvider(musteriId)
  return (
    <DurumluSatirlar
      saglayici={aktifler}
      bosMesaj="Aktif konaklama yok."
      bosIkon={VyIkonlari.bed}
      kompakt
      satir={(konaklama) => (
        <NorvaSatir
          key={konaklama.konaklamaId}
          baslik={<Parcalar metin={yerEtiketi(konaklama) || '—'} />}
          altBaslik={birlestir(
            konaklama.periyot && odemePeriyotEtiketleri[konaklama.periyot],
            `Sonraki ödeme ${Bicim.tarih(konaklama.sonrakiOdemeTarihi)}`,
          )}
          onEk={<NorvaIcon ikon={VyIkonlari.roomLocation} boyut={20} renk="var(--soluk-metin)" />}
          yanEk={konaklama.gecikmeVar && <NorvaPill etiket="Gecikmiş" ton="uyari" />}
          chevron
          onTap={onTap}
        />
      )}
    />
  )
}
