/**
 * Describes a customer's reminder as it is read and the input that creates one.
 */
export interface MusteriHatirlatici {
  readonly id: string
  readonly damga?: string
  readonly tarih?: Temporal.PlainDateTime
  readonly baslik?: string
  readonly not?: string
  readonly tamamlandi: boolean
  readonly portaldaGoster: boolean
}

/**
 * A title of spaces counts as missing too: ' ' trims to nothing and gives 'Hatırlatıcı'.
 */
export function gorunenBaslik({ baslik }: MusteriHatirlatici): string {
  return baslik?.trim() || 'Hatırlatıcı'
}

/** What is typed to remind a customer of something. */
export interface MusteriBildirimGirisi {
  readonly cariHesapId: string
  readonly baslik: string
  readonly not?: string | undefined
  readonly tarih?: Temporal.PlainDateTime | undefined
  readonly kacGunOnce: number
  readonly portaldaGoster: boolean
}
