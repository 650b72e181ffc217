import { useRouter } from '#common/platform/gezinme/react.ts'
import { NorvaUstCubuk } from '#common/widgets/sayfa/norva_ust_cubuk.tsx'
import { AppIcons } from '#common/widgets/temel/app_icons.ts'
import { BosDurum } from '#common/widgets/temel/bos_durum.tsx'

/** A page with nothing but a word about itself, and a way back. */
export function BosSayfa({ baslik, mesaj }: { baslik: string; mesaj: string }) {
  const router = useRouter()
  return (
    <>
      <NorvaUstCubuk baslik={baslik} onGeri={() => router.popOrGo('/ana-sayfa')} />
      <BosDurum mesaj={mesaj} ikon={AppIcons.list} />
    </>
  )
}
