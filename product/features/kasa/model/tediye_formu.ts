import { dolu } from '#common/core/model/metin.ts'
import { Para } from '#common/core/para/para.ts'
import type { CariSecenek } from '#product/shared/cari/cari_secenek.ts'
import type { OdemeKanali } from '#product/shared/kasa/odeme_kanali.ts'
import { etkinHesap, hesapYok, type ParaHesaplari } from '#product/shared/kasa/para_hesabi.ts'
import { yazilanTutar } from '#product/shared/kasa/yazilan_tutar.ts'
import type { KalemHatasi, MakbuzIcerigi } from './makbuz_istegi.ts'

/** A free line of a cash-out. Amount and description stand as typed. */
export interface TediyeSatiri {
  readonly no: number
  /** Only where the user has picked one; see `satirHesabi`. */
  readonly hesapId?: string
  readonly tutar: string
  readonly aciklama: string
}

const bosSatir = (no: number): TediyeSatiri => ({ no, tutar: '', aciklama: '' })

/** The inputs of a cash-out that settles no document. */
export class TediyeFormu {
  /** Only where the user has picked one. */
  readonly cari?: CariSecenek
  readonly kanal: OdemeKanali = 'nakit'
  /** Only where the user has picked one: else the day on which the receipt is saved. */
  readonly tarih?: Temporal.PlainDateTime
  /** Never empty. */
  readonly satirlar: readonly TediyeSatiri[] = [bosSatir(0)]
  readonly aciklama: string = ''
  readonly denendi: boolean = false

  constructor(alanlar: Partial<TediyeFormu> = {}) {
    Object.assign(this, alanlar)
  }

  /** Whether the user has entered anything but whom to pay. */
  get girdiVar(): boolean {
    const { kanal, tarih, satirlar, aciklama } = this
    return kanal !== 'nakit' || tarih !== undefined || aciklama.trim() !== '' || !satirlar.every(bosMu)
  }

  get toplam(): Para {
    return Para.topla(this.satirlar.flatMap(({ tutar }) => yazilanTutar(tutar) ?? []))
  }

  satirHesabi({ hesapId }: TediyeSatiri, secenekler: ParaHesaplari): string | undefined {
    return etkinHesap(secenekler, this.kanal, hesapId)
  }

  satirHatasi(satir: TediyeSatiri, secenekler: ParaHesaplari): KalemHatasi | undefined {
    // With nothing to pay at all, the first line is where the amount is missing.
    if (this.satirlar.every(bosMu))
      return satir === this.satirlar[0] ? { alan: 'tutar', mesaj: 'Tutar girin.' } : undefined
    if (bosMu(satir)) return undefined
    if (!yazilanTutar(satir.tutar)?.kurus) return { alan: 'tutar', mesaj: 'Tutar sıfırdan büyük olmalıdır.' }
    return this.satirHesabi(satir, secenekler) ? undefined : hesapYok
  }

  /** The receipt, or the first thing that keeps the form from being saved. */
  icerik(cari: CariSecenek | undefined, secenekler: ParaHesaplari): MakbuzIcerigi | string {
    if (!cari) return 'Cari hesap seçin.'
    const dolular = this.satirlar.filter((satir) => !bosMu(satir))
    if (dolular.length === 0) return 'En az bir satır ekleyin.'
    if (dolular.some((satir) => this.satirHatasi(satir, secenekler))) return 'Satırlardaki hataları düzeltin.'
    return {
      tur: 'tediye',
      cariHesapId: cari.id,
      kalemler: dolular.map((satir) => ({
        karsiHesapId: this.satirHesabi(satir, secenekler)!,
        tutar: yazilanTutar(satir.tutar)!,
        aciklama: dolu(satir.aciklama),
      })),
    }
  }
}

function bosMu({ tutar, aciklama }: TediyeSatiri): boolean {
  return yazilanTutar(tutar)?.kurus === 0 && aciklama.trim() === ''
}

export function satirEkle(satirlar: readonly TediyeSatiri[]): TediyeSatiri[] {
  return [...satirlar, bosSatir(Math.max(...satirlar.map(({ no }) => no)) + 1)]
}

export function satirSil(satirlar: readonly TediyeSatiri[], no: number): TediyeSatiri[] {
  const kalanlar = satirlar.filter((satir) => satir.no !== no)
  return kalanlar.length > 0 ? kalanlar : [bosSatir(no + 1)]
}
