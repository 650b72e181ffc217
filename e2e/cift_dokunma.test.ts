import type { Browser, CDPSession, Request } from 'playwright-core'
import { afterAll, beforeAll, expect, inject, test } from 'vitest'
import { sunucuBaslat } from '#standin/sunucu.ts'
import type { Dunya } from '#standin/urun/dunya/dunya.ts'
import { tarayiciAc } from '../scripts/tarayici_ac.ts'
import { butunEkranlar } from './butun_ekranlar.ts'
import { gercekAn, Uygulama } from './uygulama.ts'
import { yayinla } from './yayin.ts'

/** Between the two taps, as slow hands do it. */
const ara = 300
/** So many screens are tried at a time. */
const eller = 4

interface Hedef {
  /** The same for what is the same control, on whatever screen. */
  anahtar: string
  x: number
  y: number
  /** One row of many. */
  satir: boolean
  /** A text can be typed into it. */
  yazilir: boolean
}

/** What can be tapped now, and how many sheets, dialogs and menus lie over the page. */
function gorunenler(): { hedefler: Hedef[]; katman: number } {
  const secici =
    'button:enabled, a[href], label, input:enabled, textarea:enabled, [role=menuitem]:not([aria-disabled=true])'
  const yol = (oge: Element | null, kalan: number): string =>
    oge && kalan > 0 ? `${yol(oge.parentElement, kalan - 1)}/${oge.getAttribute('class') ?? ''}` : ''
  const ogeler = [...document.querySelectorAll(secici)].flatMap((oge) => {
    const { left, top, width, height } = oge.getBoundingClientRect()
    const [x, y] = [left + width / 2, top + height / 2]
    const ustteki = document.elementFromPoint(x, y)?.closest(secici)
    return ustteki === oge ? [{ oge, x, y, yer: yol(oge, 6) }] : []
  })
  const adetler = Map.groupBy(ogeler, ({ yer }) => yer)
  const hedefler = ogeler.map(({ oge, x, y, yer }) => {
    // Without what follows from the record: a number, a time, a name behind a label.
    const ad = (oge.ariaLabel || oge.textContent || '').replace(/[^\p{L}]*\d.*/u, '').slice(0, 12)
    const secenek = oge.matches('[aria-pressed], [aria-selected], [aria-current], nav > *')
    const satir = adetler.get(yer)!.length > (secenek ? 1 : 4)
    const alan = oge.matches('input, textarea') ? oge : oge.querySelector('input:not([type]), textarea')
    const yazilir =
      alan !== null && !/\bara/i.test(`${ad} ${alan.ariaLabel} ${alan.getAttribute('placeholder')}`)
    return { anahtar: satir ? yer : `${yer} ${ad}`, x, y, satir, yazilir }
  })
  const katman = document.querySelectorAll('[role=dialog], [role=alertdialog], [role=menu]').length
  return { hedefler, katman }
}

/** How many records of each kind were added, removed and changed. */
function fark(once: Kayitlar, sonra: Kayitlar): string[] {
  return Object.entries(sonra).flatMap(([ad, kayitlar]) => {
    const eskiler = once[ad]!
    const eklenen = [...kayitlar.keys()].filter((id) => !eskiler.has(id)).length
    const silinen = [...eskiler.keys()].filter((id) => !kayitlar.has(id)).length
    const degisen = [...kayitlar].filter(([id, deger]) => eskiler.has(id) && eskiler.get(id) !== deger).length
    return eklenen + silinen + degisen > 0 ? [`${ad} +${eklenen} -${silinen} ~${degisen}`] : []
  })
}

type Kayitlar = Record<string, Map<unknown, string>>

function kayitlari(dunya: Dunya): Kayitlar {
  const satir = (kayit: unknown) =>
    kayit && typeof kayit === 'object'
      ? Object.values(kayit)
          .filter((deger) => typeof deger !== 'object')
          .join('|')
      : String(kayit)
  return Object.fromEntries(
    Object.entries(dunya).flatMap(([ad, deger]) => {
      if (Array.isArray(deger)) return [[ad, new Map(deger.map((kayit) => [kayit.id, satir(kayit)]))]]
      if (deger instanceof Map || deger instanceof Set)
        return [[ad, new Map([...deger.keys()].map((anahtar) => [anahtar, '']))]]
      return []
    }),
  )
}

