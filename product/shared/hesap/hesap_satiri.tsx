import type { ComponentProps } from 'react'
import { BasHarfAvatari } from '#common/widgets/liste/bas_harf_avatari.tsx'
import { KaydirmaSatiri } from '#common/widgets/liste/kaydirma_satiri.tsx'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import type { Telefonlar } from '../telefon/aranacak_numaralar.ts'
import { useTelefonEylemi } from '../telefon/musteriyi_ara.tsx'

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
  return (
    <KaydirmaSatiri
      ipucu={ilk}
      solEylem={useTelefonEylemi(telefonlar, telefonYukle)}
      sagEylemler={sagEylemler}
      satir={<NorvaSatir {...satir} baslik={ad} onEk={<BasHarfAvatari ad={ad} />} />}
    />
  )
}
