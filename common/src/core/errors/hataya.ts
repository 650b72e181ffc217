/*
 * Turns whatever was thrown into a `Hata` with a text for the user. A ready `Hata` passes through
 * as it is; then failed loads, requests without a reply, and finally the reply's status and
 * envelope are judged. Callers also branch on `statusCode`, so the order of the checks decides
 * more than wording.
 */
import { LoadError } from '#common/platform/hatalar.ts'
import { IstekHatasi } from '../http/istek_hatasi.ts'
import { zarfDetaylari, zarfHataKodu } from '../http/zarf.ts'
import { Hata, IsHatasi, TeknikHata } from './hata.ts'

/**
 * Unlike `ulasmadi`, which has the same text, this leaves `gonderilmedi` false.
 */
const baglanilamadi = new TeknikHata('API’ye bağlanılamadı.')
const yeniSurum = new TeknikHata('Uygulamanın yeni sürümü yayımlandı. Devam etmek için sayfayı yenileyin.')
const cokDeneme = new TeknikHata('Çok fazla deneme yapıldı. Biraz bekleyip tekrar deneyin.', 429)
const yetkiYok = new TeknikHata('Bu işlem için yetkiniz yok.', 403)

/** The error to show for anything that was thrown. `yedek` is used where no better text exists. */
export function hataya(hata: unknown, yedek: string): Hata {
  if (hata instanceof Hata) return hata
  if (hata instanceof LoadError) return hata.outdated ? yeniSurum : baglanilamadi
  if (!(hata instanceof IstekHatasi)) return new TeknikHata(yedek)
  // Must precede the check of `tur`: a 'baglanti' error caused by `ulasmadi` would otherwise lose
  // its `gonderilmedi`.
  if (hata.cause instanceof Hata) return hata.cause
  if (hata.tur === 'baglanti' || hata.tur === 'zamanAsimi') return baglanilamadi
  if (hata.tur === 'gonderilmedi') return new TeknikHata(yedek, undefined, undefined, true)

  const durum = hata.yanit?.status
  const kod = zarfHataKodu(hata.yanit?.data)
  const detaylar = zarfDetaylari(hata.yanit?.data)
  if (durum === 429) return cokDeneme
  // Details win over the switch: a 403 with them keeps its code, one without becomes the shared
  // `yetkiYok`, which has none.
  if (detaylar) return new IsHatasi(detaylar, durum, kod)
  switch (durum) {
    case 401:
      return new TeknikHata('Oturum gerekli veya geçersiz. Lütfen tekrar giriş yapın.', 401, kod)
    case 403:
      return yetkiYok
    case 502:
    case 503:
    case 504:
      return new TeknikHata('Bağlı servise şu an ulaşılamıyor. Biraz sonra tekrar deneyin.', durum)
    default:
      return new TeknikHata(yedek, durum, kod)
  }
}

/** The message to show for anything that was thrown. */
export function hataMesaji(hata: unknown, yedek = 'Beklenmeyen bir hata oluştu.'): string {
  return hataya(hata, yedek).yedek
}
