type KayitAsamasi =
  /** The form is open for input. */
  | 'duzenleniyor'
  | 'gonderiliyor'
  /** The record may have been stored or not. The form offers to send the same again, or to leave. */
  | 'belirsiz'
  | 'tamam'

export interface KayitDurumu<I, R> {
  /** By which the server knows a repeated request. The same for as long as the form is the same. */
  readonly anahtar: string
  /** The requests under this key that may have been stored unheard of, by their `valueKey`. */
  readonly acikKalanlar: Set<string>
  /** Nobody can tell whether the record was stored, also where the form is open again. */
  readonly acik: boolean
  /** The last request that may have been stored unheard of. */
  readonly acikIstek?: I | undefined
  readonly asama: KayitAsamasi
  /** The request being sent or last sent. */
  readonly istek?: I
  /** Why the server refused, or that the outcome is open. */
  readonly hata?: string
  readonly sonuc?: R
  /** Something to tell the user after success. */
  readonly uyari?: string | undefined
  /** It is stored, but no reply says that it is stored as it was last sent. */
  readonly durumdan: boolean
  /** Somebody else has changed the record: the form offers to load it again. */
  readonly cakisma: boolean
  /** Whether an open outcome may be settled by sending the same request again. */
  readonly tekrarVar: boolean
}
