import type { ReactNode } from 'react'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { menuKaraListesiProvider, musterilerGorunurProvider } from '#product/core/menu_yetkileri.ts'

/** Lets only those through to a customer who may see customers, whatever link or screen they come from. */
export function MusteriKapisi({ children }: { children: ReactNode }) {
  const router = useRouter()
  const yetkiler = useWatch(menuKaraListesiProvider)
  if (useWatch(musterilerGorunurProvider)) return children
  return (
    <>
      <NorvaUstCubuk baslik="Müşteri" onGeri={() => router.popOrGo('/ana-sayfa')} />
      <Durumlu deger={yetkiler} tekrar={menuKaraListesiProvider}>
        {() => <BosDurum mesaj="Müşterileri görme izniniz yok." ikon={AppIcons.musteri} />}
      </Durumlu>
    </>
  )
}
