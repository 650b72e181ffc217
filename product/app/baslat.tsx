import '#common/theme/tema.css'
import type { AxiosAdapter } from 'axios'
import { flushSync } from 'react-dom'
import { createRoot } from 'react-dom/client'
import { httpAdapterProvider } from '#common/core/auth/master_auth_istemcisi.ts'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { urunProvider } from '#common/core/urun/urun_yapilandirmasi.ts'
import {
  ilkTemaProvider,
  kayitliTemaOku,
  temaSecenegiProvider,
} from '#common/ekranlar/profil/tema_secenegi.ts'
import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { cihazSec } from '#common/platform/cihaz/cihaz_sec.ts'
import { Container } from '#common/platform/durum/container.ts'
import type { Override, Provider } from '#common/platform/durum/provider.ts'
import { ContainerScope } from '#common/platform/durum/react.ts'
import { StateError } from '#common/platform/hatalar.ts'
import { type TemaSecenegi, temaUygula } from '#common/theme/tema.ts'
import { ayarHatalari, vyUrunu } from '#product/core/urun.ts'
import { vyEkranOverrides } from './ekran_yapilandirmasi.ts'
import { onHazirlik } from './on_hazirlik.ts'
import { routerProvider } from './router.ts'
import { sayfalarProvider } from './sayfalar.ts'
import { Uygulama } from './uygulama.tsx'

/**
 * Starts the application. Fails, and shows nothing, when a server address is not safe.
 * `httpAdapter`: the transport to both servers; the device's own when left out.
 */
export async function baslat(httpAdapter?: AxiosAdapter): Promise<Container> {
  const hatalar = ayarHatalari()
  if (hatalar.length > 0) throw new StateError(hatalar.join(' '))
  if (!('Temporal' in globalThis)) await import('temporal-polyfill/global')

  const cihaz = await cihazSec()
  let tema: TemaSecenegi | undefined
  const overrides: Override[] = [
    urunProvider.overrideWithValue(vyUrunu),
    ilkTemaProvider.overrideWith(() => tema),
    cihazProvider.overrideWithValue(cihaz),
    ...vyEkranOverrides(),
  ]
  if (httpAdapter) overrides.push(httpAdapterProvider.overrideWithValue(httpAdapter))
  const container = new Container({ overrides })

  // Both begin in the device's store, so they are read side by side.
  const oturumOkundu = gelince(container, oturumProvider, ({ tur }) => tur !== 'yukleniyor')
  const ilkSayfa = ilkSayfaHazir(container, oturumOkundu)
  const okunanTema = kayitliTemaOku(cihaz.depo)
  const kok = createRoot(document.getElementById('kok')!)
  tema = await okunanTema
  await oturumOkundu
  temaUygula(container.read(temaSecenegiProvider), true)
  await ilkSayfa

  // At once: nothing else waits for the main thread yet.
  flushSync(() =>
    kok.render(
      <ContainerScope value={container}>
        <Uygulama />
      </ContainerScope>,
    ),
  )
  void onHazirlik(container)
  return container
}

/** Waits for all that the first page needs, but not long: it can then be drawn at once, and whole. */
async function ilkSayfaHazir(container: Container, oturumOkundu: Promise<void>): Promise<void> {
  const hazirla = async () => {
    await oturumOkundu
    if (container.read(oturumProvider).tur !== 'acik') return
    await container.read(sayfalarProvider.future)
    if (container.read(routerProvider).location !== '/ana-sayfa') return
    const { anaSayfaYanitlandiProvider } = await import('./ana_sayfa_verisi.ts')
    await gelince(container, anaSayfaYanitlandiProvider, Boolean)
  }
  const sure = new Promise<void>((doldu) => setTimeout(doldu, 800))
  // What could not be fetched is fetched again by the page itself, which reports a failure.
  await Promise.race([hazirla().catch(() => {}), sure])
}

/** Watches a value until it is the awaited one, and a moment longer: whoever waited can take it over. */
function gelince<T>(container: Container, provider: Provider<T>, beklenenMi: (deger: T) => boolean) {
  return new Promise<void>((geldi) => {
    const bak = () => {
      if (!beklenenMi(container.read(provider))) return
      setTimeout(birak)
      geldi()
    }
    const birak = container.subscribe(provider, bak)
    bak()
  })
}
