import type { Oturum } from '#common/core/auth/oturum.ts'
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { extensionPoint, type Ref } from '#common/platform/durum/provider.ts'
import type { AcilanHatirlatici } from './hatirlaticilar/model/hatirlatici_turu.ts'

/** Where the shared screens lead to in this product. */
interface EkranRotalari {
  readonly anaSayfa: string
  readonly hatirlaticilar: string
  /** The form of a reminder or note: of a new one, or of the one with this id. */
  readonly hatirlaticiFormu: (acilan: AcilanHatirlatici) => string
  /** The page on which the user changes to another company. */
  readonly firmaSecimi: string
}

/** A printer to choose on the profile page. */
export interface ProfilYazici {
  readonly id: string
  readonly ad: string
}

type YaziciOkuyan = (ref: Pick<Ref, 'read'>) => Promise<Sonuc<ProfilYazici[]>>

/** What the shared screens need to know of the product. */
export interface EkranYapilandirmasi {
  readonly rotalar: EkranRotalari
  /** What the user is called by their rights. */
  readonly rolEtiketi: (oturum: Oturum) => string
  readonly etiketYazicilari: YaziciOkuyan
  readonly fisYazicilari: YaziciOkuyan
}

export const ekranYapilandirmasiProvider = extensionPoint<EkranYapilandirmasi>(
  'ekranYapilandirmasiProvider override edilmedi: ürün EkranYapilandirmasi vermeli.',
)
