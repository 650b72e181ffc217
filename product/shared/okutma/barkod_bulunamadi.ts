/*
 * Words the message for a barcode without a stock card. Texts that no card could have get their
 * own explanation; others are named through `kodAdi`, which cuts them after 40 characters.
 */
import { kodAdi } from './alinmayan_kod.ts'
import { barkodBicimiDisinda } from './okutulan_deger.ts'

export function barkodBulunamadiMetni(barkod: string): string {
  if (barkodBicimiDisinda(barkod))
    return 'Okutulan kod barkod olarak kullanılamaz: en çok 64 karakter, yalnız harf, rakam ve işaret olabilir (ör. GS1 DataMatrix kodları desteklenmez).'
  return `Bulunamadı: "${kodAdi({ tur: 'barkod', deger: barkod })}" için stok kartı yok.`
}
