/** How a cancellation stands. */
export interface IptalDurumu {
  readonly gonderiliyor: boolean
  readonly hata?: string | undefined
  readonly tamam: boolean
}
