import type { ReactNode } from 'react'
import { urunProvider } from '#common/core/urun/urun_yapilandirmasi.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { Durumlu } from '#common/widgets/temel/durumlu.tsx'
import { menuKaraListesiProvider } from '#product/core/menu_yetkileri.ts'

/** Opens a page once the user's rights are known: without them it would lack buttons, and not say why. */
export function YetkiKapisi({ children }: { children: ReactNode }) {
  const router = useRouter()
  const { uygulamaAdi } = useWatch(urunProvider)
  const yetkiler = useWatch(menuKaraListesiProvider)
  // What is open stays open while the rights are asked for again: a form would lose its inputs.
  if (yetkiler.hasValue) return children
  return (
    <>
      <NorvaUstCubuk baslik={uygulamaAdi} onGeri={() => router.popOrGo('/ana-sayfa')} />
      <Durumlu deger={yetkiler} tekrar={menuKaraListesiProvider}>
        {() => null}
      </Durumlu>
    </>
  )
}
