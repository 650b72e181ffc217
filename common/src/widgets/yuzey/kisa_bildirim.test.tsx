/*
 * Shows a notice, hides the page for ten minutes and checks that the reading time starts afresh on
 * return.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { useKisaBildirim } from './kisa_bildirim.tsx'

afterEach(() => {
  vi.useRealTimers()
  vi.restoreAllMocks()
})

const mesaj = '1 dosya yüklenemedi.'

function Kaydet() {
  const bildirim = useKisaBildirim()
  return (
    <button type="button" onClick={() => bildirim.goster(mesaj)}>
      Kaydet
    </button>
  )
}

test('what is told while the phone rings can still be read afterwards', async () => {
  await ekranAc(<Kaydet />)
  // Faked before the click, so that the notice's own timer is already a fake one.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const gizli = vi.spyOn(document, 'hidden', 'get')
  const gorunsun = (gorunur: boolean) => {
    gizli.mockReturnValue(!gorunur)
    document.dispatchEvent(new Event('visibilitychange'))
  }
  await page.getByRole('button', { name: 'Kaydet' }).click()
  await expect.element(page.getByText(mesaj)).toBeVisible()
  gorunsun(false)
  vi.advanceTimersByTime(600_000)
  gorunsun(true)
  // The text has 20 characters, and 20 × 60 = 1200 ms is below the minimum of 4000. So it still
  // stands after 3000 ms and goes after 1000 more.
  vi.advanceTimersByTime(3000)
  await expect.element(page.getByText(mesaj)).toBeVisible()
  vi.advanceTimersByTime(1000)
  await expect.element(page.getByText(mesaj)).not.toBeInTheDocument()
})
