import { type RefObject, useEffect, useEffectEvent, useState } from 'react'
import { tazele } from '#common/core/veri/tazelik.ts'
import { useContainer } from '#common/platform/durum/react.ts'
import { surukle } from '../temel/surukleme.ts'
import s from './kaydirici.module.css'

/** How far the finger goes until letting go refreshes. */
const yeter = 110

/**
 * Pull to refresh. The figure follows the finger through the property `--cekim`, 1 being far enough, without
 * drawing the list again. All that is on show is asked for again; the figure turns until `onYenile` has settled. Returns
 * whether it does.
 */
export function useCekipYenileme(
  alan: RefObject<HTMLDivElement | null>,
  daire: RefObject<HTMLDivElement | null>,
  onYenile: (() => Promise<unknown>) | undefined,
): boolean {
  const container = useContainer()
  const [yenileniyor, setYenileniyor] = useState(false)
  const bosta = useEffectEvent(() => !yenileniyor)
  const yenile = useEffectEvent(async () => {
    setYenileniyor(true)
    try {
      // First: what `onYenile` asks for may read other answers.
      tazele(container)
      await onYenile?.()
    } catch {
      // What went wrong stands where the data would.
    } finally {
      setYenileniyor(false)
    }
  })
  const varMi = onYenile !== undefined

  useEffect(() => {
    const kutu = alan.current
    if (!kutu || !varMi) return
    let cekim = 0
    const goster = (oran: number, birakildi: boolean) => {
      daire.current?.style.setProperty('--cekim', String(oran))
      daire.current?.classList.toggle(s.birakildi!, birakildi)
    }
    const kaydi = () => {
      kutu.toggleAttribute('data-ustte', kutu.scrollTop <= 0)
    }
    kutu.addEventListener('scroll', kaydi, { passive: true })
    const bitir = surukle(kutu, {
      eksen: 'y',
      yalnizParmak: true,
      basla(yon) {
        cekim = 0
        return yon > 0 && kutu.scrollTop <= 0 && bosta()
      },
      tasi(fark) {
        cekim = Math.max(0, cekim + fark)
        // Beyond the mark the figure gives way ever less.
        goster(cekim < yeter ? cekim / yeter : 1 + Math.log(cekim / yeter) / 2, false)
      },
      async birak() {
        if (cekim >= yeter) {
          goster(1, true)
          await yenile()
        }
        goster(0, true)
      },
    })
    return () => {
      kutu.removeEventListener('scroll', kaydi)
      bitir()
    }
  }, [alan, daire, varMi])

  return yenileniyor
}
