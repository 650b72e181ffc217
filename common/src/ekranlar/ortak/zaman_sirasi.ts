type An = Temporal.PlainDateTime | undefined

/** Sorts the earliest first, and what has no time last. */
export function zamanSirasi(a: An, b: An): number {
  return a && b ? Temporal.PlainDateTime.compare(a, b) : Number(!a) - Number(!b)
}

/** Sorts the latest first, and what has no time last: for what is done. */
export function yenidenEskiye(a: An, b: An): number {
  return a && b ? zamanSirasi(b, a) : zamanSirasi(a, b)
}
