/*
 * Translates stock records between the server's DTOs and the feature's own models. Code tables
 * pair the enum members of the server with the app's names and are read in both directions: `oku`
 * on the way in, `kod` on the way out. Incoming cards, summaries and movements get defaults for
 * missing values, so screens need not deal with gaps in counts and flags. Outgoing cards pass
 * through `kartAlanlari`, which the repository uses for new cards and for working out what changed
 * on an old one.
 */
import { dolu } from '#common/core/model/metin.ts'
import { Para } from '#common/core/para/para.ts'
import { type KodTablosu, kodTablosu } from '#product/api/kit/kodlar.ts'
import { StokTip } from '#product/api/model/ortak.ts'
import {
  type StokCreateDTO,
  StokHareketKaynakTuru,
  type StokHareketSatiriDTO,
  StokIslemTip,
  type StokListeDTO,
  type StokOzetDTO,
  StokUpdateDTO,
} from '#product/api/model/stok.ts'
import { birimler } from '#product/shared/stok/birimler.ts'
import type { StokHareketi, StokHareketKaynagi, StokHareketTuru, StokOzeti } from '../model/stok_hareketi.ts'
import { ekMetinleri, type StokBilgileri, type StokKarti } from '../model/stok_modelleri.ts'
import type { StokSinifi } from '../model/stok_sinifi.ts'

export const stokSiniflari: KodTablosu<StokTip, StokSinifi> = kodTablosu(StokTip, {
  Mal: 'mal',
  Hizmet: 'hizmet',
  Diger: 'diger',
})

export const hareketTurleri: KodTablosu<StokIslemTip, StokHareketTuru> = kodTablosu(StokIslemTip, {
  Servis: 'servis',
  Satis: 'satis',
  Giris: 'giris',
  Devir: 'devir',
  Sayim: 'sayim',
  Fire: 'fire',
  Alis: 'alis',
  Kira: 'kira',
})

const kaynaklar: KodTablosu<StokHareketKaynakTuru, StokHareketKaynagi> = kodTablosu(StokHareketKaynakTuru, {
  SatisBelgesi: 'satisBelgesi',
  StokFisi: 'stokFisi',
  AlisBelgesi: 'alisBelgesi',
})

/**
 * The id comes as its own argument because the caller has already made sure of it. `gelen` keeps
 * the whole record for a later update, with both barcode flags set to false, so sending it back
 * asks for no new internal barcode unless the update says so.
 */
export function stokKarti(id: string, dto: StokListeDTO): StokKarti {
  return {
    id,
    damga: dto.damga,
    kod: dto.kod ?? '',
    ad: dto.ad ?? '',
    sinif: stokSiniflari.oku(dto.tip),
    birim: birimler.oku(dto.birim),
    satisFiyati: Para.dtodan(dto.satisFiyati),
    aktif: dto.aktif ?? true,
    ...ekMetinleri((ad) => dolu(dto[ad])),
    resimVar: dto.resimVar ?? false,
    kalan: dto.kalan,
    gelen: StokUpdateDTO.al({ ...dto, id, icBarkodOtomatik: false, icBarkodYenile: false }),
  }
}

/** What is written on a card, as new and changed cards are sent. */
export function kartAlanlari({
  sinif,
  birim,
  satisFiyati,
  ...bilgiler
}: StokBilgileri): Omit<StokCreateDTO, 'kodOtomatik'> {
  // A kind or unit that is not known stays undefined instead of being looked up in its table.
  return {
    ...bilgiler,
    tip: sinif && stokSiniflari.kod(sinif),
    birim: birim && birimler.kod(birim),
    satisFiyati: satisFiyati.dtoya(),
  }
}

export function stokOzeti(dto: StokOzetDTO): StokOzeti {
  // Missing quantities count as 0. Breakdown rows without a movement kind are dropped, since a row
  // could not be named without one: of two rows where one lacks `islemTip`, one remains.
  return {
    miktarTakipli: dto.miktarTakipli ?? false,
    giren: dto.giren ?? 0,
    cikan: dto.cikan ?? 0,
    kalan: dto.kalan ?? 0,
    kullanimMiktari: dto.kullanimMiktari ?? 0,
    girenTutar: Para.dtodanBos(dto.girenTutar),
    cikanTutar: Para.dtodanBos(dto.cikanTutar),
    tutarBakiyesi: Para.dtodanBos(dto.tutarBakiyesi),
    ortalamaAlisFiyati: Para.dtodanBos(dto.ortalamaAlisFiyati),
    ortalamaSatisFiyati: Para.dtodanBos(dto.ortalamaSatisFiyati),
    islemler: (dto.kirilim ?? []).flatMap(({ islemTip, satirSayisi = 0, miktar = 0, tutar }) =>
      islemTip
        ? [{ tur: hareketTurleri.oku(islemTip), satirSayisi, miktar, tutar: Para.dtodanBos(tutar) }]
        : [],
    ),
  }
}

export function stokHareketi(id: string, dto: StokHareketSatiriDTO): StokHareketi {
  return {
    id,
    tur: hareketTurleri.oku(dto.islemTip),
    etki: dto.etki ?? 0,
    tarih: dto.tarih,
    iptal: dto.iptal ?? false,
    aciklama: dolu(dto.aciklama),
    kaynak: kaynaklar.oku(dto.kaynakTuru),
    kaynakBelgeId: dto.kaynakBelgeId,
    kaynakBelgeNo: dolu(dto.kaynakBelgeNo),
  }
}
