/*
 * Checks how numbers are picked out, and how a call runs from the tap to the address that the
 * device is given. The page under test is one button that starts the call, and a fake device notes
 * the addresses it is asked to open in a list that the tests read.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { type Cihaz, cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { Container } from '#common/platform/durum/container.ts'
import { aranacakNumaralar } from './aranacak_numaralar.ts'
import { useMusteriyiAra } from './musteriyi_ara.tsx'

type Yukle = () => Promise<(string | undefined)[]>

function Sayfa({ yukle }: { yukle: Yukle }) {
  const ara = useMusteriyiAra()
  return (
    <button type="button" onClick={() => ara(yukle)}>
      Ara
    </button>
  )
}

/**
 * Returns after the click, while the call may still be under way: the list fills later, so the
 * tests poll it. With `acilir` false the device notes the address but reports that it did not
 * open.
 */
async function ara(yukle: Yukle, acilir = true): Promise<string[]> {
  const acilan: string[] = []
  const cihaz = {
    adresAc: async (adres: string) => {
      acilan.push(adres)
      return acilir
    },
  } as Cihaz
  await ekranAc(
    <Sayfa yukle={yukle} />,
    new Container({ overrides: [cihazProvider.overrideWithValue(cihaz)] }),
  )
  await page.getByRole('button', { name: 'Ara' }).click()
  return acilan
}

// The fourth entry is the second one written differently, so it is dropped, while '112' keeps the
// 5 of its place and does not move up to 2.
test('each number is offered once, under its place in the record', () => {
  expect(aranacakNumaralar([undefined, ' 0532 111 22 33', 'yok', '+90 532 1112233', '112'])).toEqual([
    { etiket: 'Telefon 2', numara: '0532 111 22 33' },
    { etiket: 'Telefon 5', numara: '112' },
  ])
})

test('the only number is called at once', async () => {
  const tek = await ara(async () => ['0532 111 22 33'])
  await expect.poll(() => tek).toEqual(['tel:+905321112233'])
})

test('one of several numbers is chosen', async () => {
  const acilan = await ara(async () => ['0532 111 22 33', '0212 444 55 66'])
  await expect.element(page.getByRole('dialog', { name: 'Numara seçin' })).toBeVisible()
  await page.getByRole('button', { name: /Telefon 2/ }).click()
  await expect.poll(() => acilan).toEqual(['tel:+902124445566'])
})

test('a number that is long in coming is asked for once, and the user is told so', async () => {
  const { promise, resolve } = Promise.withResolvers<string[]>()
  let sorulan = 0
  const acilan = await ara(() => {
    sorulan += 1
    return promise
  })
  await expect.element(page.getByText('Telefon numarası alınıyor…')).toBeVisible()
  // Falls while the first request is still open, as the promise is resolved only below; a second
  // run would raise `sorulan` to 2.
  await page.getByRole('button', { name: 'Ara' }).click()
  resolve(['112'])
  await expect.poll(() => acilan).toEqual(['tel:112'])
  await expect.element(page.getByText('Telefon numarası alınıyor…')).not.toBeInTheDocument()
  expect(sorulan).toBe(1)
})

test.each<[Yukle, string]>([
  [async () => [undefined, '12'], 'Müşterinin telefon numarası yok.'],
  [() => Promise.reject(new TeknikHata('API’ye bağlanılamadı.')), 'API’ye bağlanılamadı.'],
  [async () => ['112'], 'Arama başlatılamadı.'],
])('says why there is no call (%#)', async (yukle, mesaj) => {
  // The refusing device matters to the '112' row alone: the other two end before anything is
  // dialled.
  await ara(yukle, false)
  await expect.element(page.getByText(mesaj)).toBeVisible()
})
