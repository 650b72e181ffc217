import type { ComponentProps } from 'react'
import { BasHarfAvatari } from '#common/widgets/liste/bas_harf_avatari.tsx'
import { KaydirmaSatiri } from '#common/widgets/liste/kaydirma_satiri.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { aranacakNumara } from '../telefon/aranacak_numaralar.ts'
import { useMusteriyiAra } from '../telefon/musteriyi_ara.tsx'

type Telefonlar = readonly (string | undefined)[]

interface Ozellikler
  extends Omit<ComponentProps<typeof NorvaSatir>, 'baslik' | 'onEk'>,
    Pick<ComponentProps<typeof KaydirmaSatiri>, 'sagEylemler'> {
  ad: string
  telefonlar: Telefonlar
  /** Asks for the numbers where the row has none that can be dialled. */
  telefonYukle?: (() => Promise<Telefonlar>) | undefined
  /** The first row of its list. */
  ilk: boolean
}

/** Somebody in a list, with what is between us: a tap opens the card, sliding uncovers a call and what else is due. */
export function HesapSatiri({ ad, telefonlar, telefonYukle, sagEylemler, ilk, ...satir }: Ozellikler) {
  const musteriyiAra = useMusteriyiAra()
  const yukle = aranacakNumara(telefonlar) ? async () => telefonlar : telefonYukle
  return (
    <KaydirmaSatiri
      ipucu={ilk}
      solEylem={yukle && { etiket: 'Ara', ikon: AppIcons.telefon, onTap: () => void musteriyiAra(yukle) }}
      sagEylemler={sagEylemler}
      satir={<NorvaSatir {...satir} baslik={ad} uzunAlt onEk={<BasHarfAvatari ad={ad} />} />}
    />
  )
}
