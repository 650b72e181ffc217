import { gunBasi } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import { kodTablosu } from '#product/api/kit/kodlar.ts'
import type {
  CariHesapDetayDTO,
  CariHesapListeDTO,
  CariHesapUpdateDTO,
} from '#product/api/model/cari_hesap.ts'
import { CariKimlikTip, Uyruk } from '#product/api/model/ortak.ts'
import { kartTurleri } from '#product/shared/cari/cari_cevirileri.ts'
import type { CariKartTuru } from '#product/shared/cari/cari_kart_turu.ts'
import { type CariGirdisi, oranDegeri, vadeDegeri, varsayilanUlke } from '../model/cari_girdisi.ts'
import type { CariKarti, CariKaydiIstegi, CariSatiri } from '../model/cari_modelleri.ts'

const kimlikler = kodTablosu(CariKimlikTip, { Bireysel: 'bireysel', Kurumsal: 'kurumsal' })
const uyruklar = kodTablosu(Uyruk, { TcVatandasi: 'tcVatandasi', Yabanci: 'yabanci' })

/** The title where there is one, else the name. */
export function gorunenAd({ unvan, ad, soyad }: Pick<CariHesapDetayDTO, 'unvan' | 'ad' | 'soyad'>): string {
  return unvan?.trim() || [ad?.trim(), soyad?.trim()].filter(Boolean).join(' ') || '—'
}

export function cariSatiri(id: string, dto: CariHesapListeDTO): CariSatiri {
  return {
    id,
    ad: gorunenAd(dto),
    tur: kartTurleri.oku(dto.kartTuru),
    hesapKodu: dolu(dto.hesapKodu),
    telefon: dolu(dto.telefon1),
    aktif: dto.aktif ?? true,
    bakiye: Para.dtodan(dto.bakiye),
  }
}

export function cariGirdisi(dto: CariHesapDetayDTO): CariGirdisi {
  const metin = (deger: string | undefined) => deger?.trim() ?? ''
  return {
    hesapKodu: metin(dto.hesapKodu),
    kimlik: kimlikler.oku(dto.kimlikTuru) ?? 'bireysel',
    ad: metin(dto.ad),
    soyad: metin(dto.soyad),
    unvan: metin(dto.unvan),
    irtibat1: metin(dto.irtibat1),
    telefon1: metin(dto.telefon1),
    irtibat2: metin(dto.irtibat2),
    telefon2: metin(dto.telefon2),
    eposta: metin(dto.eposta),
    tcKimlikNo: metin(dto.tcKimlikNo),
    vergiNo: metin(dto.vergiNo),
    vergiDairesi: metin(dto.vergiDairesi),
    ulke: dolu(dto.ulke) ?? varsayilanUlke,
    il: metin(dto.il),
    ilce: metin(dto.ilce),
    iskontoOrani: String(dto.iskontoOrani ?? ''),
    vadeGunu: String(dto.vadeGunu ?? ''),
    aktif: dto.aktif ?? true,
    adres: metin(dto.adres),
    aciklama: metin(dto.aciklama),
    iban: dolu(dto.iban),
    postaKodu: dolu(dto.postaKodu),
    uyruk: uyruklar.oku(dto.uyruk) ?? 'tcVatandasi',
    pasaportNo: metin(dto.pasaportNo),
    uyrukUlke: metin(dto.uyrukUlke),
    pasaportGecerlilik: dto.pasaportGecerlilikTarihi,
    dogumTarihi: dto.dogumTarihi,
  }
}

/** What a save sends of a card. Only customers have a nationality, and only foreign ones a passport. */
export function kartAlanlari(
  tur: CariKartTuru,
  girdi: CariGirdisi,
): Omit<CariHesapUpdateDTO, 'id' | 'damga'> {
  const musteri = tur === 'musteri'
  const yabanci = musteri && girdi.uyruk === 'yabanci'
  return {
    hesapKodu: dolu(girdi.hesapKodu),
    kartTuru: kartTurleri.kod(tur),
    aktif: girdi.aktif,
    kimlikTuru: kimlikler.kod(girdi.kimlik),
    ad: dolu(girdi.ad),
    soyad: dolu(girdi.soyad),
    unvan: dolu(girdi.unvan),
    irtibat1: dolu(girdi.irtibat1),
    irtibat2: dolu(girdi.irtibat2),
    telefon1: dolu(girdi.telefon1),
    telefon2: dolu(girdi.telefon2),
    eposta: dolu(girdi.eposta),
    tcKimlikNo: dolu(girdi.tcKimlikNo),
    vergiNo: dolu(girdi.vergiNo),
    vergiDairesi: dolu(girdi.vergiDairesi),
    ulke: dolu(girdi.ulke),
    adres: dolu(girdi.adres),
    il: dolu(girdi.il),
    ilce: dolu(girdi.ilce),
    postaKodu: girdi.postaKodu,
    iban: girdi.iban,
    iskontoOrani: oranDegeri(girdi.iskontoOrani),
    vadeGunu: vadeDegeri(girdi.vadeGunu),
    aciklama: dolu(girdi.aciklama),
    ...(musteri && {
      uyruk: uyruklar.kod(girdi.uyruk),
      dogumTarihi: girdi.dogumTarihi,
    }),
    ...(yabanci && {
      pasaportNo: dolu(girdi.pasaportNo),
      uyrukUlke: dolu(girdi.uyrukUlke),
      pasaportGecerlilikTarihi: girdi.pasaportGecerlilik,
    }),
  }
}

/** Whether a stored card says all that a save has sent. */
export function istendigiGibi({ tur, girdi }: CariKaydiIstegi, { girdi: kayitli }: CariKarti): boolean {
  const gonderilen = {
    ...girdi,
    // What the server fills in where it gets nothing.
    hesapKodu: girdi.hesapKodu.trim() || kayitli.hesapKodu,
    ulke: girdi.ulke.trim() || varsayilanUlke,
  }
  return ayniKart(kartAlanlari(tur, gonderilen), kartAlanlari(tur, kayitli))
}

/** Days count as this device shows them. */
function ayniKart(gonderilen: CariHesapUpdateDTO, kayitli: CariHesapUpdateDTO): boolean {
  const gun = (deger: unknown) =>
    deger instanceof Temporal.PlainDateTime || deger instanceof Temporal.Instant
      ? String(gunBasi(deger))
      : deger
  const alanlar = new Set([...Object.keys(gonderilen), ...Object.keys(kayitli)]) as Set<
    keyof CariHesapUpdateDTO
  >
  return [...alanlar].every((alan) => gun(gonderilen[alan]) === gun(kayitli[alan]))
}

function dolu(metin: string | undefined): string | undefined {
  return metin?.trim() || undefined
}
