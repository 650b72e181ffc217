/*
 * Translates accounts from the server into the choices of an account picker: their kind from a
 * code, and a name that is fit to show.
 */
import { kodunAnlami } from '#product/api/kit/kodlar.ts'
import type { CariHesapDetayDTO, CariHesapListeDTO } from '#product/api/model/cari_hesap.ts'
import { CariHesapKartTip } from '#product/api/model/ortak.ts'
import type { CariSecenek, CariTuru } from '../model/cari_secenek.ts'

/** The wire code of each kind of account. */
export const cariTuruKodlari = {
  musteri: CariHesapKartTip.Musteri,
  satici: CariHesapKartTip.Satici,
  personel: CariHesapKartTip.Personel,
  diger: CariHesapKartTip.Diger,
} as const satisfies Record<CariTuru, CariHesapKartTip>

/**
 * Reads the table above backwards, so a kind is added in one place for both directions.
 */
export function cariTuru(kod: CariHesapKartTip | undefined): CariTuru | undefined {
  return kodunAnlami<CariTuru, CariHesapKartTip>(cariTuruKodlari, kod)
}

export function cariSecenek(id: string, dto: CariHesapListeDTO | CariHesapDetayDTO): CariSecenek {
  // Only some replies carry a ready display name. If it is absent or blank, the name is put
  // together from its parts.
  const gorunenAd = 'gorunenAd' in dto ? dto.gorunenAd?.trim() : undefined
  return { id, ad: gorunenAd || cariAdi(dto), hesapKodu: dto.hesapKodu, tur: cariTuru(dto.kartTuru) }
}

/** "Ayşe Kaya - Kaya Turizm" */
function cariAdi({
  ad = '',
  soyad = '',
  unvan = '',
}: {
  ad?: string
  soyad?: string
  unvan?: string
}): string {
  // Empty parts are dropped before joining, so a person without a company gets no trailing dash.
  // With no part left, "—" stands in.
  return [`${ad} ${soyad}`.trim(), unvan.trim()].filter(Boolean).join(' - ') || '—'
}
