import { useEffect, useLayoutEffect } from 'react'
import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import { hataMesaji } from '#common/core/errors/hataya.ts'
import { gunuIzle } from '#common/core/veri/simdiki_an.ts'
import { sayfalariIzle, tazele } from '#common/core/veri/tazelik.ts'
import { temaSecenegiProvider } from '#common/ekranlar/profil/tema_secenegi.ts'
import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { bindHistory } from '#common/platform/gezinme/browser_history.ts'
import { onOutdated } from '#common/platform/gezinme/load_code.ts'
import type { Router } from '#common/platform/gezinme/router.ts'
import { RouterView } from '#common/platform/gezinme/router_view.tsx'
import { temaUygula } from '#common/theme/tema.ts'
import { OturumSuresiCercevesi } from '#common/widgets/sayfa/oturum_suresi_cercevesi.tsx'
import { HataDurum } from '#common/widgets/temel/hata_durum.tsx'
import { pencereyiIzle } from '#common/widgets/temel/klavye.ts'
import { NorvaBekliyor } from '#common/widgets/temel/norva_bekliyor.tsx'
import { routerProvider } from './router.ts'

const states = {
  busy: <NorvaBekliyor />,
  failed: (hata: unknown, tekrar: () => void) => <HataDurum mesaj={hataMesaji(hata)} tekrar={tekrar} />,
}

export function Uygulama() {
  const container = useContainer()
  const router = useWatch(routerProvider)
  const { geriTusu, pencere, yasamDongusu } = useWatch(cihazProvider)
  useLayoutEffect(() => pencereyiIzle(pencere), [pencere])
  useEffect(() => {
    const geri = () => geriGit(router)
    return geriTusu ? geriTusu.dinle(geri) : bindHistory(router, geri)
  }, [geriTusu, router])
  useEffect(() => sayfalariIzle(router, container, yasamDongusu), [router, container, yasamDongusu])
  const oturum = useWatch(oturumAnahtariProvider)
  useEffect(() => (oturum ? gunuIzle(container) : undefined), [container, oturum])
  useEffect(() => {
    // What failed meanwhile is put right without a tap.
    const baglandi = () => tazele(container)
    window.addEventListener('online', baglandi)
    return () => window.removeEventListener('online', baglandi)
  }, [container])
  useEffect(() => bitisiIzle(router), [router])
  useTema()
  return (
    <OturumSuresiCercevesi>
      <RouterView router={router} states={states} />
    </OturumSuresiCercevesi>
  )
}

/** Asks, in the browser's own words, before the app ends with something typed in it. Returns the end of it. */
function bitisiIzle(router: Router): () => void {
  const son = new AbortController()
  const sor = (olay: BeforeUnloadEvent) => !router.free && olay.preventDefault()
  addEventListener('beforeunload', sor, { signal: son.signal })
  // The code that is missing belongs to another release by now: the whole app has to be loaded from that one.
  const surumler = onOutdated(async () => {
    if (!router.free && !(await yenilemeOnayi(router))) return
    son.abort()
    location.replace(router.location)
  })
  return () => {
    son.abort()
    surumler()
  }
}

async function yenilemeOnayi(router: Router): Promise<boolean> {
  // Whatever form is open has brought it.
  const { onaySor } = await import('#common/widgets/yuzey/diyalog.tsx')
  return onaySor(router, {
    baslik: 'Uygulama yenilensin mi?',
    mesaj: 'Yeni sürüm yayımlandı. Yenilerseniz bu forma girdikleriniz silinir.',
    hayir: 'Şimdi Değil',
    evet: 'Yenile',
    rol: 'delete',
  })
}

/** What the back key does. A page that was opened by itself gives way to the first one, where the key leaves the app. */
async function geriGit(router: Router): Promise<boolean> {
  if (await router.back()) return true
  const { location } = router
  // It has been asked already.
  router.go('/', undefined, router.page)
  return router.location !== location
}

/** Shows the chosen theme, and keeps the system's own bars readable on it. */
function useTema(): void {
  const secenek = useWatch(temaSecenegiProvider)
  const cihaz = useWatch(cihazProvider)
  useLayoutEffect(() => temaUygula(secenek), [secenek])
  useEffect(() => {
    const koyuAygit = matchMedia('(prefers-color-scheme: dark)')
    const uyarla = () => {
      const koyu = secenek === 'sistem' ? koyuAygit.matches : secenek === 'koyu'
      void cihaz.cubuklariUyarla(koyu)
    }
    uyarla()
    koyuAygit.addEventListener('change', uyarla)
    return () => koyuAygit.removeEventListener('change', uyarla)
  }, [cihaz, secenek])
}
