import { type Hata, IsHatasi, TeknikHata } from '../errors/hata.ts'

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

/** Whether it is the server itself that speaks: something on the way may answer with an error as well. */
function sunucudanMi(hata: Hata): boolean {
  return hata instanceof IsHatasi || hata.kod !== undefined
}

/** Whether the server says that it has no such record. */
export function sunucudaYok(hata: Hata): boolean {
  return hata.statusCode === 404 && sunucudanMi(hata)
}

/**
 * Whether the server has refused a request for what is in it, which can be put right. Whom the server does not let in
 * at all, it does not tell what it has.
 */
export function icerigiReddedildiMi(hata: Hata): boolean {
  const kapida = [401, 403, 429].includes(hata.statusCode ?? 0)
  return sunucudanMi(hata) && !hata.gonderilmedi && !sonucuBelirsizMi(hata) && !kapida
}
