import { type Hata, IsHatasi } from '../errors/hata.ts'
import { aciklamasizRet } from '../http/zarf.ts'

/** The server's own words for a failure, if it has found any. */
export function sunucununSozu(hata: Hata): string | undefined {
  return hata instanceof IsHatasi && hata.yedek !== aciklamasizRet ? hata.yedek : undefined
}

/** What to tell the user when nothing was changed. A refusal that explains itself needs no more words. */
export function eylemHatasi(hata: Hata, gonderilmedi = hata.gonderilmedi): string {
  const soz = sunucununSozu(hata)
  if (soz) return soz
  if (gonderilmedi) return `${hata.yedek} İşlem yapılmadı; tekrar deneyin.`
  return hata.statusCode === 409 ? 'Sayfayı yenileyip tekrar deneyin.' : hata.yedek
}

/** What to say first while nobody can tell what became of a request: what it is called by default is that it failed. */
export function belirsizlik(hata: Hata): string {
  return sunucununSozu(hata) ?? 'Sunucudan kesin yanıt alınamadı.'
}
