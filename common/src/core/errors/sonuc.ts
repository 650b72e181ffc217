import { FormatError, KindError } from '#common/platform/hatalar.ts'
import { IstekHatasi } from '../http/istek_hatasi.ts'
import { Hata } from './hata.ts'
import { hataya } from './hataya.ts'

export class Basarili<T> {
  constructor(readonly deger: T) {}
}

export class Basarisiz {
  constructor(readonly hata: Hata) {}
}

/** What every operation that talks to a server gives back instead of throwing. */
export type Sonuc<T> = Basarili<T> | Basarisiz

/** The value, or the `Hata` thrown. */
export function deger<T>(sonuc: Sonuc<T>): T {
  if (sonuc instanceof Basarisiz) throw sonuc.hata
  return sonuc.deger
}

/**
 * Runs a server call. What can go wrong with one becomes a `Basarisiz`, with `yedek` as its message where no
 * better one exists; mistakes of the program are thrown on.
 */
export async function sonucAl<T>(islem: (yedek: string) => Promise<T>, yedek: string): Promise<Sonuc<T>> {
  try {
    return new Basarili(await islem(yedek))
  } catch (hata) {
    if (beklenir(hata)) return new Basarisiz(hataya(hata, yedek))
    throw hata
  }
}

function beklenir(hata: unknown): boolean {
  return [IstekHatasi, Hata, FormatError, KindError, SyntaxError].some((tur) => hata instanceof tur)
}
