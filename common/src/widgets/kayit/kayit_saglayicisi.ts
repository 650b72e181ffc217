import type { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import type { KayitDurumu } from '#common/core/kayit/kayit_durumu.ts'
import type { Provider } from '#common/platform/durum/provider.ts'

type Durum = Omit<KayitDurumu<unknown, unknown>, 'sonuc'>
type Islemler = Pick<
  IslemKayitNotifier<unknown, unknown>,
  'tekrarDene' | 'vazgec' | 'geriYukle' | 'hatayiKaldir'
>

/** The provider of any form's save notifier, as far as the frame around the form needs it. */
export interface KayitSaglayicisi extends Provider<Durum> {
  readonly notifier: Provider<Islemler>
}
