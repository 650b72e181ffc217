/** A new random key, by which the server knows a repeated request and the client its own lines. */
export function uuidV4(): string {
  return crypto.randomUUID()
}

/** The key of a second record that is stored in the same save: always the same for the same key, and never that key. */
export function esAnahtar(anahtar: string): string {
  const ilkHane = Number.parseInt(anahtar.slice(0, 1), 16) ^ 8
  return ilkHane.toString(16) + anahtar.slice(1)
}
