/*
 * Turns what the server sends about stays into the models that the application works with. Codes
 * are read through two tables, amounts become `Para`, and most dates and texts pass through as
 * they are. Where a flag, a count or the customer's name is missing a default stands in, while
 * other fields may stay undefined. Ids are handed in by the caller.
 */
import { Para } from '#common/core/para/para.ts'
import { type KodTablosu, kodTablosu } from '#product/api/kit/kodlar.ts'
import {
  type AktifKonaklamaSatirDTO,
  type GecmisKonaklamaDTO,
  type KonaklamaDetayDTO,
  KonaklamaDurumu,
  type KonaklamaIptalOnizlemeDTO,
} from '#product/api/model/konaklama.ts'
import type { KiraDonemDTO } from '#product/api/model/konaklama_islemleri.ts'
import { OdemePeriyodu, type SatisTahsilatDTO } from '#product/api/model/ortak.ts'
import { idliler } from '#product/api/veri.ts'
import type {
  AktifKonaklama,
  GecmisKonaklama,
  IptalTahsilati,
  KiraDonemi,
  KonaklamaDurum,
  KonaklamaIptalOnizleme,
  OdemePeriyot,
} from '../model/konaklama_modelleri.ts'

export const periyotlar: KodTablosu<OdemePeriyodu, OdemePeriyot> = kodTablosu(OdemePeriyodu, {
  Gunluk: 'gunluk',
  Haftalik: 'haftalik',
  Aylik: 'aylik',
})

/**
 * `konaklamayaBak` takes 'devamEdiyor' alone for a stay that goes on, so both of the other two
 * count as ended, with or without debt.
 */
const durumlar: KodTablosu<KonaklamaDurumu, KonaklamaDurum> = kodTablosu(KonaklamaDurumu, {
  Aktif: 'devamEdiyor',
  Ayrildi: 'ayrildi',
  BorcluAyrildi: 'borcluAyrildi',
})

/** From a row of the list, or from the detail of one stay. */
export function aktifKonaklama(
  konaklamaId: string,
  dto: AktifKonaklamaSatirDTO & KonaklamaDetayDTO,
): AktifKonaklama {
  // One function serves both sources, so a field that only one of them sends is undefined for the
  // other. A negative `kalanBorc` is kept as credit and not cut to zero.
  return {
    konaklamaId,
    musteriAdi: dto.musteriAdi ?? 'Müşteri',
    cariHesapId: dto.cariHesapId,
    telefon: dto.cariHesap?.telefon1,
    telefon2: dto.cariHesap?.telefon2,
    yer: dto.yer,
    katAdi: dto.katAdi,
    odaNo: dto.odaNo,
    yatakNo: dto.yatakNo,
    girisTarihi: dto.girisTarihi,
    sonrakiOdemeTarihi: dto.sonrakiOdemeTarihi,
    sonTahsilatTarihi: dto.sonTahsilatTarihi,
    sonTahsilatTutar: Para.dtodanBos(dto.sonTahsilatTutar),
    periyot: periyotlar.oku(dto.odemePeriyodu),
    kalanBorc: Para.dtodan(dto.kalanBorc),
    gecikmeVar: dto.gecikmeVar ?? false,
    durum: durumlar.oku(dto.durum),
  }
}

export function kiraDonemi(dto: KiraDonemDTO): KiraDonemi {
  // Dates keep their time of day here. The check before a check-in is saved reduces them to days
  // itself.
  return {
    donemBaslangic: dto.donemBaslangic,
    donemBitis: dto.donemBitis,
    vadeTarihi: dto.vadeTarihi,
    periyot: periyotlar.oku(dto.periyot),
    tutar: Para.dtodan(dto.tutar),
  }
}

/**
 * A missing flag counts as false: not locked, and no other item on the document.
 */
function iptalTahsilati(id: string, dto: SatisTahsilatDTO): IptalTahsilati {
  return {
    id,
    belgeNo: dto.belgeNo,
    tarih: dto.tarih,
    tutar: Para.dtodan(dto.tutar),
    kilitli: dto.kilitli ?? false,
    baskaKalemVar: dto.baskaKalemVar ?? false,
  }
}

export function iptalOnizleme(konaklamaId: string, dto: KonaklamaIptalOnizlemeDTO): KonaklamaIptalOnizleme {
  // The id in the answer goes before the one that was asked for. A missing `iptalEdilebilirMi`
  // counts as true, unlike the flags of the payments, so only an explicit false from the server
  // rules the cancellation out.
  return {
    konaklamaId: dto.konaklamaId ?? konaklamaId,
    damga: dto.damga,
    musteriAdi: dto.musteriAdi,
    kiraBelgeSayisi: dto.kiraBelgeSayisi ?? 0,
    kiraToplam: Para.dtodan(dto.kiraToplam),
    odenenToplam: Para.dtodan(dto.odenenToplam),
    tahsilatlar: idliler(dto.tahsilatlar, 'id', iptalTahsilati),
    iptalEdilebilir: dto.iptalEdilebilirMi ?? true,
    engelMesaji: dto.engelMesaji,
  }
}

export function gecmisKonaklama(id: string, dto: GecmisKonaklamaDTO): GecmisKonaklama {
  return {
    id,
    yer: dto.yerlesimler?.at(-1)?.yer,
    girisTarihi: dto.girisTarihi,
    cikisTarihi: dto.gercekCikisTarihi,
    periyot: periyotlar.oku(dto.odemePeriyodu),
    durum: durumlar.oku(dto.durum),
    iptal: dto.iptalMi ?? false,
  }
}
