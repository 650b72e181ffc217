import { UzaktanEtiketTuru } from '#product/api/model/yazdirma.ts'

/** The documents that have a receipt, by their codes on the wire. */
export const fisKodlari = {
  satis: UzaktanEtiketTuru.SatisFisi,
  alim: UzaktanEtiketTuru.AlimFisi,
  tahsilat: UzaktanEtiketTuru.TahsilatFisi,
  tediye: UzaktanEtiketTuru.TediyeFisi,
  kira: UzaktanEtiketTuru.KiraFisi,
}
export type FisTuru = keyof typeof fisKodlari
