import { expect, test } from 'vitest'
import { Rotalar } from '#product/shared/rotalar.ts'
import { girisYap } from '../scripts/giris_yap.ts'
import { butunEkranlar } from './butun_ekranlar.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme } = u

/** The last field on show that is no search. */
const alan = () =>
  u.page.locator('textarea, input[type=text]:not([inputmode=search])').filter({ visible: true }).last()

async function ac(konum: string): Promise<void> {
  await u.page.goto(konum)
  const baslik = u.page.locator('h1, input[inputmode=search]').filter({ visible: true })
  const bekleyen = u.page.getByText('Yükleniyor…').filter({ visible: true })
  await expect.poll(() => baslik.count(), { message: konum }).toBeGreaterThan(0)
  await expect.poll(() => bekleyen.count(), { message: konum }).toBe(0)
}

/** Types something, lets the session run out and signs in again. */
async function yazVeGeriGel(konum: string): Promise<void> {
  const { page } = u
  await alan().fill('12')
  await page.clock.fastForward('06:00')
  await page.waitForURL('**/giris')
  await page.getByText('açık formunuz kaldığı yerden açılacak').waitFor()
  await page.clock.setSystemTime(Date.now())
  await girisYap(page, 'yenilemesiz')
  await page.waitForURL(({ pathname }) => pathname === konum)
  await expect.poll(() => alan().inputValue(), { message: konum }).toBe('12')
}

test('what is being typed into any form is there again after a forced end of the session', async () => {
  await u.page.clock.install()
  await u.girisYap('yenilemesiz')
  await u.page.waitForURL('**/ana-sayfa')
  let formlar = 0
  for (const konum of butunEkranlar(u.dunya())) {
    if (['/', '/giris'].includes(konum)) continue
    await ac(konum)
    if ((await alan().count()) === 0) continue
    await yazVeGeriGel(konum)
    formlar += 1
  }
  expect(formlar).toBeGreaterThan(10)

  const kart = Rotalar.musteri(u.dunya().aktifler()[0]!.hesap.id)
  await ac(kart)
  await dugme('Diğer işlemler').click()
  await u.page.getByRole('menuitem', { name: 'Bildirim Gönder' }).click()
  await yazVeGeriGel(kart)
}, 300_000)
