import { useEffect, useMemo } from 'react'
import { type Overlays, useOverlays } from '#common/platform/gezinme/react.ts'
import s from './kisa_bildirim.module.css'

interface KisaBildirim {
  /**
   * Shows a short text at the bottom in place of the one on show. It goes by itself, or once the returned function
   * is called.
   */
  goster(mesaj: string, sure?: number): () => void
  /** Tells a screen reader what everybody else sees on the page. */
  duyur(mesaj: string): void
  /** Takes down whatever is on show. */
  gizle(): void
}

/** One notice at a time on the whole screen, whoever asked for it. */
let sonuncu = new AbortController()

function kisaBildirim(overlays: Overlays): KisaBildirim {
  const ac = (bildirim: Omit<BildirimOzellikleri, 'kapat'>) =>
    void overlays.open<void>((kapat) => <Bildirim {...bildirim} kapat={kapat} />, { modal: false })
  return {
    goster(mesaj, sure) {
      sonuncu.abort()
      const bu = new AbortController()
      sonuncu = bu
      ac({ mesaj, sure, son: bu.signal })
      return () => bu.abort()
    },
    duyur: (mesaj) => ac({ mesaj }),
    gizle: () => sonuncu.abort(),
  }
}

export function useKisaBildirim(): KisaBildirim {
  const overlays = useOverlays()
  return useMemo(() => kisaBildirim(overlays), [overlays])
}

interface BildirimOzellikleri {
  mesaj: string
  sure?: number | undefined
  /** Takes it down. Without it the notice is heard, and not seen. */
  son?: AbortSignal
  kapat: () => void
}

function Bildirim({ mesaj, sure = 4000, son, kapat }: BildirimOzellikleri) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the time runs once, from the first showing
  useEffect(() => {
    if (son?.aborted) {
      kapat()
      return
    }
    const sayac = setTimeout(kapat, sure)
    son?.addEventListener('abort', kapat)
    return () => {
      clearTimeout(sayac)
      son?.removeEventListener('abort', kapat)
    }
  }, [])
  return <div className={son ? s.bildirim : 'yalniz-okuyucu'}>{mesaj}</div>
}
