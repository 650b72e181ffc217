/*
 * Puts a title bar above the `AlacaklarEkrani` screen; its back button returns to the previous
 * entry of the router.
 */
import { useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { AlacaklarEkrani } from '#product/features/alacak_takibi/presentation/alacaklar_ekrani.tsx'

export function AlacaklarSayfasi() {
  const router = useRouter()
  return (
    <>
      <NorvaUstCubuk baslik="Alacaklar" onGeri={() => void router.back()} />
      <AlacaklarEkrani />
    </>
  )
}
