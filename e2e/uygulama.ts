import type { Browser, Locator, Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, beforeEach, inject } from 'vitest'
import { bekle } from '#common/core/test/bekle.ts'
import { type StandinSunucu, sunucuBaslat } from '#standin/sunucu.ts'
import type { Dunya } from '#standin/urun/dunya/dunya.ts'
import { ileriAl } from '../scripts/ayni_an.ts'
import { girisYap } from '../scripts/giris_yap.ts'
import { tarayiciAc } from '../scripts/tarayici_ac.ts'
import { yayinla } from './yayin.ts'

let tikla: Locator['click'] | undefined

/**
 * Playwright scrolls in the moment of the click, and not only where it has to. No hand can do that, and the app refuses
 * what comes under the finger unseen. Scrolled to before, it says that it waits, and the click waits, too.
 */
function onceKaydir(page: Page): void {
  const locator: Locator = Object.getPrototypeOf(page.locator('*'))
  tikla ??= locator.click
  locator.click = async function (ayarlar) {
    await this.scrollIntoViewIfNeeded(ayarlar)
    await tikla?.call(this, { scroll: 'none', ...ayarlar })
  }
}

/** The machine's own time, by which its fingers go. */
export const gercekAn = () => Math.round(performance.timeOrigin + performance.now())

/** The running app as one member of staff sees it. */
export class Uygulama {
  sunucu!: StandinSunucu
  page!: Page
  /** What the page wrote to the console or threw. */
  readonly konsol: string[] = []

  async yeniSayfa(browser: Browser): Promise<void> {
    const context = await browser.newContext({
      locale: 'tr-TR',
      timezoneId: 'Europe/Istanbul',
      viewport: { width: 412, height: 892 },
      hasTouch: true,
      baseURL: this.sunucu.adres,
      proxy: { server: this.sunucu.adres, bypass: 'localhost' },
      ignoreHTTPSErrors: true,
    })
    await context.addInitScript(ileriAl, Date.now() - gercekAn())
    this.page = await context.newPage()
    onceKaydir(this.page)
    this.konsol.length = 0
    this.page.on('console', (satir) => this.konsol.push(satir.text()))
    this.page.on('pageerror', (hata) => this.konsol.push(String(hata)))
  }

  /** Opens the app and signs in; with more than one company the caller goes on from the choice. */
  async girisYap(kullanici?: string, sifre?: string): Promise<void> {
    await this.page.goto('/')
    await girisYap(this.page, kullanici, sifre)
  }

  /** Signs in and opens a location of the app. */
  async ac(yol: string, kullanici?: string): Promise<void> {
    await this.girisYap(kullanici)
    await this.page.waitForURL('**/ana-sayfa')
    await this.page.goto(yol)
  }

  /** From now on the servers refuse the user's tokens. */
  oturumuBitir(): void {
    this.sunucu.jetonlar.reddet('urun')
    this.sunucu.jetonlar.reddet('yenileme')
  }

  /** Signs in once the app has asked for it. */
  async yenidenGir(): Promise<void> {
    await this.page.waitForURL('**/giris')
    await girisYap(this.page)
  }

  /** Holds back what is sent to a path until the returned function is called. */
  async beklet(yol: string): Promise<() => void> {
    const { promise, resolve } = Promise.withResolvers<void>()
    await this.page.route(`**${yol}*`, (istek) => promise.then(() => istek.continue()))
    return resolve
  }

  /** Presses a button that asks for a file, and gives it one. */
  async dosyaSec(ad: string, name: string, buffer: Buffer): Promise<void> {
    const [secici] = await Promise.all([this.page.waitForEvent('filechooser'), this.dugme(ad).click()])
    await secici.setFiles({ name, mimeType: '', buffer })
  }

  /** A button on the page that is seen; the covered ones stay in the document. */
  readonly dugme = (ad: string | RegExp): Locator =>
    this.page.getByRole('button', { name: ad, exact: true }).filter({ visible: true })

  /** A text on the page that is seen. */
  readonly yazi = (metin: string | RegExp): Locator =>
    this.page.getByText(metin).filter({ visible: true }).first()

  /** The records of the first company. */
  readonly dunya = (): Dunya => this.sunucu.urun.dunya()

  /** The present location, without what follows a question mark. */
  readonly yol = (): string => new URL(this.page.url()).pathname
}

/**
 * A browser and a server for a file of journeys; each journey starts with fresh records and an empty device, or where
 * the one before has ended (`birSayfa`).
 */
export function uygulamayla({ birSayfa = false } = {}): Uygulama {
  const uygulama = new Uygulama()
  let browser: Browser

  beforeAll(async () => {
    browser = await tarayiciAc()
    uygulama.sunucu = await sunucuBaslat({ onyuz: yayinla(inject('derlenen')) })
    if (birSayfa) await uygulama.yeniSayfa(browser)
  })
  beforeEach(async () => {
    if (!birSayfa) await uygulama.yeniSayfa(browser)
    // Last: a request of the page before may have arrived until now.
    uygulama.sunucu.sifirla()
  })
  afterEach(async () => {
    if (!birSayfa) await uygulama.page.context().close()
  })
  afterAll(async () => {
    // Now and then one of them does not say that it has ended: that is no fault of the app.
    await Promise.race([browser.close().then(() => uygulama.sunucu.durdur()), bekle(10_000)])
  })
  return uygulama
}
