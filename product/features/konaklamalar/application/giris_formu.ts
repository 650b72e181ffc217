import { FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { dolu } from '#common/core/model/metin.ts'
import { secenekVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import type { CariSecenek } from '#product/shared/cari/cari_secenek.ts'
import { cariSecenekRepositoryProvider } from '#product/shared/cari/cari_secenek_repository.ts'
import { type BosYataklar, bosYatak, fiyatSatiri } from '../model/bos_yataklar.ts'
import type { OdaSecenegi } from '../model/konaklama_islem_modelleri.ts'
import type { GirisIstegi } from '../model/konaklama_istegi.ts'
import type { OdemePeriyot } from '../model/konaklama_modelleri.ts'

const fiyatYokMesaji =
  'Seçilen yer için bu ödeme periyodunun fiyatı tanımlı değil. Başka bir periyot seçin ya da fiyatı odanın ekranında girin.'

/** The card of the chosen customer: a colleague may put it out of use while the form is open. */
export const girenKartiProvider = family((id: string) =>
  secenekVerisi((ref) => ref.watch(cariSecenekRepositoryProvider).cari(id)),
)

/** Why a customer is not among those who can be checked in. */
export function musteriEngeli({ aktif }: Pick<CariSecenek, 'aktif'>): string {
  return aktif === false
    ? 'Bu müşterinin kartı pasif; giriş yapmak için önce kartını aktif yapın.'
    : 'Bu müşterinin zaten aktif bir konaklaması var.'
}

/** The inputs of a check-in. `yataklar` is always what is known of the chosen room. */
export class GirisFormu {
  readonly musteriId?: string
  readonly odaId?: string
  /** What the chosen room is called: it may no longer be on offer. */
  readonly odaMetni?: string
  readonly yatakId?: string
  readonly tumOda: boolean = false
  /** Only where the user has picked one. */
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

  /** The first thing that keeps the form from being saved. `engel`: why the customer cannot be checked in. */
  hata(yataklar: BosYataklar | undefined, engel: string | undefined): string | undefined {
    if (!this.musteriId || !this.odaId) return 'Müşteri ve oda seçin.'
    if (!yataklar) return 'Boş yataklar alınamadı.'
    if (!this.tumOdaMi(yataklar) && !this.gecerliYatak(yataklar)) return 'Yatak seçin.'
    if (yataklar.odaTamDolu) return 'Oda dolu.'
    if (this.fiyatYok(yataklar)) return fiyatYokMesaji
    return engel
  }

  /** What a preview can be had of: none while the form is incomplete. `gun` is the day that is on show. */
  giris(yataklar: BosYataklar | undefined, gun: Temporal.PlainDateTime): GirisIstegi | undefined {
    const { musteriId, odaId, periyot, notlar } = this
    const tumOda = this.tumOdaMi(yataklar)
    const yatakId = this.gecerliYatak(yataklar)
    if (!musteriId || !odaId || !(tumOda || yatakId)) return undefined
    return {
      tur: 'giris',
      cariHesapId: musteriId,
      odaId,
      yatakId,
      tumOda,
      girisTarihi: gun,
      periyot,
      notlar: dolu(notlar),
    }
  }
}

type GirisBaslangici = Pick<GirisFormu, 'musteriId' | 'odaId' | 'yatakId'>

class GirisFormuNotifier extends FormNotifier<GirisFormu> {
  constructor(private readonly baslangic: GirisBaslangici) {
    super()
  }

  override build(): GirisFormu {
    return new GirisFormu(this.baslangic)
  }

  odaSec({ id: odaId, metin, odaMetni = metin }: OdaSecenegi): void {
    if (odaId !== this.state.odaId) this.degistir({ odaId, odaMetni, yatakId: undefined, tumOda: false })
  }

  kiralamaSec(tumOda: boolean): void {
    this.degistir(tumOda ? { tumOda, yatakId: undefined } : { tumOda })
  }
}

export const girisFormuProvider = family((baslangic: GirisBaslangici) =>
  notifierProvider(() => new GirisFormuNotifier(baslangic), { autoDispose: true }),
)
