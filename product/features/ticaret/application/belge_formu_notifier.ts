import { FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { Bicim } from '#common/core/l10n/bicim.ts'
import type { AsyncProvider } from '#common/platform/durum/provider.ts'
import { type StokKarti, stokEtiketi } from '#product/features/stok/model/stok_modelleri.ts'
import type { BelgeTanimi } from '../model/belge_tanimi.ts'
import { birFazlasi, miktarAyristir, sayiMetni } from '../model/ondalik.ts'
import type { TicariBelge } from '../model/ticari_belge.ts'
import { BelgeFormu } from './belge_formu.ts'
import { SatirGirdisi } from './satir_girdisi.ts'

/** What a form was opened for: a stored document, or a new one, perhaps for an account. */
export interface AcilanForm {
  readonly belgeId?: string
  readonly cariId?: string
}

export class BelgeFormuNotifier extends FormNotifier<BelgeFormu> {
  constructor(
    private readonly tanim: BelgeTanimi,
    /** The stored document, which is there before the form is. */
    private readonly kayitli: AsyncProvider<TicariBelge> | undefined,
  ) {
    super()
  }

  override build(): BelgeFormu {
    const belge = this.kayitli && this.ref.read(this.kayitli).current
    return belge ? BelgeFormu.belgeden(belge, this.tanim) : new BelgeFormu()
  }

  /** Replaces the line of the same name, or adds a new one at the end. */
  satirYaz(satir: SatirGirdisi): void {
    const { satirlar } = this.state
    const eski = satirlar.some(({ anahtar }) => anahtar === satir.anahtar)
    this.degistir({
      satirlar: eski
        ? satirlar.map((aday) => (aday.anahtar === satir.anahtar ? satir : aday))
        : [...satirlar, satir],
    })
  }

  satirSil(anahtar: string): void {
    this.degistir({ satirlar: this.state.satirlar.filter((satir) => satir.anahtar !== anahtar) })
  }

  /** A line for the stock card, unless there is one. */
  stokEkle(stok: StokKarti): void {
    if (!this.#stokSatiri(stok)) this.satirYaz(this.#yeniSatir(stok))
  }

  /** A line for the stock card, or one piece more on the line that there is. Tells the user which. */
  stokOkutuldu(stok: StokKarti): string {
    const satir = this.#stokSatiri(stok)
    if (!satir) {
      this.satirYaz(this.#yeniSatir(stok))
      return `${stokEtiketi(stok)} satır olarak eklendi.`
    }
    this.satirYaz(new SatirGirdisi({ ...satir, miktar: birFazlasi(satir.miktar) }))
    return `${stokEtiketi(stok)}: miktar 1 artırıldı.`
  }

  #stokSatiri({ id }: StokKarti): SatirGirdisi | undefined {
    // Nothing is added to a quantity finer than one can type.
    return this.state.satirlar.find(
      (satir) => satir.stokId === id && !(satir.sayi && miktarAyristir(sayiMetni(satir.sayi)) === undefined),
    )
  }

  #yeniSatir(stok: StokKarti): SatirGirdisi {
    return new SatirGirdisi({
      stokId: stok.id,
      stokEtiketi: stokEtiketi(stok),
      birimFiyat: this.tanim.fiyatKarttan ? Bicim.paraGirdisi(stok.satisFiyati) : '',
    })
  }
}
