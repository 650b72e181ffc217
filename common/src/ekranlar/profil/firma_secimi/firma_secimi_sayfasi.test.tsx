/*
 * Drives the company page in a real router against a scripted server, from the list through the
 * question to the new session. The first test walks through cancelling, a refusal and a success in
 * turn on the same page, so the order of its steps matters. The second covers an empty list.
 */
import { expect, test } from 'vitest'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { denemeOrtami, denemeUrunu, jeton } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { ekranYapilandirmasiProvider } from '#common/ekranlar/ekran_yapilandirmasi.ts'
import { Router } from '#common/platform/gezinme/router.ts'
import { FirmaSecimiSayfasi } from './firma_secimi_sayfasi.tsx'

const degistir = '/api/master/Auth/TenantDegistir'

/**
 * Opens the page for a signed-in user, with `secenekler` as the server's answer. The answer is set
 * before the page opens, since the page asks for it when shown.
 */
async function goster(secenekler: object[]) {
  const ortam = denemeOrtami({
    overrides: [ekranYapilandirmasiProvider.overrideWithValue({ rotalar: { anaSayfa: '/ana' } } as never)],
  })
  ortam.sunucu.cevapla('/api/master/Auth/TenantSecenekleri', zarf({ secenekler }))
  await ortam.oturumAc()
  // Starts on the child route, so there is a page beneath it for back to reach.
  const router = new Router({
    initial: '/ana/firma',
    routes: [
      {
        path: '/ana',
        page: () => 'Ana sayfa',
        children: [{ path: 'firma', page: () => <FirmaSecimiSayfasi /> }],
      },
    ],
  })
  const screen = await ekranAc(router, ortam.container)
  return { ...ortam, screen, router }
}

const firmalar = [
  { tenantId: 'T1', tenantAd: 'Deniz' },
  { tenantId: 't2', tenantAd: 'Dağ', yil: '2026', projeKodu: 'DG' },
]

test('the other company is asked for, confirmed and opened; a refusal stays on the list', async () => {
  const { screen, router, container, sunucu } = await goster(firmalar)
  const yanit = Promise.withResolvers<ReturnType<typeof zarf>>()
  // Two answers in turn: the first switch is refused, the second stays pending until the test
  // resolves it, which leaves time to look at the page while it waits.
  sunucu.cevapla(degistir, ret(400), () => yanit.promise)
  await expect.element(screen.getByText('Geçerli şirket')).toBeVisible()
  // The company already open is shown, but not as a button.
  await expect.element(screen.getByRole('button', { name: /Deniz/ })).not.toBeInTheDocument()
  const dag = screen.getByRole('button', { name: /Dağ.*2026 · DG/ })

  await dag.click()
  await expect.element(screen.getByText('Dağ şirketine geçilsin mi?')).toBeVisible()
  await screen.getByRole('button', { name: 'Vazgeç' }).click()
  // Cancelling must not send a request.
  expect(sunucu.gelenler(degistir)).toHaveLength(0)

  await dag.click()
  await screen.getByRole('button', { name: 'Geç', exact: true }).click()
  await expect
    .element(screen.getByText('Şirket değiştirilemedi. Listeyi yenileyip tekrar deneyin.'))
    .toBeVisible()

  // That the row can be tapped again shows that the list came back after the refusal.
  await dag.click()
  await screen.getByRole('button', { name: 'Geç', exact: true }).click()
  await expect.element(screen.getByRole('status')).toBeVisible()
  // Going back is tried while the switch is pending; the page has to stay and keep showing its
  // progress.
  await router.back()
  await expect.element(screen.getByRole('button', { name: 'Geri' })).not.toBeInTheDocument()
  await expect.element(screen.getByRole('status')).toBeVisible()
  yanit.resolve(
    zarf({
      urunToken: jeton({ tenantId: 't2' }),
      yenilemeToken: 'y2',
      tenantId: 't2',
      uygulamaId: denemeUrunu.appId,
    }),
  )
  // Both are polled, as the session and the location change some time after the answer is
  // released.
  await expect.poll(() => container.read(oturumProvider)).toMatchObject({ oturum: { tenantAd: 'Dağ' } })
  await expect.poll(() => router.location).toBe('/ana')
})

test('without other companies the page says so, and back leads home', async () => {
  const { screen } = await goster([])
  await expect.element(screen.getByText('Geçilebilecek şirket yok.')).toBeVisible()
  await screen.getByRole('button', { name: 'Geri' }).click()
  await expect.element(screen.getByText('Ana sayfa')).toBeVisible()
})
