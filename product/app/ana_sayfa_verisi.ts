import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import { okunmamisBildirimSayisiProvider } from '#common/ekranlar/bildirimler/application/bildirim_provider.ts'
import { bugunHatirlaticilariProvider } from '#common/ekranlar/hatirlaticilar/application/hatirlatici_provider.ts'
import type { AsyncValue } from '#common/platform/durum/async_value.ts'
import { type Provider, provider } from '#common/platform/durum/provider.ts'
import { menuKaraListesiProvider } from '#product/core/menu_yetkileri.ts'
import {
  anaSayfaOzetiProvider,
  gunlukDefterOzetiProvider,
  odemeBekleyenlerProvider,
} from '#product/features/ana_sayfa/application/ana_sayfa_provider.ts'

/**
 * Whether all that the home page shows is answered. Whoever watches this has it asked for side by side, the rights
 * included: what the user may not see the server refuses, and nobody hears of it.
 */
export const anaSayfaYanitlandiProvider = provider(
  (ref) => {
    if (!ref.watch(oturumAnahtariProvider)) return true
    const parcalar: Provider<AsyncValue<unknown>>[] = [
      menuKaraListesiProvider,
      anaSayfaOzetiProvider,
      odemeBekleyenlerProvider,
      gunlukDefterOzetiProvider,
      bugunHatirlaticilariProvider,
      okunmamisBildirimSayisiProvider,
    ]
    return parcalar.map((parca) => ref.watch(parca)).every(({ loading }) => !loading)
  },
  { autoDispose: true },
)