/** A user who taps everything twice. */
class Parmak {
  readonly u = new Uygulama()
  #cdp!: CDPSession
  readonly #bekleyenler = new Set<Request>()

  async basla(browser: Browser): Promise<void> {
    this.u.sunucu = await sunucuBaslat({ onyuz: yayinla(inject('derlenen')) })
    await this.u.yeniSayfa(browser)
    await this.u.page.setViewportSize({ width: 412, height: 1000 })
    await this.u.page.emulateMedia({ reducedMotion: 'reduce' })
    // Telephone and WhatsApp would take the finger away from the app.
    await this.u.page.addInitScript(() => {
      HTMLAnchorElement.prototype.click = () => {}
    })
    this.u.page.on('request', (istek) => this.#bekleyenler.add(istek))
    this.u.page.on('requestfinished', (istek) => this.#bekleyenler.delete(istek))
    this.u.page.on('requestfailed', (istek) => this.#bekleyenler.delete(istek))
    this.#cdp = await this.u.page.context().newCDPSession(this.u.page)
    await this.#gir()
  }

  async #gir(): Promise<void> {
    await this.u.girisYap('mudur')
    await this.u.dugme(new RegExp(`^${this.#firma.ad}`)).click()
    await this.u.page.waitForURL('**/ana-sayfa')
  }

  get dunya(): Dunya {
    return this.u.sunucu.urun.dunya(this.#firma.id)
  }

  /** Its house is small, and soon built anew. */
  get #firma() {
    return this.u.sunucu.merkez.firmalar[1]!
  }

  async ac(yol: string): Promise<void> {
    this.#bekleyenler.clear()
    await this.u.page.goto(yol)
    await this.u.page.locator('button').filter({ visible: true }).first().waitFor()
    await this.#durul()
    if (this.u.yol() !== '/giris') return
    await this.#gir()
    await this.ac(yol)
  }

  /** The back key. */
  async geri(): Promise<void> {
    await this.u.page.goBack()
    await this.#durul()
  }

  async dokun({ x, y, yazilir }: Hedef, kez: number): Promise<void> {
    // The moments are sent along. So the second tap finds all that the first one brought, however long that took.
    // The browser does not survive a finger that was there before its page.
    const dogum = await this.u.page.evaluate(() => performance.timeOrigin).catch(() => 0)
    await this.u.page.waitForTimeout(Math.max(0, dogum + ara + 1 - gercekAn()))
    const ilk = gercekAn() - ara
    for (let i = 0; i < 2; i += 1) {
      if (i < kez) {
        await this.#gonder('touchStart', [{ x, y }], ilk + i * ara)
        await this.#gonder('touchEnd', [], ilk + i * ara + 50)
      }
      // A single tap is given as much time.
      await this.#durul()
    }
    if (yazilir) await this.u.page.keyboard.type('1')
  }

  #gonder = async (type: 'touchStart' | 'touchEnd', touchPoints: { x: number; y: number }[], an: number) => {
    try {
      await this.#cdp.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: an / 1000 })
    } catch (hata) {
      // The page under the finger went away meanwhile.
      if (!String(hata).includes('Internal error')) throw hata
    }
  }

  /** Until the page asks the servers for nothing more, and has drawn what they said. Some requests never end. */
  async #durul(): Promise<void> {
    const cizildi = () =>
      new Promise((bitti) => requestAnimationFrame(() => requestIdleCallback(bitti, { timeout: 200 })))
    for (let sakin = 0, tur = 0; sakin < 2 && tur < 100; tur += 1) {
      // A document that is being left does not answer.
      await this.u.page.evaluate(cizildi).catch(() => {})
      sakin = this.#bekleyenler.size > 0 ? 0 : sakin + 1
    }
  }

  readonly gorunenler = () => this.u.page.evaluate(gorunenler)
}

