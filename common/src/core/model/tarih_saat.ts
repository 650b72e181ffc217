import { FormatError } from '../../platform/hatalar.ts'

/** A date and time of the servers: local where its text names no zone, else a moment in UTC. Microseconds at most. */
export type TarihSaat = Temporal.PlainDateTime | Temporal.Instant

/** What the servers nearly always send. The engine reads it by itself in half the time. */
const olagan = /^\d{4}-\d\d-\d\dT\d\d:\d\d:[0-5]\d(\.\d{1,6})?$/

/** Year, month, day; hour, minute, second, fraction; zone, with its hours and minutes. Marks between them may be missing. */
const bicim =
  /^([+-]?\d{4,6})-?(\d\d)-?(\d\d)(?:[T ](\d\d)(?::?(\d\d)(?::?(\d\d)(?:[.,](\d+))?)?)?(?: ?([Zz]|([+-]\d\d)(?::?(\d\d))?))?)?$/

/** Reads ISO 8601 text. A date alone is its local midnight; an impossible date is an error. */
export function tarihSaatCoz(metin: string): TarihSaat {
  try {
    return olagan.test(metin) ? Temporal.PlainDateTime.from(metin) : parcalardan(metin)
  } catch {
    // Also where the form is right, and there is no such day or hour.
    throw new FormatError(`Geçersiz tarih: ${metin}`)
  }
}

function parcalardan(metin: string): TarihSaat {
  const parcalar = bicim.exec(metin)
  if (!parcalar) throw new FormatError(metin)
  const [
    ,
    yil,
    ay,
    gun,
    saat = 0,
    dakika = 0,
    saniye = 0,
    kesir = '',
    dilim,
    dilimSaati = '+0',
    dilimDakikasi = 0,
  ] = parcalar
  const mikrosaniye = Number(kesir.slice(0, 6).padEnd(6, '0'))
  const yerel = new Temporal.PlainDateTime(
    Number(yil),
    Number(ay),
    Number(gun),
    Number(saat),
    Number(dakika),
    Number(saniye),
    Math.trunc(mikrosaniye / 1000),
    mikrosaniye % 1000,
  )
  if (!dilim) return yerel
  const fark = Math.abs(Number(dilimSaati)) * 60 + Number(dilimDakikasi)
  const utc = dilimSaati.startsWith('-') ? yerel.add({ minutes: fark }) : yerel.subtract({ minutes: fark })
  return utc.toZonedDateTime('UTC').toInstant()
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
