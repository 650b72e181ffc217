/*
 * Shows a "page not found" message under a top bar. Its back button pops when there is a page to
 * return to and otherwise goes to the home page, so the user is not stuck.
 */
import { useRouter } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/app_icons.ts'
import { BosDurum } from '#common/widgets/bos_durum.tsx'
import { NorvaUstCubuk } from '#common/widgets/norva_ust_cubuk.tsx'

/** A location that leads nowhere, such as an old link. */
export function BilinmeyenSayfa() {
  const router = useRouter()
  return (
    <>
      <NorvaUstCubuk
        baslik="Sayfa bulunamadı"
        onGeri={() => (router.canPop() ? router.pop() : router.go('/ana-sayfa'))}
      />
      <BosDurum mesaj="Bu adreste bir sayfa yok." ikon={AppIcons.search} />
    </>
  )
}
