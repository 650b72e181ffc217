/*
 * Slides a row by finger, mouse and keyboard and checks where it comes to rest and which callbacks
 * run. `goster` draws a row with one action on its left and two on its right, and returns the row
 * with a function that measures how far it has moved. Positions are polled because the row may
 * still be on its way. The later tests cover the hint, whose record is kept in the device's store.
 */
import '#common/theme/tema.css'
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { duruldu } from '#common/core/test/bekle.ts'
import { DenemeDeposu } from '#common/core/test/deneme_ortami.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { type Cihaz, cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { Container } from '#common/platform/durum/container.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaSatir } from '../temel/norva_satir.tsx'
import { ortasi, parmakla } from '../test/dokunma.ts'
import { erisilebilir } from '../test/erisilebilir.ts'
import { type KaydirmaEylemi, KaydirmaSatiri } from './kaydirma_satiri.tsx'

/**
 * Shared by all tests, since the actions below hold on to these functions; they are cleared before
 * each test, not replaced.
 */
const cagri = { satir: vi.fn(), ara: vi.fn(), cikis: vi.fn(), tahsilat: vi.fn() }
const ara: KaydirmaEylemi = { etiket: 'Ara', ikon: AppIcons.telefon, onTap: cagri.ara }
const cikis: KaydirmaEylemi = { etiket: 'Çıkış Yap', ikon: AppIcons.logout, onTap: cagri.cikis }
const tahsilat: KaydirmaEylemi = { etiket: 'Tahsilat Al', ikon: AppIcons.tahsilat, onTap: cagri.tahsilat }

let depo: DenemeDeposu

afterEach(() => {
  // Done here so that real timers come back even when the test that fakes them fails.
  vi.useRealTimers()
})
beforeEach(() => {
  vi.clearAllMocks()
  // A new store for each test: a record left by an earlier one would keep the hint from showing.
  depo = new DenemeDeposu()
})

async function goster(ozellikler: Partial<Parameters<typeof KaydirmaSatiri>[0]> = {}) {
  const container = new Container({
    overrides: [cihazProvider.overrideWithValue({ depo } as unknown as Cihaz)],
  })
  await ekranAc(
    <KaydirmaSatiri
      satir={<NorvaSatir baslik="Ayşe Öztürk" sagMetin="40,00 ₺ B" onTap={cagri.satir} />}
      solEylem={ara}
      sagEylemler={[cikis, tahsilat]}
      {...ozellikler}
    />,
    container,
  )
  const satir = page.getByRole('button', { name: /Ayşe/ }).element()
  const ilk = satir.getBoundingClientRect().left
  // Measured from where the row stood at first: negative means moved to the left, where the
  // right-hand actions come into view.
  const yer = () => Math.round(satir.getBoundingClientRect().left - ilk)
  return { satir, yer }
}

// One action opens the row by 84, two by 168. A slow drag has to go far enough, or the row falls
// back: 45 is too short on the left and 80 on the right. The last case shows that a longer drag
// moves it no further than its actions need.
test.each([
  { dx: 60, son: 84 },
  { dx: 45, son: 0 },
  { dx: -110, son: -168 },
  { dx: -80, son: 0 },
  { dx: -400, son: -168 },
])('a slow drag by $dx ends at $son', async ({ dx, son }) => {
  const { satir, yer } = await goster()
  await parmakla(ortasi(satir), { dx, dur: true })
  await expect.poll(yer).toBe(son)
  expect(cagri.satir).not.toHaveBeenCalled()
})

test('a short fling opens, and there is nothing to open on a side without actions', async () => {
  const { satir, yer } = await goster({ solEylem: undefined })
  await parmakla(ortasi(satir), { dx: 200, adim: 4 })
  await expect.poll(yer).toBe(0)
  // Shorter than the slow drag of -80 that falls back above, so here it is the speed that opens
  // the row.
  await parmakla(ortasi(satir), { dx: -70, adim: 3 })
  await expect.poll(yer).toBe(-168)
})

