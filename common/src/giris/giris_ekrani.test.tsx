/*
 * Tests the sign-in page in a rendered router with a replaced sign-in service, from the empty form
 * through the choice of company to the open session. The service answers every sign-in with two
 * companies and records what it was sent, so the tests can check both the screen and the request.
 */
import { expect, test } from 'vitest'
import { girisServisiProvider, OturumAcildi, TenantSecimiGerekli } from '#common/core/auth/giris_servisi.ts'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { Basarili } from '#common/core/errors/sonuc.ts'
import { denemeOrtami, denemeOturumu } from '#common/core/test/deneme_ortami.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { Router } from '#common/platform/gezinme/router.ts'
import { GirisEkrani } from './giris_ekrani.tsx'

/**
 * Only the first has a year, so its card is named "Deniz 2026".
 */
const secenekler = [
  { tenantId: 't1', uygulamaId: 'u', tenantAd: 'Deniz', yil: '2026' },
  { tenantId: 't2', uygulamaId: 'u', tenantAd: 'Dağ' },
]

async function goster() {
  const istenen: unknown[] = []
  const servis = {
    girisYap: async (...istek: unknown[]) => {
      // Keeps the first two arguments, name and password, and leaves out the rest.
      istenen.push(istek.slice(0, 2))
      return new Basarili(new TenantSecimiGerekli(secenekler))
    },
    tenantSec: async () => new Basarili(new OturumAcildi(denemeOturumu())),
    vazgec: () => {},
  }
  // The object has just the methods that the page calls here; the cast lets it stand in for the
  // whole service.
  const { container } = denemeOrtami({ overrides: [girisServisiProvider.overrideWithValue(servis as never)] })
  const router = new Router({
    routes: [{ path: '/', page: () => <GirisEkrani firmaIkonu={{ svg: '' }} /> }],
  })
  const screen = await ekranAc(router, container)
  return {
    screen,
    router,
    container,
    istenen,
    ad: screen.getByRole('textbox', { name: 'Kullanıcı Adı' }),
    sifre: screen.getByRole('textbox', { name: 'Şifre' }),
    girisYap: screen.getByRole('button', { name: 'Giriş Yap' }),
  }
}

test('empty fields are named after the first press only, and nothing is sent', async () => {
  const { screen, istenen, ad, sifre, girisYap } = await goster()
  await expect.element(screen.getByText(/zorunlu alan/)).not.toBeInTheDocument()
  await ad.fill('   ')
  // A blank is a valid password character, so this field counts as filled, while a name of blanks
  // counts as empty.
  await sifre.fill(' ')
  await girisYap.click()
  await expect.element(screen.getByText('Kullanıcı Adı zorunlu alan')).toBeVisible()
  await expect.element(screen.getByText('Şifre zorunlu alan')).not.toBeInTheDocument()
  await expect.element(screen.getByText('Eksik zorunlu alan')).toBeVisible()
  expect(istenen).toEqual([])
  // Once the press has shown the messages, they follow the typing: this one goes without another
  // press.
  await ad.fill(' ayse ')
  await expect.element(screen.getByText('Kullanıcı Adı zorunlu alan')).not.toBeInTheDocument()
  await girisYap.click()
  // The name is sent trimmed and the password exactly as typed. The single entry also shows that
  // the first press sent nothing.
  expect(istenen).toEqual([['ayse', ' ']])
})

test('the company is chosen inside the card, and the way back finds the form as it was', async () => {
  const { screen, router, container, ad, sifre, girisYap } = await goster()
  await ad.fill('ayse')
  await sifre.fill('gizli')
  await girisYap.click()
  await expect.element(screen.getByText('Çalışılacak şirketi seçin')).toBeVisible()
  await expect.element(girisYap).not.toBeInTheDocument()
  await screen.getByRole('button', { name: 'Girişe Dön' }).click()
  // The fields must keep their text although the form was hidden during the choice of company.
  await expect.element(ad).toHaveValue('ayse')
  await expect.element(sifre).toHaveValue('gizli')
  await girisYap.click()
  await expect.element(screen.getByRole('button', { name: 'Deniz 2026' })).toBeVisible()
  // True means that the key was used up: the page stays, but goes from the companies to the form.
  expect(await router.back(), 'the back key does the same').toBe(true)
  await expect.element(sifre).toHaveValue('gizli')
  // On the form there is nothing left to go back to, so the router reports false.
  expect(await router.back()).toBe(false)
  await girisYap.click()
  await screen.getByRole('button', { name: 'Deniz 2026' }).click()
  await expect.element(screen.getByText('Çalışma alanınız hazırlanıyor…')).toBeVisible()
  expect(container.read(oturumProvider).tur).toBe('acik')
})
