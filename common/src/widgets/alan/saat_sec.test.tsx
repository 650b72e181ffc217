/*
 * Opens the time sheet from its field and turns the two wheels by finger, tap and keys, reading
 * `aria-valuenow` after each step. It is one continuous run: every step starts where the one
 * before left the wheel, and the time reaches the callback when the sheet is confirmed.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { tarihSaatCoz } from '#common/core/model/tarih_saat.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { ortasi, parmakla } from '../test/dokunma.ts'
import { erisilebilir } from '../test/erisilebilir.ts'
import { SaatAlani } from './saat_alani.tsx'

const cark = (ad: string) => page.getByRole('spinbutton', { name: ad })

test('the wheels start at the present time and follow finger, tap and keys', async () => {
  const secildi = vi.fn()
  // The 30 seconds are not kept: only hour and minute reach the wheels, so the result ends in
  // ':00'.
  await ekranAc(<SaatAlani etiket="Saat" deger={tarihSaatCoz('2026-03-18T09:58:30')} onChanged={secildi} />)
  await page.getByRole('button', { name: 'Saat: 09:58' }).click()
  await expect.element(cark('Dakika')).toHaveAttribute('aria-valuenow', '58')
  await erisilebilir(page.getByRole('dialog').element())

  // Downwards, where the sheet itself would follow the finger.
  await parmakla(ortasi(cark('Saat').element()), { dy: 106, dur: true })
  // Pulling down by 106 pixels goes back two numbers, from 9 to 7.
  await expect.element(cark('Saat')).toHaveAttribute('aria-valuenow', '7')
  // A wheel that still settles would take the tap for a stop.
  const yedi = cark('Saat').getByText('07').element()
  await expect.poll(() => ortasi(yedi)[1]).toBeCloseTo(ortasi(cark('Saat').element())[1], 0)
  await cark('Saat').getByText('08').click()
  await expect.element(cark('Saat')).toHaveAttribute('aria-valuenow', '8')
  cark('Dakika').element().focus()
  await userEvent.keyboard('{ArrowUp}{ArrowUp}')
  // Two steps up from 58 would be 60, but the wheel stops at its last number instead of starting
  // again at 0.
  await expect.element(cark('Dakika')).toHaveAttribute('aria-valuenow', '59')
  await page.getByRole('button', { name: 'Tamam' }).click()
  await expect.poll(() => secildi.mock.calls.flat().map(String)).toEqual(['08:59:00'])
})