test('an action can be tapped as soon as the row has been flung open', async () => {
  const { satir, yer } = await goster()
  await parmakla(ortasi(satir), { dx: -300, adim: 5 })
  await expect.poll(yer).toBe(-168)
  await parmakla(ortasi(page.getByRole('button', { name: /Tahsilat Al/ }).element()), { adim: 1 })
  await vi.waitFor(() => expect(cagri.tahsilat).toHaveBeenCalledOnce())
})

test('a moved row closes on a tap and keeps its own action to itself; an action closes it and runs', async () => {
  const { satir, yer } = await goster()
  await parmakla(ortasi(satir), { dx: -150, dur: true })
  await expect.poll(yer).toBe(-168)
  // Near the left edge, away from the actions that the open row shows on its right.
  await parmakla([60, ortasi(satir)[1]], { adim: 0 })
  await expect.poll(yer).toBe(0)
  expect(cagri.satir).not.toHaveBeenCalled()

  await parmakla(ortasi(satir), { dx: -150, dur: true })
  await expect.poll(yer).toBe(-168)
  await parmakla(ortasi(page.getByRole('button', { name: 'Tahsilat Al' }).element()), { adim: 0 })
  await expect.poll(() => cagri.tahsilat.mock.calls.length).toBe(1)
  await expect.poll(yer).toBe(0)

  // Closed again, the row takes its own tap; the count of 1 also proves that no earlier touch
  // reached it.
  await parmakla(ortasi(satir), { adim: 0 })
  await expect.poll(() => cagri.satir.mock.calls.length).toBe(1)
})

test('a mouse drag ends in no click', async () => {
  const { satir, yer } = await goster()
  // 80 pixels to the right, pressed and released on the same row, which a browser would otherwise
  // follow with a click.
  await userEvent.dragAndDrop(satir, satir, {
    sourcePosition: { x: 50, y: 20 },
    targetPosition: { x: 130, y: 20 },
  })
  await expect.poll(yer).toBe(84)
  expect(cagri.satir).not.toHaveBeenCalled()
})

test('the keyboard reaches the hidden actions and sees them', async () => {
  const { yer } = await goster()
  await userEvent.keyboard('{Tab}{Tab}{Tab}')
  await expect.element(page.getByRole('button', { name: 'Tahsilat Al' })).toHaveFocus()
  // Nothing was dragged: the focus alone has opened the row.
  await expect.poll(yer).toBe(-168)
  await userEvent.keyboard('{Enter}')
  expect(cagri.tahsilat).toHaveBeenCalledOnce()
  await expect.poll(yer).toBe(0)
})

test('the hint shows once per device and comes back by itself', async () => {
  const { yer } = await goster({ ipucu: true })
  await expect.poll(yer).toBe(-42)
  // The record is written before the row moves, so it is already there while the hint is on show.
  expect([...depo.kayitlar.values()]).toEqual(['1'])
  // The way back begins only after 900 ms, so this poll waits longer than usual.
  await expect.poll(yer, { timeout: 2000 }).toBe(0)
})

test('a tap during the hint is meant for the row', async () => {
  const { satir, yer } = await goster({ ipucu: true })
  await expect.poll(yer).toBe(-42)
  // A row that was dragged open would only close on this tap; one moved by the hint still runs its
  // own action.
  await parmakla(ortasi(satir), { adim: 0 })
  expect(cagri.satir).toHaveBeenCalledOnce()
})

test('a drag during the hint keeps what the finger does', async () => {
  // Animation frames stay real, so the hint can start, while its return waits until the timers are
  // run by hand.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const { satir, yer } = await goster({ ipucu: true })
  await expect.poll(yer).toBe(-42)
  await parmakla(ortasi(satir), { dx: -100, dur: true })
  // Had the drag left the return timer in place, it would fire here and send the row back to 0.
  vi.runAllTimers()
  await duruldu()
  expect(yer()).toBe(-168)
})

test('the row and its actions are accessible', async () => {
  await goster()
  await erisilebilir()
})
