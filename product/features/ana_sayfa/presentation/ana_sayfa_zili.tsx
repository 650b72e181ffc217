/*
 * Connects the shared bell to the app: its number follows the badge provider, and a tap pushes the
 * notifications page on top of the current one.
 */
import { bildirimRozetSayisiProvider } from '#common/ekranlar/bildirimler/application/bildirim_provider.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { useRouter } from '#common/platform/gezinme/react.ts'
import { BildirimZili } from '#common/widgets/sayfa/bildirim_zili.tsx'

export function AnaSayfaZili() {
  const router = useRouter()
  return (
    <BildirimZili
      sayi={useWatch(bildirimRozetSayisiProvider)}
      dokununca={() => void router.push('/bildirimler')}
    />
  )
}
