import { FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { gunBasi, simdi } from '#common/core/model/tarih_saat.ts'
import { formVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import { type BosYataklar, bosYatak, bosYataklar } from '../model/bos_yataklar.ts'
import type { OdaDegistirFormu } from '../model/konaklama_islem_modelleri.ts'
import type { OdaDegistirIstegi } from '../model/konaklama_istegi.ts'
import { konaklamaIslemRepositoryProvider } from './konaklama_islem_provider.ts'

/** The inputs of a room change. `yataklar` is always what is known of the chosen room. */
class OdaDegistirGirdisi {
  readonly odaId?: string
  readonly yatakId?: string
  /** Only where the user has picked one: else the day on which the change is saved. */
  readonly tarih?: Temporal.PlainDateTime
  readonly neden: string = ''
  readonly denendi: boolean = false

  constructor(alanlar: Partial<OdaDegistirGirdisi> = {}) {
    Object.assign(this, alanlar)
  }

  /** The chosen room, as long as it is offered. */
  gecerliOda({ odalar }: OdaDegistirFormu): string | undefined {
    return odalar.find(({ id }) => id === this.odaId)?.id
  }

  /** The chosen bed, as long as it is free. */
  gecerliYatak(yataklar: BosYataklar | undefined): string | undefined {
    return bosYatak(yataklar, this.yatakId)
  }

  /** The first thing that keeps the form from being saved. */
  hata(form: OdaDegistirFormu, yataklar: BosYataklar | undefined): string | undefined {
    if (!this.gecerliOda(form)) return 'Yeni Oda seçin.'
    if (!yataklar) return 'Boş yataklar alınamadı.'
    if (yataklar.odaTamDolu) return 'Oda dolu.'
    // Without a bed the server takes any, which is not for somebody who chose one that is gone now.
    const secimGitti = this.yatakId !== undefined && !this.gecerliYatak(yataklar)
    return secimGitti && bosYataklar(yataklar).length > 0 ? 'Yatak seçin.' : undefined
  }

  /** None while no room is chosen. */
  istek(form: OdaDegistirFormu, yataklar: BosYataklar | undefined): OdaDegistirIstegi | undefined {
    const yeniOdaId = this.gecerliOda(form)
    if (!yeniOdaId) return undefined
    return {
      tur: 'odaDegistir',
      konaklamaId: form.konaklamaId,
      yeniOdaId,
      yeniYatakId: this.gecerliYatak(yataklar),
      degisimTarihi: this.tarih ?? gunBasi(simdi()),
      neden: this.neden.trim() || undefined,
      damga: form.damga,
    }
  }
}

class OdaDegistirNotifier extends FormNotifier<OdaDegistirGirdisi> {
  override build(): OdaDegistirGirdisi {
    return new OdaDegistirGirdisi()
  }

  odaSec(odaId: string): void {
    if (odaId !== this.state.odaId) this.degistir({ odaId, yatakId: undefined })
  }
}

export const odaDegistirGirdisiProvider = family((_konaklamaId: string) =>
  notifierProvider(() => new OdaDegistirNotifier(), { autoDispose: true }),
)

export const odaDegistirFormuProvider = family((konaklamaId: string) =>
  formVerisi((ref) => ref.watch(konaklamaIslemRepositoryProvider).odaDegistirFormu(konaklamaId)),
)
