import type { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import type { HatirlaticiTuru } from '../../hatirlaticilar/model/hatirlatici_turu.ts'

/** A short message that the server keeps for the signed-in user. */
export interface Bildirim {
  readonly id: string
  readonly hatirlaticiId?: string
  readonly baslik: string
  readonly govde: string
  readonly olusturulma?: Temporal.PlainDateTime
  /** Missing while it is unread. */
  readonly okunma?: Temporal.PlainDateTime
}

interface BaglantiliKayit {
  readonly tur: HatirlaticiTuru
  readonly id: string
}

export function baglantiliKayit({ hatirlaticiId }: Bildirim): BaglantiliKayit | undefined {
  return hatirlaticiId === undefined ? undefined : { tur: 'hatirlatici', id: hatirlaticiId }
}

export interface BildirimFiltresi {
  readonly sadeceOkunmamis: boolean
}

export interface BildirimSayfasi {
  readonly liste: SayfaliListe<Bildirim>
  /** How many of all the user's notifications are unread, whatever the list shows. */
  readonly okunmamis: number
}
