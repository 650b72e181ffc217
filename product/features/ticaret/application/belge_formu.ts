import { ayniSozler } from '#common/core/kayit/ayni_sozler.ts'
import { dolu } from '#common/core/model/metin.ts'
import { ayniGun, gunBasi, simdi, type TarihSaat } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import type { CariSecenek } from '#product/shared/cari/cari_secenek.ts'
import { tutarMetni, yazilanTutar } from '#product/shared/kasa/yazilan_tutar.ts'
import { hesaplaDto } from '../data/belge_cevirileri.ts'
import type { BelgeIstegi, HesapIstegi } from '../model/belge_istegi.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import type { OdemeGirdisi } from '../model/odeme_girdisi.ts'
import { oranAyristir, sayiMetni } from '../model/ondalik.ts'
import {
  type BelgeKaydi,
  type BelgeTutarlari,
  maliKalem,
  type SatirIcerigi,
  type TicariBelge,
  toplamDuzenlenirMi,
} from '../model/ticari_belge.ts'
import { SatirGirdisi, satirAnahtari, silinenSatir } from './satir_girdisi.ts'

/** What the document's checks need besides its inputs. */
interface FormOrtami {
  /** The account in effect: the chosen one, or the one that the form was opened for. */
  readonly cari?: CariSecenek
  readonly varsayilanKdv: number
  /** The default rate is a guess until the server has told it. */
  readonly kdvBekleniyor?: boolean
  /** As far as the server has worked it out for the present lines. */
  readonly araTutar?: Para
  /** The day of a new document for which nobody has picked one. */
  readonly bugun: Temporal.PlainDateTime
}

/** A sale or a purchase as it is typed. Never changes. */
export class BelgeFormu {
  /** The stored document that is being edited. */
  readonly belge?: TicariBelge
  readonly cari?: CariSecenek
  /** Only where the user has picked one: else the day on which the document is saved. */
  readonly tarih?: Temporal.PlainDateTime
  readonly vade?: Temporal.PlainDateTime
  readonly aciklama: string = ''
  readonly saticiBelgeNo: string = ''
  /** Missing until typed, as is the rate: until then the stored document's count, else none and the default rate. */
  readonly iskonto?: string
  readonly kdv?: string
  readonly satirlar: readonly SatirGirdisi[] = []
  /** How it was to be settled at once when it was last sent. */
  readonly odeme?: OdemeGirdisi
  readonly denendi: boolean = false

  constructor(alanlar: Partial<BelgeFormu> = {}) {
    Object.assign(this, alanlar)
  }

  static belgeden(belge: TicariBelge, { cari }: BelgeTanimi): BelgeFormu {
    const { cariId = '', cariAd = cari.adsiz, cariKodu } = belge
    return new BelgeFormu({
      belge,
      cari: { id: cariId, ad: cariAd, hesapKodu: cariKodu },
      tarih: gunBasi(belge.tarih ?? simdi()),
      vade: belge.vade && gunBasi(belge.vade),
      aciklama: belge.aciklama ?? '',
      saticiBelgeNo: belge.saticiBelgeNo ?? '',
      satirlar: belge.satirlar.map(SatirGirdisi.kayitlidan),
    })
  }

  /** The stored document's sums are made up of more than the form has fields for: they stay as they are. */
  get toplamSabit(): boolean {
    return this.belge !== undefined && !toplamDuzenlenirMi(this.belge)
  }

  /** An emptied field is a rate of 0. */
  kdvOrani(varsayilan: number): number | undefined {
    if (this.kdv === undefined) return varsayilan
    return this.kdv.trim() === '' ? 0 : oranAyristir(this.kdv)
  }

  /** What the field of the discount shows; that of a stored document follows its totals. */
  iskontoMetni(tutarlar: BelgeTutarlari | undefined): string {
    const gecerli = this.belge && (tutarlar ?? this.belge)
    return this.iskonto ?? tutarMetni((gecerli && maliKalem(gecerli, 'iskonto')?.tutar) ?? Para.sifir)
  }

  kdvMetni(varsayilan: number): string {
    return this.kdv ?? sayiMetni((this.belge && maliKalem(this.belge, 'kdv')?.oran) ?? varsayilan)
  }

  kdvHatasi(): string | undefined {
    return this.kdvOrani(0) === undefined ? 'KDV oranı 0–100 arasında olmalıdır.' : undefined
  }

  iskontoHatasi(araTutar: Para | undefined): string | undefined {
    const iskonto =
      this.iskonto === undefined ? kayitliIskonto(this.belge, araTutar) : yazilanTutar(this.iskonto)
    if (!iskonto) return 'İskonto tutarı geçersiz.'
    return araTutar && iskonto.kurus > araTutar.kurus ? 'İskonto ara toplamdan büyük olamaz.' : undefined
  }

  /** The first thing that is wrong with what the totals depend on. */
  private hesapHatasi(tanim: BelgeTanimi, araTutar?: Para): string | undefined {
    if (this.satirlar.length === 0) return `En az bir ${tanim.kucukAd} satırı girilmelidir.`
    const satirHatasi = this.satirlar.map((satir) => satir.hata(tanim)).find(Boolean)
    return satirHatasi?.mesaj ?? this.iskontoHatasi(araTutar) ?? this.kdvHatasi()
  }

