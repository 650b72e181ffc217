import { musteriBildirimGonder } from '#common/ekranlar/musteri_hatirlaticilar/presentation/musteri_bildirim_formu.tsx'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'

/** Has a notification written to the owner of an account, and confirms it. */
export function useMusteriBildirimi(): (ad: string, hesapId: string) => Promise<void> {
  const overlays = useOverlays()
  const router = useRouter()
  const bildirim = useKisaBildirim()
  return async (ad, hesapId) => {
    const kaydedildi = await musteriBildirimGonder(overlays, ad, hesapId)
    if (kaydedildi && router.mounted) bildirim.goster('Bildirim kaydedildi.')
  }
}
