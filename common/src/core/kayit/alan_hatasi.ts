/** Something that keeps a form from being saved, and the field that it is about. */
export interface AlanHatasi<A extends string> {
  readonly alan: A
  readonly mesaj: string
}

/** What a field says of it. */
export function alandaki<A extends string>(hata: AlanHatasi<A> | undefined, alan: A): string | undefined {
  return hata?.alan === alan ? hata.mesaj : undefined
}
