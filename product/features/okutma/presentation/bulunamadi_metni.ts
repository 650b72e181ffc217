/*
 * Words the message for a scan that led to nothing, by the kind of value read from the code; kinds
 * without a case of their own get a hint at what can be scanned.
 */
import { barkodBulunamadiMetni } from '#product/shared/okutma/barkod_bulunamadi.ts'
import type { OkutulanDeger } from '#product/shared/okutma/okutulan_deger.ts'

export function bulunamadiMetni(deger: OkutulanDeger): string {
  switch (deger.tur) {
    case 'musteri':
      return 'Bu QR için müşteri bulunamadı. QR yenilenmiş ya da müşteri kartı pasif olabilir.'
    case 'stokKarti':
      return 'Bu stok kartı bulunamadı.'
    case 'barkod':
      return barkodBulunamadiMetni(deger.deger)
    default:
      return `Tanınmadı: müşteri QR'ı, stok barkodu ya da bilgisayardaki "Telefonla" QR'ı okutun.`
  }
}
