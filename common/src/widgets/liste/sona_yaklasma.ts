import { type RefObject, useEffect, useEffectEvent } from 'react'
import { afterPaint } from '#common/platform/after_paint.ts'

const yakin = 300

/**
 * Calls back while the end of the scrolling area is near: at every scroll, and after every change of size or
 * content, since nothing scrolls where the content does not fill the area.
 */
export function useSonaYaklasma(
  alan: RefObject<HTMLElement | null>,
  icerik: RefObject<HTMLElement | null>,
  sonaYaklasinca: (() => void) | undefined,
): void {
  const bak = useEffectEvent(() => {
    const kutu = alan.current
    // What is hidden has no height; it is not at its end.
    if (!kutu || !sonaYaklasinca || !icerik.current?.clientHeight) return
    if (kutu.scrollHeight - kutu.clientHeight - kutu.scrollTop < yakin) sonaYaklasinca()
  })
  const varMi = sonaYaklasinca !== undefined

  useEffect(() => (varMi ? afterPaint(() => bak()) : undefined))

  useEffect(() => {
    const kutu = alan.current
    if (!kutu || !varMi) return
    const yokla = () => bak()
    kutu.addEventListener('scroll', yokla, { passive: true })
    // Asked afterwards: more rows change the sizes that are being reported.
    const olcer = new ResizeObserver(() => void afterPaint(yokla))
    olcer.observe(kutu)
    if (icerik.current) olcer.observe(icerik.current)
    return () => {
      kutu.removeEventListener('scroll', yokla)
      olcer.disconnect()
    }
  }, [alan, icerik, varMi])
}
