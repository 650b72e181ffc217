import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import { QrAdresi } from '#common/widgets/qr/qr_adresi.ts'

/** An invitation to the customer portal. Whoever has the code gets in, so its text form keeps it to itself. */
export class PortalDavet {
  constructor(
    readonly kod: string,
    readonly sonGecerlilik: TarihSaat | undefined,
    /** Missing where the server gave no address that is safe to show. */
    readonly qrAdresi: QrAdresi | undefined,
  ) {}

  toString(): string {
    return 'PortalDavet(***)'
  }
}

/**
 * The connect address of an invitation, for a QR symbol. It has to be a secure one that carries the code behind
 * the "#", where no server on the way sees it. Judged as it stands: `URL` would repair what it is given.
 */
export function davetQrAdresi(adres: string | undefined): QrAdresi | undefined {
  const metin = adres?.trim() ?? ''
  const [, parca = ''] = /^https:\/\/[^\s/?#@\\]+(?:[/?][^#\s]*)?#(\S*)$/i.exec(metin) ?? []
  return parca.startsWith('kod=') && URL.canParse(metin) ? QrAdresi.dan(metin) : undefined
}
