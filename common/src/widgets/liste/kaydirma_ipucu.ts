import { useEffect, useRef } from 'react'
import { cihazTercihleriProvider } from '#common/core/veri/cihaz_tercihleri.ts'
import { useContainer } from '#common/platform/durum/react.ts'

const tercih = 'kaydirma_ipucu_goruldu'
const sure = 900

/**
 * Moves a row aside and back, once per device, to show that rows can be slid.
 * Returns what a drag calls: from then on the hint leaves the row alone.
 */
export function useKaydirmaIpucu(istenen: boolean, yer: number, git: (yer: number) => void): () => void {
  const container = useContainer()
  const birak = useRef(() => {})
  // biome-ignore lint/correctness/useExhaustiveDependencies: tried once for each row
  useEffect(() => {
    if (!istenen) return
    const biten = new AbortController()
    let donus: ReturnType<typeof setTimeout>
    birak.current = () => {
      biten.abort()
      clearTimeout(donus)
    }
    const goster = async () => {
      const tercihler = container.read(cihazTercihleriProvider)
      if ((await tercihler.oku(tercih)) || biten.signal.aborted) return
      // Written first: whichever list shows the hint, it is shown once.
      await tercihler.yaz(tercih, '1')
      if (biten.signal.aborted) return
      git(yer)
      donus = setTimeout(() => git(0), sure)
    }
    const cerceve = requestAnimationFrame(goster)
    return () => {
      cancelAnimationFrame(cerceve)
      birak.current()
    }
  }, [])
  return () => birak.current()
}
