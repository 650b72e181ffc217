/*
 * Exercises the cancellation sheet in a browser page, with reading and sending replaced by mocks.
 * Each test opens the sheet through `ac`, which reports its closing through `kapandi`. `gonder`
 * stays pending until the test calls `yanitla`, so the state in between can be looked at for as
 * long as needed.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { IsHatasi } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { iptalAltSayfasiAc } from './iptal_alt_sayfasi.tsx'

/**
 * Answers the latest call of `gonder`. Each new call replaces it, so it belongs after the click
 * that sends.
 */
let yanitla: (sonuc: Sonuc<void>) => void
const oku = vi.fn(async () => new Basarili('MKB-42'))
const gonder = vi.fn((_neden: string) => new Promise<Sonuc<void>>((coz) => (yanitla = coz)))

async function ac(engel?: string) {
  const { overlays } = await ekranAc(null)
  const kapandi = vi.fn()
  // Not awaited: the promise settles when the sheet closes, so waiting for it here would hang.
  void iptalAltSayfasiAc(overlays, {
    baslik: 'Makbuzu İptal Et',
    iptal: { oku, gonder, iptalMi: async () => false },
    gorulen: 'MKB-42',
    icerik: (no) => ({
      onayEtiketi: 'İptal Et',
      basariMesaji: 'Belge iptal edildi.',
      ozet: <p>{no}</p>,
      engel,
    }),
  }).then(kapandi)
  await expect.element(page.getByRole('dialog')).toBeVisible()
  return { kapandi }
}

const neden = page.getByRole('textbox', { name: /İptal Nedeni/ })
const onay = page.getByRole('button', { name: 'İptal Et' })

test('nothing closes the sheet while the cancellation is being sent; success closes it once', async () => {
  const { kapandi } = await ac()
  await neden.fill('a'.repeat(501))
  await onay.click()
  await expect.element(neden).toHaveAccessibleDescription('İptal Nedeni en fazla 500 karakter olabilir.')
  expect(gonder).not.toHaveBeenCalled()
  // With the space these are 501 characters, yet they pass: the limit counts the trimmed reason,
  // and 500 characters are sent.
  await neden.fill(` ${'a'.repeat(500)}`)
  await onay.click()
  expect(gonder).toHaveBeenCalledExactlyOnceWith('a'.repeat(500), 'MKB-42')
  await expect.element(onay).toBeDisabled()
  await expect.element(neden).toBeDisabled()
  await expect.element(page.getByRole('button', { name: 'Vazgeç' })).toBeDisabled()
  // Both ways out are tried while `gonder` is pending. `kapandi` is checked only after the
  // refusal, so a late closing would be noticed too.
  await userEvent.keyboard('{Escape}')
  await userEvent.click(document.body, { position: { x: 200, y: 40 } })

  yanitla(new Basarisiz(new IsHatasi('İptal edilemedi.', 400)))
  await expect.element(page.getByRole('alert')).toHaveTextContent('İptal edilemedi.')
  await expect.element(neden).toHaveValue(` ${'a'.repeat(500)}`)
  expect(kapandi).not.toHaveBeenCalled()

  await onay.click()
  yanitla(new Basarili(undefined))
  await expect.element(page.getByRole('status')).toHaveTextContent('Belge iptal edildi.')
  expect(kapandi).toHaveBeenCalledOnce()
})

test('what cannot be cancelled says why and offers nothing but to close', async () => {
  const { kapandi } = await ac('Bu konaklama iptal edilemez.')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Bu konaklama iptal edilemez.')
  await expect.element(neden).not.toBeInTheDocument()
  await expect.element(onay).toBeDisabled()
  await page.getByRole('button', { name: 'Kapat' }).click()
  await vi.waitFor(() => expect(kapandi).toHaveBeenCalledOnce())
})
