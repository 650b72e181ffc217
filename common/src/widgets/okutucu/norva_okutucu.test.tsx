/*
 * Runs the scanner view in a browser with a fake camera and checks which texts reach the handler,
 * and when the camera rests. `goster` mounts `Sayfa` and hands back the camera, the list of texts
 * passed on and the unmount function. The tests then send codes through `kamera.okut`, type others
 * into the field, and watch `okunan` and `kamera.durum`.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { type Cihaz, cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { Container } from '#common/platform/durum/container.ts'
import { type Overlays, useOverlays } from '#common/platform/gezinme/react.ts'
import { DenemeKamerasi } from '../test/deneme_kamerasi.ts'
import { erisilebilir } from '../test/erisilebilir.ts'
import { NorvaOkutucu, type OkutmaModu } from './norva_okutucu.tsx'
import { okutucuAc } from './okutucu_ac.tsx'
import { okutucuKamerasiProvider } from './platform_okutucu_kamerasi.tsx'

type Isle = (metin: string, overlays: Overlays) => void | Promise<void>

function Sayfa({ mod, isle, yoksay }: { mod: OkutmaModu; isle: Isle; yoksay?: () => boolean }) {
  const overlays = useOverlays()
  return (
    <NorvaOkutucu
      mod={mod}
      okununca={(metin) => isle(metin, overlays)}
      yoksay={yoksay}
      ipucu="Barkod / QR"
      dugmeMetni="Gönder"
    />
  )
}

/**
 * Returns only once the camera reports `okuyor`, so that a test's first code does not come before
 * the view has started it.
 */
async function goster(mod: OkutmaModu, isle: Isle, yoksay?: () => boolean) {
  const kamera = new DenemeKamerasi()
  const okunan: string[] = []
  const container = new Container({
    overrides: [
      okutucuKamerasiProvider.overrideWithValue(() => kamera),
      cihazProvider.overrideWithValue({} as Cihaz),
    ],
  })
  // Notes the text before `isle` runs, so that `okunan` also shows reads whose handler is still
  // pending. The result of `isle` has to be returned, because `tek` waits for it.
  const kaydet: Isle = (metin, overlays) => {
    okunan.push(metin)
    return isle(metin, overlays)
  }
  const { unmount } = await ekranAc(<Sayfa mod={mod} isle={kaydet} yoksay={yoksay} />, container)
  await expect.poll(() => kamera.durum).toBe('okuyor')
  return { kamera, okunan, unmount }
}

test('one at a time: the camera rests until the read was handled, and what is typed meanwhile waits', async () => {
  // Each call of the handler parks its resolver here, so the test decides when a read is finished.
  const isler: (() => void)[] = []
  const { kamera, okunan, unmount } = await goster(
    'tek',
    () => new Promise<void>((tamam) => isler.push(tamam)),
  )
  kamera.okut('A')
  await expect.element(page.getByText('Yükleniyor…').first()).toBeVisible()
  expect(kamera.durum).toBe('duraklatildi')
  // Unlike typed text, a code that the camera sees while a read is being handled is dropped and
  // not queued: B must never turn up in `okunan`.
  kamera.okut('B')
  const giris = page.getByRole('textbox', { name: 'Barkod / QR' })
  await giris.fill('C')
  await expect.element(page.getByRole('button', { name: 'Gönder' })).toBeDisabled()
  await userEvent.keyboard('{Enter}')
  // Enter sends although the button is disabled. The second text arrives as `D` and not as `CD`,
  // so sending C must have emptied the field and left the focus in it.
  await userEvent.keyboard('D{Enter}')
  expect(okunan).toEqual(['A'])
  // The handler gets C only after the promise for A is resolved, and D only after that for C, so
  // `isler` grows by one each round: 1, 2, 3.
  for (const i of [0, 1, 2]) {
    await expect.poll(() => isler.length).toBe(i + 1)
    isler[i]!()
  }
  await expect.poll(() => kamera.durum).toBe('okuyor')
  expect(okunan).toEqual(['A', 'C', 'D'])

  await unmount()
  expect(kamera.durum).toBe('kapali')
})

