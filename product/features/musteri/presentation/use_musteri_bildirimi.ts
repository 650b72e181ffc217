/*
 * Gives a component one function that opens the notification form for a customer and, once that
 * reports a save, shows a short confirmation.
 */
import { musteriBildirimGonder } from '#common/ekranlar/musteri_hatirlaticilar/presentation/musteri_bildirim_formu.tsx'
import { useOverlays, useRouter } from '#common/platform/gezinme/react.ts'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'
import type { MusteriKarti } from '../model/musteri_modelleri.ts'

/** Has a notification written to a customer, and confirms it. */
export function useMusteriBildirimi(): (musteri: MusteriKarti) => Promise<void> {
  const overlays = useOverlays()
  const router = useRouter()
  const bildirim = useKisaBildirim()
  return async ({ adSoyad, id }) => {
    const kaydedildi = await musteriBildirimGonder(overlays, adSoyad, id)
    // The form is awaited, so the screen may be gone by now; without a save there is nothing to
    // confirm.
    if (kaydedildi && router.mounted) bildirim.goster('Bildirim kaydedildi.')
  }
}
