/*
 * Merges the state of several separate saves into the one state that the form shows. Two notifiers
 * save new records, one edits a stored record, and a counter tells of files under way. Going the
 * other way, the functions below pass the user's retry, giving up or dismissal on to those
 * notifiers.
 */
import type { KayitAsamasi } from '#common/core/kayit/kayit_durumu.ts'
import type { Container } from '#common/platform/durum/container.ts'
import { type Provider, provider } from '#common/platform/durum/provider.ts'
import { ekKaydiProvider } from './ek_kaydi.ts'
import {
  duzenlemeKaydiProvider,
  type HatirlaticiKayitNotifier,
  hatirlaticiKayitProvider,
  notKayitProvider,
} from './hatirlatici_kaydi.ts'

export interface FormDurumu {
  readonly asama: KayitAsamasi
  /** Files are being uploaded or deleted. */
  readonly ekIslemi: boolean
  readonly hata: string | undefined
}

/** What the form's save operations are doing. Only one of them is at work at a time. */
export const formDurumuProvider = provider(
  (ref): FormDurumu => {
    const yeniler = [ref.watch(hatirlaticiKayitProvider), ref.watch(notKayitProvider)]
    const duzenleme = ref.watch(duzenlemeKaydiProvider)
    // A new record's phase comes before that of an edit, which is looked at only while both new
    // ones are still 'duzenleniyor'.
    const calisan = yeniler.find(({ asama }) => asama !== 'duzenleniyor')
    return {
      asama: calisan?.asama ?? (duzenleme.gonderiliyor ? 'gonderiliyor' : 'duzenleniyor'),
      ekIslemi: ref.watch(ekKaydiProvider) > 0,
      hata: yeniler.find(({ hata }) => hata)?.hata ?? duzenleme.hata,
    }
  },
  { autoDispose: true },
)

export function formKilitliMi({ asama, ekIslemi }: FormDurumu): boolean {
  // Every phase but 'duzenleniyor' locks the form, so a finished save ('tamam') does too.
  return asama !== 'duzenleniyor' || ekIslemi
}

type Okuyan = Pick<Container, 'read'>
type KayitIslemleri = Pick<HatirlaticiKayitNotifier, 'tekrarDene' | 'vazgec' | 'hatayiKaldir'>

const yeniKayitlar: readonly Provider<KayitIslemleri>[] = [
  hatirlaticiKayitProvider.notifier,
  notKayitProvider.notifier,
]

/** Sends the new record again whose outcome is open. */
export function yenidenGonder(okuyan: Okuyan): void {
  for (const kayit of yeniKayitlar) void okuyan.read(kayit).tekrarDene()
}

export function kayittanVazgec(okuyan: Okuyan): void {
  for (const kayit of yeniKayitlar) okuyan.read(kayit).vazgec()
}

export function hatalariKaldir(okuyan: Okuyan): void {
  for (const kayit of yeniKayitlar) okuyan.read(kayit).hatayiKaldir()
  // The edit is not in `yeniKayitlar`, so its error has to be removed separately.
  okuyan.read(duzenlemeKaydiProvider.notifier).hatayiKaldir()
}
