/*
 * Checks the hook that fetches a document and shares it, from the press of a button to the notice
 * or the share sheet. Sayfa gives the hook a component to live in, and paylas renders it with a
 * device whose share function the test supplies.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { type Cihaz, cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { Container } from '#common/platform/durum/container.ts'
import type { PdfBelge } from './pdf_belge.ts'
import { usePdfPaylas } from './pdf_paylas.ts'

type Yukle = () => Promise<Sonuc<PdfBelge>>

function Sayfa({ yukle }: { yukle: Yukle }) {
  const paylas = usePdfPaylas()
  return (
    <button type="button" onClick={() => paylas(yukle)}>
      Paylaş
    </button>
  )
}

async function paylas(yukle: Yukle, belge: (icerik: Uint8Array, ad: string) => Promise<void>) {
  // Sharing is the one part of the device these tests supply, hence the cast.
  const cihaz = { paylasim: { belge } } as unknown as Cihaz
  await ekranAc(
    <Sayfa yukle={yukle} />,
    new Container({ overrides: [cihazProvider.overrideWithValue(cihaz)] }),
  )
  await page.getByRole('button', { name: 'Paylaş' }).click()
}

/**
 * The slash cannot stand in a file name; the first test expects a hyphen in its place.
 */
const belge = new Basarili<PdfBelge>({ bytes: new Uint8Array([1]), dosyaAdi: 'Makbuz-1/2.pdf' })

test('the document goes to the share sheet under a name that files can have', async () => {
  const paylasilan: string[] = []
  let hazir = (_: Sonuc<PdfBelge>) => {}
  await paylas(
    () =>
      new Promise((tamam) => {
        // Keeps the promise open, so the progress notice can be seen before the document arrives.
        hazir = tamam
      }),
    async (_, ad) => void paylasilan.push(ad),
  )
  await expect.element(page.getByText('PDF hazırlanıyor…')).toBeVisible()
  hazir(belge)
  await expect.element(page.getByRole('status')).not.toBeInTheDocument()
  expect(paylasilan).toEqual(['Makbuz-1-2.pdf'])
})

test.each<[string, Yukle, string]>([
  ['the server refuses', async () => new Basarisiz(new TeknikHata('Makbuz alınamadı.')), 'Makbuz alınamadı.'],
  ['the share sheet cannot be opened', async () => belge, 'PDF paylaşılamadı.'],
  ['the program fails', () => Promise.reject(new Error('x')), 'PDF paylaşılamadı.'],
])('%s', async (_, yukle, mesaj) => {
  // The share sheet fails in every row. The server's own message in the first row therefore also
  // shows that the sheet was not tried, as its failure would read "PDF paylaşılamadı."
  await paylas(yukle, () => Promise.reject(new Error('No sheet')))
  await expect.element(page.getByText(mesaj)).toBeVisible()
})
