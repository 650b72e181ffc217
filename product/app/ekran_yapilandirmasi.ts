import {
  type EkranYapilandirmasi,
  ekranYapilandirmasiProvider,
} from '#common/ekranlar/ekran_yapilandirmasi.ts'
import type { Override } from '#common/platform/durum/provider.ts'

export const vyEkranYapilandirmasi: EkranYapilandirmasi = {
  rotalar: { anaSayfa: '/ana-sayfa', firmaSecimi: '/firma' },
}

/** What the product gives to the extension points of the shared screens. */
export function vyEkranOverrides(): Override[] {
  return [ekranYapilandirmasiProvider.overrideWithValue(vyEkranYapilandirmasi)]
}
