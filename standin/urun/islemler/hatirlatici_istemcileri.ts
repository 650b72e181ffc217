/*
 * Declares the request and answer shapes of the reminder, note, attachment and notification
 * operations, from which istemci builds the client classes. An entry says which values travel in
 * the path (yol), the query (sorgu), the body (govde) or a form, and which type the answer (yanit)
 * is read as. The classes add nothing of their own; the operation names are the keys that a
 * handler table typed by such a class has to use.
 */
import { dosya, istege, istemci } from '#product/api/istemci.ts'
import { zarf } from '#product/api/kit/kayit.ts'
import { metin, tamsayi } from '#product/api/kit/tur.ts'
import { NotificationPageDTOCustomResponse, NotificationQueryDTO } from '#product/api/model/bildirimler.ts'
import {
  AttachmentDTOCustomResponse,
  NoteCreateDTO,
  NoteDetailDTOCustomResponse,
  NoteFilterDTO,
  NoteListItemDTOListCustomResponse,
  NoteUpdateDTO,
  ReminderCompleteDTO,
  ReminderCountsDTOCustomResponse,
  ReminderCreateDTO,
  ReminderDetailDTOCustomResponse,
  ReminderFilterDTO,
  ReminderListItemDTOListCustomResponse,
  ReminderUpdateDTO,
} from '#product/api/model/hatirlaticilar.ts'
import { KayitSonucDTOCustomResponse, NoContentCustomResponse } from '#product/api/model/ortak.ts'

/**
 * A whole number inside the common envelope, the answer of the notification operations other than
 * the list.
 */
const sayiZarfi = zarf(tamsayi)
/**
 * Shared by the deletion of reminders and of notes, so a change here alters both. The id goes in
 * the path and the damga in the query, which lets the server compare it without a request body.
 */
const silme = { yol: { id: metin }, sorgu: { damga: metin }, yanit: NoContentCustomResponse }

/**
 * The reminder, note and notification operations. The shared screens build these requests by hand; declared like
 * the others, they are checked like the others.
 */
export class RemindersApi extends istemci('Reminders', {
  apiRemindersListPost: { govde: ReminderFilterDTO, yanit: ReminderListItemDTOListCustomResponse },
  apiRemindersCountsGet: { yanit: ReminderCountsDTOCustomResponse },
  apiRemindersGetIdGet: { yol: { id: metin }, yanit: ReminderDetailDTOCustomResponse },
  apiRemindersCreatePost: { govde: ReminderCreateDTO, yanit: KayitSonucDTOCustomResponse },
  apiRemindersUpdatePut: { govde: ReminderUpdateDTO, yanit: KayitSonucDTOCustomResponse },
  apiRemindersCompletePost: { govde: ReminderCompleteDTO, yanit: KayitSonucDTOCustomResponse },
  apiRemindersDeleteIdDelete: silme,
}) {}

/**
 * Follows the same pattern as the reminders, without the counting and completing operations.
 */
export class NotesApi extends istemci('Notes', {
  apiNotesListPost: { govde: NoteFilterDTO, yanit: NoteListItemDTOListCustomResponse },
  apiNotesGetIdGet: { yol: { id: metin }, yanit: NoteDetailDTOCustomResponse },
  apiNotesCreatePost: { govde: NoteCreateDTO, yanit: KayitSonucDTOCustomResponse },
  apiNotesUpdatePut: { govde: NoteUpdateDTO, yanit: KayitSonucDTOCustomResponse },
  apiNotesDeleteIdDelete: silme,
}) {}

/**
 * Both ids are wrapped in istege, so the declaration itself does not demand that an upload names a
 * reminder or a note. Deletion takes no damga here, which is why it does not use silme.
 */
export class ReminderAttachmentsApi extends istemci('ReminderAttachments', {
  apiReminderAttachmentsUploadPost: {
    sorgu: { reminderId: istege(metin), noteId: istege(metin) },
    form: { dosya },
    yanit: AttachmentDTOCustomResponse,
  },
  apiReminderAttachmentsDeleteIdDelete: { yol: { id: metin }, yanit: NoContentCustomResponse },
}) {}

/**
 * Marking and deleting answer with a number in the same envelope as the unread count, not with an
 * empty reply.
 */
export class ReminderNotificationsApi extends istemci('ReminderNotifications', {
  apiReminderNotificationsListPost: { govde: NotificationQueryDTO, yanit: NotificationPageDTOCustomResponse },
  apiReminderNotificationsUnreadCountGet: { yanit: sayiZarfi },
  apiReminderNotificationsMarkAllReadPost: { yanit: sayiZarfi },
  apiReminderNotificationsMarkReadIdPost: { yol: { id: metin }, yanit: sayiZarfi },
  apiReminderNotificationsDeleteIdDelete: { yol: { id: metin }, yanit: sayiZarfi },
}) {}
