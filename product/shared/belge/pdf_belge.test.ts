/*
 * Checks that pdfAl judges a reply by its bytes and finds the right words for a failure, and that
 * pdfDosyaAdi copes with missing numbers. The helper al plays the server.
 */
import { AxiosError, AxiosHeaders } from 'axios'
import { expect, test } from 'vitest'
import { sonucAl } from '#common/core/errors/sonuc.ts'
import { dioOlustur } from '#common/core/http/dio_olustur.ts'
import { pdfAl, pdfDosyaAdi } from './pdf_belge.ts'

const zarf = { statusCode: 409, succeeded: false, error: { errorcode: 7, details: ['Belge iptal edilmiş.'] } }

function al(status: number, govde: BlobPart) {
  const istemci = dioOlustur('https://urun.example', async (config) => {
    // The body is handed over as an ArrayBuffer, as pdfAl requests it, even for errors. Their
    // envelope is readable only once it has been decoded.
    const data = await new Blob([govde]).arrayBuffer()
    const yanit = { data, status, statusText: '', headers: new AxiosHeaders(), config }
    if (status === 200) return yanit
    throw new AxiosError('', AxiosError.ERR_BAD_REQUEST, config, undefined, yanit)
  })
  return sonucAl(
    () => pdfAl(istemci, { yol: '/api/CariBelge/Pdf/1', dosyaAdi: 'a.pdf' }),
    'Makbuz alınamadı.',
  )
}

test('a body that begins like a PDF is the document', async () => {
  expect(await al(200, '%PDF-1.7')).toEqual({
    deger: { bytes: new TextEncoder().encode('%PDF-1.7'), dosyaAdi: 'a.pdf' },
  })
})

// A PDF needs all four opening bytes, so "%PD" fails on the last. 0xff is not valid UTF-8, which
// ends as null rather than as an exception. The HTML error holds no envelope, so the fallback
// given to sonucAl remains.
test.each<[string, number, BlobPart, string]>([
  ['an explanation in place of the document', 200, JSON.stringify(zarf), 'Belge iptal edilmiş.'],
  ['an error reply with an explanation', 409, JSON.stringify(zarf), 'Belge iptal edilmiş.'],
  ['an error reply without one', 500, '<html>', 'Makbuz alınamadı.'],
  ['nothing', 200, '', 'PDF alınamadı.'],
  ['too little', 200, '%PD', 'PDF alınamadı.'],
  ['rubbish', 200, new Uint8Array([0xff, 0xfe, 1, 2, 3]), 'PDF alınamadı.'],
])('%s', async (_, status, govde, mesaj) => {
  expect(await al(status, govde)).toMatchObject({ hata: { yedek: mesaj } })
})

// Spaces are trimmed first: " 15 " becomes "-15", while blanks alone leave no hyphen behind.
test.each([
  [undefined, 'Satis.pdf'],
  ['  ', 'Satis.pdf'],
  [' 15 ', 'Satis-15.pdf'],
])('the document with the number %j is called %s', (numara, ad) =>
  expect(pdfDosyaAdi('Satis', numara)).toBe(ad),
)
