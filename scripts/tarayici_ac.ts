import { type Browser, chromium } from 'playwright-core'
import { sadePencere, tarayiciYolu } from './tarayici.mjs'

/** A Chromium that does nothing but show the pages it is given. */
export function tarayiciAc(): Promise<Browser> {
  return chromium.launch({ executablePath: tarayiciYolu(), args: [sadePencere] })
}
