/*
 * Checks the browser's device layer in three parts: the encrypted store, sharing, and the HTTP
 * adapter. The store tests use real IndexedDB and Web Crypto, with a database name of their own
 * each, so no key or entry passes from one to the next. Sharing and HTTP run against replaced
 * browser functions, and the HTTP tests also move the timers by hand.
 */
import axios from 'axios'
import { afterEach, describe, expect, it, vi } from 'vitest'
import { bekle } from '#common/core/test/bekle.ts'
import { WebDepo } from './web_depo.ts'
import { webHttp } from './web_http.ts'
import { webPaylasim } from './web_paylasim.ts'

afterEach(() => vi.restoreAllMocks())

/**
 * Reads a store's raw rows past `WebDepo`, so that a test sees what is really kept. Requests of
 * one transaction finish in the order they were made, so the names are there once the values are.
 */
function hamVeri(ad: string, depo: string): Promise<{ adlar: IDBValidKey[]; degerler: unknown[] }> {
  return new Promise((tamam) => {
    const acilan = indexedDB.open(ad)
    acilan.onsuccess = () => {
      const islem = acilan.result.transaction(depo).objectStore(depo)
      const [adlar, degerler] = [islem.getAllKeys(), islem.getAll()]
      degerler.onsuccess = () => {
        acilan.result.close()
        tamam({ adlar: adlar.result, degerler: degerler.result })
      }
    }
  })
}

describe('the encrypted store of the browser', () => {
  it('keeps texts across restarts, unreadable without its key', async () => {
    await new WebDepo('a').yaz('oturum', 'çok gizli')
    // A second instance has a connection of its own, so the text must come from the database.
    const depo = new WebDepo('a')
    expect(await depo.oku('oturum')).toBe('çok gizli')
    const { degerler } = await hamVeri('a', 'kayitlar')
    const { veri } = degerler[0] as { veri: ArrayBuffer }
    expect(new TextDecoder().decode(veri)).not.toContain('gizli')
    const [sifre] = (await hamVeri('a', 'anahtarlar')).degerler
    // The key was generated as not extractable: it can be used, but exporting it rejects.
    await expect(crypto.subtle.exportKey('raw', sifre as CryptoKey)).rejects.toThrow()
    await depo.sil('oturum')
    expect(await depo.oku('oturum')).toBeUndefined()
  })

  it('agrees on one key when two tabs start at once', async () => {
    const [bir, iki] = [new WebDepo('b'), new WebDepo('b')]
    // Both may find no key and make one. The second `add` then fails, and that store takes the key
    // already there; reading crosswise shows that they share it.
    await Promise.all([bir.yaz('x', '1'), iki.yaz('y', '2')])
    expect([await iki.oku('x'), await bir.oku('y')]).toEqual(['1', '2'])
  })

  it('fails while the browser refuses it, and works afterwards', async () => {
    const depo = new WebDepo('c')
    // Only the first opening fails. The store forgets a failed connection, so the next write opens
    // anew.
    vi.spyOn(indexedDB, 'open').mockImplementationOnce(() => {
      throw new DOMException('', 'SecurityError')
    })
    await expect(depo.yaz('x', '1')).rejects.toThrow()
    await depo.yaz('x', '1')
    expect(await depo.oku('x')).toBe('1')
  })
})

describe('sharing in the browser', () => {
  const indirilen = () => {
    const adlar: string[] = []
    vi.spyOn(HTMLAnchorElement.prototype, 'click').mockImplementation(function (this: HTMLAnchorElement) {
      adlar.push(this.download)
    })
    return adlar
  }
  const paylasma = (sonuc: () => Promise<void>) => {
    Object.assign(navigator, { canShare: () => true, share: sonuc })
  }

  // An `AbortError` means the sheet was closed without sharing, so nothing is downloaded.
  it.each([
    ['AbortError', []],
    ['NotAllowedError', ['a.pdf']],
  ])('after %s downloads %j', async (ad, beklenen) => {
    const adlar = indirilen()
    paylasma(() => Promise.reject(new DOMException('', ad)))
    await webPaylasim.belge(new Uint8Array(1), 'a.pdf')
    expect(adlar).toEqual(beklenen)
  })
})

describe('HTTP in the browser', () => {
  // Each part restarts a wait of 30 + 15 seconds, plus one of grace. Four parts 30 seconds apart
  // take 120 seconds and still arrive; a gap of 50 exceeds 46.
  it.each([
    [30, 'arrives'],
    [50, 'ETIMEDOUT'],
  ])('a document of which a part comes every %d seconds: %s', async (saniye, beklenen) => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
    vi.stubGlobal('fetch', async ({ signal, cache }: Request) => {
      expect(cache).toBe('no-store')
      let kalan = 4
      const govde = new ReadableStream({
        start: (akis) => signal.addEventListener('abort', () => akis.error(signal.reason)),
        async pull(akis) {
          await bekle(saniye * 1000)
          if (signal.aborted) return
          akis.enqueue(new Uint8Array(1))
          kalan -= 1
          if (kalan === 0) akis.close()
        },
      })
      return new Response(govde)
    })
    let sonuc: string | undefined
    axios.get('/belge.pdf', { adapter: webHttp, timeout: 30_000 }).then(
      () => {
        sonuc = 'arrives'
      },
      ({ code }) => {
        sonuc = code
      },
    )
    // Real frames between the steps let promises and the stream catch up with the faked timers.
    while (!sonuc) {
      await new Promise(requestAnimationFrame)
      vi.advanceTimersByTime(5000)
    }
    expect(sonuc).toBe(beklenen)
    vi.useRealTimers()
    vi.unstubAllGlobals()
  })

  it('an answer that came while the page was asleep is read, though its time is over', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
    const cevap = Promise.withResolvers<Response>()
    const fetch = vi.fn(({ signal }: Request) => {
      signal.addEventListener('abort', () => cevap.reject(signal.reason))
      return cevap.promise
    })
    vi.stubGlobal('fetch', fetch)
    const istek = axios.get('/api/X', { adapter: webHttp, timeout: 30_000 })
    // The adapter sets its timer before it sends, so from here on there is one to advance.
    while (fetch.mock.calls.length === 0) await new Promise(requestAnimationFrame)
    // Exactly 30,000 + 15,000: the wait ends, but the abort is still 1,000 ms away.
    vi.advanceTimersByTime(45_000)
    cevap.resolve(new Response('Kaydedildi'))
    expect((await istek).data).toBe('Kaydedildi')
    vi.useRealTimers()
    vi.unstubAllGlobals()
  })
})
