import { useRouter } from '#common/platform/gezinme/react.ts'
import { AppIcons } from '#common/widgets/app_icons.ts'
import { BosDurum } from '#common/widgets/bos_durum.tsx'
import type { NorvaIkonu } from '#common/widgets/norva_icon.tsx'
import { NorvaUstCubuk } from '#common/widgets/norva_ust_cubuk.tsx'

interface Ozellikler {
  baslik: string
  mesaj: string
  ikon?: NorvaIkonu
}

/** A page with nothing but a word about itself, and a way back. */
export function BosSayfa({ baslik, mesaj, ikon = AppIcons.list }: Ozellikler) {
  const router = useRouter()
  return (
    <>
      <NorvaUstCubuk baslik={baslik} onGeri={() => router.popOrGo('/ana-sayfa')} />
      <BosDurum mesaj={mesaj} ikon={ikon} />
    </>
  )
}
