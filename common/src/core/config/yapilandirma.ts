/** The server addresses, and the names of the build-time settings that gave them. */
export interface Yapilandirma {
  /** Base address of the central authentication server. */
  readonly masterTabani: string
  /** Base address of the product's own server. */
  readonly urunTabani: string
  readonly masterAyarAdi: string
  readonly urunAyarAdi: string
}
