/*
 * Translates customer and account data from the server's shapes into the models of this feature.
 * The functions hold no state and work only on what they are given. Some missing fields get a
 * fallback: names are put together from their parts, flags become false.
 */
import { Para } from '#common/core/para/para.ts'
import { kodTablosu } from '#product/api/kit/kodlar.ts'
import type { CariBelgeListeDTO } from '#product/api/model/cari_belge.ts'
import type { CariHesapDetayDTO, CariHesapHareketSatirDTO } from '#product/api/model/cari_hesap.ts'
import type { MusteriListeDTO } from '#product/api/model/musteri.ts'
import { CariBATip, MusteriDurumu } from '#product/api/model/ortak.ts'
import { islemTipEtiketleri } from '#product/shared/cari/cari_etiketleri.ts'
import type { HesapKarti } from '#product/shared/hesap/hesap_modelleri.ts'
import type { FinansBelgesi, FinansBelgesiTuru } from '../model/finans_belgesi.ts'
import type { MusteriKarti, MusteriSatiri } from '../model/musteri_modelleri.ts'

export const durumlar = kodTablosu(MusteriDurumu, {
  Aktif: 'kaliyor',
  EskiMusteri: 'cikisYapti',
  BorcluAyrildi: 'borcluCikisYapti',
})

/**
 * A missing part leaves no stray space: with only soyad 'Kaya' the name is 'Kaya', and with
 * neither it is empty.
 */
function adSoyad({ ad, soyad }: { readonly ad?: string; readonly soyad?: string }): string {
  return [ad, soyad].filter((parca) => parca !== undefined).join(' ')
}

export function musteriSatiri(id: string, dto: MusteriListeDTO): MusteriSatiri {
  return {
    id,
    adSoyad: dto.tamAd ?? adSoyad(dto),
    telefon: dto.telefon,
    telefon2: dto.telefon2,
    durum: durumlar.oku(dto.durum),
    kaldigiYer: dto.kaldigiYer,
    kalanBorc: Para.dtodan(dto.kalanBorc),
    sonrakiOdemeTarihi: dto.sonrakiOdemeTarihi,
    gecikmisBorcVar: dto.gecikmisBorcVar ?? false,
  }
}

export function musteriKarti(kart: HesapKarti, dto: CariHesapDetayDTO): MusteriKarti {
  // kart is spread first, so that the fields named below win over those of the same name in it.
  return {
    ...kart,
    adSoyad: dto.gorunenAd ?? adSoyad(dto),
    hesapKodu: dto.hesapKodu,
    telefon1: dto.telefon1,
    telefon2: dto.telefon2,
    eposta: dto.eposta,
    tcKimlikNo: dto.tcKimlikNo,
    pasaportNo: dto.pasaportNo,
    dogumTarihi: dto.dogumTarihi,
    durum: durumlar.oku(dto.musteriDurumu),
  }
}

/**
 * Anything but Alacak counts as a debt, a missing ba included; kiraBelgesi follows the same rule.
 */
export function makbuz(tur: FinansBelgesiTuru, belgeId: string, dto: CariBelgeListeDTO): FinansBelgesi {
  return {
    id: belgeId,
    tur,
    belgeId,
    belgeNo: dto.belgeNo,
    tarih: dto.tarih,
    odeme: islemTipEtiketleri.oku(dto.islemTip),
    tutar: Para.dtodan(dto.tutar),
    borcMu: dto.ba !== CariBATip.Alacak,
    iptal: dto.iptalMi ?? false,
  }
}

/** Rents are only listed as movements; the document stands behind its movement. */
export function kiraBelgesi({ kaynakBelge: kaynak, ...dto }: CariHesapHareketSatirDTO): FinansBelgesi {
  // id is that of the movement, belgeId that of the document, and either may be missing. For
  // number and cancellation the document comes first: a movement 'X' behind which 'KIR-1' stands
  // is shown as 'KIR-1'. The amount and the date are the movement's own.
  return {
    id: dto.id,
    tur: 'kira',
    belgeId: kaynak?.id,
    belgeNo: kaynak?.belgeNo ?? dto.belgeNo,
    tarih: dto.tarih,
    vade: kaynak?.vadeTarihi,
    tutar: Para.dtodan(dto.tutar),
    borcMu: dto.ba !== CariBATip.Alacak,
    iptal: kaynak?.iptalMi ?? dto.iptalMi ?? false,
  }
}
