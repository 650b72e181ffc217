import { QrSigmadiHatasi, qrSozcukleri } from './qr_sozcukleri.ts'

/** A text that is known to fit a QR symbol. It often opens an account, so its text form keeps it to itself. */
export class QrAdresi {
  private constructor(readonly metin: string) {}

  /** Nothing for an absent or blank text and for one that is too long. */
  static dan(metin: string | undefined): QrAdresi | undefined {
    const kirpik = metin?.trim()
    if (!kirpik) return undefined
    try {
      qrSozcukleri(kirpik)
    } catch (hata) {
      if (hata instanceof QrSigmadiHatasi) return undefined
      throw hata
    }
    return new QrAdresi(kirpik)
  }

  esit(diger: QrAdresi | undefined): boolean {
    return this.metin === diger?.metin
  }

  toString(): string {
    return 'QrAdresi(***)'
  }
}
