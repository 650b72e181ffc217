import { expect, test } from 'vitest'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const anaSayfa = () => u.page.waitForURL('**/ana-sayfa')

test('signs in with the only company and stays signed in after a reload', async () => {
  await u.girisYap()
  await anaSayfa()
  await u.page.reload()
  await anaSayfa()
  await u.page.getByText('Defne Konukevi').first().waitFor()
  expect(u.sunucu.denetim.istekler('/Auth/Login').length).toBe(2)
})

test('lets the user choose between companies inside the card', async () => {
  await u.girisYap('mudur')
  await u.page.getByText('Çalışılacak şirketi seçin').waitFor()
  await u.page.getByRole('button', { name: /Defne Konukevi Sahil/ }).click()
  await anaSayfa()
  await u.page.getByText('Defne Konukevi Sahil').first().waitFor()
})

test.each([
  ['yanlış şifre', 'resepsiyon', 'yanlis', /./],
  ['no company', 'firmasiz', undefined, /Bu kullanıcı için Veyrano tenant erişimi yok\./],
  ['password change', 'sifre', undefined, /Şifrenizi değiştirmeniz gerekiyor\./],
  ['contract', 'sozlesme', undefined, /Sözleşme onayı gerekiyor\./],
])('refuses with the reason: %s', async (_, kullanici, sifre, mesaj) => {
  await u.girisYap(kullanici, sifre)
  const kutu = u.page.getByRole('alert')
  await kutu.waitFor()
  expect(await kutu.textContent()).toMatch(mesaj)
  expect(await u.page.getByLabel('Kullanıcı Adı').inputValue()).toBe(kullanici)
})
