import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import {
  type EkranYapilandirmasi,
  ekranYapilandirmasiProvider,
} from '#common/ekranlar/ekran_yapilandirmasi.ts'
import { musteriHatirlaticiKaynagiProvider } from '#common/ekranlar/musteri_hatirlaticilar/data/musteri_hatirlatici_kaynagi.ts'
import { bildirimTercihKaynagiProvider } from '#common/ekranlar/profil/bildirim_tercihi.ts'
import type { Override } from '#common/platform/durum/provider.ts'
import { rolEtiket } from '#product/core/vy_rolleri.ts'
import { Rotalar } from './rotalar.ts'

// The sources are fetched when they are first asked: start-up has no use for the server's records.
const yaziciListesi = async () =>
  (await import('#product/features/profil/data/yazici_listesi.ts')).yaziciListesiProvider

export const vyEkranYapilandirmasi: EkranYapilandirmasi = {
  rotalar: {
    anaSayfa: '/ana-sayfa',
    hatirlaticilar: '/hatirlaticilar',
    hatirlaticiFormu: ({ id, musteriyeGorunur = false, tur }) =>
      Rotalar.hatirlaticiFormu(id, musteriyeGorunur, tur === 'not'),
    firmaSecimi: '/firma',
  },
  rolEtiketi: rolEtiket,
  fisYazicilari: async (ref) => ref.read(await yaziciListesi()).fis(),
  etiketYazicilari: async (ref) => ref.read(await yaziciListesi()).etiket(),
}

/** What the product gives to the extension points of the shared screens. */
export function vyEkranOverrides(): Override[] {
  return [
    ekranYapilandirmasiProvider.overrideWithValue(vyEkranYapilandirmasi),
    musteriHatirlaticiKaynagiProvider.overrideWith((ref) => {
      const http = ref.watch(urunDioProvider)
      const kaynak = async () => {
        const { VyMusteriHatirlaticiKaynagi } = await import(
          '#product/features/musteri/data/musteri_hatirlatici_kaynagi.ts'
        )
        return new VyMusteriHatirlaticiKaynagi(http)
      }
      return {
        liste: async (cariHesapId) => (await kaynak()).liste(cariHesapId),
        olustur: async (girisi, islemAnahtari) => (await kaynak()).olustur(girisi, islemAnahtari),
        portalGorunurluk: async (hatirlatici, goster) =>
          (await kaynak()).portalGorunurluk(hatirlatici, goster),
      }
    }),
    bildirimTercihKaynagiProvider.overrideWith((ref) => {
      const http = ref.watch(urunDioProvider)
      const kaynak = async () => {
        const { VyBildirimTercihKaynagi } = await import(
          '#product/features/profil/data/bildirim_tercih_kaynagi.ts'
        )
        return new VyBildirimTercihKaynagi(http)
      }
      return {
        hatirlaticiOku: async () => (await kaynak()).hatirlaticiOku(),
        hatirlaticiYaz: async (acik) => (await kaynak()).hatirlaticiYaz(acik),
      }
    }),
  ]
}
