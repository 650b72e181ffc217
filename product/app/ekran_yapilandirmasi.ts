import {
  type EkranYapilandirmasi,
  ekranYapilandirmasiProvider,
} from '#common/ekranlar/ekran_yapilandirmasi.ts'
import type { Override } from '#common/platform/durum/provider.ts'
import { rolEtiket } from '#product/core/vy_rolleri.ts'
import { Rotalar } from './rotalar.ts'

// Fetched with the first list: start-up has no use for the server's records.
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
  return [ekranYapilandirmasiProvider.overrideWithValue(vyEkranYapilandirmasi)]
}
