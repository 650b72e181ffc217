import type { CDPSession, Page } from 'playwright-core'

interface Iz {
  name: string
  pid: number
  tid: number
  /** Processor time in microseconds: what others do on this machine does not count. */
  tdur?: number
  args: { name?: string }
}

/** The processor time, in ms, of each task of the page while it does something. No other page may be open. */
export async function gorevSureleri(cdp: CDPSession, is: () => Promise<unknown>): Promise<number[]> {
  const izler: Iz[] = []
  const topla = ({ value }: { value: object[] }) => void izler.push(...(value as Iz[]))
  cdp.on('Tracing.dataCollected', topla)
  const traceConfig = { includedCategories: ['toplevel', '__metadata'] }
  await cdp.send('Tracing.start', { transferMode: 'ReportEvents', traceConfig })
  await is()
  const bitti = new Promise((tamam) => cdp.once('Tracing.tracingComplete', tamam))
  await cdp.send('Tracing.end')
  await bitti
  cdp.off('Tracing.dataCollected', topla)
  const sayfa = new Set(
    izler.filter(({ args }) => args.name === 'CrRendererMain').map(({ pid, tid }) => `${pid}/${tid}`),
  )
  return izler
    .filter(({ name, pid, tid }) => /RunTask/.test(name) && sayfa.has(`${pid}/${tid}`))
    .map(({ tdur = 0 }) => tdur / 1000)
}

/** The longest of these tasks, until the page has come to rest again. */
export async function enUzunGorev(
  page: Page,
  cdp: CDPSession,
  is: () => Promise<unknown>,
  dinlenme = 1200,
): Promise<number> {
  const sureler = await gorevSureleri(cdp, async () => {
    await is()
    await page.waitForTimeout(dinlenme)
  })
  return Math.max(...sureler)
}
