import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import type { TarihAraligi } from '#common/core/model/tarih_araligi.ts'
import type { Para } from '#common/core/para/para.ts'
import type { CariHesapUpdateDTO } from '#product/api/model/cari_hesap.ts'
import type { CariKartTuru } from '#product/shared/cari/cari_kart_turu.ts'
import type { HesapHareketi, HesapKarti } from '#product/shared/hesap/hesap_modelleri.ts'
import type { CariGirdisi } from './cari_girdisi.ts'

/** An account of any kind as its card and its form show it. */
export interface CariKarti extends HesapKarti {
  readonly tur: CariKartTuru
  readonly gorunenAd: string
  readonly girdi: CariGirdisi
  /** The card as it came, to go back with a change. */
  readonly gelen: CariHesapUpdateDTO
}

export interface CariKaydiIstegi {
  readonly tur: CariKartTuru
  /** The card being changed, as it was when the form opened; none for a new account. */
  readonly kart?: CariKarti | undefined
  readonly girdi: CariGirdisi
}

export interface CariSatiri {
  readonly id: string
  readonly ad: string
  /** Missing where this app knows no such kind: the account cannot be opened. */
  readonly tur?: CariKartTuru
  readonly hesapKodu?: string
  readonly telefon?: string
  readonly aktif: boolean
  readonly bakiye: Para
}

export const cariDurumEtiketleri = { tumu: 'Tümü', aktif: 'Aktif', pasif: 'Pasif' }
type CariDurumSuzgeci = keyof typeof cariDurumEtiketleri

/** Which accounts to list. Equal filters share one list. */
export interface CariFiltresi {
  /** As typed. */
  readonly arama: string
  readonly durum: CariDurumSuzgeci
  /** None stands for all kinds that the user may see. */
  readonly tur?: CariKartTuru | undefined
}

/** Which part of an account's ledger to show. */
export interface EkstreFiltresi {
  readonly id: string
  readonly tarih?: TarihAraligi | undefined
}

/** The ledger of an account. The totals are those of all its lines, not only of the loaded ones. */
export interface CariEkstresi {
  readonly liste: SayfaliListe<HesapHareketi>
  readonly toplamBorc: Para
  readonly toplamAlacak: Para
  readonly net: Para
}
