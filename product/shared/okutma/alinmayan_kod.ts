import { uuidV4 } from '#common/core/kimlik/uuid_v4.ts'
import type { OkutulanDeger } from './okutulan_deger.ts'

/** A code that was read, but led to nothing. It stays on show until the user has seen to it. */
export interface AlinmayanKod {
  readonly id: string
  readonly metin: string
  /** What to call it. */
  readonly ad: string
  readonly adet: number
  readonly neden: string
  /** It may have been taken all the same. */
  readonly belirsiz?: boolean
}

/** A barcode is known by what is printed below it. What a QR code says is for machines, or nobody's business. */
export function kodAdi(deger: OkutulanDeger): string {
  switch (deger.tur) {
    case 'barkod':
      return deger.deger.length > 40 ? `${deger.deger.slice(0, 40)}…` : deger.deger
    case 'stokKarti':
      return "Stok kartı QR'ı"
    case 'musteri':
      return "Müşteri QR'ı"
    default:
      return 'Tanınmayan kod'
  }
}

/** Once a code was taken, nobody has to see to it any more. */
export function alindi(kodlar: readonly AlinmayanKod[], metin: string): readonly AlinmayanKod[] {
  return kodlar.filter((kod) => kod.metin !== metin || kod.belirsiz)
}

export function alinmadi(
  kodlar: readonly AlinmayanKod[],
  kod: Omit<AlinmayanKod, 'id'>,
): readonly AlinmayanKod[] {
  return [{ id: uuidV4(), ...kod }, ...alindi(kodlar, kod.metin)]
}
