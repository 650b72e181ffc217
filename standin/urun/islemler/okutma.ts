/*
 * Keeps count for scanning sessions, in which a device joins by code and sends scanned texts one
 * by one. `coz` turns a text into a customer or a stock card, and the session's `okunan` map holds
 * the running quantity under that record's id. Customers and stock share this one map, so joining
 * has to tell them apart again for its totals.
 */
import type { OkutmaOturumuApi } from '#product/api/api/okutma_oturumu_api.ts'
import { OkutmaBelgeTuru, OkutmaSonucTuru } from '#product/api/model/okutma.ts'
import { CariHesapKartTip } from '#product/api/model/ortak.ts'
import { okutulanDegeriSiniflandir } from '#product/shared/okutma/okutulan_deger.ts'
import { Ret } from '../../http/yanit.ts'
import { webTabani } from '../../uygulama.ts'
import type { Dunya, OkutmaOturumu } from '../dunya/dunya.ts'
import type { Hesap, Stok } from '../dunya/kayitlar.ts'
import { bugun, gunBasi } from '../dunya/zaman.ts'
import { gorunenAd, topla } from './ortak.ts'
import type { Sunan } from './sunan.ts'

function oturum(dunya: Dunya, kod: string | undefined): OkutmaOturumu {
  const bulunan = dunya.okutmaOturumlari.get(kod ?? '')
  // Its own code, 12051, lets the client tell a missing session from a text that was not
  // recognised, 12052, though both are 404.
  if (!bulunan) throw new Ret(404, 'Okutma oturumu bulunamadı.', { kod: 12051 })
  return bulunan
}

/**
 * Sessions of any other kind accept customers only.
 */
const stokAlirMi = ({ belgeTuru }: OkutmaOturumu): boolean =>
  belgeTuru === OkutmaBelgeTuru.Satis || belgeTuru === OkutmaBelgeTuru.Alis

/** The customer, or the stock card, that a scanned text names. */
function coz({ hesaplar, stoklar }: Dunya, metin: string): { musteri?: Hesap; stok?: Stok } {
  const okunan = okutulanDegeriSiniflandir(metin, new URL(webTabani))
  switch (okunan.tur) {
    case 'musteri': {
      // Only active accounts of these two kinds count as customers; a matching code on another
      // account finds nothing.
      const turler: CariHesapKartTip[] = [CariHesapKartTip.Musteri, CariHesapKartTip.Diger]
      return {
        musteri: hesaplar.find((h) => h.qrKodu === okunan.kod && h.aktif && turler.includes(h.kartTuru)),
      }
    }
    case 'barkod':
      return { stok: stoklar.find((s) => s.barkod === okunan.deger || s.icBarkod === okunan.deger) }
    case 'stokKarti':
      return { stok: stoklar.find((s) => s.id === okunan.stokId) }
    default:
      return {}
  }
}

export const okutma: Sunan<OkutmaOturumuApi> = {
  apiOkutmaOturumuKatilPost({ kod }, { dunya }) {
    const { belgeTuru, okunan } = oturum(dunya, kod)
    // Ids found among the stock cards are stock, and the rest are counted as customers: 3 entries
    // with 2 stock cards leave 1 customer.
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
    const acik = oturum(dunya, kod)
    // The limit of 9999 holds for one scan, not for the running total.
    if (adet < 1 || adet > 9999 || deger.length > 512) throw new Ret(400, 'Okutma geçersiz.')
    const { musteri, stok } = coz(dunya, deger)
    // A customer is welcome in every session. Stock scanned where it is not taken ends in the same
    // 404 as an unknown text.
    const bulunan = musteri ?? (stokAlirMi(acik) ? stok : undefined)
    if (!bulunan) throw new Ret(404, 'Okutulan kod tanınmadı.', { kod: 12052 })
    // A customer stays at 1 however often scanned, while stock adds up: 2 and then 3 of one card
    // answer with `adet` 3 and `toplamAdet` 5.
    const toplamAdet = musteri ? 1 : (acik.okunan.get(bulunan.id) ?? 0) + adet
    acik.okunan.set(bulunan.id, toplamAdet)
    if (musteri) {
      const { id: musteriId, hesapKodu, kartTuru } = musteri
      const kim = { musteriId, hesapKodu, gorunenAd: gorunenAd(musteri), kartTuru }
      return { tur: OkutmaSonucTuru.Musteri, ...kim, adet: 1, toplamAdet }
    }
    const ne = { stokId: stok?.id, stokKod: stok?.kod, stokAd: stok?.ad }
    return { tur: OkutmaSonucTuru.Stok, ...ne, adet, toplamAdet }
  },
}
