/*
 * Describes the data for connecting a WhatsApp Business account: the client's settings, the
 * sign-up that is sent, the state of the connection, and its test and templates.
 * `WhatsAppConnectDTO` is the one record here without a response constant.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { liste, mantiksal, metin, tarihSaat } from '../kit/tur.ts'

export const WhatsAppBaglantiTestSonucDTO = kayit('WhatsAppBaglantiTestSonucDTO', {
  phoneNumberId: metin,
  displayPhoneNumber: metin,
  verifiedName: metin,
  qualityRating: metin,
})
export type WhatsAppBaglantiTestSonucDTO = Kayit<typeof WhatsAppBaglantiTestSonucDTO>
export const WhatsAppBaglantiTestSonucDTOCustomResponse = zarf(WhatsAppBaglantiTestSonucDTO)

export const WhatsAppClientConfigDTO = kayit('WhatsAppClientConfigDTO', {
  appId: metin,
  configurationId: metin,
  graphApiVersion: metin,
})
export type WhatsAppClientConfigDTO = Kayit<typeof WhatsAppClientConfigDTO>
export const WhatsAppClientConfigDTOCustomResponse = zarf(WhatsAppClientConfigDTO)

/**
 * As `code` works once, another attempt needs a new sign-up; sending the same record again will
 * not do.
 */
export const WhatsAppConnectDTO = kayit('WhatsAppConnectDTO', {
  /** The one-time code of the sign-up; never shown or logged. */
  code: metin,
  /** The WhatsApp Business account. */
  wabaId: metin,
  phoneNumberId: metin,
})
export type WhatsAppConnectDTO = Kayit<typeof WhatsAppConnectDTO>

/**
 * `isConnected` alone does not tell why there is no connection. `platformConfigured` separates a
 * server that is not ready from an account that is not connected.
 */
export const WhatsAppConnectionStatusDTO = kayit('WhatsAppConnectionStatusDTO', {
  isConnected: mantiksal,
  /** The server itself is ready for the service. */
  platformConfigured: mantiksal,
  displayPhoneNumber: metin,
  verifiedName: metin,
  connectionStatus: metin,
  connectedAt: tarihSaat,
  wabaId: metin,
  phoneNumberId: metin,
  billingUyari: metin,
  sablonUyari: metin,
})
export type WhatsAppConnectionStatusDTO = Kayit<typeof WhatsAppConnectionStatusDTO>
export const WhatsAppConnectionStatusDTOCustomResponse = zarf(WhatsAppConnectionStatusDTO)

export const WhatsAppSablonDurumDTO = kayit('WhatsAppSablonDurumDTO', {
  anahtar: metin,
  sablonAdi: metin,
  kullanim: metin,
  bulundu: mantiksal,
  durum: metin,
  redNedeni: metin,
})
export type WhatsAppSablonDurumDTO = Kayit<typeof WhatsAppSablonDurumDTO>
/**
 * The name is passed by hand and has to stay equal to that of the constant; the other calls of
 * `zarf` here give none.
 */
export const WhatsAppSablonDurumDTOIReadOnlyListCustomResponse = zarf(
  liste(WhatsAppSablonDurumDTO),
  'WhatsAppSablonDurumDTOIReadOnlyListCustomResponse',
)
