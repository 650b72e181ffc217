import { type Hata, TeknikHata } from '../errors/hata.ts'

/** What to tell the user when a change was refused: a conflict without the server's own words asks to reload. */
export function eylemHatasi(hata: Hata): string {
  const cakisma = hata instanceof TeknikHata && hata.statusCode === 409
  return cakisma ? 'Sayfayı yenileyip tekrar deneyin.' : hata.yedek
}
