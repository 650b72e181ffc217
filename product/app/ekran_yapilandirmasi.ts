/*
 * Builds the overrides that give the shared screens the product's routes, role labels, printers
 * and data sources. A source provider returns a small object at once, whose methods wait for the
 * real class and then pass the call on. The HTTP client is requested when the provider is built,
 * the code of the class only when a method is called. Because the provider watches the session
 * key, a change of session leads to a source with a fresh client.
 */
import type { AxiosInstance } from 'axios'
import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import {
  type EkranYapilandirmasi,
  ekranYapilandirmasiProvider,
} from '#common/ekranlar/ekran_yapilandirmasi.ts'
import { musteriHatirlaticiKaynagiProvider } from '#common/ekranlar/musteri_hatirlaticilar/data/musteri_hatirlatici_kaynagi.ts'
import { bildirimTercihKaynagiProvider } from '#common/ekranlar/profil/bildirim_tercih_kaynagi.ts'
import type { Override, Ref } from '#common/platform/durum/provider.ts'
import { loadCode } from '#common/platform/gezinme/load_code.ts'
import { rolEtiket } from '#product/core/vy_rolleri.ts'
import { fisYazdirmaKaynagiProvider } from '#product/shared/etiket/fis_yazdirma_kaynagi.ts'
import { Rotalar } from '#product/shared/rotalar.ts'

// The sources are fetched when they are first asked: start-up has no use for the server's records.
const yaziciListesi = async () =>
  (await import('#product/features/profil/data/yazici_listesi.ts')).yaziciListesiProvider

const vyEkranYapilandirmasi: EkranYapilandirmasi = {
  rotalar: {
    anaSayfa: '/ana-sayfa',
    hatirlaticilar: '/hatirlaticilar',
    // The kind is reduced to a yes or no for the route: only 'not' gives true, and a missing or
    // other kind gives false.
    hatirlaticiFormu: ({ id, musteriyeGorunur = false, tur }) =>
      Rotalar.hatirlaticiFormu(id, musteriyeGorunur, tur === 'not'),
    firmaSecimi: '/firma',
  },
  rolEtiketi: rolEtiket,
  // yaziciListesi resolves to the provider and not to the list, so it still has to be read through
  // ref. Both kinds of printer come from this one provider.
  fisYazicilari: async (ref) => ref.read(await yaziciListesi()).fis(),
  etiketYazicilari: async (ref) => ref.read(await yaziciListesi()).etiket(),
}

/** Makes a source with the product's HTTP client of the present session. */
function kaynakla<T>(ref: Ref, sinif: () => Promise<new (http: AxiosInstance) => T>): () => Promise<T> {
  // The value is not used. Watching it ties the calling provider to the session, so this must run
  // while that provider is being built, not later inside a method.
  ref.watch(oturumAnahtariProvider)
  // Started once for each build and kept as a promise: all calls to the returned function share
  // the same client.
  const http = import('#common/core/http/urun_dio.ts').then(({ urunDioProvider }) =>
    ref.read(urunDioProvider),
  )
  // Each call makes a new instance, so a source class cannot keep state from one method call to
  // the next. The parentheses make new apply to the loaded class and not to loadCode.
  return async () => new (await loadCode(sinif))(await http)
}

/** What the product gives to the extension points of the shared screens. */
export function vyEkranOverrides(): Override[] {
  return [
    ekranYapilandirmasiProvider.overrideWithValue(vyEkranYapilandirmasi),
    musteriHatirlaticiKaynagiProvider.overrideWith((ref) => {
      const kaynak = kaynakla(
        ref,
        async () =>
          (await import('#product/features/musteri/data/musteri_hatirlatici_kaynagi.ts'))
            .VyMusteriHatirlaticiKaynagi,
      )
      // The provider has to return before the class is loaded, so it gives forwarders. A method
      // added to the source's interface needs a line here as well.
      return {
        liste: async (...istek) => (await kaynak()).liste(...istek),
        olustur: async (...istek) => (await kaynak()).olustur(...istek),
        portalGorunurluk: async (...istek) => (await kaynak()).portalGorunurluk(...istek),
      }
    }),
    bildirimTercihKaynagiProvider.overrideWith((ref) => {
      const kaynak = kaynakla(
        ref,
        async () =>
          (await import('#product/features/profil/data/bildirim_tercih_kaynagi.ts')).VyBildirimTercihKaynagi,
      )
      return {
        hatirlaticiOku: async () => (await kaynak()).hatirlaticiOku(),
        hatirlaticiYaz: async (acik) => (await kaynak()).hatirlaticiYaz(acik),
      }
    }),
    fisYazdirmaKaynagiProvider.overrideWith((ref) => {
      const kaynak = kaynakla(
        ref,
        async () => (await import('#product/shared/etiket/fis_yazdirma_repository.ts')).FisYazdirmaRepository,
      )
      return {
        gonder: async (...is) => (await kaynak()).gonder(...is),
        fisYazicilari: async () => (await kaynak()).fisYazicilari(),
      }
    }),
  ]
}
