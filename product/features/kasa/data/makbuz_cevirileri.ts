/*
 * Converts between server bodies and the model of the cash desk, without requests or state. Going
 * in, decimal amounts become `Para`, codes become kinds and channels, and missing flags become
 * false. Going out, a receipt request becomes the body of a save. The repository supplies the row
 * ids, and for the cash book also the account whose view is wanted.
 */
import { gunBasi } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import type {
  AcikAlisBelgesiDTO,
  AcikBorclarDTO,
  CariBelgeDetayDTO,
  CariBelgeHareketSatirDTO,
  CariBelgeListeDTO,
  KasaHareketSonucDTO,
  MakbuzFormSecenekleriDTO,
  TahsilatRequestDTO,
} from '#product/api/model/cari_belge.ts'
import type { KasaDefterDTO } from '#product/api/model/kasa.ts'
import { CariBATip, TicariIslemTip } from '#product/api/model/ortak.ts'
import { idliler } from '#product/api/veri.ts'
import { kartTurleri } from '#product/shared/cari/cari_cevirileri.ts'
import { kanalKodlari, odemeKanali, paraHesaplari } from '#product/shared/kasa/kasa_cevirileri.ts'
import { type KasaYonu, kasaYonu } from '#product/shared/kasa/kasa_yonu.ts'
import type { AcikBorc, AcikBorclar } from '../model/acik_borc.ts'
import type { BelgeKalemi, CariBelge, MakbuzSatiri } from '../model/belge.ts'
import type { DefterOzeti, DefterSatiri } from '../model/defter.ts'
import type { KayitSonucu, MakbuzIstegi, MakbuzSecenekleri } from '../model/makbuz_istegi.ts'

/**
 * The default account is offered only if it has an id, since a receipt could not refer to it
 * otherwise. A missing name alone does not rule it out and shows as "—".
 */
export function makbuzSecenekleri(dto: MakbuzFormSecenekleriDTO | undefined): MakbuzSecenekleri {
  const { hesapId, hesapAdi, hesapKodu, kartTuru } = dto?.varsayilanCariHesap ?? {}
  return {
    ...paraHesaplari(dto),
    varsayilanCari: hesapId
      ? { id: hesapId, ad: hesapAdi ?? '—', hesapKodu, tur: kartTurleri.oku(kartTuru) }
      : undefined,
  }
}

export function acikBorclar(dto: AcikBorclarDTO | undefined): AcikBorclar {
  // One signed balance is split into two that are not below zero. With -12.5 from the server, the
  // debt outside documents is 0 and the credit is 12.50; with 12.5 it is the other way round.
  const belgeDisi = Para.dtodan(dto?.belgeDisiBakiye)
  return {
    satirlar: idliler(dto?.satirlar, 'id', acikBorc),
    belgeDisiBakiye: Para.enBuyuk(belgeDisi),
    alacak: Para.enBuyuk(belgeDisi.ters()),
  }
}

function acikBorc(id: string, dto: CariBelgeHareketSatirDTO): AcikBorc {
  // The id of the row and that of the document behind it are different things here, and a row may
  // have no document at all.
  const { id: kaynakBelgeId, belgeNo, islem } = dto.kaynakBelge ?? {}
  return {
    id,
    kaynakBelgeId,
    belgeNo,
    turEtiketi: islem === TicariIslemTip.Kira ? 'Kira' : islem === TicariIslemTip.Satis ? 'Satış' : 'Belge',
    vadeTarihi: dto.vadeTarihi,
    kalan: Para.enBuyuk(Para.dtodan(dto.kalan)),
    aciklama: dto.aciklama,
  }
}

/**
 * Here the row is the purchase itself, so one id serves as both row and source document. A payment
 * made for it refers back through that id.
 */
export function acikAlim(id: string, dto: AcikAlisBelgesiDTO): AcikBorc {
  // Tested on the trimmed text, so that an invoice number of blanks does not leave the word
  // "Fatura" alone in the description.
  const fatura = dto.saticiBelgeNo?.trim() ? `Fatura ${dto.saticiBelgeNo}` : ''
  const aciklama = dto.aciklama?.trim() ? dto.aciklama : ''
  return {
    id,
    kaynakBelgeId: id,
    belgeNo: dto.belgeNo,
    turEtiketi: 'Alım',
    vadeTarihi: dto.vadeTarihi,
    kalan: Para.enBuyuk(Para.dtodan(dto.kalan)),
    aciklama: [fatura, aciklama].filter(Boolean).join(' · '),
  }
}

export function makbuzSatiri(id: string, dto: CariBelgeListeDTO): MakbuzSatiri {
  return {
    id,
    belgeNo: dto.belgeNo,
    tarih: dto.tarih,
    tutar: Para.dtodan(dto.tutar),
    hesapAd: dto.hesapAd,
    iptal: dto.iptalMi ?? false,
  }
}

