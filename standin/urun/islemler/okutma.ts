import type { OkutmaOturumuApi } from '#product/api/api/okutma_oturumu_api.ts'
import { OkutmaBelgeTuru, OkutmaSonucTuru } from '#product/api/model/okutma.ts'
import { Ret } from '../../http/yanit.ts'
import { webTabani } from '../../uygulama.ts'
import { musteriMi } from '../dunya/defter.ts'
import type { Dunya } from '../dunya/dunya.ts'
import { bugun, gunBasi } from '../dunya/zaman.ts'
import { gorunenAd, topla } from './ortak.ts'
import type { Sunan } from './sunan.ts'

const oturumYok = 12051
const taninmadi = 12052

/** The desktop screens that wait for a phone, by the code in their QR. */
const masaustuOturumlari: Record<string, OkutmaBelgeTuru> = {
  'masaustu-tahsilat': OkutmaBelgeTuru.Tahsilat,
  'masaustu-yeni-giris': OkutmaBelgeTuru.YeniGiris,
  'masaustu-satis-belgesi': OkutmaBelgeTuru.Satis,
  'masaustu-musteri-karti': OkutmaBelgeTuru.MusteriKarti,
  'masaustu-alis-belgesi': OkutmaBelgeTuru.Alis,
}

function oturum(dunya: Dunya, kod: string | undefined) {
  const belgeTuru = masaustuOturumlari[kod ?? '']
  if (!kod || !belgeTuru) throw new Ret(404, 'Okutma oturumu bulunamadı.', { kod: oturumYok })
  const okunan = dunya.okutulanlar.get(kod) ?? new Map<string, number>()
  dunya.okutulanlar.set(kod, okunan)
  return { belgeTuru, okunan }
}

/** A customer by QR address; a stock card by barcode or QR address. */
function coz(dunya: Dunya, deger: string) {
  const son = decodeURIComponent(deger.trim().replace(`${webTabani}/`, ''))
  const musteri = dunya.hesaplar.find((hesap) => musteriMi(hesap) && son === `musteriler/qr#${hesap.qrKodu}`)
  const stok = dunya.stoklar.find((s) => s.barkod === son || s.icBarkod === son || son === `stoklar/${s.id}`)
  return { musteri, stok }
}

export const okutma: Sunan<OkutmaOturumuApi> = {
  apiOkutmaOturumuKatilPost({ kod }, { dunya }) {
    const { belgeTuru, okunan } = oturum(dunya, kod)
    const stoklar = dunya.stoklar.filter((stok) => okunan.has(stok.id))
    return {
      belgeTuru,
      musteriSayisi: okunan.size - stoklar.length,
      stokSayisi: stoklar.length,
      toplamAdet: topla(stoklar, (stok) => okunan.get(stok.id) ?? 0),
      bitisAni: gunBasi(bugun().add({ days: 1 })),
    }
  },

  apiOkutmaOturumuOkutPost({ kod, deger = '', adet = 1 }, { dunya }) {
    const { belgeTuru, okunan } = oturum(dunya, kod)
    const { musteri, stok } = coz(dunya, deger)
    const stokAlir = belgeTuru === OkutmaBelgeTuru.Satis || belgeTuru === OkutmaBelgeTuru.Alis
    const bulunan = musteri ?? (stokAlir ? stok : undefined)
    if (!bulunan) throw new Ret(404, 'Okutulan kod tanınmadı.', { kod: taninmadi })
    const toplamAdet = musteri ? 1 : (okunan.get(bulunan.id) ?? 0) + adet
    okunan.set(bulunan.id, toplamAdet)
    if (musteri) {
      const { id: musteriId, hesapKodu, kartTuru } = musteri
      return {
        tur: OkutmaSonucTuru.Musteri,
        musteriId,
        hesapKodu,
        gorunenAd: gorunenAd(musteri),
        kartTuru,
        adet: 1,
        toplamAdet,
      }
    }
    return {
      tur: OkutmaSonucTuru.Stok,
      stokId: stok?.id,
      stokKod: stok?.kod,
      stokAd: stok?.ad,
      adet,
      toplamAdet,
    }
  },
}
