/*
 * Drives sheets with real pointer, keyboard and focus events in a browser and checks when they
 * close, what they resolve with and what stays untouched. Before each test a page with one button
 * is drawn anew and `overlays` is replaced, so whatever opens a sheet must read that variable at
 * the moment of opening. Most tests go through `ac`, which returns a spy for the closing along
 * with the dialog and its heading. The last two go through `secimSayfasi` and look at searching
 * and drawing a list.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { duruldu } from '#common/core/test/bekle.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import type { Overlays } from '#common/platform/gezinme/react.ts'
import { secimSayfasi } from '../liste/secim_sayfasi.tsx'
import { NorvaButton } from '../temel/norva_button.tsx'
import { ortasi, parmakla } from '../test/dokunma.ts'
import { erisilebilir } from '../test/erisilebilir.ts'
import { NorvaAltSayfa } from './norva_alt_sayfa.tsx'

/**
 * One spy serves the whole file, so its calls are cleared before each test; otherwise a press in
 * one would count in the next.
 */
const kaydet = vi.fn()

function Ornek({ satir, kilitli }: { satir: number; kilitli: boolean }) {
  return (
    <NorvaAltSayfa
      baslik="Ödeme Periyodu"
      anaEtiket="Kaydet"
      anaEylem={kaydet}
      ikincilEtiket="Kapat"
      kilitli={kilitli}
    >
      <div data-testid="icerik">
        {Array.from({ length: satir }, (_, i) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a fixed list
          <p key={i} style={{ height: 40 }}>
            {i + 1}. satır
          </p>
        ))}
      </div>
    </NorvaAltSayfa>
  )
}

let overlays: Overlays

beforeEach(async () => {
  kaydet.mockClear()
  // Reads `overlays` only when pressed, so the button can be built before the line below has
  // assigned it.
  const ac = () => void overlays.open(() => <Ornek satir={4} kilitli={false} />)
  ;({ overlays } = await ekranAc(<NorvaButton etiket="Alttaki düğme" onPressed={ac} />))
})

async function ac({ satir = 4, kilitli = false } = {}) {
  // The button holds the focus before the sheet opens, so that a test can check that the focus
  // comes back to it.
  page.getByRole('button', { name: 'Alttaki düğme' }).element().focus()
  const kapandi = vi.fn()
  // The spy gets the value the sheet resolves with, which is undefined when it is dismissed.
  void overlays.open(() => <Ornek satir={satir} kilitli={kilitli} />).then(kapandi)
  const sayfa = page.getByRole('dialog', { name: 'Ödeme Periyodu' })
  await expect.element(sayfa).toBeVisible()
  // Positions are measured and pulled from next, so the opening movement has to be over first.
  await Promise.all(document.getAnimations().map((a) => a.finished))
  return { kapandi, sayfa, baslik: page.getByRole('heading', { name: 'Ödeme Periyodu' }).element() }
}

test('a long pull or a short flick closes the sheet, a little one does not', async () => {
  const { kapandi, baslik, sayfa } = await ac()
  const yer = () => sayfa.element().getBoundingClientRect().top
  const ilkYer = yer()
  // 60 px with `dur` is too little to close. The sheet has to come back to exactly where it stood,
  // hence the polling.
  await parmakla(ortasi(baslik), { dy: 60, dur: true })
  await expect.poll(yer).toBe(ilkYer)
  expect(kapandi).not.toHaveBeenCalled()

  // The same 60 px, in three steps and without `dur`, does close it: the distance alone does not
  // decide.
  await parmakla(ortasi(baslik), { dy: 60, adim: 3 })
  await vi.waitFor(() => expect(kapandi).toHaveBeenCalledExactlyOnceWith(undefined))
  await expect.element(page.getByRole('button', { name: 'Alttaki düğme' })).toHaveFocus()

  const ikinci = await ac()
  await parmakla(ortasi(ikinci.baslik), { dy: 200, dur: true })
  await vi.waitFor(() => expect(ikinci.kapandi).toHaveBeenCalledOnce())
})

test('whoever has flung the sheet away can tap at once', async () => {
  const { kapandi, baslik } = await ac()
  await parmakla(ortasi(baslik), { dy: 360, adim: 6 })
  await vi.waitFor(() => expect(kapandi).toHaveBeenCalledOnce())
  // The tap has to reach the button behind and open a new sheet through the button's own handler;
  // anything left lying over the page would swallow it.
  await parmakla(ortasi(page.getByRole('button', { name: 'Alttaki düğme' }).element()), { adim: 1 })
  await expect.element(page.getByRole('dialog', { name: 'Ödeme Periyodu' })).toBeVisible()
})

test('a double tap opens the sheet and does not close it at once', async () => {
  // The second click may meet the backdrop that the first has just brought up, where a tap means
  // back.
  await userEvent.dblClick(page.getByRole('button', { name: 'Alttaki düğme' }))
  await duruldu()
  await expect.element(page.getByRole('dialog', { name: 'Ödeme Periyodu' })).toBeVisible()
})

test('a pull that starts on a button presses nothing', async () => {
  const { kapandi } = await ac()
  // 40 px is less than the 60 that leave a sheet open above, so neither the button nor the closing
  // may fire.
  await parmakla(ortasi(page.getByRole('button', { name: 'Kaydet' }).element()), { dy: 40, dur: true })
  await duruldu()
  expect(kaydet).not.toHaveBeenCalled()
  expect(kapandi).not.toHaveBeenCalled()
})

