import {
  type GirisAdimi,
  girisServisiProvider,
  OturumAcildi,
  type TenantSecenegi,
} from '#common/core/auth/giris_servisi.ts'
import type { Oturum } from '#common/core/auth/oturum.ts'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider, type Ref } from '#common/platform/durum/provider.ts'

export interface GirisDurumu {
  /** A step is running: no input, and further requests are dropped. */
  readonly isleniyor: boolean
  /** The company is settled and the session is being opened. Stays on until the screen goes. */
  readonly oturumAciliyor: boolean
  readonly hata?: string
  /** The companies to choose from; empty when there is nothing to choose. */
  readonly secenekler: readonly TenantSecenegi[]
}

const ilk: GirisDurumu = { isleniyor: false, oturumAciliyor: false, secenekler: [] }

class GirisNotifier extends Notifier<GirisDurumu> {
  override build(): GirisDurumu {
    const servis = this.ref.read(girisServisiProvider)
    this.ref.onDispose(() => servis.vazgec())
    return ilk
  }

  girisYap(kullaniciAdi: string, sifre: string): Promise<void> {
    return this.#adim({ ...ilk, isleniyor: true }, (ref) =>
      this.#servis.girisYap(kullaniciAdi, sifre, () => {
        if (ref.mounted) this.state = { ...ilk, isleniyor: true, oturumAciliyor: true }
      }),
    )
  }

  tenantSec(secenek: TenantSecenegi): Promise<void> {
    const { secenekler } = this.state
    return this.#adim({ isleniyor: true, oturumAciliyor: true, secenekler }, () =>
      this.#servis.tenantSec(secenek),
    )
  }

  /** Back from the choice of a company. */
  vazgec(): void {
    this.#servis.vazgec()
    this.state = ilk
  }

  get #servis() {
    return this.ref.read(girisServisiProvider)
  }

  async #adim(surerken: GirisDurumu, islem: (ref: Ref) => Promise<Sonuc<GirisAdimi>>): Promise<void> {
    if (this.state.isleniyor) return
    this.state = surerken
    const { ref } = this
    let sonraki: GirisDurumu
    try {
      sonraki = await this.#sonrasi(await islem(ref), ref)
    } catch {
      // Whatever went wrong, the form must be usable again.
      sonraki = { ...ilk, hata: 'Giriş yapılamadı.' }
    }
    if (ref.mounted) this.state = sonraki
  }

  async #sonrasi(sonuc: Sonuc<GirisAdimi>, ref: Ref): Promise<GirisDurumu> {
    if (sonuc instanceof Basarisiz) return { ...ilk, hata: sonuc.hata.yedek }
    const adim = sonuc.deger
    if (ref.mounted) {
      return adim instanceof OturumAcildi
        ? this.#oturumAc(adim.oturum)
        : { ...ilk, secenekler: adim.secenekler }
    }
    // The screen is gone, and nobody will use what it began.
    if (adim instanceof OturumAcildi) this.#servis.birak(adim.oturum)
    else this.#servis.vazgec()
    return ilk
  }

  async #oturumAc(oturum: Oturum): Promise<GirisDurumu> {
    try {
      await this.ref.read(oturumProvider.notifier).ac(oturum)
      return { ...ilk, oturumAciliyor: true }
    } catch {
      return { ...ilk, hata: 'Oturum bu cihazda saklanamadı. Tekrar deneyin.' }
    }
  }
}

export const girisProvider = notifierProvider(() => new GirisNotifier(), { autoDispose: true })
