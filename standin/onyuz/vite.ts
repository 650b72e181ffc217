import { fileURLToPath } from 'node:url'
import { build, createServer, type InlineConfig, type Plugin } from 'vite'
import type { Onyuz } from '../http/onyuz.ts'
import { uygulamaKimligi, webTabani } from '../uygulama.ts'

const kok = fileURLToPath(new URL('../..', import.meta.url))

/** The product's own page with one difference: it starts through `main.ts` here, which brings the transport. */
const standinGirisi: Plugin = {
  name: 'standin-girisi',
  transformIndexHtml: {
    order: 'pre',
    handler: (html) => html.replace('/product/main.tsx', '/standin/onyuz/main.ts'),
  },
}

const ortak: InlineConfig = {
  root: kok,
  configFile: `${kok}/vite.config.ts`,
  plugins: [standinGirisi],
  // Tests use the default one at the same time, with other settings.
  cacheDir: `${kok}/node_modules/.vite-standin`,
  // Whatever is set here is meant for a real build.
  define: {
    'import.meta.env.MASTER_BASE_URL': '""',
    'import.meta.env.VY_BASE_URL': '""',
    'import.meta.env.VY_MESAJ_BASE_URL': '""',
    'import.meta.env.VY_APP_ID': JSON.stringify(uygulamaKimligi),
    'import.meta.env.VY_WEB_BASE_URL': JSON.stringify(webTabani),
  },
}

/** The app as it is being written, reloading on every change. */
export const gelistirmeOnyuzu: Onyuz = async (http) => {
  const vite = await createServer({ ...ortak, server: { middlewareMode: true, ws: { server: http } } })
  http.once('close', () => void vite.close())
  return vite.middlewares
}

/** Builds the app as for production, but for the stand-in servers. */
export async function onyuzDerle(klasor: string): Promise<void> {
  await build({ ...ortak, logLevel: 'warn', build: { outDir: klasor, emptyOutDir: true } })
}
