import { FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { gunBasi, simdi } from '#common/core/model/tarih_saat.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import { type BosYataklar, bosYatak, fiyatSatiri } from '../model/bos_yataklar.ts'
import type { GirisIstegi } from '../model/konaklama_istegi.ts'
import type { OdemePeriyot } from '../model/konaklama_modelleri.ts'

const fiyatYokMesaji =
  'Seçilen yer için bu ödeme periyodunun fiyatı tanımlı değil. Başka bir periyot seçin ya da fiyatı odanın ekranında girin.'

export const zatenKaliyorMesaji = 'Bu müşterinin zaten aktif bir konaklaması var.'

/** The inputs of a check-in. `yataklar` is always what is known of the chosen room. */
export class GirisFormu {
  readonly musteriId?: string
  readonly odaId?: string
  readonly yatakId?: string
  readonly tumOda: boolean = false
  /** Only where the user has picked one: else the day on which the guest is checked in. */
  readonly tarih?: Temporal.PlainDateTime
  readonly periyot: OdemePeriyot = 'aylik'
  readonly notlar: string = ''
  readonly denendi: boolean = false

  constructor(alanlar: Partial<GirisFormu>) {
    Object.assign(this, alanlar)
  }

  /** Whether the whole room is chosen and can be rented. */
  tumOdaMi(yataklar: BosYataklar | undefined): boolean {
    return this.tumOda && yataklar?.tumOdaSecilebilir === true
  }

  /** The bed that counts: a taken one, or one of another room, does not. */
  gecerliYatak(yataklar: BosYataklar | undefined): string | undefined {
    return this.tumOdaMi(yataklar) ? undefined : bosYatak(yataklar, this.yatakId)
  }

  /** A price of 0 is a price. */
  fiyatYok(yataklar: BosYataklar): boolean {
    const fiyat = fiyatSatiri(yataklar, this.gecerliYatak(yataklar), this.tumOda)
    return fiyat !== undefined && fiyat[this.periyot] === undefined
  }

  /** The first thing that keeps the form from being saved. */
  hata(yataklar: BosYataklar | undefined, zatenKaliyor: boolean): string | undefined {
    if (!this.musteriId || !this.odaId) return 'Müşteri ve oda seçin.'
    if (!yataklar) return 'Boş yataklar alınamadı.'
    if (!this.tumOdaMi(yataklar) && !this.gecerliYatak(yataklar)) return 'Yatak seçin.'
    if (yataklar.odaTamDolu) return 'Oda dolu.'
    if (this.fiyatYok(yataklar)) return fiyatYokMesaji
    return zatenKaliyor ? zatenKaliyorMesaji : undefined
  }

  /** None while the form is incomplete. */
  istek(yataklar: BosYataklar | undefined): GirisIstegi | undefined {
    const { musteriId, odaId, tarih = gunBasi(simdi()), periyot, notlar } = this
    const tumOda = this.tumOdaMi(yataklar)
    const yatakId = this.gecerliYatak(yataklar)
    if (!musteriId || !odaId || !(tumOda || yatakId)) return undefined
    return {
      tur: 'giris',
      cariHesapId: musteriId,
      odaId,
      yatakId,
      tumOda,
      girisTarihi: tarih,
      periyot,
      notlar: notlar.trim() || undefined,
    }
  }
}

/** What the form was opened with. */
export type GirisBaslangici = Pick<GirisFormu, 'musteriId' | 'odaId' | 'yatakId'>

class GirisFormuNotifier extends FormNotifier<GirisFormu> {
  constructor(private readonly baslangic: GirisBaslangici) {
    super()
  }

  override build(): GirisFormu {
    return new GirisFormu(this.baslangic)
  }

  odaSec(odaId: string): void {
    if (odaId !== this.state.odaId) this.degistir({ odaId, yatakId: undefined, tumOda: false })
  }

  kiralamaSec(tumOda: boolean): void {
    this.degistir(tumOda ? { tumOda, yatakId: undefined } : { tumOda })
  }
}

export const girisFormuProvider = family((baslangic: GirisBaslangici) =>
  notifierProvider(() => new GirisFormuNotifier(baslangic), { autoDispose: true }),
)
