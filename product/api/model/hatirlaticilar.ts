/*
 * Describes notes and reminders, with the attachments, checklists and alarms that hang on them.
 * Both kinds come as a short list item, a full detail, a create record and an update record. List
 * items leave out damga, which the update, complete and snooze records need, so a client has to
 * read the detail before it changes anything. Visibility is stored with one code set and filtered
 * with another, and their numbers differ.
 */
import { type Kayit, kayit, zarf } from '../kit/kayit.ts'
import { type Kod, kodlar } from '../kit/kodlar.ts'
import { liste, mantiksal, metin, tamsayi, tarihSaat } from '../kit/tur.ts'

/** For its author alone, or for the whole business. */
export const RecordVisibility = kodlar('RecordVisibility', { Personal: 0, Business: 1 })
export type RecordVisibility = Kod<typeof RecordVisibility>

/**
 * The numbers are shifted against RecordVisibility and must be mapped, not passed through.
 * Business is 1 when stored but 2 as a filter, so a stored 1 used here would select Mine, and a
 * stored 0 for Personal would select All.
 */
export const RecordVisibilityFilter = kodlar('RecordVisibilityFilter', { All: 0, Mine: 1, Business: 2 })
export type RecordVisibilityFilter = Kod<typeof RecordVisibilityFilter>

export const ReminderAlarmKind = kodlar('ReminderAlarmKind', { Due: 1, EarlyWarning: 2, Snooze: 3 })
export type ReminderAlarmKind = Kod<typeof ReminderAlarmKind>

/**
 * None is 0, which JavaScript treats as false. Test for a missing priority by comparing with
 * undefined or null, since a plain truth test would also catch a reminder whose priority is None.
 */
export const ReminderPriority = kodlar('ReminderPriority', { None: 0, Low: 1, Medium: 2, High: 3 })
export type ReminderPriority = Kod<typeof ReminderPriority>

/**
 * All is 4 here but 0 in RecordVisibilityFilter, and both sets are used side by side in
 * ReminderFilterDTO. A default of 0 fits the visibility and names no scope.
 */
export const ReminderScope = kodlar('ReminderScope', { Today: 1, Planned: 2, Completed: 3, All: 4 })
export type ReminderScope = Kod<typeof ReminderScope>

export const SnoozeOption = kodlar('SnoozeOption', { TenMinutes: 1, OneHour: 2, TomorrowMorning: 3 })
export type SnoozeOption = Kod<typeof SnoozeOption>

export const AttachmentDTO = kayit('AttachmentDTO', {
  id: metin,
  fileName: metin,
  contentType: metin,
  sizeBytes: tamsayi,
  olusturmaTarihi: tarihSaat,
  isImage: mantiksal,
})
export type AttachmentDTO = Kayit<typeof AttachmentDTO>
export const AttachmentDTOCustomResponse = zarf(AttachmentDTO)

export const ChecklistItemDTO = kayit('ChecklistItemDTO', {
  id: metin,
  text: metin,
  isDone: mantiksal,
  order: tamsayi,
})
export type ChecklistItemDTO = Kayit<typeof ChecklistItemDTO>

/**
 * Has no id because the list that is sent replaces the stored one, so items are not matched one by
 * one. To tick one of three items, all three have to be sent; sending just the ticked one would
 * leave a list of one.
 */
export const ChecklistItemInputDTO = kayit('ChecklistItemInputDTO', {
  text: metin,
  isDone: mantiksal,
  order: tamsayi,
})
export type ChecklistItemInputDTO = Kayit<typeof ChecklistItemInputDTO>

export const NoteCreateDTO = kayit('NoteCreateDTO', {
  title: metin,
  content: metin,
  color: metin,
  isPinned: mantiksal,
  tags: liste(metin),
  visibility: RecordVisibility,
  islemAnahtari: metin,
})
export type NoteCreateDTO = Kayit<typeof NoteCreateDTO>

