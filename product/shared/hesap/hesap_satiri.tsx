import type { ComponentProps } from 'react'
import type { Para } from '#common/core/para/para.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { BasHarfAvatari } from '#common/widgets/liste/bas_harf_avatari.tsx'
import { type KaydirmaEylemi, KaydirmaSatiri } from '#common/widgets/liste/kaydirma_satiri.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { NorvaSatir } from '#common/widgets/temel/norva_satir.tsx'
import { gorunurKasaIslemleriProvider } from '#product/core/menu_yetkileri.ts'
import { Rotalar } from '../rotalar.ts'
import type { Telefonlar } from '../telefon/aranacak_numaralar.ts'
import { useTelefonEylemi } from '../telefon/musteriyi_ara.tsx'

interface Ozellikler
  extends Omit<ComponentProps<typeof NorvaSatir>, 'baslik' | 'onEk'>,
    Pick<ComponentProps<typeof KaydirmaSatiri>, 'sagEylemler'> {
  ad: string
  telefonlar: Telefonlar
  /** Asks for the numbers where the row has none that can be dialled. */
  telefonYukle?: (() => Promise<Telefonlar>) | undefined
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

/** The way to take what somebody still owes, for whoever may. */
export function useTahsilatEylemi(
  cariHesapId: string | undefined,
  kalan: Para,
): readonly [] | readonly [KaydirmaEylemi] {
  const router = useRouter()
  const tahsilatVar = useWatch(gorunurKasaIslemleriProvider).includes('tahsilat')
  if (!tahsilatVar || !cariHesapId || kalan.kurus <= 0) return []
  const onTap = () => void router.push(Rotalar.tahsilat({ cariHesapId }))
  return [{ etiket: 'Tahsilat Al', ikon: AppIcons.kasa, onTap }]
}
