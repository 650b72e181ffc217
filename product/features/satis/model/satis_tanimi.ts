/*
 * Describes a sale as plain data: its wording, the switches for what such a document allows, and
 * its routes. It holds no logic of its own; satis.ts passes it on together with the matching
 * client.
 */
import type { BelgeTanimi } from '#product/features/ticaret/model/belge_tanimi.ts'
import { Rotalar } from '#product/shared/rotalar.ts'

export const satisTanimi: BelgeTanimi = {
  kod: 'satis',
  ad: 'Satış',
  kucukAd: 'satış',
  cari: {
    ad: 'Cari hesap',
    formEtiketi: 'Müşteri/Cari Hesap',
    kisaAd: 'Cari',
    adsiz: 'Cari Hesap',
    kimin: 'carinin',
    aranan: 'müşteri',
  },
  odeme: {
    islem: 'tahsilat',
    ad: 'Tahsilat',
    eylem: 'Tahsilat Al',
    belgeEylemi: 'Ödeme Al',
    odenen: 'Tahsil Edilen',
    // Rotalar.tahsilat takes an object, so the bare account id is wrapped here.
    rota: (cariHesapId) => Rotalar.tahsilat({ cariHesapId }),
  },
  stokZorunlu: false,
  fiyatKarttan: true,
  saticiBelgeNo: false,
  tekrarEdilebilir: false,
  makbuzlariylaIptal: true,
  satirlarSirali: true,
  rotalar: {
    liste: '/finans/satislar',
    belge: Rotalar.satis,
    yeni: Rotalar.satisYeni,
    duzenle: Rotalar.satisDuzenle,
  },
}
