import react from '@vitejs/plugin-react'
import { defineConfig, type Plugin } from 'vite'
import { ayarDenetimi } from './scripts/ayar_denetimi.ts'
import { icerikGuvenligi } from './scripts/icerik_guvenligi.ts'

/** The oldest WebView the app promises to run in; the Android project checks the same number. */
const enEskiMotor = 123

/** An older engine would show an empty page, and the Android project cannot tell the age of every maker's WebView. */
const eskiMotorSayfasi: Plugin = {
  name: 'eski-motor-sayfasi',
  apply: 'build',
  transformIndexHtml: () => {
    const eski = `/Chrome\\/(\\d+)/.test(navigator.userAgent) && RegExp.$1 < ${enEskiMotor}`
    return [{ tag: 'script', children: `if (${eski}) location.replace('/eski_webview.html')` }]
  },
}

/** Nearly all of the first script runs at once: this has the engine compile it whole, beside the main thread. */
const onDerleme: Plugin = {
  name: 'on-derleme',
  generateBundle: {
    order: 'post',
    handler(_, dosyalar) {
      for (const dosya of Object.values(dosyalar))
        if (dosya.type === 'chunk') dosya.code = `//# allFunctionsCalledOnLoad\n${dosya.code}`
    },
  },
}

/** While developing and in tests, a provider is called in error messages what its constant is called. */
const saglayiciAdlari: Plugin = {
  name: 'saglayici-adlari',
  apply: 'serve',
  transform(kod, dosya) {
    if (!/\.tsx?$/.test(dosya) || dosya.includes('/node_modules/')) return undefined
    const adlar = [...kod.matchAll(/^(?:export )?const (\w+Provider)\b/gm)].map(([, ad]) => ad)
    const satirlar = adlar.map((ad) => `\nObject.defineProperty(${ad}, 'name', { value: '${ad}' })`)
    return satirlar.length > 0 ? { code: kod + satirlar.join(''), map: null } : undefined
  },
}

/**
 * The code that several screens share, in one file. By itself the bundler makes one for each set of screens, and
 * a phone takes longer for sixty small files than for a large one. What starts the app stays together, and so does
 * all that the home page adds to it. Only React, two thirds of the start, is compiled beside the rest, and stays on
 * the phone when the app is renewed.
 */
const dosyalar = [
  { name: 'react', test: /node_modules\/(react|react-dom|scheduler)\//, priority: 3 },
  { name: 'ilk', tags: ['$initial' as const], includeDependenciesRecursively: true, priority: 2 },
  {
    name: 'ana',
    test: /product\/app\/rota_tablosu\.tsx$/,
    includeDependenciesRecursively: true,
    priority: 1,
  },
  { name: 'ortak', minShareCount: 3 },
]

export default defineConfig({
  plugins: [react(), saglayiciAdlari, ayarDenetimi(), eskiMotorSayfasi, icerikGuvenligi(), onDerleme],
  // Build-time settings: MASTER_BASE_URL, VY_BASE_URL, VY_WEB_BASE_URL, VY_MESAJ_BASE_URL, VY_APP_ID.
  envPrefix: ['MASTER_BASE_URL', 'VY_'],
  // Found only when the scanner or a menu opens, and the page would be loaded anew then.
  optimizeDeps: { include: ['zxing-wasm/reader', 'react-aria-components/Menu'] },
  server: { watch: { ignored: ['**/dist*/**', '**/android/**'] } },
  build: {
    target: `chrome${enEskiMotor}`,
    assetsInlineLimit: 2048,
    modulePreload: { polyfill: false },
    rolldownOptions: {
      output: { codeSplitting: { includeDependenciesRecursively: false, groups: dosyalar } },
    },
  },
})
