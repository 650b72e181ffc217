import { FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import { OdemeFormu } from '../model/odeme_formu.ts'
import { TediyeFormu } from '../model/tediye_formu.ts'

class OdemeFormuNotifier extends FormNotifier<OdemeFormu> {
  override build(): OdemeFormu {
    return new OdemeFormu()
  }
}

/** The collection or purchase payment that a location opens. */
export const odemeFormuProvider = family((_rota: string) =>
  notifierProvider(() => new OdemeFormuNotifier(), { autoDispose: true }),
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
