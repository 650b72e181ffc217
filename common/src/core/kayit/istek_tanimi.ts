/**
 * What can be known of a request besides its answer. From it follows what a failure means, and how the form goes on.
 */
export type IstekTanimi<R> = KayitDegisikligi<R> | YeniKayit<R> | TakipsizIstek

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

/** A new record: the server answers a repeated key with what it has stored under it before. */
interface YeniKayit<R> {
  readonly tur: 'yeni'
  /** Reads what is stored: does it say what was sent? Without it nobody can tell. */
  ayniMi?(sonuc: R): Promise<boolean>
}

/** Nothing tells what became of it: the user has to look. */
interface TakipsizIstek {
  readonly tur: 'takipsiz'
  /** Whoever has looked may send it again. */
  readonly tekrarVar: boolean
}