  /** What the totals depend on, unless something is wrong with it. */
  hesapIstegi(tanim: BelgeTanimi, varsayilanKdv: number): HesapIstegi | undefined {
    const { satirlar, belge } = this
    if (this.hesapHatasi(tanim)) return undefined
    const kalanlar = new Set(satirlar.map(({ kayitli }) => kayitli?.id))
    const silinenler = belge?.satirlar.filter(({ id }) => !kalanlar.has(id)) ?? []
    const iskonto = yazilanTutar(this.iskonto ?? '')
    const kdvOrani = this.kdvOrani(varsayilanKdv)
    return {
      gelen: belge?.gelen,
      satirlar: [...satirlar.map((satir) => satir.istek()), ...silinenler.map(silinenSatir)],
      yazilan: {
        iskonto: belge && (this.iskonto === undefined || iskontoAyniMi(belge, iskonto)) ? undefined : iskonto,
        kdvOrani: belge && (this.kdv === undefined || kdvAyniMi(belge, kdvOrani)) ? undefined : kdvOrani,
      },
    }
  }

  /** The document, or the first thing that keeps it from being saved. */
  istek(tanim: BelgeTanimi, ortam: FormOrtami): BelgeIstegi | string {
    const { cari, varsayilanKdv, kdvBekleniyor, araTutar, bugun } = ortam
    if (!cari) return `${tanim.cari.ad} seçilmelidir.`
    const hata = this.hesapHatasi(tanim, araTutar)
    if (hata) return hata
    if (this.kdv === undefined && !this.belge && kdvBekleniyor)
      return 'Tutarlar hesaplanıyor, birazdan tekrar deneyin.'
    return {
      ...this.hesapIstegi(tanim, varsayilanKdv)!,
      cariHesapId: cari.id,
      tarih: this.tarih ?? bugun,
      vade: this.vade,
      saticiBelgeNo: dolu(this.saticiBelgeNo),
      aciklama: dolu(this.aciklama),
    }
  }
}

/**
 * The stored discount, where it may be too much for other lines than it was given for. One in
 * percent always fits.
 */
function kayitliIskonto(belge: TicariBelge | undefined, araTutar: Para | undefined): Para {
  const kalem = belge && maliKalem(belge, 'iskonto')
  return !kalem || kalem.oran !== undefined || araTutar?.esit(belge.araTutar) ? Para.sifir : kalem.tutar
}

/** A discount in percent is never the same as an amount. */
function iskontoAyniMi(belge: TicariBelge, iskonto: Para | undefined): boolean {
  const kayitli = maliKalem(belge, 'iskonto')
  return kayitli?.oran === undefined && kayitli?.tutar.esit(iskonto) === true
}

const kdvAyniMi = (belge: TicariBelge, oran: number | undefined) => maliKalem(belge, 'kdv')?.oran === oran

/** Whether a stored document says what a change of it has sent. Neither its account nor its day can be changed. */
export function istendigiGibi(istek: BelgeIstegi, belge: TicariBelge): boolean {
  const { gelen, vade, yazilan } = istek
  const { iskonto, kdvOrani } = yazilan
  const satirlar = istek.satirlar.filter(({ durum }) => durum !== 'silindi')
  const anahtarlar = (liste: readonly Partial<SatirIcerigi>[]) =>
    liste.map(satirAnahtari).sort((a, b) => a.localeCompare(b, 'tr'))
  // To a document whose discount or tax a colleague has changed, the same change would send something else.
  const gidenKalemler = (maliKalemler: BelgeKaydi['maliKalemler']) =>
    hesaplaDto({ ...istek, gelen: gelen && { ...gelen, maliKalemler } }).maliKalemler
  const ayniGunMu = (a: TarihSaat | undefined, b: TarihSaat | undefined) => a && b && ayniGun(a, b)
  return (
    !belge.iptal &&
    // Which due date the server sets cannot be known, only that it is not the one taken away.
    (vade ? ayniGunMu(vade, belge.vade) === true : !ayniGunMu(gelen?.vadeTarihi, belge.vade)) &&
    ayniSozler(dolu(istek.saticiBelgeNo), dolu(belge.saticiBelgeNo), dolu(gelen?.saticiBelgeNo)) &&
    ayniSozler(dolu(istek.aciklama), dolu(belge.aciklama), dolu(gelen?.aciklama)) &&
    (iskonto === undefined || iskontoAyniMi(belge, iskonto)) &&
    (kdvOrani === undefined || kdvAyniMi(belge, kdvOrani)) &&
    ayniSozler(gidenKalemler(gelen?.maliKalemler), gidenKalemler(belge.gelen.maliKalemler)) &&
    ayniSozler(anahtarlar(satirlar), anahtarlar(belge.satirlar), anahtarlar(gelen?.hareketler ?? []))
  )
}
