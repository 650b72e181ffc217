import { baslat } from '#product/app/baslat.tsx'
import { routerProvider } from '#product/app/router.ts'
import { standinAdapter } from './adapter.ts'

declare global {
  /** Opens a location as the app itself does, without loading the page anew: for measuring. */
  var git: (konum: string) => void
}

baslat(standinAdapter).then((container) => {
  globalThis.git = (konum) => container.read(routerProvider).go(konum)
})
