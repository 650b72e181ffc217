import { flushSync } from 'react-dom'
import type { OturumDurumu } from '#common/core/auth/oturum_durumu.ts'
import { oturumNesliProvider } from '#common/core/auth/oturum_nesli.ts'
import { oturumAnahtariProvider, oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'
import { Router } from '#common/platform/gezinme/router.ts'
import { girisRotalari } from './giris_rotalari.tsx'
import { sayfalarProvider } from './sayfalar.ts'

const yerler = { yukleniyor: '/', yok: '/giris' }

/** Where a location leads in this state of the session. */
export function yonlendir(konum: string, oturum: OturumDurumu['tur']): string | undefined {
  const yol = konum.split('?', 1)[0] ?? konum
  // The stock cards have moved; older links still name their former place.
  if (/^\/finans\/stoklar(\/|$)/.test(yol)) return konum.replace('/finans/stoklar', '/kart/stok')
  if (oturum !== 'acik') return yerler[oturum]
  return yol === '/' || yol === '/giris' ? '/ana-sayfa' : undefined
}

/** A router for every session: nothing that was open outlives a change of user or company. */
class RouterNotifier extends Notifier<Router> {
  /** The page that was asked for. It waits until the stored session is read, and then counts once. */
  #baslangic = location.pathname + location.search

  override build(): Router {
    const { ref } = this
    const oturum = ref.watch(oturumAnahtariProvider)
    ref.watch(oturumNesliProvider)
    const sayfalar = oturum === undefined ? undefined : ref.watch(sayfalarProvider).value
    // An open session is still on its way until its pages are there.
    const durum = () => {
      const { tur } = ref.read(oturumProvider)
      return tur === 'acik' && !sayfalar ? 'yukleniyor' : tur
    }
    const router = new Router({
      routes: sayfalar?.rotaTablosu ?? girisRotalari(this.#baslangic),
      initial: this.#baslangic,
      redirect: (konum) => yonlendir(konum, durum()),
      unknown: sayfalar?.bilinmeyenSayfa,
    })
    if (durum() !== 'yukleniyor') this.#baslangic = '/'
    ref.listen(oturumProvider, ({ tur }) => {
      if (tur === 'yok') this.#baslangic = '/'
      if (ref.mounted) router.refresh()
      // Another session has begun, or none. Pages that were still there would ask the server for all their data again.
      else flushSync(() => router.clear())
    })
    ref.onDispose(() => router.dispose())
    return router
  }
}

export const routerProvider = notifierProvider(() => new RouterNotifier())
