/*
 * Translates trade documents between the server's records and the model, in both directions. When
 * a document is read, its received record is kept in `gelen`, as is that of each line and total
 * item. When it is written, what was typed is laid over those records, so fields that the form
 * does not know go back as they came. Row states tell the server what was added, changed, removed
 * or left alone. A calculation, an update and a new document share the same translation of lines
 * and total items, so that a preview and a save agree.
 */
import { degisenler } from '#common/core/kayit/degisenler.ts'
import { dolu } from '#common/core/model/metin.ts'
import { gunBasi } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import { sameValue } from '#common/platform/durum/value_key.ts'
import { kodTablosu } from '#product/api/kit/kodlar.ts'
import { CariBelgeTip, RowStateTip, type SatisTahsilatDTO } from '#product/api/model/ortak.ts'
import {
  AlisBelgeUpdateDTO,
  AlisHareketCreateDTO,
  MaliKalemTipi,
  type SatisBelgeListeDTO,
  type SatisHareketDTO,
  type SatisHesapSonucDTO,
  type TicariBelgeMaliKalemDTO,
  type TicariBelgeMaliKalemGirisDTO,
} from '#product/api/model/ticari_belge.ts'
import { idliler } from '#product/api/veri.ts'
import { kanalKodlari, odemeKanali } from '#product/shared/kasa/kasa_cevirileri.ts'
import {
  type BelgeIstegi,
  type HesapIstegi,
  type OdemeIstegi,
  type SatirDurumu,
  type SatirIstegi,
  toplamAyniMi,
} from '../model/belge_istegi.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import {
  type BagliMakbuz,
  type BelgeKaydi,
  type BelgeSatiri,
  type BelgeTutarlari,
  type MaliKalem,
  type SatirKaydi,
  satirIcerigi,
  type TicariBelge,
  type TicariBelgeOzeti,
} from '../model/ticari_belge.ts'
import type { BelgeDTO, BelgeOdemeDTO, BelgeOlusturDTO } from './belge_istemcisi.ts'

const kalemTurleri = kodTablosu(MaliKalemTipi, { Iskonto: 'iskonto', Kdv: 'kdv' })

const { Iskonto, Kdv } = MaliKalemTipi

export function belgeTutarlari(dto: SatisHesapSonucDTO): BelgeTutarlari {
  return {
    araTutar: Para.dtodan(dto.araTutar),
    kalemler: maliKalemleriOku(dto),
    tutar: Para.dtodan(dto.tutar),
    odenen: Para.dtodan(dto.odenen),
    kalan: Para.dtodan(dto.kalanTutar),
  }
}

/** There always are a discount and then a tax, also of 0. */
function maliKalemleriOku({ araTutar = 0, maliKalemler = [] }: SatisHesapSonucDTO): MaliKalem[] {
  // A kind that is absent gets an item holding nothing but its kind, which reads as 0. An item
  // without a kind counts as neither and stays in the list.
  const eksikler = [Iskonto, Kdv].filter((aranan) => maliKalemler.every(({ tipi }) => tipi !== aranan))
  const hepsi: TicariBelgeMaliKalemDTO[] = [...eksikler.map((tipi) => ({ tipi })), ...maliKalemler]
  const iskontolar = hepsi.filter(({ tipi }) => tipi === Iskonto)
  // Tax is reckoned on what the discounts leave: a subtotal of 100 with a discount of 10 gives a
  // base of 90. A discount without an amount takes nothing off.
  const matrah = iskontolar.reduce((kalan, { tutar = 0 }) => kalan - tutar, araTutar)
  return [
    ...iskontolar.map((kalem) => maliKalem(kalem, araTutar)),
    ...hepsi.filter((kalem) => !iskontolar.includes(kalem)).map((kalem) => maliKalem(kalem, matrah)),
  ]
}

/** A discount goes back by its amount, unless it is in percent; a tax by its rate, unless that gives another amount. */
function maliKalem({ tipi, aciklama, oran = 0, tutar }: TicariBelgeMaliKalemDTO, matrah: number): MaliKalem {
  // Of half a kuruş only the amount tells which way it was rounded. The server may give the rate alone.
  const oranVerir = tutar === undefined || Math.abs((matrah * oran) / 100 - tutar) < 0.004_99
  // On a base of 100, a rate of 18 with an amount of 18 goes back as the rate alone. On 2.50, a
  // rate of 1 gives 0.025; a stored 0.03 is 0.005 away, over the limit, so the amount goes along.
  // A rate of 0 beside another amount is dropped and the amount stands alone.
  const kdvde = oranVerir ? { oran } : { oran: oran || undefined, tutar }
  const giden = tipi === Iskonto ? (oran ? { oran, tutar } : { tutar: tutar ?? 0 }) : kdvde
  return {
    tur: kalemTurleri.oku(tipi),
    aciklama,
    oran: giden.oran,
    tutar: Para.dtodan(tutar),
    gelen: { tipi, aciklama, ...giden },
  }
}

export function ticariBelge(
  istenenId: string,
  dto: BelgeDTO,
  { satirlarSirali }: Pick<BelgeTanimi, 'satirlarSirali'>,
): TicariBelge {
  const { id = istenenId, hareketler = [] } = dto
  // A missing number sorts as 0. `toSorted` makes a new array and leaves the received one as it
  // was.
  const sirali = satirlarSirali
    ? hareketler
    : hareketler.toSorted((a, b) => (a.siraNo ?? 0) - (b.siraNo ?? 0))
  const satirlar = idliler(sirali, 'id', belgeSatiri)
  const tutarlar = belgeTutarlari(dto)
  // Everything starts out as unchanged here. Lines and total items are taken from their translated
  // forms, so that a later save sends the same records that the model holds, including the items
  // filled in above.
  const gelen = AlisBelgeUpdateDTO.al({
    ...dto,
    rowState: RowStateTip.Unchanged,
    vadeTarihi: dto.vadeTarihi && gunBasi(dto.vadeTarihi),
    hareketler: satirlar.map((satir) => satir.gelen),
    maliKalemler: tutarlar.kalemler.map((kalem) => kalem.gelen),
  })
  return {
    ...tutarlar,
    id,
    damga: dto.damga,
    gelen: { ...gelen, id },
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
    satirlar,
    makbuzlar: idliler(dto.tahsilatlar, 'id', bagliMakbuz),
  }
}

