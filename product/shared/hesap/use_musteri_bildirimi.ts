import { useEffect, useEffectEvent } from 'react'
import { formTaslagiProvider } from '#common/core/taslak/form_taslagi_deposu.ts'
import { musteriBildirimFormuProvider } from '#common/ekranlar/musteri_hatirlaticilar/application/musteri_bildirim_formu.ts'
import { musteriBildirimGonder } from '#common/ekranlar/musteri_hatirlaticilar/presentation/musteri_bildirim_gonder.tsx'
import { useContainer } from '#common/platform/durum/react.ts'
import { useOverlays } from '#common/platform/gezinme/react.ts'

interface Alici {
  id: string
  ad: string
}

/**
 * Has a notification written to the owner of an account. One that the end of a session has interrupted goes on once the
 * owner is known.
 */
export function useMusteriBildirimi(alici: Alici | undefined): () => void {
  const container = useContainer()
  const overlays = useOverlays()
  const yaz = () => {
    if (alici) void musteriBildirimGonder(overlays, alici.ad, alici.id)
  }
  const devamEt = useEffectEvent(yaz)
  const id = alici?.id
  useEffect(() => {
    const yarim = id && container.read(formTaslagiProvider).bak(musteriBildirimFormuProvider(id).key)
    if (yarim) devamEt()
  }, [container, id])
  return yaz
}
