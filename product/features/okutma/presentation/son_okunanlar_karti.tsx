/*
 * Lists the recent scans for quick reopening and takes up no room while there are none. A tap
 * hands the entry's target itself to the caller, who decides where it leads.
 */
import { Bicim } from '#common/core/l10n/bicim.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { SatirIkonKutusu } from '#common/widgets/liste/satir_ikon_kutusu.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { NorvaSatirGrubu } from '#common/widgets/temel/norva_satir_grubu.tsx'
import { sonOkunanlarProvider } from '../application/son_okunanlar.ts'
import { MusteriHedefi, type OkutmaHedefi } from '../model/okutma_modelleri.ts'

export function SonOkunanlarKarti({ onSec }: { onSec: (hedef: OkutmaHedefi) => void }) {
  const okunanlar = useWatch(sonOkunanlarProvider)
  if (okunanlar.length === 0) return null
  return (
    <NorvaSatirGrubu baslik="Son okunanlar">
      {okunanlar.map(({ id, hedef, zaman, etiket }) => {
        // This one test picks both the icon and the fallback title. Whatever is not a
        // MusteriHedefi is shown as a stock card, so another kind of target would need its own
        // case here.
        const musteri = hedef instanceof MusteriHedefi
        return (
          <NorvaSatir
            key={id}
            onEk={<SatirIkonKutusu ikon={musteri ? AppIcons.musteri : AppIcons.stok} />}
            baslik={etiket ?? (musteri ? 'Müşteri' : 'Stok kartı')}
            sagMetin={Bicim.saat(zaman)}
            sagRenk="var(--soluk-metin)"
            onTap={() => onSec(hedef)}
          />
        )
      })}
    </NorvaSatirGrubu>
  )
}
