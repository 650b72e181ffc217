import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'

const adlar = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'chrome']

/** Finds a Chromium: the one in CHROME_PATH, else the first on PATH. Plain JavaScript, for any Node. */
export function tarayiciYolu() {
  const secilen = process.env.CHROME_PATH
  if (secilen) return secilen
  for (const klasor of (process.env.PATH || '').split(delimiter))
    for (const ad of adlar) {
      const yol = join(klasor, ad)
      if (existsSync(yol)) return yol
    }
  return undefined
}
