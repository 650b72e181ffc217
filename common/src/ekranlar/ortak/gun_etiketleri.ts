import { Bicim } from '#common/core/l10n/bicim.ts'
import { type TarihSaat, yerelde } from '#common/core/model/tarih_saat.ts'

const aylar = [
  'Ocak',
  'Şubat',
  'Mart',
  'Nisan',
  'Mayıs',
  'Haziran',
  'Temmuz',
  'Ağustos',
  'Eylül',
  'Ekim',
  'Kasım',
  'Aralık',
]
const gunler = ['Pazartesi', 'Salı', 'Çarşamba', 'Perşembe', 'Cuma', 'Cumartesi', 'Pazar']
const kisaGunler = ['Pzt', 'Sal', 'Çar', 'Per', 'Cum', 'Cmt', 'Paz']

const ayAdi = (gun: Temporal.PlainDateTime) => aylar[gun.month - 1] ?? ''

/** The year, where it is not the one we are in. */
const baskaYil = (gun: Temporal.PlainDateTime, simdi: TarihSaat) =>
  gun.year === yerelde(simdi).year ? '' : ` ${gun.year}`

/** 5 Mart, or 5 Mart 2024 in another year. */
export function gunMetni(t: TarihSaat, simdi: TarihSaat): string {
  const gun = yerelde(t)
  return `${gun.day} ${ayAdi(gun)}${baskaYil(gun, simdi)}`
}

/** 5 Mar */
export function kisaGunMetni(t: TarihSaat): string {
  const gun = yerelde(t)
  return `${gun.day} ${ayAdi(gun).slice(0, 3)}`
}

/** Pazartesi */
export function gunAdi(t: TarihSaat): string {
  return gunler[yerelde(t).dayOfWeek - 1] ?? ''
}

/** Pzt */
function kisaGunAdi(t: TarihSaat): string {
  return kisaGunler[yerelde(t).dayOfWeek - 1] ?? ''
}

/** When something is planned, as seen from now: 09:05, Yarın 09:05, Cum 09:05 or 4 Mar 09:05. */
export function zamanEtiketi(t: TarihSaat, simdi: TarihSaat): string {
  const an = yerelde(t)
  // Calendar days: a day on which the clocks change has 23 or 25 hours.
  const uzaklik = yerelde(simdi).toPlainDate().until(an.toPlainDate()).days
  const saat = Bicim.saat(an)
  if (uzaklik === 0) return saat
  if (uzaklik === 1) return `Yarın ${saat}`
  if (uzaklik > 1 && uzaklik < 7) return `${kisaGunAdi(an)} ${saat}`
  return `${kisaGunMetni(an)}${baskaYil(an, simdi)} ${saat}`
}
