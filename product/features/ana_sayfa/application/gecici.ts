import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import { AsyncValue, provider } from '#common/platform/durum/provider.ts'

// Until the shared screens bring their own.
export const bildirimRozetSayisiProvider = provider(() => 0)
export const bugunHatirlaticilariProvider = provider(() =>
  AsyncValue.data<{ baslik: string; zaman?: TarihSaat }[]>([]),
)
