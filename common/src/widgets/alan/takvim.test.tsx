/*
 * Checks the choice of dates in a calendar: a single day through a field, a range through
 * `aralikSec`, and ranges that filter a list. Every test runs with the date fixed at 18 March
 * 2026. Days and buttons are found by their accessible names, so those names are under test too.
 * The results are compared only after the calendar or the filter dialog has handed them over.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { TarihAraligi } from '#common/core/model/tarih_araligi.ts'
import { tarihSaatCoz } from '#common/core/model/tarih_saat.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { TarihliArama } from '../liste/tarihli_arama.tsx'
import { erisilebilir } from '../test/erisilebilir.ts'
import { aralikSec } from './takvim_ac.tsx'
import { TarihAlani } from './tarih_alani.tsx'

const gun = (metin: string) => Temporal.PlainDate.from(metin)
const sec = (ad: RegExp) => page.getByRole('button', { name: ad }).click()

beforeEach(() => {
  // Only `Date` is faked. Timers go on running, since polling and delayed work would otherwise
  // stand still. Months count from 0 here, so 2 is March.
  vi.useFakeTimers({ now: new Date(2026, 2, 18, 12), toFake: ['Date'] })
})

afterEach(() => {
  vi.useRealTimers()
})

test('a day before the earliest one opens the calendar there, in Turkish and from Monday on', async () => {
  const secildi = vi.fn()
  await ekranAc(
    <TarihAlani
      etiket="Vade"
      deger={tarihSaatCoz('2026-01-20')}
      ilkTarih={tarihSaatCoz('2026-03-10T15:00:00')}
      onChanged={secildi}
    />,
  )
  await sec(/Vade: 20.01.2026/)
  // The value, 20 January, lies before the limit, so the calendar opens on the limit's day and has
  // it chosen. The limit's 15:00 does not rule out the 10th itself.
  await expect.element(page.getByRole('button', { name: /\b10 Mart 2026.* seçildi/ })).toHaveFocus()
  expect(document.querySelector('th')?.textContent).toBe('Pzt')
  await expect.element(page.getByRole('button', { name: /\b9 Mart 2026/ })).toHaveAttribute('aria-disabled')
  await erisilebilir(page.getByRole('dialog').element())

  // From the 10th, left leads to the 9th, which takes the focus but ignores Enter. A week further
  // down is the 16th, which the second Enter chooses, at midnight.
  await userEvent.keyboard('{ArrowLeft}{Enter}{ArrowDown}{Enter}')
  await expect.poll(() => secildi.mock.calls.flat().map(String)).toEqual(['2026-03-16T00:00:00'])
})

test('month and year are chosen in any order, also where one of them alone lies beyond the limits', async () => {
  const secildi = vi.fn()
  await ekranAc(
    <TarihAlani
      etiket="Çıkış Tarihi"
      deger={tarihSaatCoz('2026-12-31')}
      ilkTarih={tarihSaatCoz('2026-12-19')}
      onChanged={secildi}
    />,
  )
  await sec(/Çıkış Tarihi/)
  await page.getByRole('combobox', { name: 'ay' }).selectOptions('Ocak')
  // January 2026 lies before the limit of 19 December 2026. Going to 2027, back and forth again
  // checks that the chosen month survives such a combination.
  for (const yil of ['2027', '2026', '2027'])
    await page.getByRole('combobox', { name: 'yıl' }).selectOptions(yil)
  // The `\b` keeps the 13th and the 23rd from matching as well.
  await sec(/\b3 Ocak 2027/)
  await expect.poll(() => secildi.mock.calls.flat().map(String)).toEqual(['2027-01-03T00:00:00'])
})

test.each(['2026-03-18', '1963-05-01', '1900-01-01'])(
  'from %s on, every year that the field allows can be chosen',
  async (deger) => {
    await ekranAc(
      <TarihAlani
        etiket="Doğum Tarihi"
        deger={tarihSaatCoz(deger)}
        ilkTarih={tarihSaatCoz('1900-01-01')}
        sonTarih={tarihSaatCoz('2026-03-18')}
        onChanged={() => {}}
      />,
    )
    await sec(/Doğum Tarihi/)
    const yillar = page.getByRole('combobox', { name: 'yıl' })
    await expect.element(yillar).toBeVisible()
    const sunulan = [...yillar.element().querySelectorAll('option')].map(({ text }) => Number(text))
    // From 1900 to 2026, both included, there are 127 years, whichever of the three values the
    // calendar opens on.
    expect(sunulan).toEqual(Array.from({ length: 127 }, (_, i) => 1900 + i))
  },
)

test('a range may reach over months and years that are chosen in between', async () => {
  const { overlays } = await ekranAc(null)
  // Not awaited yet: the promise settles only when the calendar closes, and the clicks below have
  // to come first.
  const secim = aralikSec(overlays, {
    baslik: 'Giriş tarihi',
    ilk: gun('2000-01-01'),
    son: gun('2031-12-31'),
    deger: undefined,
  })
  // This sets the start, which has to stay while another month and year are shown for the end.
  await sec(/\b28 Mart 2026/)
  await page.getByRole('combobox', { name: 'ay' }).selectOptions('Nisan')
  await page.getByRole('combobox', { name: 'yıl' }).selectOptions('2027')
  await expect.element(page.getByText('28.03.2026 – bitiş gününü seçin')).toBeVisible()
  await sec(/\b2 Nisan 2027/)
  expect(String(await secim)).toContain('2026-03-28T00:00:00, bitis: 2027-04-02T00:00:00')
})

test('a range outside the limits is moved inside; leaving half way chooses nothing', async () => {
  const { overlays } = await ekranAc(null)
  const secim = aralikSec(overlays, {
    baslik: 'Giriş tarihi',
    ilk: gun('2026-03-10'),
    son: gun('2026-03-20'),
    deger: TarihAraligi.gunler(tarihSaatCoz('2025-01-01'), tarihSaatCoz('2026-03-12')),
  })
  await expect.element(page.getByRole('button', { name: /İlk müsait tarih/ })).toHaveFocus()
  // Of the range from 1 January 2025 to 12 March 2026 only 10, 11 and 12 March lie within the
  // limits, hence three cells.
  expect(page.getByRole('gridcell', { selected: true }).elements()).toHaveLength(3)
  await sec(/\b15 Mart 2026/)
  // The first one takes back the day that was chosen.
  await userEvent.keyboard('{Escape}{Escape}')
  expect(await secim).toBeUndefined()
})

test('the date filter reaches the list by its buttons only', async () => {
  const degisti = vi.fn()
  const odeme = TarihAraligi.gunler(tarihSaatCoz('2026-03-01'), tarihSaatCoz('2026-03-05'))
  await ekranAc(<TarihliArama ipucu="Ara" filtre={{ arama: '', tarih: { odeme } }} onDegisti={degisti} />)
  await expect.element(page.getByText('Ödeme: 01.03.2026 – 05.03.2026')).toBeVisible()

  await sec(/^Tarih$/)
  // Inside the dialog this changes only a draft, which Escape then discards, so the list hears
  // nothing.
  await page.getByRole('dialog').getByRole('button', { name: 'Ödeme süzgecini kaldır' }).click()
  await userEvent.keyboard('{Escape}')
  expect(degisti).not.toHaveBeenCalled()

  await sec(/^Tarih$/)
  await sec(/Giriş tarihi/)
  // Choosing the same day twice makes a range of one day, which starts and ends on 9 March.
  await sec(/\b9 Mart 2026/)
  await sec(/\b9 Mart 2026/)
  await sec(/Uygula/)
  const giris = TarihAraligi.gunler(tarihSaatCoz('2026-03-09'), tarihSaatCoz('2026-03-09'))
  // `odeme` is still there, so the removal before the Escape was really dropped. The empty `arama`
  // is left out of what is reported.
  await vi.waitFor(() => expect(degisti).toHaveBeenLastCalledWith({ tarih: { odeme, giris } }))

  await sec(/Ödeme süzgecini kaldır/)
  // Outside the dialog the button takes effect at once. The mock never updates `filtre`, so the
  // removal starts from the filter given at first, which holds only `odeme`, and nothing is left.
  expect(degisti).toHaveBeenLastCalledWith({ tarih: {} })
})
