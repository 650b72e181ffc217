import { deger } from '#common/core/errors/sonuc.ts'
import { FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { dolu } from '#common/core/model/metin.ts'
import { SabitVeri } from '#common/core/veri/sunucu_verisi.ts'
import { tazelikProvider } from '#common/core/veri/tazelik.ts'
import { asyncNotifierProvider, family, notifierProvider } from '#common/platform/durum/provider.ts'
import { type BosYataklar, bosOlanlar, bosYatak } from '../model/bos_yataklar.ts'
import type { OdaDegistirFormu, OdaSecenegi } from '../model/konaklama_islem_modelleri.ts'
import type { OdaDegistirIstegi } from '../model/konaklama_istegi.ts'
import { konaklamaIslemRepositoryProvider } from './konaklama_islem_provider.ts'
import { BitenKonaklama, formuYaDaSonu } from './konaklama_sonu.ts'

/** The inputs of a room change. `yataklar` is always what is known of the chosen room. */
class OdaDegistirGirdisi {
  readonly odaId?: string
  /** What the chosen room is called: it may no longer be on offer. */
  readonly odaMetni?: string
  readonly yatakId?: string
  /** Only where the user has picked one. */
  readonly tarih?: Temporal.PlainDateTime
  readonly neden: string = ''
  readonly denendi: boolean = false

  /** The chosen room, as long as it is offered. */
  gecerliOda({ odalar }: OdaDegistirFormu): string | undefined {
    return odalar.find(({ id }) => id === this.odaId)?.id
  }

  /** The chosen bed, as long as it is free. */
  gecerliYatak(yataklar: BosYataklar | undefined): string | undefined {
    return bosYatak(yataklar, this.yatakId)
  }

  /** Without a bed the server takes any, which is not for somebody who chose one that is gone now. */
  yatakGitti(yataklar: BosYataklar | undefined): boolean {
    const secimGitti = this.yatakId !== undefined && !this.gecerliYatak(yataklar)
    return secimGitti && yataklar !== undefined && bosOlanlar(yataklar).length > 0
  }

  /** The change, or the first thing that keeps the form from being saved. `gun` is the day that is on show. */
  istek(
    form: OdaDegistirFormu,
    yataklar: BosYataklar | undefined,
    gun: Temporal.PlainDateTime,
  ): OdaDegistirIstegi | string {
    const yeniOdaId = this.gecerliOda(form)
    if (!yeniOdaId) return 'Yeni Oda seçin.'
    if (!yataklar) return 'Boş yataklar alınamadı.'
    if (yataklar.odaTamDolu) return 'Oda dolu.'
    if (this.yatakGitti(yataklar)) return 'Yatak seçin.'
    return {
      tur: 'odaDegistir',
      konaklamaId: form.konaklamaId,
      yeniOdaId,
      yeniYatakId: this.gecerliYatak(yataklar),
      degisimTarihi: gun,
      neden: dolu(this.neden),
      damga: form.damga,
    }
  }
}

class OdaDegistirNotifier extends FormNotifier<OdaDegistirGirdisi> {
  override build(): OdaDegistirGirdisi {
    return new OdaDegistirGirdisi()
  }

  odaSec({ id: odaId, metin, odaMetni = metin }: OdaSecenegi): void {
    if (odaId !== this.state.odaId) this.degistir({ odaId, odaMetni, yatakId: undefined })
  }
}

export const odaDegistirGirdisiProvider = family((_konaklamaId: string) =>
  notifierProvider(() => new OdaDegistirNotifier(), { autoDispose: true }),
)

/**
 * The stay as it was when the form opened: what a colleague has changed since is not overruled unseen. The rooms are
 * those of now.
 */
class OdaDegistirFormuNotifier extends SabitVeri<OdaDegistirFormu | BitenKonaklama> {
  constructor(konaklamaId: string) {
    super((ref) => {
      const form = ref.read(konaklamaIslemRepositoryProvider).odaDegistirFormu(konaklamaId)
      return formuYaDaSonu(ref, konaklamaId, form)
    })
  }

  override build() {
    const tazele = () => void this.odalariOku().catch(() => {})
    this.ref.listen(tazelikProvider, tazele)
    if (this.kurtarilan) tazele()
    return super.build()
  }

  async odalariOku(): Promise<readonly OdaSecenegi[]> {
    const { ref } = this
    const yeni = deger(await this.oku(ref))
    const bitti = yeni instanceof BitenKonaklama
    if (ref.mounted)
      this.guncelle((eski) =>
        bitti || eski instanceof BitenKonaklama ? yeni : { ...eski, odalar: yeni.odalar },
      )
    return bitti ? [] : yeni.odalar
  }
}

export const odaDegistirFormuProvider = family((konaklamaId: string) =>
  asyncNotifierProvider(() => new OdaDegistirFormuNotifier(konaklamaId), { autoDispose: true }),
)
