import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'
import type { HesapKarti } from '#product/shared/hesap/hesap_modelleri.ts'

export const musteriDurumEtiketleri = {
  kaliyor: 'Kalıyor',
  cikisYapti: 'Çıkış Yaptı',
  borcluCikisYapti: 'Borçlu Çıkış Yaptı',
}
export type MusteriDurum = keyof typeof musteriDurumEtiketleri

export interface MusteriSatiri {
  readonly id: string
  /** May be empty. */
  readonly adSoyad: string
  readonly telefon?: string
  readonly telefon2?: string
  /** Missing for who has never stayed here. */
  readonly durum?: MusteriDurum
  /** Only while the customer stays here. */
  readonly kaldigiYer?: string
  /** Negative where the customer has paid too much. */
  readonly kalanBorc: Para
  readonly sonrakiOdemeTarihi?: TarihSaat
  readonly gecikmisBorcVar: boolean
}

export interface MusteriKarti extends HesapKarti {
  /** May be empty. */
  readonly adSoyad: string
  readonly hesapKodu?: string
  readonly telefon1?: string
  readonly telefon2?: string
  readonly eposta?: string
  readonly tcKimlikNo?: string
  readonly pasaportNo?: string
  readonly dogumTarihi?: TarihSaat
  readonly durum?: MusteriDurum
}