test('a code that stays before the camera is read once, however long it takes to handle', async () => {
  // Bound before the spy is set; calling `performance.now` inside the mock would call the mock
  // itself without end.
  const simdi = performance.now.bind(performance)
  let gecen = 0
  vi.spyOn(performance, 'now').mockImplementation(() => simdi() + gecen)
  const { kamera, okunan } = await goster('tek', () => {
    // Handling seems to take 5 s, far more than the 1500 ms after which an unseen code counts
    // again. The view counts at most 300 ms of it, so the second A is still the same one.
    gecen += 5000
  })
  kamera.okut('A')
  await expect.poll(() => kamera.durum).toBe('okuyor')
  kamera.okut('A')
  kamera.okut('B')
  await expect.poll(() => okunan).toEqual(['A', 'B'])
  vi.restoreAllMocks()
})

test('nor does it become a new one while the phone is locked or codes are passed over', async () => {
  const simdi = performance.now.bind(performance)
  let gecen = 0
  vi.spyOn(performance, 'now').mockImplementation(() => simdi() + gecen)
  let yoksay = false
  const { kamera, okunan } = await goster(
    'surekli',
    () => {},
    () => yoksay,
  )
  kamera.okut('A')
  // A minute passes in one jump, as when the phone was locked; this too adds no more than 300 ms.
  gecen += 60_000
  kamera.okut('A')
  yoksay = true
  // Twenty steps of 200 ms make 4 s. As every code is passed over, `kameradan` returns before it
  // moves its own time on, so the A that follows adds at most 300 ms to the last one that counted.
  for (let i = 0; i < 20; i += 1) {
    gecen += 200
    kamera.okut('A')
  }
  yoksay = false
  kamera.okut('A')
  kamera.okut('B')
  await expect.poll(() => okunan).toEqual(['A', 'B'])
  vi.restoreAllMocks()
})

test('a handler that leaves something open above keeps the camera resting until that has gone', async () => {
  let kapat = () => {}
  const { kamera } = await goster('tek', (_, overlays) => {
    // The handler does not wait for what it opens, so the read itself is over at once. From then
    // on only `ustteOlunca` keeps the camera resting.
    void overlays.open((close) => {
      kapat = close
      return <p>Seçenekler</p>
    })
  })
  kamera.okut('A')
  await expect.element(page.getByText('Seçenekler')).toBeVisible()
  await expect.element(page.getByText('Yükleniyor…').first()).not.toBeInTheDocument()
  expect(kamera.durum).toBe('duraklatildi')
  kapat()
  await expect.poll(() => kamera.durum).toBe('okuyor')
})

test('one after the other: every read and every typed code is passed on at once, without blanks', async () => {
  // A handler that never finishes must hold up nothing in `surekli`.
  const { kamera, okunan } = await goster('surekli', () => new Promise<void>(() => {}))
  kamera.okut('A')
  kamera.okut('A')
  kamera.okut('B')
  await page.getByRole('textbox').fill('  ')
  await expect.element(page.getByRole('button', { name: 'Gönder' })).toBeDisabled()
  // The camera has just read B, yet the typed B is passed on as well: typed texts do not go
  // through the repeat filter.
  await page.getByRole('textbox').fill(' B ')
  await page.getByRole('button', { name: 'Gönder' }).click()
  await page.getByRole('textbox').fill('8 690000 000017')
  await page.getByRole('button', { name: 'Gönder' }).click()
  expect(okunan).toEqual(['A', 'B', 'B', '8690000000017'])
  expect(kamera.durum).toBe('okuyor')
})

test('the torch button is there only with a torch', async () => {
  const { kamera } = await goster('surekli', () => {})
  await expect.element(page.getByRole('button', { name: /fener/i })).not.toBeInTheDocument()
  kamera.fener.deger = 'kapali'
  await page.getByRole('button', { name: 'Feneri aç' }).click()
  await expect.element(page.getByRole('button', { name: 'Feneri kapat' })).toBeVisible()
  await page.getByRole('textbox').fill('1')
  await erisilebilir()
})

test('the page of its own gives back one code, and nothing when it is closed', async () => {
  let overlays!: Overlays
  const { kamera } = await goster('surekli', (_, yer) => {
    overlays = yer
  })
  // This read only serves to run the handler, which is where the test gets hold of `overlays`.
  kamera.okut('A')
  const sayfa = page.getByRole('dialog', { name: 'Barkod Okut' })
  const kod = okutucuAc(overlays)
  // The view beneath has a text field too, so the field is looked up inside the dialog.
  await sayfa.getByRole('textbox').fill('8690000000012')
  await userEvent.keyboard('{Enter}')
  expect(await kod).toBe('8690000000012')

  const hicbiri = okutucuAc(overlays)
  await sayfa.getByRole('button', { name: 'Kapat' }).click()
  expect(await hicbiri).toBeUndefined()
})
