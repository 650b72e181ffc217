import type { AxiosInstance } from 'axios'
import { IsHatasi } from '#common/core/errors/hata.ts'
import { IstekHatasi } from '#common/core/http/istek_hatasi.ts'
import { zarfDetaylari } from '#common/core/http/zarf.ts'

/** A document that the server has rendered, and the name to share it under. */
export interface PdfBelge {
  readonly bytes: Uint8Array<ArrayBuffer>
  readonly dosyaAdi: string
}

/** "Makbuz-15.pdf", or "Makbuz.pdf" without a number. */
export function pdfDosyaAdi(onEk: string, numara?: string): string {
  const kirpik = numara?.trim()
  return `${onEk}${kirpik ? `-${kirpik}` : ''}.pdf`
}

interface PdfIstegi {
  yol: string
  dosyaAdi: string
  sorgu?: Record<string, unknown>
}

/** Fetches a document. Fails with the server's own words where it sent some. Call it inside `sonucAl`. */
export async function pdfAl(istemci: AxiosInstance, { yol, dosyaAdi, sorgu }: PdfIstegi): Promise<PdfBelge> {
  const { data } = await istemci
    .get<ArrayBuffer>(yol, { params: sorgu, responseType: 'arraybuffer' })
    .catch((hata) => {
      throw okunurYanitla(hata)
    })
  const bytes = new Uint8Array(data ?? 0)
  if (pdfMi(bytes)) return { bytes, dosyaAdi }
  throw new IsHatasi(zarfDetaylari(jsonVeyaNull(bytes)) ?? 'PDF alınamadı.')
}

const pdfMi = (bytes: Uint8Array) => [0x25, 0x50, 0x44, 0x46].every((bayt, i) => bytes[i] === bayt)

/** An error reply comes as bytes, too; the envelope in it says what went wrong. */
function okunurYanitla(hata: unknown): unknown {
  if (!(hata instanceof IstekHatasi) || !(hata.yanit?.data instanceof ArrayBuffer)) return hata
  const yanit = { ...hata.yanit, data: jsonVeyaNull(new Uint8Array(hata.yanit.data)) }
  return new IstekHatasi(hata.tur, hata.message, { yanit, cause: hata.cause })
}

function jsonVeyaNull(bytes: Uint8Array): unknown {
  try {
    return JSON.parse(new TextDecoder('utf-8', { fatal: true }).decode(bytes))
  } catch {
    return null
  }
}
