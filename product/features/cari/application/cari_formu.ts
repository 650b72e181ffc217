/*
 * Keeps what the user has changed on an account form as a partial record, apart from the account
 * as it was loaded.
 */
import { type FormGirdisi, FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { family, notifierProvider } from '#common/platform/durum/provider.ts'
import type { CariGirdisi } from '../model/cari_girdisi.ts'
import type { CariFormu } from './cari_provider.ts'

interface CariFormuGirdisi extends FormGirdisi {
  readonly degisen: Partial<CariGirdisi>
}

class CariFormuNotifier extends FormNotifier<CariFormuGirdisi> {
  override build(): CariFormuGirdisi {
    return { degisen: {}, denendi: false }
  }

  /**
   * Merges into the earlier changes: { ad: 'Ali' } and then { telefon1: '0532' } keeps both, and a
   * second ad replaces the first.
   */
  yaz(alanlar: Partial<CariGirdisi>): void {
    this.degistir({ degisen: { ...this.state.degisen, ...alanlar } })
  }
}

export const cariFormuProvider = family((_form: CariFormu) =>
  notifierProvider(() => new CariFormuNotifier(), { autoDispose: true }),
)
