import { barkodBicimiDisinda, type OkutulanDeger } from '#product/shared/okutma/okutulan_deger.ts'

/** Why a scanned text led to nothing. */
export function bulunamadiMetni(deger: OkutulanDeger): string {
  switch (deger.tur) {
    case 'musteri':
      return 'Bu QR için müşteri bulunamadı. QR yenilenmiş ya da müşteri kartı pasif olabilir.'
    case 'stokKarti':
      return 'Bu stok kartı bulunamadı.'
    case 'barkod': {
      if (barkodBicimiDisinda(deger.deger))
        return 'Okutulan kod barkod olarak kullanılamaz: en çok 64 karakter, yalnız harf, rakam ve işaret olabilir (ör. GS1 DataMatrix kodları desteklenmez).'
      const kisa = deger.deger.length > 40 ? `${deger.deger.slice(0, 40)}…` : deger.deger
      return `Bulunamadı: "${kisa}" için stok kartı yok.`
    }
    default:
      return `Tanınmadı: müşteri QR'ı, stok barkodu ya da bilgisayardaki "Telefonla" QR'ı okutun.`
  }
}
