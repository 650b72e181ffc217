/*
 * Describes the data that sets up a business's database and later brings a user into it. Each
 * constant is a runtime description built by `kayit`, and the type of the same name is derived
 * from it, so the two cannot drift apart. The seeds come first because the requests read their
 * constants while the module loads.
 */
import { type Kayit, kayit } from '../kit/kayit.ts'
import { liste, mantiksal, metin } from '../kit/tur.ts'

export const ProvisionFirmaSeed = kayit('ProvisionFirmaSeed', {
  firmaAdi: metin,
  adres: metin,
  telefon: metin,
  eposta: metin,
  vergiNo: metin,
})
export type ProvisionFirmaSeed = Kayit<typeof ProvisionFirmaSeed>

export const ProvisionOwnerUserSeed = kayit('ProvisionOwnerUserSeed', {
  id: metin,
  userName: metin,
  adSoyad: metin,
  email: metin,
  phoneNumber: metin,
  /** Never shown or logged. */
  passwordHash: metin,
  securityStamp: metin,
  concurrencyStamp: metin,
  normalizedUserName: metin,
  normalizedEmail: metin,
})
export type ProvisionOwnerUserSeed = Kayit<typeof ProvisionOwnerUserSeed>

/**
 * `connectionString` can hold a database password, so keep the whole record out of logs.
 */
export const ProvisionMigrateRequest = kayit('ProvisionMigrateRequest', {
  connectionString: metin,
  firmaSeed: ProvisionFirmaSeed,
  ownerUser: ProvisionOwnerUserSeed,
  platformAdmins: liste(ProvisionOwnerUserSeed),
})
export type ProvisionMigrateRequest = Kayit<typeof ProvisionMigrateRequest>

export const ProvisionSyncUserRequest = kayit('ProvisionSyncUserRequest', {
  connectionString: metin,
  user: ProvisionOwnerUserSeed,
  /** Makes a user who did not exist an administrator. */
  assignAdminIfNew: mantiksal,
  aktif: mantiksal,
  sadeceGuncelle: mantiksal,
})
export type ProvisionSyncUserRequest = Kayit<typeof ProvisionSyncUserRequest>
