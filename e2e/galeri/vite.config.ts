import { fileURLToPath } from 'node:url'
import { defineConfig, mergeConfig } from 'vite'
import temel from '../../vite.config.ts'

/** `vite --config e2e/galeri/vite.config.ts`, then open /e2e/galeri/index.html. */
export default mergeConfig(
  temel,
  defineConfig({
    root: fileURLToPath(new URL('../..', import.meta.url)),
    cacheDir: 'node_modules/.vite-galeri',
    server: { port: 5199, strictPort: true },
  }),
)
