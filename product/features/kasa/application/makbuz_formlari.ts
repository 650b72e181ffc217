/*
 * Holds the state of the two receipt forms, one notifier for each location, dropped when nobody
 * listens any more. The payment form may start filled in from its location; the cash-out form
 * starts empty.
 */
import { FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import { OdemeFormu } from '../model/odeme_formu.ts'
import type { OdemeKonumu } from '../model/odeme_tanimi.ts'
import { TediyeFormu } from '../model/tediye_formu.ts'
import { acikKalemlerProvider } from './kasa_provider.ts'

class OdemeFormuNotifier extends FormNotifier<OdemeFormu> {
  constructor(private readonly konum: OdemeKonumu) {
    super()
  }

  override build(): OdemeFormu {
    const { tutar } = this.konum
    // Only a location that names an amount and an account fills the form. The items are read and
    // not watched, so a later refresh of them does not rebuild the form over what the user has
    // entered.
    const kalemler = tutar && acikKalemlerProvider(this.konum)
    // They are there before the form is.
    const borclar = kalemler && this.ref.read(kalemler).value
    return borclar ? OdemeFormu.istenenle(borclar, tutar) : new OdemeFormu()
  }
}

/** The collection or purchase payment that a location opens. */
export const odemeFormuProvider = family((konum: OdemeKonumu) =>
  notifierProvider(() => new OdemeFormuNotifier(konum), { autoDispose: true }),
)

class TediyeFormuNotifier extends FormNotifier<TediyeFormu> {
  override build(): TediyeFormu {
    return new TediyeFormu()
  }
}

/** The cash-out that a location opens. */
export const tediyeFormuProvider = family((_rota: string) =>
  notifierProvider(() => new TediyeFormuNotifier(), { autoDispose: true }),
)
