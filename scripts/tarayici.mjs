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

/**
 * Every window loads two pages for the suggestions under its address bar, which take as much of the processor as the
 * app. This list replaces the driver's own; what tests could notice of that one is repeated.
 */
export const sadePencere = `--disable-features=${[
  'WebUIOmniboxPopup',
  'WebUIOmniboxAimPopup',
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'DestroyProfileOnBrowserClose',
  'PaintHolding',
].join()}`
