/*
 * Subscribes the calling component to a paged provider's state and turns what the reader does in
 * the list into calls on its container and notifier.
 */
import type { SayfaliDurum, SayfaliNotifier } from '#common/core/veri/sayfali_notifier.ts'
import type { AsyncNotifierProvider } from '#common/platform/durum/provider.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'

/** Binds a paged list's provider to a `SayfaliListeGovdesi`: `<SayfaliListeGovdesi {...useSayfaliListe(p)} … />` */
export function useSayfaliListe<S extends SayfaliDurum>(
  provider: AsyncNotifierProvider<SayfaliNotifier<S>, S>,
) {
  const container = useContainer()
  const durum = useWatch(provider)
  return {
    durum,
    onYenile: () => container.refresh(provider),
    onTekrar: () => container.invalidate(provider),
    // The notifier is looked up at the call, not while rendering, so the callback reaches the one
    // in place by then.
    onDaha: () => void container.read(provider.notifier).daha(),
    onDahaTekrar: () => void container.read(provider.notifier).daha({ tekrar: true }),
    onGorundu: (son: number, ilk: number) => container.read(provider.notifier).gorundu(son, ilk),
  }
}
