import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { oturumSuresiUyarisiProvider } from '#common/core/auth/oturum_suresi.ts'
import { formTaslagiProvider } from '#common/core/taslak/form_taslagi_deposu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { type Cihaz, cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { YasamDinleyicileri } from '#common/platform/cihaz/yasam_dinleyicileri.ts'
import { Container } from '#common/platform/durum/container.ts'
import { Router } from '#common/platform/gezinme/router.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { erisilebilir } from '../test/erisilebilir.ts'
import type { KabukSekmeTanimi } from './kabuk_gezinmesi.tsx'
import { NorvaKabuk } from './norva_kabuk.tsx'
import { OturumSuresiCercevesi } from './oturum_suresi_cercevesi.tsx'

/**
 * Branch 1 has no tab here, so a position in this list is not a branch number: position 2 is
 * branch 3.
 */
const sekmeler: KabukSekmeTanimi[] = [
  { dal: 0, baslik: 'Ana', ikon: AppIcons.anaSayfa },
  { dal: 2, baslik: 'Okut', ikon: AppIcons.qrCode, ac() {} },
  { dal: 3, baslik: 'Kart', ikon: AppIcons.kart },
]

/**
 * Each call gets a fresh container unless a test hands in one that it has already filled.
 */
async function goster({ gorunen = sekmeler, initial = '/0', container = new Container() } = {}) {
  const router = new Router({
    initial,
    routes: [
      {
        shell: (dallar) => <NorvaKabuk gezinme={dallar} sekmeler={gorunen} hazir />,
        branches: [0, 1, 2, 3].map((dal) => ({
          initial: `/${dal}`,
          routes: [
            {
              path: `/${dal}`,
              // The child page 'ic' gives a branch some depth, without which keeping its pages and
              // going back to the first one would look the same.
              page: () => <p>{`Dal ${dal}`}</p>,
              children: [{ path: 'ic', page: () => <p>{`İç ${dal}`}</p> }],
            },
          ],
        })),
      },
      { path: '/form', page: () => <p>Yarım kalan form</p> },
    ],
  })
  await ekranAc(router, container)
  return router
}

test('a tab keeps its pages; a second tap goes back to its first one', async () => {
  const router = await goster({ initial: '/0/ic' })
  await page.getByRole('button', { name: 'Kart' }).click()
  expect(router.location).toBe('/3')
  await page.getByRole('button', { name: 'Ana' }).click()
  expect(router.location).toBe('/0/ic')
  await expect.element(page.getByRole('button', { name: 'Ana' })).toHaveAttribute('aria-current', 'page')
  // Branch 0 is current by now, so this tap passes `initial: true` and drops the inner page that
  // the tap before it had kept.
  await page.getByRole('button', { name: 'Ana' }).click()
  expect(router.location).toBe('/0')
  await erisilebilir()
})

test('a branch without a tab gives way to the first tab; a single tab needs no bar', async () => {
  // Only 'Kart' is left, and the start is in branch 1, which it does not cover.
  const router = await goster({ initial: '/1', gorunen: sekmeler.slice(2) })
  // The switch happens in an effect after rendering, hence the polling.
  await expect.poll(() => router.location).toBe('/3')
  await expect.element(page.getByRole('navigation')).not.toBeInTheDocument()
})

test('a form that the end of the session interrupted comes back once', async () => {
  const container = new Container()
  const depo = container.read(formTaslagiProvider)
  const yarim = { girdi: 'değer', kayit: { anahtar: 'k' } }
  // The source has to be registered before `yakala`, which has nothing to capture otherwise.
  depo.kaynakEkle({ anahtar: 'form', rota: '/form', yakalayici: () => yarim })
  depo.yakala('ayşe|1')
  // The same key as in the capture stands for the same user signing in again.
  depo.oturumAcildi('ayşe|1')
  const router = await goster({ container })
  await expect.element(page.getByText('Yarım kalan form')).toBeVisible()
  router.pop()
  await expect.element(page.getByText('Dal 0')).toBeVisible()
  // Switching branches renders the shell again; the location would be '/form' if the draft were
  // opened a second time.
  await page.getByRole('button', { name: 'Kart' }).click()
  expect(router.location).toBe('/3')
})

// The property sits on the document's root, which outlives the rendered tree, so it would leak
// into later tests.
afterEach(() => document.documentElement.style.removeProperty('--guvenli-ust'))

test('the warning is worked out again when the app comes back, and takes over the top inset', async () => {
  document.documentElement.style.setProperty('--guvenli-ust', '24px')
  const yasamDongusu = new YasamDinleyicileri()
  const uyar = vi.fn(() => false)
  const container = new Container({
    overrides: [
      cihazProvider.overrideWithValue({ yasamDongusu } as unknown as Cihaz),
      oturumSuresiUyarisiProvider.overrideWith(uyar),
    ],
  })
  await ekranAc(
    <OturumSuresiCercevesi>
      <p style={{ paddingTop: 'var(--guvenli-ust)' }}>Sayfa</p>
    </OturumSuresiCercevesi>,
    container,
  )
  // Reads the style anew on each call, since the inset changes during the test.
  const bosluk = () => getComputedStyle(page.getByText('Sayfa').element()).paddingTop
  expect(bosluk()).toBe('24px')
  // Changing the mock notifies nobody. The warning can appear only once the return to the
  // foreground has the provider worked out again, so this has to precede `bildir(true)`.
  uyar.mockReturnValue(true)
  yasamDongusu.bildir(false)
  yasamDongusu.bildir(true)
  await expect.element(page.getByText(/Oturum 5 dk içinde sona erecek/)).toBeVisible()
  // The warning now covers the top inset; the page below must see zero or the space would be added
  // twice.
  expect(bosluk()).toBe('0px')
})
