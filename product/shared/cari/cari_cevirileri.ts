/*
 * Turns account DTOs of the API into picker options and gives debtors a display name. Every name
 * ends in a dash when no usable text is left, so a row is never blank.
 */
import { dolu } from '#common/core/model/metin.ts'
import { kodTablosu } from '#product/api/kit/kodlar.ts'
import type { CariHesapDetayDTO, CariHesapListeDTO } from '#product/api/model/cari_hesap.ts'
import { CariHesapKartTip } from '#product/api/model/ortak.ts'
import type { BorcluSatirDTO } from '#product/api/model/raporlar.ts'
import type { CariSecenek } from './cari_secenek.ts'

export const kartTurleri = kodTablosu(CariHesapKartTip, {
  Musteri: 'musteri',
  Satici: 'satici',
  Kasa: 'kasa',
  Banka: 'banka',
  Personel: 'personel',
  Gider: 'gider',
  Diger: 'diger',
})

export function cariSecenek(id: string, dto: CariHesapListeDTO | CariHesapDetayDTO): CariSecenek {
  // Not both DTO types carry this field, hence the `in` test. Blank text trims to '' and then
  // gives way to the composed name.
  const gorunenAd = 'gorunenAd' in dto ? dto.gorunenAd?.trim() : undefined
  return {
    id,
    ad: gorunenAd || cariAdi(dto),
    hesapKodu: dto.hesapKodu,
    tur: kartTurleri.oku(dto.kartTuru),
    telefon: dolu(dto.telefon1) ?? dolu(dto.telefon2),
    aktif: dto.aktif,
  }
}

/** Whoever owes money, as the reports name them. */
export function borcluAdi({ musteriAdi, ad, soyad }: BorcluSatirDTO): string {
  // A `musteriAdi` of spaces falls through to `ad` and `soyad`.
  return musteriAdi?.trim() || [ad, soyad].filter((parca) => parca?.trim()).join(' ') || '—'
}

/** "Ayşe Kaya - Kaya Turizm" */
function cariAdi({ ad = '', soyad = '', unvan = '' }: CariHesapListeDTO | CariHesapDetayDTO): string {
  // 'Ali' with ' Kaya Turizm ' gives 'Ali - Kaya Turizm'; a firm alone gets no separator.
  return [`${ad} ${soyad}`.trim(), unvan.trim()].filter(Boolean).join(' - ') || '—'
}