function belgeSatiri(id: string, dto: SatisHareketDTO): BelgeSatiri {
  // The line's own code and name go before those of the nested card. Each is trimmed, so " SU "
  // and "Su" become "SU Su"; a line without a stock id gets no label.
  const stok = [dto.stokKod ?? dto.stok?.kod, dto.stokAd ?? dto.stok?.ad].map((parca) => parca?.trim())
  return {
    ...satirIcerigi(dto),
    id,
    stokEtiketi: dto.stokId && (stok.filter(Boolean).join(' ') || undefined),
    tutar: Para.dtodan(dto.tutar),
    gelen: AlisHareketCreateDTO.al({ ...dto, rowState: RowStateTip.Unchanged }),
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

export function ticariBelgeOzeti(id: string, dto: SatisBelgeListeDTO): TicariBelgeOzeti {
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

/**
 * `satisfies` makes the compiler demand a row state for every line state.
 */
const satirDurumlari = {
  eklendi: RowStateTip.Added,
  degisti: RowStateTip.Modified,
  degismedi: RowStateTip.Unchanged,
  silindi: RowStateTip.Deleted,
} as const satisfies Record<SatirDurumu, RowStateTip>

/**
 * A stored line is its received record with the differing fields on top, and a new line has no
 * record and goes out with all it has. The row state comes last, since the record already carries
 * one.
 */
function satirDto({ durum, gelen, ...satir }: SatirIstegi): SatirKaydi {
  const yazilan = gelen ? degisenler(satirIcerigi(gelen), satir) : satir
  return { ...gelen, ...yazilan, rowState: satirDurumlari[durum] }
}

/** What makes up the total: what a stored document has, with what was typed in its place. */
function maliKalemler(istek: HesapIstegi): TicariBelgeMaliKalemGirisDTO[] {
  const { gelen, yazilan } = istek
  const { iskonto, kdvOrani } = yazilan
  const ayni = toplamAyniMi(istek)
  const kayitlilar = gelen?.maliKalemler ?? [
    { tipi: Iskonto, tutar: 0 },
    { tipi: Kdv, oran: 0 },
  ]
  // A typed discount goes out as an amount without a rate, a typed tax rate without an amount, so
  // that the two cannot contradict each other. A stored discount of 10 percent that came to 10 on
  // lines of 100 keeps its rate, but loses the 10 once the lines differ.
  return kayitlilar.map((kalem) => {
    if (iskonto && kalem.tipi === Iskonto) return { ...kalem, oran: undefined, tutar: iskonto.dtoya() }
    if (kdvOrani !== undefined && kalem.tipi === Kdv) return { ...kalem, oran: kdvOrani, tutar: undefined }
    // An amount that a rate has given belongs to the lines as they were.
    return ayni || !kalem.oran ? kalem : { ...kalem, tutar: undefined }
  })
}

/** What a calculation and a change of a stored document both send. */
export function hesaplaDto(istek: HesapIstegi) {
  return {
    id: istek.gelen?.id,
    hareketler: istek.satirlar.map(satirDto),
    maliKalemler: maliKalemler(istek),
  }
}

/** The document's own fields that can still be changed. */
function baslikAlanlari({ aciklama, saticiBelgeNo, vadeTarihi }: AlisBelgeUpdateDTO) {
  // Both sides of the comparison in `guncelleDto` pass through here, so a difference in notation
  // alone does not count as a change.
  return {
    aciklama: dolu(aciklama),
    saticiBelgeNo: dolu(saticiBelgeNo),
    vadeTarihi: vadeTarihi && gunBasi(vadeTarihi),
  }
}

export function guncelleDto(gelen: BelgeKaydi, istek: BelgeIstegi): BelgeKaydi {
  const baslik = degisenler(baslikAlanlari(gelen), baslikAlanlari({ ...istek, vadeTarihi: istek.vade }))
  // This is about the document's own row. Changed lines do not set it, because they carry their
  // own row states.
  const degisti = Object.keys(baslik).length > 0 || !sameValue(istek.yazilan, {})
  return {
    ...gelen,
    ...baslik,
    ...hesaplaDto(istek),
    id: gelen.id,
    rowState: degisti ? RowStateTip.Modified : RowStateTip.Unchanged,
  }
}

export function olusturDto(istek: BelgeIstegi): BelgeOlusturDTO {
  // A removed line is left out, as a new document has nothing stored to remove; a calculation and
  // an update do send it as deleted.
  return {
    ...baslikAlanlari({ ...istek, vadeTarihi: istek.vade }),
    cariHesapId: istek.cariHesapId,
    tarih: gunBasi(istek.tarih),
    hareketler: istek.satirlar.filter(({ durum }) => durum !== 'silindi').map(satirDto),
    maliKalemler: maliKalemler(istek),
  }
}

export function odemeDto({ karsiHesapId, kanal, tutar, aciklama }: OdemeIstegi): BelgeOdemeDTO {
  return { karsiHesapId, islemTip: kanalKodlari[kanal], tutar: tutar.dtoya(), aciklama }
}