export const NoteDetailDTO = kayit('NoteDetailDTO', {
  id: metin,
  title: metin,
  content: metin,
  color: metin,
  isPinned: mantiksal,
  tags: liste(metin),
  attachments: liste(AttachmentDTO),
  olusturmaTarihi: tarihSaat,
  guncellemeTarihi: tarihSaat,
  visibility: RecordVisibility,
  createdByName: metin,
  /** Written by the signed-in user. */
  isMine: mantiksal,
  damga: metin,
})
export type NoteDetailDTO = Kayit<typeof NoteDetailDTO>
export const NoteDetailDTOCustomResponse = zarf(NoteDetailDTO)

export const NoteFilterDTO = kayit('NoteFilterDTO', {
  arama: metin,
  tags: liste(metin),
  sadecePinli: mantiksal,
  gorunurluk: RecordVisibilityFilter,
})
export type NoteFilterDTO = Kayit<typeof NoteFilterDTO>

/**
 * Carries a preview and an attachment count where the detail has the content and the attachments.
 * An editor must not be filled from this record, or the shortened text could be saved as the whole
 * note.
 */
export const NoteListItemDTO = kayit('NoteListItemDTO', {
  id: metin,
  title: metin,
  preview: metin,
  color: metin,
  isPinned: mantiksal,
  tags: liste(metin),
  attachmentCount: tamsayi,
  olusturmaTarihi: tarihSaat,
  guncellemeTarihi: tarihSaat,
  visibility: RecordVisibility,
  createdByName: metin,
  isMine: mantiksal,
})
export type NoteListItemDTO = Kayit<typeof NoteListItemDTO>
export const NoteListItemDTOListCustomResponse = zarf(liste(NoteListItemDTO))

/**
 * Repeats the fields of NoteCreateDTO by hand, with id and damga in place of islemAnahtari. A new
 * note field has to be added to both, and to the detail record if it is to be read back.
 */
export const NoteUpdateDTO = kayit('NoteUpdateDTO', {
  title: metin,
  content: metin,
  color: metin,
  isPinned: mantiksal,
  tags: liste(metin),
  id: metin,
  visibility: RecordVisibility,
  damga: metin,
})
export type NoteUpdateDTO = Kayit<typeof NoteUpdateDTO>

/**
 * Alarms appear in the detail record and in neither the create nor the update record. What a
 * client sends is dueAt and earlyWarningMinutes.
 */
export const ReminderAlarmDTO = kayit('ReminderAlarmDTO', {
  id: metin,
  kind: ReminderAlarmKind,
  offsetMinutes: tamsayi,
  fireAt: tarihSaat,
  lastFiredAt: tarihSaat,
})
export type ReminderAlarmDTO = Kayit<typeof ReminderAlarmDTO>

/**
 * Takes the wanted state instead of flipping the present one, so the same record serves to
 * complete a reminder and to open it again.
 */
export const ReminderCompleteDTO = kayit('ReminderCompleteDTO', {
  id: metin,
  isCompleted: mantiksal,
  damga: metin,
})
export type ReminderCompleteDTO = Kayit<typeof ReminderCompleteDTO>

/**
 * The four keys follow the members of ReminderScope, so a scope added there needs a count here
 * too.
 */
export const ReminderCountsDTO = kayit('ReminderCountsDTO', {
  today: tamsayi,
  planned: tamsayi,
  completed: tamsayi,
  all: tamsayi,
})
export type ReminderCountsDTO = Kayit<typeof ReminderCountsDTO>
export const ReminderCountsDTOCustomResponse = zarf(ReminderCountsDTO)

/**
 * Shared by the create and update records, so both always accept the same content. The spread
 * comes first in each of them; a key repeated after it would replace the one from here without an
 * error.
 */