test('the content scrolls first and hands over to the sheet at its top', async () => {
  const { kapandi } = await ac({ satir: 60 })
  // The parent is the scrolling box of the sheet only as long as nothing between it and the
  // children adds an element of its own.
  const kaydirici = page.getByTestId('icerik').element().parentElement as HTMLElement
  await parmakla([200, 600], { dy: -300, dur: true })
  await expect.poll(() => kaydirici.scrollTop).toBeGreaterThan(0)
  // 400 px down is more than the 300 px scrolled up before. What is left over must not close the
  // sheet, as the pull began on scrolled content.
  await parmakla([200, 300], { dy: 400, adim: 20, dur: true })
  await expect.poll(() => kaydirici.scrollTop).toBe(0)
  expect(kapandi).not.toHaveBeenCalled()

  // The same distance closes it now, because the content already stands at its top when the pull
  // begins.
  await parmakla([200, 300], { dy: 400, dur: true })
  await vi.waitFor(() => expect(kapandi).toHaveBeenCalledOnce())
})

// Each way runs against an open and a locked sheet. The click on the second button is forced
// because that button has no handler while locked, and a normal click would wait for it to become
// enabled.
test.each([
  ['Escape', () => userEvent.keyboard('{Escape}')],
  ['a tap outside', () => userEvent.click(document.body, { position: { x: 200, y: 40 } })],
  ['its second button', () => page.getByRole('button', { name: 'Kapat' }).click({ force: true })],
])('%s closes an open sheet and leaves a locked one', async (_, kapat) => {
  const acik = await ac()
  await kapat()
  await vi.waitFor(() => expect(acik.kapandi).toHaveBeenCalledOnce())

  const kilitli = await ac({ kilitli: true })
  await kapat()
  // Further than the 200 px that close an unlocked sheet.
  await parmakla(ortasi(kilitli.baslik), { dy: 250 })
  await duruldu()
  expect(kilitli.kapandi).not.toHaveBeenCalled()
})

test('what takes the focus while it is still below the screen does not throw the page up', async () => {
  // Moved down by one screen height, the text stands in for a sheet that has not yet come up;
  // scrolling it into view must not move the document.
  void overlays.open(() => <p style={{ translate: '0 100vh' }}>Takvim</p>)
  const takvim = page.getByText('Takvim')
  await expect.element(takvim).toBeInTheDocument()
  takvim.element().scrollIntoView()
  expect(document.scrollingElement?.scrollTop).toBe(0)
})

test('the sheet is accessible', async () => {
  const { sayfa } = await ac()
  await erisilebilir(sayfa.element())
})

test('a choice is searched and made by keyboard, also what a colleague has just added to it', async () => {
  const ayse = { id: '1', metin: 'Ayşe Çelik' }
  const ceren = { id: '2', metin: 'Ceren Işık' }
  // The test holds the answer back, so it can look at the list before and after it arrives.
  const { promise, resolve } = Promise.withResolvers<(typeof ayse)[]>()
  const secim = secimSayfasi(overlays, { baslik: 'Müşteri', secenekler: [ayse], oku: () => promise })
  await expect.element(page.getByRole('button', { name: 'Ayşe Çelik' })).toBeVisible()
  // Plain letters have to find the Turkish ones: "isik" matches "Işık", while Ayşe drops out.
  await page.getByRole('textbox', { name: 'Ara' }).fill('isik')
  await expect.element(page.getByRole('button', { name: 'Ayşe Çelik' })).not.toBeInTheDocument()
  // Nobody is missing as long as the answer is on its way.
  expect(page.getByText('Kayıt yok.').elements()).toEqual([])
  resolve([ceren, ayse])
  await expect.element(page.getByRole('button', { name: 'Ceren Işık' })).toBeVisible()
  await page.getByRole('textbox', { name: 'Ara' }).fill('')
  // Where she was on show, Ayşe stays.
  await userEvent.keyboard('{Tab}{Tab}{Enter}')
  // The answer named Ceren first, yet two tabs from the search field reach her, as Ayşe still
  // holds the first place.
  expect(await secim).toBe(ceren)
})

test('of a long choice only as much is drawn as the user has come to', async () => {
  const secenekler = Array.from({ length: 400 }, (_, i) => ({ id: `${i}`, metin: `Müşteri ${i}` }))
  const secim = secimSayfasi(overlays, { baslik: 'Müşteri', secenekler, oku: async () => secenekler })
  const cizilen = page.getByRole('button', { name: /^Müşteri/ })
  await expect.element(cizilen.first()).toBeVisible()
  // 60 of 400 rows are drawn at first. Bringing the last of them into view has to draw more, at
  // least as far as number 100.
  expect(cizilen.elements()).toHaveLength(60)
  cizilen.last().element().scrollIntoView()
  await expect.element(page.getByRole('button', { name: 'Müşteri 100' })).toBeInTheDocument()
  // Only one row contains 399, and it was not drawn before: the search covers the whole list.
  await page.getByRole('textbox', { name: 'Ara' }).fill('399')
  await cizilen.click()
  expect(await secim).toBe(secenekler[399])
})
