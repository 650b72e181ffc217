/*
 * Translates between the server's DTOs and the feature's models for checking in, checking out and
 * changing rooms, with no requests and no state of its own. On the way in, defaults fill gaps in
 * an answer so that the models can promise required fields. On the way out, a request is cut down
 * to the fields that the server takes. The price question and the save of a check-in share one
 * translation, so both describe a stay alike.
 */
import { gunBasi } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import type {
  BosYataklarDTO,
  CikisFormDTO,
  CikisOnizlemeDTO,
  CikisRequestDTO,
  GirisFormSecenekleriDTO,
  GirisRequestDTO,
  KonaklamaHesapSonucDTO,
  OdaDegistirFormDTO,
  OdaDegistirRequestDTO,
  OdaSecenekDTO,
  YatakMusaitlikDTO,
} from '#product/api/model/konaklama_islemleri.ts'
import { KiralamaTipi } from '#product/api/model/ortak.ts'
import { idliler } from '#product/api/veri.ts'
import { kanalKodlari } from '#product/shared/kasa/kasa_cevirileri.ts'
import type { BosYataklar, YatakMusaitlik, YerFiyati } from '../model/bos_yataklar.ts'
import type {
  CikisFormu,
  CikisOnizleme,
  GirisOnizleme,
  GirisSecenekleri,
  OdaDegistirFormu,
  OdaSecenegi,
  Secenek,
} from '../model/konaklama_islem_modelleri.ts'
import type { CikisIstegi, GirisIstegi, OdaDegistirIstegi } from '../model/konaklama_istegi.ts'
import { kiraDonemi, periyotlar } from './konaklama_cevirileri.ts'

function secenek(id: string, { metin }: { metin?: string }): Secenek {
  // A missing text becomes '' and so does one of nothing but spaces, so `metin` can be shown
  // without a check.
  return { id, metin: metin?.trim() ?? '' }
}

function odaSecenegi(id: string, dto: OdaSecenekDTO): OdaSecenegi {
  return { ...secenek(id, dto), odaMetni: dto.odaMetni?.trim(), katId: dto.katId }
}

export function girisSecenekleri(dto: GirisFormSecenekleriDTO): GirisSecenekleri {
  return {
    musteriler: idliler(dto.musteriler, 'id', secenek),
    katlar: idliler(dto.katlar, 'id', secenek),
    odalar: idliler(dto.odalar, 'id', odaSecenegi),
    sonrakiBelgeNo: dto.sonrakiBelgeNo,
  }
}

/**
 * The three parameters are plain numbers, so a swapped order still compiles: month, week, day is
 * the order that callers must keep.
 */
function yerFiyati(aylik?: number, haftalik?: number, gunluk?: number): YerFiyati {
  return {
    aylik: Para.dtodanBos(aylik),
    haftalik: Para.dtodanBos(haftalik),
    gunluk: Para.dtodanBos(gunluk),
  }
}

function yatakMusaitlik(id: string, dto: YatakMusaitlikDTO): YatakMusaitlik {
  return {
    id,
    no: dto.no ?? '—',
    dolu: dto.dolu ?? false,
    ...yerFiyati(dto.aylik, dto.haftalik, dto.gunluk),
  }
}

export function bosYataklar(dto: BosYataklarDTO): BosYataklar {
  return {
    odaTamDolu: dto.odaTamDolu ?? false,
    yatakSayisi: dto.yatakSayisi ?? 0,
    tumOdaSecilebilir: dto.tumOdaSecilebilir ?? false,
    odaFiyati: yerFiyati(dto.odaAylik, dto.odaHaftalik, dto.odaGunluk),
    yataklar: idliler(dto.yataklar, 'id', yatakMusaitlik),
  }
}

/**
 * `map` also hands `kiraDonemi` the index and the array, so a second parameter added to that
 * function would receive the index here.
 */
export function girisOnizleme(dto: KonaklamaHesapSonucDTO): GirisOnizleme {
  return {
    ilkBelgeNo: dto.ilkBelgeNo,
    donemler: (dto.donemler ?? []).map(kiraDonemi),
    toplam: Para.dtodan(dto.toplam),
    ucretsiz: dto.ucretsizMi ?? false,
    sonrakiOdemeTarihi: dto.sonrakiOdemeTarihi,
  }
}

