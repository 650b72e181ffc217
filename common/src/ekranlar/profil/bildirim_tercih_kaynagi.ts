import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { provider } from '#common/platform/durum/provider.ts'

/** Where the product keeps whether the user is notified when a reminder falls due. */
export interface BildirimTercihKaynagi {
  hatirlaticiOku(): Promise<Sonuc<boolean>>
  hatirlaticiYaz(acik: boolean): Promise<Sonuc<boolean>>
}

/** A product without one offers no choice: its users are notified. */
export const bildirimTercihKaynagiProvider = provider<BildirimTercihKaynagi | undefined>(() => undefined)
