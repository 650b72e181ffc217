import { provider } from '#common/platform/durum/provider.ts'

// Until the notifications bring their own.
export const bildirimRozetSayisiProvider = provider(() => 0)
