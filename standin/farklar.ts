/**
 * Where the interface leaves the servers a choice, the stand-in has made one. It can make the others as well, so that
 * the app comes to rely on none.
 *
 * A new one is a name in this list, with what is different then. The operation that makes the choice asks
 * `dunya.farklar.has('…')`, and the saves in `kayitlar` are tried with all of them at once. A test sets one with
 * `sunucu.farklar.add('…')` until `sunucu.sifirla()`; `npm start -- --farkli` sets them all.
 */
export const butunFarklar = [
  /** An operation without a result answers with a 204 that has no body. */
  'govdesiz',
  /** A known operation key is refused with a bare 409: its first answer is not given again. */
  'tekrarRedli',
  /** A document whose lines alone have changed keeps its stamp. */
  'satirDamgasi',
  /** A rate stands beside every amount of a discount or tax, if only one of 0, and counts before it. */
  'oranSayilir',
  /** What people have written is stored with single blanks and a capital to begin with. */
  'duzenliMetin',
  /** A file that is added to a reminder or note, or deleted, changes its stamp, as a picture does that of an article. */
  'dosyaDamgasi',
  /** Of the reminders, today's list holds what is due today, and none what was left undone before. */
  'bugunYalniz',
  /** A refusal comes with the HTTP status 200: its own status stands in the envelope alone. */
  'zarftaRet',
] as const

export type Fark = (typeof butunFarklar)[number]
