import type { Browser, Locator, Page } from 'playwright-core'
import { afterAll, afterEach, beforeAll, beforeEach, inject } from 'vitest'
import { klasorOnyuzu } from '#standin/http/onyuz.ts'
import { ornekSifre } from '#standin/merkez/kullanicilar.ts'
import { type StandinSunucu, sunucuBaslat } from '#standin/sunucu.ts'
import { tarayiciAc } from '../scripts/tarayici_ac.ts'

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
    })
    this.page = await context.newPage()
    this.konsol.length = 0
    this.page.on('console', (satir) => this.konsol.push(satir.text()))
    this.page.on('pageerror', (hata) => this.konsol.push(String(hata)))
  }

  /** Opens the app and signs in; with more than one company the caller goes on from the choice. */
  async girisYap(kullanici = 'resepsiyon', sifre = ornekSifre): Promise<void> {
    await this.page.goto('/')
    await this.page.getByLabel('Kullanıcı Adı').fill(kullanici)
    await this.page.getByRole('textbox', { name: 'Şifre' }).fill(sifre)
    await this.page.getByRole('button', { name: 'Giriş Yap' }).click()
  }

  /** Signs in and opens a location of the app. */
  async ac(yol: string, kullanici?: string): Promise<void> {
    await this.girisYap(kullanici)
    await this.page.waitForURL('**/ana-sayfa')
    await this.page.goto(yol)
  }

  /** Holds back what is sent to a path until the returned function is called. */
  async beklet(yol: string): Promise<() => void> {
    const { promise, resolve } = Promise.withResolvers<void>()
    await this.page.route(`**${yol}*`, (istek) => promise.then(() => istek.continue()))
    return resolve
  }

  /** A button on the page that is seen; the covered ones stay in the document. */
  readonly dugme = (ad: string | RegExp): Locator =>
    this.page.getByRole('button', { name: ad, exact: true }).filter({ visible: true })

  /** The present location, without what follows a question mark. */
  readonly yol = (): string => new URL(this.page.url()).pathname
}

/** A browser and a server for a file of journeys; each journey starts with fresh records and an empty device. */
export function uygulamayla(klasor = inject('derlenen')): Uygulama {
  const uygulama = new Uygulama()
  let browser: Browser

  beforeAll(async () => {
    browser = await tarayiciAc()
    uygulama.sunucu = await sunucuBaslat({ onyuz: klasorOnyuzu(klasor) })
  })
  beforeEach(async () => {
    uygulama.sunucu.sifirla()
    await uygulama.yeniSayfa(browser)
  })
  afterEach(() => uygulama.page.context().close())
  afterAll(async () => {
    await browser.close()
    await uygulama.sunucu.durdur()
  })
  return uygulama
}
