import { useEffect, useEffectEvent, useMemo } from 'react'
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
  return {
    goster(mesaj, sure = 4000) {
      sonuncu.abort()
      const bu = new AbortController()
      sonuncu = bu
      const ciz = (kapat: () => void) => <Bildirim mesaj={mesaj} sure={sure} son={bu.signal} kapat={kapat} />
      void overlays.open<void>(ciz, { modal: false })
      return () => bu.abort()
    },
    duyur: (mesaj) =>
      void overlays.open<void>((kapat) => <Duyuru mesaj={mesaj} kapat={kapat} />, { modal: false }),
    gizle: () => sonuncu.abort(),
  }
}

export function useKisaBildirim(): KisaBildirim {
  const overlays = useOverlays()
  return useMemo(() => kisaBildirim(overlays), [overlays])
}

interface BildirimOzellikleri {
  mesaj: string
  sure: number
  son: AbortSignal
  kapat: () => void
}

function Bildirim({ mesaj, sure, son, kapat }: BildirimOzellikleri) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the time runs once, from the first showing
  useEffect(() => {
    if (son.aborted) {
      kapat()
      return
    }
    const sayac = setTimeout(kapat, sure)
    son.addEventListener('abort', kapat)
    return () => {
      clearTimeout(sayac)
      son.removeEventListener('abort', kapat)
    }
  }, [])
  return <div className={s.bildirim}>{mesaj}</div>
}

function Duyuru({ mesaj, kapat }: Pick<BildirimOzellikleri, 'mesaj' | 'kapat'>) {
  const bitir = useEffectEvent(kapat)
  useEffect(() => {
    const sayac = setTimeout(() => bitir(), 4000)
    return () => clearTimeout(sayac)
  }, [])
  return <div className="yalniz-okuyucu">{mesaj}</div>
}
