import { type Hata, TeknikHata } from '../errors/hata.ts'

/** What to tell the user when nothing was changed. A conflict without the server's own words asks to reload. */
export function eylemHatasi(hata: Hata): string {
  if (hata.gonderilmedi) return `${hata.yedek} İşlem gönderilmedi.`
  const cakisma = hata instanceof TeknikHata && hata.statusCode === 409
  return cakisma ? 'Sayfayı yenileyip tekrar deneyin.' : hata.yedek
}
