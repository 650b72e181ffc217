import { hataMesaji } from '#common/core/errors/hataya.ts'
import { Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'
import type { HatirlaticiRepository } from '../data/hatirlatici_repository.ts'
import type {
  HatirlaticiDuzenleme,
  HatirlaticiGirdisi,
  NotDuzenleme,
} from '../model/hatirlatici_modelleri.ts'
import { hatirlaticiRepositoryProvider } from './hatirlatici_provider.ts'

const baslikVar = ({ baslik }: HatirlaticiGirdisi) => baslik.trim() !== ''

abstract class YeniKayitNotifier extends IslemKayitNotifier<HatirlaticiGirdisi, string> {
  async kaydet(girdi: HatirlaticiGirdisi): Promise<void> {
    if (baslikVar(girdi)) await this.ilkGonder(girdi)
  }
}

/** Saves a new reminder; its result is the new id. */
export class HatirlaticiKayitNotifier extends YeniKayitNotifier {
  protected override gonder(girdi: HatirlaticiGirdisi, anahtar: string): Promise<Sonuc<string>> {
    return this.ref.read(hatirlaticiRepositoryProvider).olustur(girdi, anahtar)
  }
}

/** Saves a new note; its result is the new id. */
export class NotKayitNotifier extends YeniKayitNotifier {
  protected override gonder(girdi: HatirlaticiGirdisi, anahtar: string): Promise<Sonuc<string>> {
    return this.ref.read(hatirlaticiRepositoryProvider).notOlustur(girdi, anahtar)
  }
}

export const hatirlaticiKayitProvider = notifierProvider(() => new HatirlaticiKayitNotifier(), {
  autoDispose: true,
})
export const notKayitProvider = notifierProvider(() => new NotKayitNotifier(), { autoDispose: true })

interface DuzenlemeKaydi {
  readonly gonderiliyor: boolean
  readonly hata?: string
}

/** Changes or deletes a stored reminder or note. Each operation tells whether it took effect. */
export class DuzenlemeKaydiNotifier extends Notifier<DuzenlemeKaydi> {
  override build(): DuzenlemeKaydi {
    return { gonderiliyor: false }
  }

  hatirlaticiGuncelle(kayit: HatirlaticiDuzenleme, girdi: HatirlaticiGirdisi): Promise<boolean> {
    return this.#gonder((depo) => depo.guncelle(kayit, girdi), girdi)
  }

  notGuncelle(kayit: NotDuzenleme, girdi: HatirlaticiGirdisi): Promise<boolean> {
    return this.#gonder((depo) => depo.notGuncelle(kayit, girdi), girdi)
  }

  hatirlaticiSil({ id, damga }: HatirlaticiDuzenleme): Promise<boolean> {
    return this.#gonder((depo) => depo.sil(id, damga))
  }

  notSil({ id, damga }: NotDuzenleme): Promise<boolean> {
    return this.#gonder((depo) => depo.notSil(id, damga))
  }

  hatayiKaldir(): void {
    if (!this.state.gonderiliyor && this.state.hata !== undefined) this.state = { gonderiliyor: false }
  }

  async #gonder(
    islem: (depo: HatirlaticiRepository) => Promise<Sonuc<void>>,
    girdi?: HatirlaticiGirdisi,
  ): Promise<boolean> {
    const { ref } = this
    if (this.state.gonderiliyor) return false
    if (girdi && !baslikVar(girdi)) {
      this.state = { gonderiliyor: false, hata: 'Başlık zorunludur.' }
      return false
    }
    this.state = { gonderiliyor: true }
    const sonuc = await islem(ref.read(hatirlaticiRepositoryProvider))
    if (!ref.mounted) return false
    if (sonuc instanceof Basarisiz) {
      this.state = { gonderiliyor: false, hata: hataMesaji(sonuc.hata) }
      return false
    }
    this.state = { gonderiliyor: false }
    ref.read(veriSurumuProvider.notifier).artir()
    return true
  }
}

export const duzenlemeKaydiProvider = notifierProvider(() => new DuzenlemeKaydiNotifier(), {
  autoDispose: true,
})
