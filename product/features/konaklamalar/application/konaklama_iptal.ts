import { Basarisiz } from '#common/core/errors/sonuc.ts'
import { eylemHatasi } from '#common/core/kayit/eylem_hatasi.ts'
import type { IptalDurumu } from '#common/core/kayit/iptal_durumu.ts'
import { sonucuBelirsizMi } from '#common/core/kayit/sonucu_belirsiz.ts'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import type { KonaklamaIptalOnizleme } from '../model/konaklama_modelleri.ts'
import { konaklamaRepositoryProvider } from './konaklama_provider.ts'

const enUzunNeden = 500

/** Why the stay cannot be cancelled. */
export function iptalEngeli({ iptalEdilebilir, engelMesaji }: KonaklamaIptalOnizleme): string | undefined {
  return iptalEdilebilir ? undefined : (engelMesaji ?? 'Bu konaklama iptal edilemez.')
}

function nedenHatasi(neden: string): string | undefined {
  if (neden === '') return 'İptal nedeni zorunludur.'
  return neden.length > enUzunNeden ? `İptal Nedeni en fazla ${enUzunNeden} karakter olabilir.` : undefined
}

/** Cancels one stay. */
export class KonaklamaIptalNotifier extends Notifier<IptalDurumu> {
  constructor(private readonly konaklamaId: string) {
    super()
  }

  override build(): IptalDurumu {
    return { gonderiliyor: false, tamam: false }
  }

  /** `neden` as typed. */
  async iptalEt(
    onizleme: KonaklamaIptalOnizleme,
    neden: string,
    tahsilatlariylaBirlikte: boolean,
  ): Promise<void> {
    const { ref } = this
    if (this.state.gonderiliyor || this.state.tamam) return
    const kisaltilmis = neden.trim()
    const engel = iptalEngeli(onizleme) ?? nedenHatasi(kisaltilmis)
    if (engel) {
      this.state = { gonderiliyor: false, hata: engel, tamam: false }
      return
    }
    this.state = { gonderiliyor: true, tamam: false }
    const sonuc = await ref.read(konaklamaRepositoryProvider).iptal({
      id: this.konaklamaId,
      neden: kisaltilmis,
      damga: onizleme.damga,
      tahsilatlariylaBirlikte,
    })
    if (!ref.mounted) return
    const hata = sonuc instanceof Basarisiz ? sonuc.hata : undefined
    this.state = hata
      ? { gonderiliyor: false, hata: eylemHatasi(hata), tamam: false }
      : { gonderiliyor: false, tamam: true }
    const surum = ref.read(veriSurumuProvider.notifier)
    // Without an answer only the pages below can tell what became of the stay, once the sheet is gone.
    if (hata && sonucuBelirsizMi(hata)) ref.onDispose(() => surum.artir())
    // Even a refusal means that the stay is no longer as they show it.
    else surum.artir()
  }
}

export const konaklamaIptalProvider = family((konaklamaId: string) =>
  notifierProvider(() => new KonaklamaIptalNotifier(konaklamaId), { autoDispose: true }),
)
