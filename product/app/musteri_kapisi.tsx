import type { ReactNode } from 'react'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { MenuEnum } from '#product/api/model/ortak.ts'
import { menuKaraListesiProvider } from '#product/core/menu_yetkileri.ts'

/** Lets only those through to a customer who may see customers, whatever link or screen they come from. */
export function MusteriKapisi({ children }: { children: ReactNode }) {
  const router = useRouter()
  const yetkiler = useWatch(menuKaraListesiProvider)
  // What was allowed stays open while the rights are asked for again: a form would lose its inputs.
  if (yetkiler.value?.has(MenuEnum.Musteriler) === false) return children
  return (
    <>
      <NorvaUstCubuk baslik="Müşteri" onGeri={() => router.popOrGo('/ana-sayfa')} />
      <Durumlu deger={yetkiler} tekrar={menuKaraListesiProvider}>
        {() => <BosDurum mesaj="Müşterileri görme izniniz yok." ikon={AppIcons.musteri} />}
      </Durumlu>
    </>
  )
}
