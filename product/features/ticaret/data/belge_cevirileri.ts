import { gunBasi } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import { CariBelgeTip, RowStateTip, type SatisTahsilatDTO } from '#product/api/model/ortak.ts'
import {
  MaliKalemTipi,
  type SatisBelgeListeDTO,
  type SatisHareketCreateDTO,
  type SatisHareketDTO,
  type SatisHesapSonucDTO,
  type TicariBelgeMaliKalemGirisDTO,
} from '#product/api/model/ticari_belge.ts'
import { idliler } from '#product/api/veri.ts'
import { kanalKodlari, odemeKanali } from '#product/shared/kasa/kasa_cevirileri.ts'
import type {
  BelgeIstegi,
  HesapIstegi,
  OdemeIstegi,
  SatirDurumu,
  SatirIstegi,
} from '../model/belge_istegi.ts'
import type {
  BagliMakbuz,
  BelgeOzeti,
  BelgeSatiri,
  BelgeTutarlari,
  TicariBelge,
} from '../model/ticari_belge.ts'
import type { BelgeDTO, BelgeGuncelleDTO, BelgeOdemeDTO, BelgeOlusturDTO } from './belge_istemcisi.ts'

/** Of each kind of financial line the first one counts. */
export function belgeTutarlari(dto: SatisHesapSonucDTO): BelgeTutarlari {
  const kalem = (tipi: MaliKalemTipi) => dto.maliKalemler?.find((aday) => aday.tipi === tipi)
  const kdv = kalem(MaliKalemTipi.Kdv)
  return {
    araTutar: Para.dtodan(dto.araTutar),
    iskonto: Para.dtodan(kalem(MaliKalemTipi.Iskonto)?.tutar),
    kdvOrani: kdv?.oran ?? 0,
    kdv: Para.dtodan(kdv?.tutar),
    tutar: Para.dtodan(dto.tutar),
    odenen: Para.dtodan(dto.odenen),
    kalan: Para.dtodan(dto.kalanTutar),
  }
}

export function ticariBelge(id: string, dto: BelgeDTO): TicariBelge {
  const satirlar = (dto.hareketler ?? []).toSorted((a, b) => (a.siraNo ?? 0) - (b.siraNo ?? 0))
  return {
    ...belgeTutarlari(dto),
    id: dto.id ?? id,
    damga: dto.damga,
    belgeNo: dto.belgeNo,
    saticiBelgeNo: dto.saticiBelgeNo,
    cariId: dto.cariHesapId,
    cariAd: dto.cariHesapAdi,
    cariKodu: dto.cariHesapKodu,
    tarih: dto.tarih,
    vade: dto.vadeTarihi,
    aciklama: dto.aciklama,
    iptal: dto.iptalMi ?? false,
    iptalNedeni: dto.iptalNedeni,
    iptalTarihi: dto.iptalTarihi,
    satirlar: idliler(satirlar, 'id', belgeSatiri),
    makbuzlar: idliler(dto.tahsilatlar, 'id', bagliMakbuz),
  }
}

function belgeSatiri(id: string, dto: SatisHareketDTO): BelgeSatiri {
  const stok = [dto.stokKod ?? dto.stok?.kod, dto.stokAd ?? dto.stok?.ad].map((parca) => parca?.trim())
  return {
    id,
    damga: dto.damga,
    stokId: dto.stokId,
    stokEtiketi: dto.stokId && (stok.filter(Boolean).join(' ') || undefined),
    aciklama: dto.aciklama,
    miktar: dto.miktar ?? 1,
    birimFiyat: Para.dtodan(dto.birimFiyat),
    tutar: Para.dtodan(dto.tutar),
  }
}

function bagliMakbuz(id: string, dto: SatisTahsilatDTO): BagliMakbuz {
  return {
    id,
    damga: dto.damga,
    belgeNo: dto.belgeNo,
    iade: dto.belgeTuru === CariBelgeTip.TediyeMakbuzu,
    tarih: dto.tarih,
    kanal: odemeKanali(dto.islemTip),
    tutar: Para.dtodan(dto.tutar),
    iptal: dto.iptalMi ?? false,
    kilitli: dto.kilitli ?? false,
    baskaKalemVar: dto.baskaKalemVar ?? false,
  }
}

export function belgeOzeti(id: string, dto: SatisBelgeListeDTO): BelgeOzeti {
  return {
    id,
    belgeNo: dto.belgeNo,
    cariId: dto.cariHesapId,
    cariAd: dto.cariHesapAdi,
    telefon: dto.cariHesap?.telefon1,
    tarih: dto.tarih,
    tutar: Para.dtodan(dto.tutar),
    kalan: Para.dtodan(dto.kalanTutar),
    iptal: dto.iptalMi ?? false,
  }
}

const satirDurumlari = {
  eklendi: RowStateTip.Added,
  degisti: RowStateTip.Modified,
  degismedi: RowStateTip.Unchanged,
  silindi: RowStateTip.Deleted,
} as const satisfies Record<SatirDurumu, RowStateTip>

function satirDto({ durum, birimFiyat, ...satir }: SatirIstegi): SatisHareketCreateDTO {
  return { ...satir, rowState: satirDurumlari[durum], birimFiyat: birimFiyat.dtoya() }
}

/** Discount and tax are always there, also where they are 0. */
function maliKalemler({ iskonto, kdvOrani }: HesapIstegi): TicariBelgeMaliKalemGirisDTO[] {
  return [
    { tipi: MaliKalemTipi.Iskonto, tutar: iskonto.dtoya() },
    { tipi: MaliKalemTipi.Kdv, oran: kdvOrani },
  ]
}

/** What a calculation and a change of a stored document both send. */
export function hesaplaDto(istek: HesapIstegi) {
  return {
    id: istek.belgeId,
    hareketler: istek.satirlar.map(satirDto),
    maliKalemler: maliKalemler(istek),
  }
}

/** Account and date of a stored document cannot be changed. */
export function guncelleDto(istek: BelgeIstegi): BelgeGuncelleDTO {
  return {
    ...hesaplaDto(istek),
    rowState: istek.baslikDegisti ? RowStateTip.Modified : RowStateTip.Unchanged,
    damga: istek.damga,
    aciklama: istek.aciklama,
    saticiBelgeNo: istek.saticiBelgeNo,
    vadeTarihi: istek.vade && gunBasi(istek.vade),
  }
}

export function olusturDto(istek: BelgeIstegi): BelgeOlusturDTO {
  return {
    cariHesapId: istek.cariHesapId,
    tarih: gunBasi(istek.tarih),
    vadeTarihi: istek.vade && gunBasi(istek.vade),
    saticiBelgeNo: istek.saticiBelgeNo,
    aciklama: istek.aciklama,
    hareketler: istek.satirlar.filter(({ durum }) => durum !== 'silindi').map(satirDto),
    maliKalemler: maliKalemler(istek),
  }
}

export function odemeDto({ karsiHesapId, kanal, tutar, aciklama }: OdemeIstegi): BelgeOdemeDTO {
  return { karsiHesapId, islemTip: kanalKodlari[kanal], tutar: tutar.dtoya(), aciklama }
}
