import type { Page } from 'playwright-core'
import { ornekSifre } from '../standin/merkez/kullanicilar.ts'

/** Signs in with the form that is on show. */
export async function girisYap(page: Page, kullanici = 'resepsiyon', sifre = ornekSifre): Promise<void> {
  await page.getByLabel('Kullanıcı Adı').fill(kullanici)
  await page.getByRole('textbox', { name: 'Şifre' }).fill(sifre)
  await page.getByRole('button', { name: 'Giriş Yap' }).click()
}