/**
 * The flags fall back to false, so a reply without them reads as a receipt that is neither
 * cancelled nor locked.
 */
export function cariBelge(id: string, dto: CariBelgeDetayDTO): CariBelge {
  return {
    id: dto.id ?? id,
    damga: dto.damga,
    tur: dto.belgeTuru,
    belgeNo: dto.belgeNo,
    tarih: dto.tarih,
    tutar: Para.dtodan(dto.tutar),
    kanal: odemeKanali(dto.islemTip),
    cari: dto.hesapAd,
    aciklama: dto.aciklama,
    iptal: dto.iptalMi ?? false,
    iptalNedeni: dto.iptalNedeni,
    kilitli: dto.kilitli ?? false,
    kalemler: (dto.hareketler ?? []).map(belgeKalemi),
  }
}

/**
 * The source document is optional: an item paid on account has no number to show.
 */
function belgeKalemi(dto: CariBelgeHareketSatirDTO): BelgeKalemi {
  return {
    karsiHesap: dto.karsiHesapAd,
    tutar: Para.dtodan(dto.tutar),
    aciklama: dto.aciklama,
    kaynakBelgeNo: dto.kaynakBelge?.belgeNo,
  }
}

export function defterOzeti(dto: KasaDefterDTO): DefterOzeti {
  return {
    toplamGiris: Para.dtodan(dto.toplamGiris),
    toplamCikis: Para.dtodan(dto.toplamCikis),
    nakitGiris: Para.dtodan(dto.nakitGiris),
    kartGiris: Para.dtodan(dto.kartGiris),
    havaleGiris: Para.dtodan(dto.havaleGiris),
    nakitCikis: Para.dtodan(dto.nakitCikis),
  }
}

/** A row of the cash book; `hesapId` is the account that the book is of, if it is of one. */
export function defterSatiri(id: string, dto: CariBelgeListeDTO, hesapId?: string): DefterSatiri {
  // The kind of the document decides the direction first. Only where it gives none is the
  // account's own view worked out, and in the book of all accounts it stays undefined, since a
  // transfer both leaves one and enters another.
  return {
    id,
    tarih: dto.tarih,
    tur: dto.belgeTuru,
    belgeNo: dto.belgeNo,
    tutar: Para.dtodan(dto.tutar),
    yon: kasaYonu(dto.belgeTuru) ?? (hesapId === undefined ? undefined : hesabinYonu(dto, hesapId)),
    cari: dto.hesapAd,
    karsiHesap: dto.karsiHesapAd,
    aciklama: dto.aciklama,
    kanal: odemeKanali(dto.islemTip),
    iptal: dto.iptalMi ?? false,
  }
}

/** Which way a transfer moved the money of one account: it credits its own account, or those on its other side. */
function hesabinYonu({ ba, cariHesapId }: CariBelgeListeDTO, hesapId: string): KasaYonu | undefined {
  // Without both fields the direction cannot be told, and none is given rather than a wrong one.
  if (ba === undefined || cariHesapId === undefined) return undefined
  // Two tests are compared with each other. A credit seen from its own account is true and true,
  // so "cikis"; the same row seen from the other side is true and false, so "giris". If the row is
  // no credit, both answers turn round.
  return (ba === CariBATip.Alacak) === (cariHesapId === hesapId) ? 'cikis' : 'giris'
}

/**
 * The fields are copied one by one, so what an item holds only for the screen, such as its
 * document label, stays behind. The time is cut to the start of the day, and 115 kuruş leaves as
 * 1.15.
 */
export function makbuzDto(istek: MakbuzIstegi, islemAnahtari: string): TahsilatRequestDTO {
  return {
    islemAnahtari,
    tarih: gunBasi(istek.tarih),
    islemTip: kanalKodlari[istek.kanal],
    cariHesapId: istek.cariHesapId,
    aciklama: istek.aciklama,
    kalemler: istek.kalemler.map(({ kaynakBelgeId, karsiHesapId, tutar, aciklama }) => ({
      kaynakBelgeId,
      karsiHesapId,
      tutar: tutar.dtoya(),
      aciklama,
    })),
  }
}

/**
 * The amount is the one the server has stored, not the one that was sent; the save compares the
 * two to notice that a repeated key has brought back a different receipt.
 */
export function kayitSonucu(belgeId: string, dto: KasaHareketSonucDTO): KayitSonucu {
  return {
    belgeId,
    belgeNo: dto.belgeNo,
    tarih: dto.tarih,
    tutar: Para.dtodan(dto.tutar),
    kanal: odemeKanali(dto.islemTip),
  }
}