const hatirlatici = {
  title: metin,
  description: metin,
  dueAt: tarihSaat,
  priority: ReminderPriority,
  listName: metin,
  /** An iCalendar rule such as "FREQ=WEEKLY"; absent for a single reminder. */
  recurrenceRule: metin,
  earlyWarningMinutes: liste(tamsayi),
  color: metin,
  tags: liste(metin),
  /** The whole list: it replaces the stored one. */
  checklistItems: liste(ChecklistItemInputDTO),
}

export const ReminderCreateDTO = kayit('ReminderCreateDTO', {
  ...hatirlatici,
  visibility: RecordVisibility,
  islemAnahtari: metin,
})
export type ReminderCreateDTO = Kayit<typeof ReminderCreateDTO>

/**
 * Written out in full and not spread from hatirlatici, because its checklist items have ids and
 * the entered ones do not. A field added to the shared set therefore has to be added here as well,
 * or it can be saved but not read back.
 */
export const ReminderDetailDTO = kayit('ReminderDetailDTO', {
  id: metin,
  title: metin,
  description: metin,
  dueAt: tarihSaat,
  priority: ReminderPriority,
  isCompleted: mantiksal,
  completedAt: tarihSaat,
  listName: metin,
  recurrenceRule: metin,
  snoozedUntil: tarihSaat,
  color: metin,
  tags: liste(metin),
  earlyWarningMinutes: liste(tamsayi),
  nextAlarmAt: tarihSaat,
  checklistItems: liste(ChecklistItemDTO),
  alarms: liste(ReminderAlarmDTO),
  attachments: liste(AttachmentDTO),
  olusturmaTarihi: tarihSaat,
  guncellemeTarihi: tarihSaat,
  visibility: RecordVisibility,
  createdByName: metin,
  /** Written by the signed-in user. */
  isMine: mantiksal,
  damga: metin,
})
export type ReminderDetailDTO = Kayit<typeof ReminderDetailDTO>
export const ReminderDetailDTOCustomResponse = zarf(ReminderDetailDTO)

export const ReminderFilterDTO = kayit('ReminderFilterDTO', {
  scope: ReminderScope,
  listName: metin,
  arama: metin,
  tags: liste(metin),
  gorunurluk: RecordVisibilityFilter,
})
export type ReminderFilterDTO = Kayit<typeof ReminderFilterDTO>

/**
 * Sums up what the detail spells out: isRecurring stands for the rule, and two counts stand for
 * the checklist. With two of five items ticked, checklistTotal is 5 and checklistDone is 2.
 */
export const ReminderListItemDTO = kayit('ReminderListItemDTO', {
  id: metin,
  title: metin,
  description: metin,
  dueAt: tarihSaat,
  priority: ReminderPriority,
  isCompleted: mantiksal,
  listName: metin,
  isRecurring: mantiksal,
  snoozedUntil: tarihSaat,
  nextAlarmAt: tarihSaat,
  color: metin,
  tags: liste(metin),
  checklistTotal: tamsayi,
  checklistDone: tamsayi,
  attachmentCount: tamsayi,
  visibility: RecordVisibility,
  createdByName: metin,
  isMine: mantiksal,
})
export type ReminderListItemDTO = Kayit<typeof ReminderListItemDTO>
export const ReminderListItemDTOListCustomResponse = zarf(liste(ReminderListItemDTO))

/**
 * Takes one of the fixed choices and no time of its own; the resulting moment is read from
 * snoozedUntil.
 */
export const ReminderSnoozeDTO = kayit('ReminderSnoozeDTO', { id: metin, option: SnoozeOption, damga: metin })
export type ReminderSnoozeDTO = Kayit<typeof ReminderSnoozeDTO>

export const ReminderUpdateDTO = kayit('ReminderUpdateDTO', {
  ...hatirlatici,
  id: metin,
  visibility: RecordVisibility,
  damga: metin,
})
export type ReminderUpdateDTO = Kayit<typeof ReminderUpdateDTO>
