import { useEffect, useEffectEvent } from 'react'
import { formTaslagiProvider } from '#common/core/taslak/form_taslagi_deposu.ts'
import { musteriBildirimFormuProvider } from '#common/ekranlar/musteri_hatirlaticilar/application/musteri_bildirim_formu.ts'
import { musteriBildirimGonder } from '#common/ekranlar/musteri_hatirlaticilar/presentation/musteri_bildirim_gonder.tsx'
import { useContainer } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { useKisaBildirim } from '#common/widgets/yuzey/kisa_bildirim.tsx'

/** Whom a notification may be written to. */
interface Alici {
  id: string
  ad: string
}

/**
 * Has a notification written to the owner of an account, and confirms it. One that the end of a session has
 * interrupted goes on once the owner is known.
 */
export function useMusteriBildirimi(alici: Alici | undefined): () => void {
  const container = useContainer()
  const overlays = useOverlays()
  const bildirim = useKisaBildirim()
  const yaz = async ({ id, ad }: Alici) => {
    const mesaj = await musteriBildirimGonder(overlays, ad, id)
    if (mesaj) bildirim.goster(mesaj)
  }
  const id = alici?.id
  const devamEt = useEffectEvent(() => {
    if (alici) void yaz(alici)
  })
  useEffect(() => {
    const yarim = id && container.read(formTaslagiProvider).bak(musteriBildirimFormuProvider(id).key)
    if (yarim) devamEt()
  }, [container, id])
  return () => {
    if (alici) void yaz(alici)
  }
}
