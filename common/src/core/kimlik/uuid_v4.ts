/** A new random key, by which the server knows a repeated request and the client its own lines. */
export function uuidV4(): string {
  return crypto.randomUUID()
}
