import { deger, type Sonuc } from '../errors/sonuc.ts'

/**
 * What can be known of a request besides its answer. From it follows what a failure means, and how the form goes on.
 */
export type IstekTanimi<R> = KayitDegisikligi<R> | YeniKayit | TakipsizIstek

/** A change of a stored record: of all that are made from one version, the server carries out only the first. */
export interface KayitDegisikligi<R> {
  readonly tur: 'degisiklik'
  /** The version that it was made from, as a rule the record's stamp. */
  readonly surum: string | undefined
  /** Reads the record again. Throws when that fails. */
  oku(): Promise<OkunanKayit<R>>
}

interface OkunanKayit<R> {
  readonly surum: string | undefined
  /** The result of the save. Nothing where the record is not as the change wants it, or is cancelled. */
  readonly sonuc: R | undefined
}

/** A new record: of all requests with one key the server stores one, and answers the others with that or a refusal. */
interface YeniKayit {
  readonly tur: 'yeni'
  /** It bears a stamp as well: that is what a conflict without a word is about. */
  readonly damgali?: true
  /** An open outcome is for the user to look up, not to be settled by sending it again. */
  readonly tekrarsiz?: true
}

/** Nothing tells what became of it: whoever has looked may send it again. */
interface TakipsizIstek {
  readonly tur: 'takipsiz'
}

interface DamgaliKayit {
  readonly id: string
  readonly damga?: string | undefined
}

/**
 * The request of a form for records that bear a stamp, whose result is the id: it changes `kayit`, or makes a new one
 * without it. `istendigiGibi` says whether a stored record is as the form wants it; `surumu` gives the version of one
 * where that is not its stamp.
 */
export function damgaliIstek<K extends DamgaliKayit, T extends K>(
  kayit: K | undefined,
  oku: (id: string) => Promise<Sonuc<T>>,
  istendigiGibi: (kayitli: T) => boolean,
  surumu: (kayit: K) => string | undefined = ({ damga }) => damga,
): IstekTanimi<string> {
  if (!kayit) return { tur: 'yeni' }
  const { id } = kayit
  return {
    tur: 'degisiklik',
    surum: surumu(kayit),
    async oku() {
      const kayitli = deger(await oku(id))
      return { surum: surumu(kayitli), sonuc: istendigiGibi(kayitli) ? id : undefined }
    },
  }
}
