import { extensionPoint } from '#common/platform/durum/provider.ts'

/** Where the shared screens lead to in this product. */
export interface EkranRotalari {
  readonly anaSayfa: string
  /** The page on which the user changes to another company. */
  readonly firmaSecimi: string
}

/** What the shared screens need to know of the product. */
export interface EkranYapilandirmasi {
  readonly rotalar: EkranRotalari
}

export const ekranYapilandirmasiProvider = extensionPoint<EkranYapilandirmasi>(
  'ekranYapilandirmasiProvider override edilmedi: ürün EkranYapilandirmasi vermeli.',
)
