/*
 * Connects the account repository to the state layer: paged lists and ledgers, single cards, and
 * saves that can be repeated. A save goes out through gonder under an operation key. Where its
 * outcome is in doubt, istekTanimi supplies the way to read the card again and to judge whether it
 * holds what was asked.
 */
import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import { damgaliIstek, type IstekTanimi } from '#common/core/kayit/istek_tanimi.ts'
import { sayfaliProvider } from '#common/core/veri/sayfali_notifier.ts'
import { sabitVeri, sunucuVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { family, notifierProvider, provider } from '#common/platform/durum/provider.ts'
import type { CariKartTuru } from '#product/shared/cari/cari_kart_turu.ts'
import { istendigiGibi } from '../data/cari_cevirileri.ts'
import { CariRepository } from '../data/cari_repository.ts'
import type { CariFiltresi, CariKaydiIstegi, EkstreFiltresi } from '../model/cari_modelleri.ts'
import { gorunurHesapTurleriProvider } from './cari_yetkileri.ts'

export const cariRepositoryProvider = provider((ref) => new CariRepository(ref.watch(urunDioProvider)))

export const carilerProvider = family(({ tur, ...filtre }: CariFiltresi) =>
  sayfaliProvider((ref) => {
    const depo = ref.watch(cariRepositoryProvider)
    // A kind in the filter is asked for alone. Without one the list covers the visible kinds, and
    // because they are watched, a change of permissions builds it anew.
    const turler = tur ? [tur] : ref.watch(gorunurHesapTurleriProvider)
    return (sayfa) => depo.liste(turler, filtre, sayfa)
  }),
)

export const cariKartiProvider = family((id: string) =>
  sunucuVerisi((ref) => ref.watch(cariRepositoryProvider).kart(id)),
)

/**
 * Makes the same call as cariKartiProvider but holds its own result, so refreshing the card on
 * display does not by itself replace the one being edited.
 */
export const duzenlenenCariProvider = family((id: string) =>
  sabitVeri((ref) => ref.watch(cariRepositoryProvider).kart(id)),
)

export const cariEkstresiProvider = family((filtre: EkstreFiltresi) =>
  sayfaliProvider((ref) => {
    const depo = ref.watch(cariRepositoryProvider)
    return (sayfa) => depo.hareketler(filtre, sayfa)
  }),
)

/** Gives the id of the saved account. */
class CariKayitNotifier extends IslemKayitNotifier<CariKaydiIstegi, string> {
  /**
   * Uses read, not watch, so that a new repository does not rebuild the notifier during a save.
   */
  protected override gonder(istek: CariKaydiIstegi, anahtar: string): Promise<Sonuc<string>> {
    return this.ref.read(cariRepositoryProvider).kaydet(istek, anahtar)
  }

  /**
   * A new account has no istek.kart and so nothing to compare with. For a stored one, a phone sent
   * as '0532' and found as '0533' means that the save did not take effect.
   */
  protected override istekTanimi(istek: CariKaydiIstegi): IstekTanimi<string> {
    const depo = this.ref.read(cariRepositoryProvider)
    return damgaliIstek(
      istek.kart,
      (id) => depo.kart(id),
      (kayitli) => istendigiGibi(istek, kayitli),
    )
  }
}

/** The account that a form is for; a new one has no id. */
export interface CariFormu {
  readonly tur: CariKartTuru
  readonly id?: string | undefined
}

/**
 * The form only selects the notifier, which takes nothing from it; kind, card and input come with
 * each request.
 */
export const cariKayitProvider = family((_form: CariFormu) =>
  notifierProvider(() => new CariKayitNotifier(), { autoDispose: true }),
)
