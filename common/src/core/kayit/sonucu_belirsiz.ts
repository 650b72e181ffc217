import { type Hata, TeknikHata } from '../errors/hata.ts'

/**
 * Whether the server may have carried out a write although it failed for us: there was no answer, a fault of
 * the server, or an answer of success that could not be read. Everything else is a refusal.
 */
export function sonucuBelirsizMi(hata: Hata): boolean {
  const { statusCode: durum, gonderilmedi } = hata
  if (gonderilmedi) return false
  if (durum === undefined || durum >= 500) return true
  return hata instanceof TeknikHata && durum >= 200 && durum <= 299
}
