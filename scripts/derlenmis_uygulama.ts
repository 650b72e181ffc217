import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import type { Browser } from 'playwright-core'
import { klasorOnyuzu } from '../standin/http/onyuz.ts'
import { onyuzDerle } from '../standin/onyuz/vite.ts'
import { type StandinSunucu, sunucuBaslat } from '../standin/sunucu.ts'
import { tarayiciAc } from './tarayici_ac.ts'

interface DerlenmisUygulama {
  sunucu: StandinSunucu
  browser: Browser
  /** Ends both, and removes what was built. */
  kapat: () => Promise<void>
}

/** The production code, served by the stand-in, with a browser to measure it in. */
export async function derlenmisUygulama({ buyuk = false } = {}): Promise<DerlenmisUygulama> {
  const klasor = await mkdtemp(join(tmpdir(), 'olcum-'))
  await onyuzDerle(klasor)
  const sunucu = await sunucuBaslat({ onyuz: klasorOnyuzu(klasor), buyuk })
  const browser = await tarayiciAc()
  return {
    sunucu,
    browser,
    async kapat() {
      await browser.close()
      await sunucu.durdur()
      await rm(klasor, { recursive: true })
    },
  }
}
