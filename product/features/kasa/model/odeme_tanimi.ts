import type { Para } from '#common/core/para/para.ts'
import type { CariKartTuru } from '#product/shared/cari/cari_kart_turu.ts'
import type { MakbuzTuru } from '#product/shared/kasa/makbuz_turu.ts'

/** What a form that settles open items was opened for. */
export interface OdemeKonumu {
  readonly tur: MakbuzTuru
  readonly cari: string | undefined
  /** The only purchase to pay. */
  readonly alis?: string | undefined
  /** The sum that is asked for. */
  readonly tutar?: Para | undefined
}

/** What tells the two forms apart that settle open items. */
export interface OdemeTanimi {
  readonly cariTuru: CariKartTuru
  readonly cariEtiketi: string
  readonly cariYok: string
  readonly baslik: string
  readonly bos: string
  readonly alinamadi: string
  readonly toplamEtiketi: string
  readonly toplamAsimi: string
  readonly belgeAsimi: string
}

/** Money taken for what an account owes. */
export const tahsilatTanimi: OdemeTanimi = {
  cariTuru: 'musteri',
  cariEtiketi: 'Müşteri/Cari Hesap',
  cariYok: 'Kişi seçin.',
  baslik: 'Açık Borçlar',
  bos: 'Açık borç yok.',
  alinamadi: 'Açık borçlar alınamadı.',
  toplamEtiketi: 'Tahsil Edilecek Tutar',
  toplamAsimi: 'Tahsilat tutarı kalan tutarı aşamaz.',
  belgeAsimi: 'Tutar, belgenin kalan tutarını aşamaz.',
}

/** Money paid to a supplier for purchases. */
export const alimTediyeTanimi: OdemeTanimi = {
  cariTuru: 'satici',
  cariEtiketi: 'Satıcı',
  cariYok: 'Satıcı seçin.',
  baslik: 'Açık Alımlar',
  bos: 'Açık alım yok.',
  alinamadi: 'Açık alımlar alınamadı.',
  toplamEtiketi: 'Ödenecek Tutar',
  toplamAsimi: 'Tediye tutarı alımların kalan tutarını aşamaz.',
  belgeAsimi: 'Tediye tutarı alımın kalan tutarını aşamaz.',
}
