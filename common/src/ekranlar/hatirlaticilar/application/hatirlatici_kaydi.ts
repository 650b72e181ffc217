import type { Hata } from '#common/core/errors/hata.ts'
import { Basarili, type Sonuc } from '#common/core/errors/sonuc.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'
import type { HatirlaticiRepository } from '../data/hatirlatici_repository.ts'
import {
  ayniGirdi,
  type HatirlaticiDuzenleme,
  type HatirlaticiGirdisi,
  type NotDuzenleme,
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
    return this.#gonder((depo) => depo.guncelle(kayit, girdi), kayit, girdi)
  }

  notGuncelle(kayit: NotDuzenleme, girdi: HatirlaticiGirdisi): Promise<boolean> {
    return this.#gonder((depo) => depo.notGuncelle(kayit, girdi), kayit, girdi)
  }

  hatirlaticiSil(kayit: HatirlaticiDuzenleme): Promise<boolean> {
    return this.#gonder((depo) => depo.sil(kayit.id, kayit.damga), kayit)
  }

  notSil(kayit: NotDuzenleme): Promise<boolean> {
    return this.#gonder((depo) => depo.notSil(kayit.id, kayit.damga), kayit)
  }

  hatayiKaldir(): void {
    if (!this.state.gonderiliyor && this.state.hata !== undefined) this.state = { gonderiliyor: false }
  }

  async #gonder(
    islem: (depo: HatirlaticiRepository) => Promise<Sonuc<void>>,
    kayit: HatirlaticiDuzenleme | NotDuzenleme,
    girdi?: HatirlaticiGirdisi,
  ): Promise<boolean> {
    const { ref } = this
    if (this.state.gonderiliyor) return false
    if (girdi && !baslikVar(girdi)) {
      this.state = { gonderiliyor: false, hata: 'Başlık zorunludur.' }
      return false
    }
    this.state = { gonderiliyor: true }
    const depo = ref.read(hatirlaticiRepositoryProvider)
    const sonuc = await islem(depo)
    const oldu = sonuc instanceof Basarili || (await zatenOldu(depo, sonuc.hata, kayit, girdi))
    if (!ref.mounted) return false
    if (!oldu) {
      this.state = { gonderiliyor: false, hata: sonuc.hata.yedek }
      return false
    }
    this.state = { gonderiliyor: false }
    ref.read(veriSurumuProvider.notifier).artir()
    return true
  }
}

/** The answer to a change can get lost; whoever sends it again is refused because of the first attempt. */
async function zatenOldu(
  depo: HatirlaticiRepository,
  { statusCode }: Hata,
  { tur, id }: HatirlaticiDuzenleme | NotDuzenleme,
  girdi: HatirlaticiGirdisi | undefined,
): Promise<boolean> {
  if (!girdi) return statusCode === 404
  if (statusCode !== 409) return false
  const simdiki = await (tur === 'not' ? depo.notDetay(id) : depo.detay(id))
  return simdiki instanceof Basarili && ayniGirdi(simdiki.deger.girdi, girdi)
}

export const duzenlemeKaydiProvider = notifierProvider(() => new DuzenlemeKaydiNotifier(), {
  autoDispose: true,
})
