import type { FormGirdisi, FormNotifier } from '#common/core/kayit/form_notifier.ts'
import type { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import type { KayitDurumu } from '#common/core/kayit/kayit_durumu.ts'
import type { Provider } from '#common/platform/durum/provider.ts'

type Islemler<I, R> = Pick<
  IslemKayitNotifier<I, R>,
  'ilkGonder' | 'tekrarDene' | 'vazgec' | 'geriYukle' | 'hatayiKaldir'
>

/** The provider of a form's save, as far as the frame around the form needs it. */
export interface KayitSaglayicisi<I = unknown, R = unknown> extends Provider<KayitDurumu<I, R>> {
  readonly notifier: Provider<Islemler<I, R>>
}

/** The provider of any form's inputs. */
export interface FormSaglayicisi extends Provider<FormGirdisi> {
  readonly notifier: Provider<Pick<FormNotifier<FormGirdisi>, 'geriYukle' | 'denendi'>>
}
