import type { ComponentProps } from 'react'
import { BasHarfAvatari } from '#common/widgets/liste/bas_harf_avatari.tsx'
import { type KaydirmaEylemi, KaydirmaSatiri } from '#common/widgets/liste/kaydirma_satiri.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { aranacakNumara } from '../telefon/aranacak_numaralar.ts'
import { useMusteriyiAra } from '../telefon/musteriyi_ara.tsx'

interface Ozellikler
  extends Pick<
    ComponentProps<typeof NorvaSatir>,
    'altBaslik' | 'yanEk' | 'sagMetin' | 'sagRenk' | 'sagAltMetin' | 'onTap'
  > {
  ad: string
  telefonlar: readonly (string | undefined)[]
  /** Uncovered at the right edge. */
  sagEylem?: KaydirmaEylemi | undefined
  ilk: boolean
}

/** An account in a list: a tap opens it, sliding uncovers a call. */
export function HesapSatiri({ ad, telefonlar, sagEylem, ilk, ...satir }: Ozellikler) {
  const musteriyiAra = useMusteriyiAra()
  const ara: KaydirmaEylemi = {
    etiket: 'Ara',
    ikon: AppIcons.telefon,
    onTap: () => void musteriyiAra(async () => telefonlar),
  }
  return (
    <KaydirmaSatiri
      ipucu={ilk}
      solEylem={aranacakNumara(telefonlar) ? ara : undefined}
      sagEylemler={sagEylem ? [sagEylem] : []}
      satir={<NorvaSatir {...satir} baslik={ad} onEk={<BasHarfAvatari ad={ad} />} />}
    />
  )
}
