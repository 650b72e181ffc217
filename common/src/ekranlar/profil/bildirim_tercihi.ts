import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import { deger } from '#common/core/errors/sonuc.ts'
import { okunanda, sonuclandir } from '#common/core/kayit/degisiklik.ts'
import { Sira } from '#common/core/veri/sira.ts'
import { AsyncValue } from '#common/platform/durum/async_value.ts'
import { AsyncNotifier } from '#common/platform/durum/notifier.ts'
import { asyncNotifierProvider } from '#common/platform/durum/provider.ts'
import { bildirimTercihKaynagiProvider } from './bildirim_tercih_kaynagi.ts'

class HatirlaticiBildirimiNotifier extends AsyncNotifier<boolean> {
  #kayitli = true
  #ayarSayisi = 0
  readonly #sira = new Sira()

  override async build(): Promise<boolean> {
    const { ref } = this
    ref.watch(oturumAnahtariProvider)
    const kaynak = ref.watch(bildirimTercihKaynagiProvider)
    const acik = kaynak ? deger(await kaynak.hatirlaticiOku()) : true
    if (ref.mounted) this.#kayitli = acik
    return acik
  }

  /** Shows the choice at once and takes it back when it cannot be saved. Gives whether it was. */
  async ayarla(acik: boolean): Promise<boolean> {
    const { ref } = this
    const kaynak = ref.read(bildirimTercihKaynagiProvider)
    if (!kaynak) return false
    this.#ayarSayisi += 1
    const ayar = this.#ayarSayisi
    this.state = AsyncValue.data(acik)

    // One after the other, or the server could end with the older choice.
    const { durum } = await this.#sira.ekle(() =>
      sonuclandir(ref, {
        gonder: () => kaynak.hatirlaticiYaz(acik),
        olduMu: () => okunanda(kaynak.hatirlaticiOku(), (simdiki) => simdiki === acik),
      }),
    )
    if (durum === 'tamam') this.#kayitli = acik
    else if (ref.mounted && ayar === this.#ayarSayisi) {
      if (durum === 'olmadi') this.state = AsyncValue.data(this.#kayitli)
      // Better no switch than one that may show the opposite.
      else ref.invalidateSelf()
    }
    return durum === 'tamam'
  }
}

export const hatirlaticiBildirimiProvider = asyncNotifierProvider(() => new HatirlaticiBildirimiNotifier(), {
  autoDispose: true,
})
