/*
 * Describes the JSON of notifications, of the query that asks for them and of a user's reminder
 * preference. The item record is built before the page record, because the page puts it into a
 * list while the module loads. The envelopes made by `zarf` wrap the preference and the page, not
 * the single item.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, tamsayi, tarihSaat } from '../kit/tur.ts'
import { RecordVisibility } from './hatirlaticilar.ts'

/**
 * `All` is 0, so a truthiness test would take it for no choice; compare with undefined instead.
 */
export const NotificationVisibilityFilter = kodlar('NotificationVisibilityFilter', {
  All: 0,
  Personal: 1,
  Business: 2,
})
export type NotificationVisibilityFilter = Kod<typeof NotificationVisibilityFilter>

export const KullaniciBildirimTercihiDTO = kayit('KullaniciBildirimTercihiDTO', {
  hatirlaticiBildirimi: mantiksal,
})
export type KullaniciBildirimTercihiDTO = Kayit<typeof KullaniciBildirimTercihiDTO>
export const KullaniciBildirimTercihiDTOCustomResponse = zarf(KullaniciBildirimTercihiDTO)

export const NotificationDTO = kayit('NotificationDTO', {
  id: metin,
  reminderId: metin,
  title: metin,
  body: metin,
  createdAt: tarihSaat,
  /** Absent while unread. */
  readAt: tarihSaat,
  visibility: RecordVisibility,
  isRead: mantiksal,
})
export type NotificationDTO = Kayit<typeof NotificationDTO>

export const NotificationPageDTO = kayit('NotificationPageDTO', {
  items: liste(NotificationDTO),
  unreadCount: tamsayi,
  /** Over all pages. */
  totalCount: tamsayi,
})
export type NotificationPageDTO = Kayit<typeof NotificationPageDTO>
export const NotificationPageDTOCustomResponse = zarf(NotificationPageDTO)

/**
 * Counts notifications, not pages: with a `take` of 20, the third page needs a `skip` of 40.
 */
export const NotificationQueryDTO = kayit('NotificationQueryDTO', {
  /** Notifications to pass over before the page begins. */
  skip: tamsayi,
  take: tamsayi,
  sadeceOkunmamis: mantiksal,
  arama: metin,
  gorunurluk: NotificationVisibilityFilter,
})
export type NotificationQueryDTO = Kayit<typeof NotificationQueryDTO>
