import { barkodBicimiDisinda } from './okutulan_deger.ts'

/** Why a scanned barcode led to no stock card. */
export function barkodBulunamadiMetni(barkod: string): string {
  if (barkodBicimiDisinda(barkod))
    return 'Okutulan kod barkod olarak kullanılamaz: en çok 64 karakter, yalnız harf, rakam ve işaret olabilir (ör. GS1 DataMatrix kodları desteklenmez).'
  const kisa = barkod.length > 40 ? `${barkod.slice(0, 40)}…` : barkod
  return `Bulunamadı: "${kisa}" için stok kartı yok.`
}
