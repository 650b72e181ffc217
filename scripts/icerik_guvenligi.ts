import { createHash } from 'node:crypto'
import type { Plugin } from 'vite'

/** The one style sheet that a library adds by itself: `react-aria` keeps a double tap on a button from zooming. */
const dokunmaKurali = `@layer {
  [data-react-aria-pressable] {
    touch-action: pan-x pan-y pinch-zoom;
  }
}`

const ozet = (metin: string) => `'sha256-${createHash('sha256').update(metin).digest('base64')}'`

/**
 * Lets the page load nothing but the app's own files and talk to nobody but its servers. On Android requests
 * leave outside the page, so there not even the servers are needed. While developing, Vite's own scripts and
 * styles stand inline in the page.
 */
export function icerikGuvenligi(): Plugin {
  let adresler: string[] = []
  return {
    name: 'icerik-guvenligi',
    configResolved({ env }) {
      adresler = [env.MASTER_BASE_URL, env.VY_BASE_URL].filter(Boolean)
    },
    transformIndexHtml(html, { server }) {
      // The component tests bring a page of their own.
      if (server && process.env.VITEST) return []
      const sunucular = adresler.map((adres) => new URL(adres).origin)
      const satirIci = [...html.matchAll(/<script>(.*?)<\/script>/gs)].map(([, betik]) =>
        ozet(betik as string),
      )
      const ilke = {
        'default-src': ["'none'"],
        'script-src': ["'self'", "'wasm-unsafe-eval'", ...(server ? ["'unsafe-inline'"] : satirIci)],
        'style-src': ["'self'", server ? "'unsafe-inline'" : ozet(dokunmaKurali)],
        'img-src': ["'self'", 'data:', 'blob:'],
        'font-src': ["'self'"],
        'media-src': ["'self'", 'data:'],
        'worker-src': ["'self'"],
        'connect-src': ["'self'", ...sunucular, ...(server ? ['ws:'] : [])],
        'base-uri': ["'none'"],
        'form-action': ["'none'"],
      }
      const content = Object.entries(ilke)
        .map(([ad, kaynaklar]) => [ad, ...kaynaklar].join(' '))
        .join('; ')
      return [
        {
          tag: 'meta',
          attrs: { 'http-equiv': 'Content-Security-Policy', content },
          injectTo: 'head-prepend',
        },
      ]
    },
  }
}