let browser: Browser
const parmaklar = Array.from({ length: eller }, () => new Parmak())

beforeAll(async () => {
  browser = await tarayiciAc()
  await Promise.all(parmaklar.map((parmak) => parmak.basla(browser)))
})
afterAll(async () => {
  await browser.close()
  await Promise.all(parmaklar.map(({ u }) => u.sunucu.durdur()))
})

test('whoever taps everything twice stores no more than whoever taps it once', async () => {
  const ekranlar = butunEkranlar(parmaklar[0]!.dunya)
  const denenen = new Set<string>()
  const yanlislar: string[] = []

  /** What the same taps store in a fresh house, each made once or twice. */
  const yeniden = async (parmak: Parmak, ekran: string, adimlar: readonly Hedef[], kez: number) => {
    parmak.u.sunucu.sifirla()
    await parmak.ac(ekran)
    const once = kayitlari(parmak.dunya)
    for (const adim of adimlar) {
      const { hedefler } = await parmak.gorunenler()
      await parmak.dokun(hedefler.find(({ anahtar }) => anahtar === adim.anahtar) ?? adim, kez)
    }
    return fark(once, kayitlari(parmak.dunya))
  }

  const dene = async (parmak: Parmak, ekran: string) => {
    let adimlar: Hedef[] = []
    let acanlar: string[] = []
    let bosuna = 0
    let gorunen!: Awaited<ReturnType<typeof parmak.gorunenler>>
    const bastan = async () => {
      await parmak.ac(ekran)
      gorunen = await parmak.gorunenler()
      adimlar = []
      acanlar = []
    }
    await bastan()
    const yol = parmak.u.yol()
    for (;;) {
      const { hedefler, katman } = gorunen
      const yeniler = hedefler.filter(({ anahtar }) => !denenen.has(anahtar))
      bosuna = yeniler.length > 0 ? 0 : bosuna + 1
      if ((yeniler.length === 0 && katman === 0) || bosuna > 3) return
      // A choice that is known already is made again: what comes after it may be new.
      const hedef = yeniler[0] ?? hedefler.find(({ satir }) => satir)
      if (!hedef) {
        await bastan()
        continue
      }
      denenen.add(hedef.anahtar)
      const once = kayitlari(parmak.dunya)
      await parmak.dokun(hedef, 2)
      adimlar.push(hedef)
      const olan = fark(once, kayitlari(parmak.dunya))
      const gitti = parmak.u.yol() !== yol
      if (gitti && katman === 0 && olan.length === 0) {
        // What led away is forgotten with the way back, which is quicker than to open the page again.
        await parmak.geri()
        adimlar.pop()
        gorunen = await parmak.gorunenler()
        if (parmak.u.yol() !== yol || gorunen.katman > 0) await bastan()
        continue
      }
      gorunen = await parmak.gorunenler()
      const kalan = gitti ? 0 : gorunen.katman
      // What it held besides is tried the next time it is open.
      if (kalan < katman && yeniler.length > 1) for (const acan of acanlar) denenen.delete(acan)
      acanlar = kalan > katman ? [...acanlar, hedef.anahtar] : acanlar.slice(0, kalan)
      if (olan.length > 0) {
        const beklenen = await yeniden(parmak, ekran, adimlar, 1)
        // What differs may also have come late from an earlier tap: it has to differ again.
        const ayni = beklenen.join() === olan.join()
        const yine = ayni ? beklenen : await yeniden(parmak, ekran, adimlar, 2)
        if (beklenen.join() !== yine.join())
          yanlislar.push(
            `${ekran} ${adimlar.map(({ anahtar }) => anahtar.split(' ').at(-1))}: ${yine}, not ${beklenen}`,
          )
        parmak.u.sunucu.sifirla()
      }
      if (gitti || olan.length > 0) await bastan()
    }
  }
  await Promise.all(
    parmaklar.map(async (parmak) => {
      for (let ekran = ekranlar.shift(); ekran !== undefined; ekran = ekranlar.shift())
        await dene(parmak, ekran)
    }),
  )
  expect(yanlislar).toEqual([])
}, 600_000)