/**
 * The id that was asked for steps in where the answer carries none, so the model has one in either
 * case.
 */
export function cikisFormu(konaklamaId: string, dto: CikisFormDTO): CikisFormu {
  return {
    konaklamaId: dto.konaklamaId ?? konaklamaId,
    cariHesapId: dto.cariHesapId,
    musteriAdi: dto.musteriAdi ?? 'Müşteri',
    girisTarihi: dto.girisTarihi,
    kaldigiYer: dto.kaldigiYer,
    kalanBorc: Para.dtodan(dto.kalanBorc),
    iadeTutari: Para.dtodan(dto.iadeTutari),
    borcluAyrilacak: dto.borcluAyrilacak ?? false,
  }
}

/**
 * `gun` comes from the caller, not from the answer: the figures belong to that day, and the model
 * keeps the two together.
 */
export function cikisOnizleme(gun: Temporal.PlainDateTime, dto: CikisOnizlemeDTO): CikisOnizleme {
  return {
    gun,
    kalanBorc: Para.dtodan(dto.kalanBorc),
    iadeTutari: Para.dtodan(dto.iadeTutari),
    odemeIadesi: Para.dtodan(dto.odemeIadesi),
    borcluAyrilacak: dto.borcluAyrilacak ?? false,
  }
}

export function odaDegistirFormu(konaklamaId: string, dto: OdaDegistirFormDTO): OdaDegistirFormu {
  return {
    konaklamaId: dto.konaklamaId ?? konaklamaId,
    cariHesapId: dto.cariHesapId,
    musteriAdi: dto.musteriAdi ?? 'Müşteri',
    mevcutYer: dto.mevcutYer,
    odalar: idliler(dto.odalar, 'id', odaSecenegi),
    damga: dto.damga,
  }
}

/** Without a key it only asks for the price. */
export function girisDto(istek: GirisIstegi, islemAnahtari?: string): GirisRequestDTO {
  // `tumOda` outranks a bed that is still set: with `tumOda` true and `yatakId` 'b2', `yatakId`
  // goes out undefined and the type is `TumOda`.
  return {
    cariHesapId: istek.cariHesapId,
    odaId: istek.odaId,
    yatakId: istek.tumOda ? undefined : istek.yatakId,
    kiralamaTipi: istek.tumOda ? KiralamaTipi.TumOda : KiralamaTipi.Yatak,
    girisTarihi: gunBasi(istek.girisTarihi),
    odemePeriyodu: periyotlar.kod(istek.periyot),
    notlar: istek.notlar,
    islemAnahtari,
  }
}

/** The key belongs to the receipt of the refund: a stay that has ended cannot end again. */
export function cikisDto(istek: CikisIstegi, iadeIslemAnahtari: string): CikisRequestDTO {
  const { konaklamaId, cikisTarihi, iade, iadeHesapId, iadeKanali, notlar } = istek
  // With `iade` false the spread adds nothing, so an account or channel left over in the request
  // stays behind, and so does the key. With `iade` true but no channel, `iadeIslemTip` is
  // undefined and the code table is not consulted.
  return {
    konaklamaId,
    cikisTarihi: gunBasi(cikisTarihi),
    iadeyiOnayla: iade,
    notlar,
    ...(iade && { iadeHesapId, iadeIslemAnahtari, iadeIslemTip: iadeKanali && kanalKodlari[iadeKanali] }),
  }
}

/**
 * The fields are named one by one, which keeps `tur` out: it only steers the choice of the call.
 */
export function odaDegistirDto(istek: OdaDegistirIstegi, islemAnahtari: string): OdaDegistirRequestDTO {
  const { konaklamaId, yeniOdaId, yeniYatakId, degisimTarihi, neden, damga } = istek
  return {
    konaklamaId,
    yeniOdaId,
    yeniYatakId,
    degisimTarihi: gunBasi(degisimTarihi),
    neden,
    islemAnahtari,
    damga,
  }
}
