import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import { deger } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { AsyncValue } from '#common/platform/durum/async_value.ts'
import { AsyncNotifier } from '#common/platform/durum/notifier.ts'
import { asyncNotifierProvider, provider } from '#common/platform/durum/provider.ts'
import { BildirimKaynagi } from '../data/bildirim_kaynagi.ts'

export const bildirimKaynagiProvider = provider((ref) => new BildirimKaynagi(ref.watch(urunDioProvider)))

const dakika = 60_000

/** How many notifications are unread, asked every minute while the app is in front and when it comes back. */
class OkunmamisBildirimSayisi extends AsyncNotifier<number> {
  #ayarlama = 0

  override build(): number | Promise<number> {
    const { ref } = this
    if (ref.watch(oturumAnahtariProvider) === undefined) return 0
    const { yasamDongusu } = ref.read(cihazProvider)
    const sorulsun = () => yasamDongusu.onPlanda && ref.invalidateSelf()
    const sayac = setInterval(sorulsun, dakika)
    ref.onDispose(() => clearInterval(sayac))
    ref.onDispose(yasamDongusu.dinle(sorulsun))
    return this.#sor()
  }

  /** Takes a count that came with another answer of the server. */
  ayarla(sayi: number): void {
    this.#ayarlama += 1
    this.state = AsyncValue.data(sayi)
  }

  async #sor(): Promise<number> {
    const ayarlama = this.#ayarlama
    const sonuc = await this.ref.read(bildirimKaynagiProvider).okunmamisSayisi()
    // A count that was set meanwhile is the newer one.
    return ayarlama === this.#ayarlama ? deger(sonuc) : (this.state.value ?? 0)
  }
}

export const okunmamisBildirimSayisiProvider = asyncNotifierProvider(() => new OkunmamisBildirimSayisi())

/** The number on the bell; none is shown for 0. */
export const bildirimRozetSayisiProvider = provider((ref) => {
  const sayi = ref.watch(okunmamisBildirimSayisiProvider)
  return sayi.hasError ? 0 : (sayi.value ?? 0)
})
