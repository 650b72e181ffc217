import { type ReactNode, useState } from 'react'
import { urunProvider } from '#common/core/urun/urun_yapilandirmasi.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { MenuEnum } from '#product/api/model/ortak.ts'
import { menuKaraListesiProvider } from '#product/core/menu_yetkileri.ts'

interface Ozellikler {
  /** The heading as long as the page is closed. */
  baslik?: string
  /** The page is only for those who have this item in their menu; the others see `yasak`. */
  menu?: MenuEnum
  yasak?: ReactNode
  children: ReactNode
}

/**
 * Opens a page once the user's rights are known: without them it would lack buttons, and not say why. What is open
 * stays open, or a form would go with what was typed; data that the user may no longer see are refused by the server.
 */
export function YetkiKapisi({ baslik, menu, yasak, children }: Ozellikler) {
  const router = useRouter()
  const { uygulamaAdi } = useWatch(urunProvider)
  const yetkiler = useWatch(menuKaraListesiProvider)
  const [acildi, setAcildi] = useState(false)
  if (acildi) return children
  if (yetkiler.current && !(menu && yetkiler.current.has(menu))) setAcildi(true)
  return (
    <>
      <NorvaUstCubuk baslik={baslik ?? uygulamaAdi} onGeri={() => router.popOrGo('/ana-sayfa')} />
      <Durumlu deger={yetkiler} tekrar={menuKaraListesiProvider}>
        {() => yasak}
      </Durumlu>
    </>
  )
}

/** Lets only those through to a customer who may see customers, whatever link or screen they come from. */
export function MusteriKapisi({ children }: { children: ReactNode }) {
  const yasak = <BosDurum mesaj="Müşterileri görme izniniz yok." ikon={AppIcons.musteri} />
  return (
    <YetkiKapisi baslik="Müşteri" menu={MenuEnum.Musteriler} yasak={yasak}>
      {children}
    </YetkiKapisi>
  )
}
