/*
 * Describes purchases to the shared trade feature as plain data: the wording for the counterparty
 * and the payment, the switches for how such a document behaves, and the routes of its pages.
 */
import type { BelgeTanimi } from '#product/features/ticaret/model/belge_tanimi.ts'
import { Rotalar } from '#product/shared/rotalar.ts'

export const alimTanimi: BelgeTanimi = {
  kod: 'alim',
  ad: 'Alım',
  kucukAd: 'alım',
  cari: {
    ad: 'Satıcı',
    formEtiketi: 'Satıcı',
    kisaAd: 'Satıcı',
    hesapAdi: 'Hesap',
    adsiz: 'Satıcı',
    kimin: 'satıcının',
    aranan: 'satıcı',
    turler: ['musteri', 'satici', 'diger'],
    ilkTur: 'satici',
  },
  odeme: {
    islem: 'tediye',
    ad: 'Tediye',
    eylem: 'Tediye Yap',
    belgeEylemi: 'Tediye Yap',
    odenen: 'Ödenen',
    // The payment page is opened for the account and also told which purchase it is for.
    rota: (cariHesapId, alisId) => Rotalar.alimTediye(cariHesapId, { alisId }),
  },
  stokZorunlu: true,
  fiyatKarttan: false,
  saticiBelgeNo: true,
  tekrarEdilebilir: true,
  makbuzlariylaIptal: false,
  satirlarSirali: false,
  rotalar: {
    liste: '/finans/alimlar',
    belge: Rotalar.alim,
    yeni: Rotalar.alimYeni,
    duzenle: Rotalar.alimDuzenle,
  },
}
