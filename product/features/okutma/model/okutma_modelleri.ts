import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'
import { GizliKodlu } from '#product/shared/okutma/gizli_kod.ts'

export type OkutmaHedefi = StokHedefi | MusteriHedefi | MasaustuHedefi

export class StokHedefi {
  constructor(readonly stokId: string) {}
}

export class MusteriHedefi {
  constructor(readonly musteri: OkutulanMusteri) {}
}

/** A desktop screen that the phone scans for. */
export class MasaustuHedefi extends GizliKodlu {}

/** Customers and other accounts have QR codes; no other kind of account is found by one. */
type OkutKartTuru = 'musteri' | 'diger'

export interface OkutulanMusteri {
  readonly id: string
  readonly hesapKodu: string
  readonly ad: string
  readonly tur: OkutKartTuru
}

export interface OkutulanStok {
  readonly id: string
  readonly kod: string
  readonly ad: string
  readonly anaBarkod: string | undefined
  readonly raf: string | undefined
  /** The unit as it is read out. */
  readonly birim: string | undefined
  readonly satisFiyati: Para | undefined
  readonly kalan: number | undefined
  readonly aktif: boolean
}

export interface OkutMusteriOzeti {
  readonly bakiye: Para
  readonly vadesiGecen: Para
}

export interface OkutAcikKonaklama {
  readonly konaklamaId: string
  readonly yer: string | undefined
  readonly girisTarihi: TarihSaat | undefined
}
