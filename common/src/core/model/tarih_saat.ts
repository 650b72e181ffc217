import { FormatError } from '../../platform/hatalar.ts'

/** A date and time of the servers: local where its text names no zone, else a moment in UTC. Microseconds at most. */
export type TarihSaat = Temporal.PlainDateTime | Temporal.Instant

const yerelBicimi = /^\d{4}-\d\d-\d\d(?:T\d\d:\d\d(?::[0-5]\d(?:\.\d+)?)?)?$/
const utcBicimi = /^\d{4}-\d\d-\d\dT\d\d:\d\d(?::[0-5]\d(?:\.\d+)?)?(?:Z|[+-]\d\d(?::?\d\d)?)$/
const mikrosaniyedenInce = /(\.\d{6})\d+/

/** Reads ISO 8601 text. A date alone is its local midnight; an impossible date is an error. */
export function tarihSaatCoz(metin: string): TarihSaat {
  try {
    // Only text longer than this can hold more digits than microseconds.
    const kisa = metin.length > 26 ? metin.replace(mikrosaniyedenInce, '$1') : metin
    if (yerelBicimi.test(kisa)) return Temporal.PlainDateTime.from(kisa)
    if (utcBicimi.test(kisa)) return Temporal.Instant.from(kisa)
  } catch {
    // A well-formed text of a day or an hour that does not exist.
  }
  throw new FormatError(`Geçersiz tarih: ${metin}`)
}

/** The wire text, in the zone the value has: milliseconds always, microseconds where there are any. */
export function tarihSaatYaz(t: TarihSaat): string {
  return t.toString({ fractionalSecondDigits: 6 }).replace(/(\.\d{3})000(?=Z?$)/, '$1')
}

function yerelMi(t: TarihSaat): t is Temporal.PlainDateTime {
  return t instanceof Temporal.PlainDateTime
}

/** The value in the device's zone. */
export function yerelde(t: TarihSaat): Temporal.PlainDateTime {
  return yerelMi(t) ? t : t.toZonedDateTimeISO(Temporal.Now.timeZoneId()).toPlainDateTime()
}

/** The day that the value itself holds, in its own zone. */
export function kendiGunu(t: TarihSaat): Temporal.PlainDate {
  return (yerelMi(t) ? t : t.toZonedDateTimeISO('UTC')).toPlainDate()
}

/** The local midnight at which the value's day begins on this device. */
export function gunBasi(t: TarihSaat): Temporal.PlainDateTime {
  return yerelde(t).toPlainDate().toPlainDateTime()
}

/** Whether two values fall on the same day of this device. */
export function ayniGun(a: TarihSaat, b: TarihSaat): boolean {
  return gunBasi(a).equals(gunBasi(b))
}

/** The device's time, to the millisecond. */
export function simdi(): Temporal.PlainDateTime {
  return yerelde(Temporal.Instant.fromEpochMilliseconds(Date.now()))
}

/** Whether two values are equal. A local time never equals one in UTC, even at the same moment. */
export function tarihSaatEsit(a: TarihSaat, b: TarihSaat): boolean {
  return yerelMi(a) ? yerelMi(b) && a.equals(b) : !yerelMi(b) && a.equals(b)
}
