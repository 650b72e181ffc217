/*
 * Loads the companies to change to whenever the watched session key changes, and gives an empty
 * list without a request while there is no key. The second provider derives a yes or no from that
 * list and answers false until one is there.
 */
import { asyncProvider, provider } from '#common/platform/durum/provider.ts'
import { deger } from '../errors/sonuc.ts'
import { FirmaSecenekleri } from './firma_secenekleri.ts'
import { oturumAnahtariProvider, oturumProvider } from './oturum_notifier.ts'

export const firmaSecenekleriProvider = asyncProvider(
  async (ref) => {
    if (!ref.watch(oturumAnahtariProvider)) return new FirmaSecenekleri()
    return deger(await ref.read(oturumProvider.notifier).tenantSecenekleri())
  },
  { autoDispose: true },
)

/** Whether to offer a change of company at all. */
export const firmaDegistirilebilirProvider = provider(
  (ref) => ref.watch(firmaSecenekleriProvider).current?.degistirilebilir ?? false,
  { autoDispose: true },
)
