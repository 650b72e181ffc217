import type { Hata } from '#common/core/errors/hata.ts'
import { sunucununSozu } from '#common/core/kayit/eylem_hatasi.ts'
import type { YaziciKipi } from '#common/ekranlar/profil/yazici_tercihleri.ts'

/** What is printed, alone and as an object of a sentence. */
export const yaziciKipleri: Record<YaziciKipi, { ad: string; nesne: string }> = {
  etiket: { ad: 'Etiket', nesne: 'Etiketi' },
  fis: { ad: 'Fiş', nesne: 'Fişi' },
}

/**
 * `iletildi`: the job reached the desktop computer, but nothing came back. `bilgisayarYok`: no computer is
 * there to print. `basilamadi`: printing failed on it.
 */
type EtiketSonucTuru =
  'basildi' | 'iletildi' | 'bilgisayarYok' | 'basilamadi' | 'cokFazlaIstek' | 'baglantiYok' | 'iptal' | 'hata'

/** How a print job ended, with the message to show. */
export interface EtiketSonucu {
  readonly tur: EtiketSonucTuru
  readonly mesaj: string
  readonly kip: YaziciKipi
  /** What the user should know before trying again, where that makes sense. */
  readonly ipucu?: string
}

/** The server's own codes. */
const bilgisayarYokKodu = 12053
const basilamadiKodu = 12055

export function hatadanSonuc(hata: Hata, kip: YaziciKipi): EtiketSonucu {
  const { yedek, kod, statusCode } = hata
  const { ad } = yaziciKipleri[kip]
  const aciklama = sunucununSozu(hata)
  if (kod === bilgisayarYokKodu) {
    return {
      tur: 'bilgisayarYok',
      mesaj: aciklama ?? 'Açık bilgisayar oturumu yok ya da bilgisayarda yazıcı ajanı çalışmıyor.',
      kip,
      ipucu:
        "Seçtiğiniz yazıcının bağlı olduğu bilgisayarda Veyrano'yu açın ve yazıcı ajanının çalıştığından emin olun, sonra tekrar deneyin.",
    }
  }
  if (kod === basilamadiKodu) {
    return { tur: 'basilamadi', mesaj: aciklama ?? `${ad} bilgisayarda yazdırılamadı.`, kip }
  }
  if (statusCode === 429) return { tur: 'cokFazlaIstek', mesaj: 'Çok fazla istek; biraz bekleyin.', kip }
  if (statusCode !== undefined) return { tur: 'hata', mesaj: yedek, kip }
  const ipucu = hata.gonderilmedi
    ? 'Yazıcıya bir şey gönderilmedi.'
    : `${ad} bilgisayarda basılmış olabilir; tekrar denemeden önce yazıcıyı kontrol edin.`
  return { tur: 'baglantiYok', mesaj: yedek, kip, ipucu }
}
