import { ayniGun, gunBasi, simdi } from '#common/core/model/tarih_saat.ts'
import type { Para } from '#common/core/para/para.ts'
import { valueKey } from '#common/platform/durum/value_key.ts'
import type { CariSecenek } from '#product/shared/cari/cari_secenek.ts'
import { tutarMetni, yazilanTutar } from '#product/shared/kasa/yazilan_tutar.ts'
import type { BelgeIstegi, HesapIstegi } from '../model/belge_istegi.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import { oranAyristir, sayiMetni } from '../model/ondalik.ts'
import type { TicariBelge } from '../model/ticari_belge.ts'
import { SatirGirdisi, satirAnahtari, silinenSatir } from './satir_girdisi.ts'

export const enUzunAciklama = 500
export const enUzunSaticiBelgeNo = 40

/** What the document's checks need besides its inputs. */
interface FormOrtami {
  /** The account in effect: the chosen one, or the one that the form was opened for. */
  readonly cari?: CariSecenek
  readonly varsayilanKdv: number
  /** The default rate is a guess until the server has told it. */
  readonly kdvBekleniyor?: boolean
  /** As far as the server has worked it out for the present lines. */
  readonly araTutar?: Para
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
  readonly iskonto: string = ''
  /** None until typed: then the default rate counts. */
  readonly kdv?: string
  readonly satirlar: readonly SatirGirdisi[] = []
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
      iskonto: tutarMetni(belge.iskonto),
      kdv: sayiMetni(belge.kdvOrani),
      satirlar: belge.satirlar.map(SatirGirdisi.kayitlidan),
    })
  }

  /** An emptied field is a rate of 0. */
  kdvOrani(varsayilan: number): number | undefined {
    if (this.kdv === undefined) return varsayilan
    return this.kdv.trim() === '' ? 0 : oranAyristir(this.kdv)
  }

  kdvHatasi(): string | undefined {
    return this.kdvOrani(0) === undefined ? 'KDV oranı 0–100 arasında olmalıdır.' : undefined
  }

  iskontoHatasi(araTutar: Para | undefined): string | undefined {
    const iskonto = yazilanTutar(this.iskonto)
    if (!iskonto) return 'İskonto tutarı geçersiz.'
    return araTutar && iskonto.kurus > araTutar.kurus ? 'İskonto ara toplamdan büyük olamaz.' : undefined
  }

  /** The first thing that keeps the document from being saved. */
  hata(tanim: BelgeTanimi, { cari, araTutar, kdvBekleniyor }: FormOrtami): string | undefined {
    if (!cari) return `${tanim.cari.ad} seçilmelidir.`
    if (this.satirlar.length === 0) return `En az bir ${tanim.kucukAd} satırı girilmelidir.`
    for (const satir of this.satirlar) {
      const hata = satir.hata(tanim)
      if (hata) return hata
    }
    const hata = this.iskontoHatasi(araTutar) ?? this.kdvHatasi()
    if (hata) return hata
    if (this.aciklama.trim().length > enUzunAciklama)
      return `Açıklama en fazla ${enUzunAciklama} karakter olabilir.`
    if (this.saticiBelgeNo.trim().length > enUzunSaticiBelgeNo)
      return `Satıcı Belge No en fazla ${enUzunSaticiBelgeNo} karakter olabilir.`
    return this.kdv === undefined && kdvBekleniyor
      ? 'Tutarlar hesaplanıyor, birazdan tekrar deneyin.'
      : undefined
  }

  /** What the totals depend on. None without lines, or while an amount or a line is wrong. */
  hesapIstegi(tanim: BelgeTanimi, varsayilanKdv: number): HesapIstegi | undefined {
    const iskonto = yazilanTutar(this.iskonto)
    const kdvOrani = this.kdvOrani(varsayilanKdv)
    const { satirlar, belge } = this
    if (!iskonto || kdvOrani === undefined) return undefined
    if (satirlar.length === 0 || satirlar.some((satir) => satir.hata(tanim))) return undefined
    const kalanlar = new Set(satirlar.map(({ kayitli }) => kayitli?.id))
    const silinenler = belge?.satirlar.filter(({ id }) => !kalanlar.has(id)) ?? []
    return {
      belgeId: belge?.id,
      damga: belge?.damga,
      satirlar: [...satirlar.map((satir) => satir.istek()), ...silinenler.map(silinenSatir)],
      iskonto,
      kdvOrani,
    }
  }

  istek(tanim: BelgeTanimi, { cari, varsayilanKdv }: FormOrtami): BelgeIstegi | undefined {
    const hesap = this.hesapIstegi(tanim, varsayilanKdv)
    if (!hesap || !cari) return undefined
    const { belge, tarih = gunBasi(simdi()) } = this
    const baslik = {
      ...hesap,
      vade: this.vade,
      saticiBelgeNo: this.saticiBelgeNo.trim() || undefined,
      aciklama: this.aciklama.trim() || undefined,
    }
    return {
      ...baslik,
      baslikDegisti: belge !== undefined && baslikAnahtari(baslik) !== baslikAnahtari(belge),
      cariHesapId: cari.id,
      tarih,
      silinenVade: this.vade ? undefined : belge?.vade && gunBasi(belge.vade),
    }
  }
}

type Baslik = Pick<TicariBelge, 'vade' | 'saticiBelgeNo' | 'aciklama' | 'iskonto' | 'kdvOrani'>

/** The same for documents whose own fields say the same. */
function baslikAnahtari({ vade, saticiBelgeNo, aciklama, iskonto, kdvOrani }: Baslik): string {
  const metinler = [saticiBelgeNo, aciklama].map((metin) => metin?.trim() || undefined)
  return valueKey([vade && gunBasi(vade), ...metinler, iskonto, kdvOrani])
}

/** Whether a stored document says what was sent. */
export function istendigiGibi(istek: BelgeIstegi, belge: TicariBelge): boolean {
  const satirlar = istek.satirlar.filter(({ durum }) => durum !== 'silindi')
  const anahtarlar = (liste: readonly Parameters<typeof satirAnahtari>[0][]) =>
    liste.map(satirAnahtari).sort().join()
  // Which due date the server sets cannot be known, only that it is not the one taken away.
  const silinenDuruyor = istek.silinenVade && belge.vade && ayniGun(istek.silinenVade, belge.vade)
  return (
    !belge.iptal &&
    !silinenDuruyor &&
    istek.cariHesapId === belge.cariId &&
    belge.tarih !== undefined &&
    ayniGun(istek.tarih, belge.tarih) &&
    baslikAnahtari({ ...istek, vade: istek.vade ?? belge.vade }) === baslikAnahtari(belge) &&
    anahtarlar(satirlar) === anahtarlar(belge.satirlar)
  )
}
