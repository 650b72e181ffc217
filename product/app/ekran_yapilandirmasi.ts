import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import {
  type EkranYapilandirmasi,
  ekranYapilandirmasiProvider,
} from '#common/ekranlar/ekran_yapilandirmasi.ts'
import { musteriHatirlaticiKaynagiProvider } from '#common/ekranlar/musteri_hatirlaticilar/data/musteri_hatirlatici_kaynagi.ts'
import { bildirimTercihKaynagiProvider } from '#common/ekranlar/profil/bildirim_tercihi.ts'
import type { Override, Ref } from '#common/platform/durum/provider.ts'
import { rolEtiket } from '#product/core/vy_rolleri.ts'
import { fisYazdirmaKaynagiProvider } from '#product/features/fis_yazdirma/data/fis_yazdirma_kaynagi.ts'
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

/** The product's HTTP client of the present session, fetched like the sources. */
async function urunDio(ref: Ref) {
  ref.watch(oturumAnahtariProvider)
  const { urunDioProvider } = await import('#common/core/http/urun_dio.ts')
  return ref.read(urunDioProvider)
}

/** What the product gives to the extension points of the shared screens. */
export function vyEkranOverrides(): Override[] {
  return [
    ekranYapilandirmasiProvider.overrideWithValue(vyEkranYapilandirmasi),
    musteriHatirlaticiKaynagiProvider.overrideWith((ref) => {
      const http = urunDio(ref)
      const kaynak = async () => {
        const { VyMusteriHatirlaticiKaynagi } = await import(
          '#product/features/musteri/data/musteri_hatirlatici_kaynagi.ts'
        )
        return new VyMusteriHatirlaticiKaynagi(await http)
      }
      return {
        liste: async (cariHesapId) => (await kaynak()).liste(cariHesapId),
        olustur: async (girisi, islemAnahtari) => (await kaynak()).olustur(girisi, islemAnahtari),
        portalGorunurluk: async (hatirlatici, goster) =>
          (await kaynak()).portalGorunurluk(hatirlatici, goster),
      }
    }),
    bildirimTercihKaynagiProvider.overrideWith((ref) => {
      const http = urunDio(ref)
      const kaynak = async () => {
        const { VyBildirimTercihKaynagi } = await import(
          '#product/features/profil/data/bildirim_tercih_kaynagi.ts'
        )
        return new VyBildirimTercihKaynagi(await http)
      }
      return {
        hatirlaticiOku: async () => (await kaynak()).hatirlaticiOku(),
        hatirlaticiYaz: async (acik) => (await kaynak()).hatirlaticiYaz(acik),
      }
    }),
    fisYazdirmaKaynagiProvider.overrideWith((ref) => {
      const http = urunDio(ref)
      const kaynak = async () => {
        const { FisYazdirmaRepository } = await import(
          '#product/features/fis_yazdirma/data/fis_yazdirma_repository.ts'
        )
        return new FisYazdirmaRepository(await http)
      }
      return {
        gonder: async (...is) => (await kaynak()).gonder(...is),
        fisYazicilari: async () => (await kaynak()).fisYazicilari(),
      }
    }),
  ]
}
