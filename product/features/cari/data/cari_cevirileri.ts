import { ayniSozler } from '#common/core/kayit/ayni_sozler.ts'
import { degisenler } from '#common/core/kayit/degisenler.ts'
import { dolu } from '#common/core/model/metin.ts'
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
import {
  type CariGirdisi,
  kartMetinleri,
  oranDegeri,
  vadeDegeri,
  varsayilanUlke,
} from '../model/cari_girdisi.ts'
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
  return {
    ...kartMetinleri((ad) => dto[ad]?.trim() ?? ''),
    ulke: dolu(dto.ulke) ?? varsayilanUlke,
    kimlik: kimlikler.oku(dto.kimlikTuru) ?? 'bireysel',
    iskontoOrani: String(dto.iskontoOrani ?? ''),
    vadeGunu: String(dto.vadeGunu ?? ''),
    aktif: dto.aktif ?? true,
    // Older cards of foreign guests say no more than this.
    uyruk: uyruklar.oku(dto.uyruk) ?? (dto.pasaportNo ? 'yabanci' : 'tcVatandasi'),
    pasaportGecerlilik: dto.pasaportGecerlilikTarihi,
    dogumTarihi: dto.dogumTarihi,
  }
}

/** Every field of the record but those that the form does not have: of a stored card they go back as they came. */
type FormAlani = Exclude<
  keyof CariHesapUpdateDTO,
  'id' | 'damga' | 'kartTuru' | 'postaKodu' | 'iban' | 'portaldaGoster'
>
type KartAlanlari = { readonly [A in FormAlani]: CariHesapUpdateDTO[A] }

function kartAlanlari(girdi: CariGirdisi): KartAlanlari {
  return {
    ...kartMetinleri((ad) => dolu(girdi[ad])),
    aktif: girdi.aktif,
    kimlikTuru: kimlikler.kod(girdi.kimlik),
    iskontoOrani: oranDegeri(girdi.iskontoOrani),
    vadeGunu: vadeDegeri(girdi.vadeGunu),
    uyruk: uyruklar.kod(girdi.uyruk),
    dogumTarihi: girdi.dogumTarihi,
    pasaportGecerlilikTarihi: girdi.pasaportGecerlilik,
  }
}

const pasaportsuz = { pasaportNo: undefined, uyrukUlke: undefined, pasaportGecerlilikTarihi: undefined }
const pasaport = Object.keys(pasaportsuz)

/** Only customers have a nationality and a birthday on the form, and only foreign ones a passport. */
function gizliAlanlar(tur: CariKartTuru, { uyruk }: CariGirdisi): readonly string[] {
  if (tur !== 'musteri') return ['uyruk', 'dogumTarihi', ...pasaport]
  return uyruk === 'yabanci' ? [] : pasaport
}

/** What a save writes: what the form shows, and of a stored card only what was changed there. */
export function yazilanAlanlar({ tur, kart, girdi }: CariKaydiIstegi): Partial<KartAlanlari> {
  const alanlar = kartAlanlari(girdi)
  const gizliler = gizliAlanlar(tur, girdi)
  const yazilan = Object.entries(kart ? degisenler(kartAlanlari(kart.girdi), alanlar) : alanlar)
  const yabanciydi = tur === 'musteri' && kart?.girdi.uyruk === 'yabanci' && girdi.uyruk !== 'yabanci'
  return {
    ...Object.fromEntries(yazilan.filter(([alan]) => !gizliler.includes(alan))),
    // A passport that was entered by mistake goes with the nationality.
    ...(yabanciydi && pasaportsuz),
  }
}

/** Whether a stored card says all that a save has written. Days count as this device shows them. */
export function istendigiGibi(istek: CariKaydiIstegi, { girdi: kayitli }: CariKarti): boolean {
  const { girdi } = istek
  const istenen = yazilanAlanlar({
    ...istek,
    girdi: {
      ...girdi,
      // What the server fills in where it gets nothing.
      hesapKodu: girdi.hesapKodu.trim() || kayitli.hesapKodu,
      ulke: girdi.ulke.trim() || varsayilanUlke,
    },
  })
  const gunuyle = (deger: unknown) =>
    deger instanceof Temporal.PlainDateTime || deger instanceof Temporal.Instant ? gunBasi(deger) : deger
  const yazilan = (alanlar: Readonly<Record<string, unknown>>) =>
    Object.keys(istenen).map((alan) => gunuyle(alanlar[alan]))
  const eski = istek.kart && yazilan(kartAlanlari(istek.kart.girdi))
  return ayniSozler(yazilan(istenen), yazilan(kartAlanlari(kayitli)), eski)
}
