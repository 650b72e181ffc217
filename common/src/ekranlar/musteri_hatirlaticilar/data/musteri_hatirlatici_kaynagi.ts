import type { Sonuc } from '#common/core/errors/sonuc.ts'
import { extensionPoint } from '#common/platform/durum/provider.ts'
import type { MusteriBildirimGirisi, MusteriHatirlatici } from '../model/musteri_hatirlatici_modelleri.ts'

/** How the product keeps the reminders of a customer's account. No operation throws. */
export interface MusteriHatirlaticiKaynagi {
  /** In any order. Of the completed ones some are enough. */
  liste(cariHesapId: string): Promise<Sonuc<MusteriHatirlatici[]>>
  /** Gives the new id. A repeated `islemAnahtari` must not make a second record. */
  olustur(girisi: MusteriBildirimGirisi, islemAnahtari: string): Promise<Sonuc<string>>
  /** Shows the reminder in the customer's portal, or hides it there. */
  portalGorunurluk(hatirlatici: MusteriHatirlatici, goster: boolean): Promise<Sonuc<void>>
}

export const musteriHatirlaticiKaynagiProvider = extensionPoint<MusteriHatirlaticiKaynagi>(
  'musteriHatirlaticiKaynagiProvider override edilmedi: ürün kaynağı vermeli.',
)
