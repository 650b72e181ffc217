import { type Hata, IsHatasi } from '../errors/hata.ts'

/** What to tell the user when nothing was changed. A refusal that explains itself needs no more words. */
export function eylemHatasi(hata: Hata, gonderilmedi = hata.gonderilmedi): string {
  if (hata instanceof IsHatasi) return hata.yedek
  if (gonderilmedi) return `${hata.yedek} İşlem yapılmadı; tekrar deneyin.`
  return hata.statusCode === 409 ? 'Sayfayı yenileyip tekrar deneyin.' : hata.yedek
}

/** What to say first while nobody can tell what became of a request: what it is called by default is that it failed. */
export function belirsizlik(hata: Hata): string {
  return hata instanceof IsHatasi ? hata.yedek : 'Sunucudan kesin yanıt alınamadı.'
}
