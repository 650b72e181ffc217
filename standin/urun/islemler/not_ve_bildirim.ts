/*
 * Serves notes, the files attached to notes and reminders, and the user's notifications. Records
 * are looked up only among those that the user may see or owns, so one outside that set is
 * answered like one that does not exist. Changing or deleting a note first passes the stamp check
 * against the stamp that the client last read. Notification calls that change something answer
 * with the new unread count, so the client need not ask again.
 */
import type { NoteUpdateDTO } from '#product/api/model/hatirlaticilar.ts'
import { RecordVisibility } from '#product/api/model/hatirlaticilar.ts'
import { Ret } from '../../http/yanit.ts'
import { type Bildirim, bul, damgaDenetle, type Not } from '../dunya/dunya.ts'
import { eskidenYeniye, simdi } from '../dunya/zaman.ts'
import { gorunenler, gorunurlukSuzgeci } from './hatirlatici.ts'
import type { NotesApi, ReminderAttachmentsApi, ReminderNotificationsApi } from './hatirlatici_istemcileri.ts'
import { bulunur, enBuyukDosya, gerekli } from './ortak.ts'
import type { Cagri, Sunan } from './sunan.ts'

/**
 * Tests the end of the file name, ignoring case: Rapor.PDF passes, liste.csv does not.
 */
const dosyaTurleri = /\.(jpe?g|png|gif|webp|pdf|docx?|xlsx?|txt)$/i

const bulunanNot = ({ dunya, kullanici }: Cagri, id: string | undefined): Not =>
  bul(gorunenler(dunya.notlar, kullanici), id, 'Not')

/**
 * Replaces the whole note and does not merge: content, colour, tags and pin left out of the
 * request are cleared. Only `visibility` keeps its old value, so it must be set before the call.
 * The title comes first, so that a refused one leaves the note untouched.
 */
function doldur(not: Not, istek: NoteUpdateDTO): void {
  not.title = gerekli(istek.title, 'Başlık')
  not.content = istek.content ?? ''
  not.color = istek.color
  not.isPinned = istek.isPinned === true
  not.tags = istek.tags ?? []
  not.visibility = istek.visibility ?? not.visibility
}

/** The user's own notifications, the latest first. */
const bildirimleri = ({ dunya, kullanici }: Cagri): Bildirim[] =>
  dunya.bildirimler.filter((bildirim) => bildirim.sahip === kullanici.id)

/**
 * Counts all of the user's unread notifications, whatever filter the list was asked with.
 */
const okunmamis = (cagri: Cagri): number => bildirimleri(cagri).filter((bildirim) => !bildirim.readAt).length

/** The reminder or note that a file belongs to. */
function ekSahibi(cagri: Cagri, reminderId: string | undefined, noteId: string | undefined) {
  const { dunya, kullanici } = cagri
  // If both ids are given, the note wins.
  return noteId
    ? bulunanNot(cagri, noteId)
    : bul(gorunenler(dunya.hatirlaticilar, kullanici), reminderId, 'Hatırlatıcı')
}

function dosyaDegisti({ dunya }: Cagri, sahip: { damga: string }): void {
  // Whether a file counts as a change to its owner depends on this switch. When it is off, adding
  // or removing a file does not report the note or reminder as changed.
  if (dunya.farklar.has('dosyaDamgasi')) dunya.degisti(sahip)
}

export const notVeBildirim: Sunan<NotesApi & ReminderAttachmentsApi & ReminderNotificationsApi> = {
  apiNotesListPost(f, { dunya, kullanici }) {
    // One shared tag is enough: a filter for two tags also finds a note that bears only the
    // second.
    const notlar = dunya.notlar.filter(
      (not) =>
        gorunurlukSuzgeci(not, kullanici, f.gorunurluk) &&
        (!f.sadecePinli || not.isPinned) &&
        (!f.tags?.length || f.tags.some((etiket) => not.tags?.includes(etiket))) &&
        bulunur(f.arama, not.title, not.content),
    )
    // Notes are wrapped because the sorting helper is given records with a `tarih`, and are
    // unwrapped again after the reversal puts the newest first. Pinned notes get no place of their
    // own in this order.
    return eskidenYeniye(notlar.map((not) => ({ not, tarih: not.olusturmaTarihi })))
      .reverse()
      .map(({ not }) => ({
        ...not,
        preview: not.content?.slice(0, 120),
        attachmentCount: not.attachments?.length ?? 0,
        isMine: not.sahip === kullanici.id,
      }))
  },

  apiNotesGetIdGet({ id }, cagri) {
    const not = bulunanNot(cagri, id)
    return { ...not, isMine: not.sahip === cagri.kullanici.id }
  },

  apiNotesCreatePost({ islemAnahtari, ...istek }, { dunya, kullanici }) {
    gerekli(islemAnahtari, 'İşlem anahtarı')
    // Personal is the starting value that `doldur` keeps when the request names no visibility.
    const not: Not = {
      id: dunya.yeniId(),
      damga: dunya.yeniDamga(),
      olusturmaTarihi: simdi(),
      sahip: kullanici.id,
      createdByName: kullanici.adSoyad,
      visibility: RecordVisibility.Personal,
      attachments: [],
    }
    doldur(not, istek)
    // Added only after filling, so a refused title leaves no half-made note in the list.
    dunya.notlar.push(not)
    return { id: not.id, damga: not.damga }
  },

  apiNotesUpdatePut(istek, cagri) {
    const not = bulunanNot(cagri, istek.id)
    damgaDenetle(not, istek.damga)
    doldur(not, istek)
    not.guncellemeTarihi = simdi()
    cagri.dunya.degisti(not)
    // Read after `degisti` has been given the note, so the client receives the stamp that its next
    // change must bring.
    return { id: not.id, damga: not.damga }
  },

  apiNotesDeleteIdDelete({ id, damga }, cagri) {
    const not = bulunanNot(cagri, id)
    damgaDenetle(not, damga)
    cagri.dunya.notlar = cagri.dunya.notlar.filter((aday) => aday !== not)
  },

  apiReminderAttachmentsUploadPost({ reminderId, noteId, dosya }, cagri) {
    const sahip = ekSahibi(cagri, reminderId, noteId)
    if (dosya.size > enBuyukDosya) throw new Ret(413, "Dosya boyutu 10 MB'ı aşamaz.")
    if (!dosyaTurleri.test(dosya.name)) throw new Ret(415, 'Bu dosya türü desteklenmiyor.')
    // `isImage` goes by the file name, not by the reported type. That type can be an empty string
    // for a file the browser does not know, hence `||` and not `??`.
    const ek = {
      id: cagri.dunya.yeniId(),
      fileName: dosya.name,
      contentType: dosya.type || 'application/octet-stream',
      sizeBytes: dosya.size,
      olusturmaTarihi: simdi(),
      isImage: /\.(jpe?g|png|gif|webp)$/i.test(dosya.name),
    }
    sahip.attachments = [...(sahip.attachments ?? []), ek]
    dosyaDegisti(cagri, sahip)
    return ek
  },

  apiReminderAttachmentsDeleteIdDelete({ id }, cagri) {
    const { dunya, kullanici } = cagri
    // The request brings only the file's id, so the owner is sought among the reminders and notes
    // visible to this user.
    const sahip = [
      ...gorunenler(dunya.hatirlaticilar, kullanici),
      ...gorunenler(dunya.notlar, kullanici),
    ].find(({ attachments }) => attachments?.some((ek) => ek.id === id))
    if (!sahip) throw new Ret(404, 'Dosya bulunamadı.')
    sahip.attachments = sahip.attachments?.filter((ek) => ek.id !== id)
    dosyaDegisti(cagri, sahip)
  },

  apiReminderNotificationsListPost(f, cagri) {
    const liste = bildirimleri(cagri).filter(
      (bildirim) =>
        (!f.sadeceOkunmamis || !bildirim.readAt) && bulunur(f.arama, bildirim.title, bildirim.body),
    )
    // Without paging values the first 20 are given. `totalCount` is the length of the filtered
    // list before paging, while `unreadCount` ignores the filter.
    const bas = f.skip ?? 0
    return {
      items: liste.slice(bas, bas + (f.take ?? 20)).map((b) => ({ ...b, isRead: b.readAt !== undefined })),
      unreadCount: okunmamis(cagri),
      totalCount: liste.length,
    }
  },

  apiReminderNotificationsUnreadCountGet: (_, cagri) => okunmamis(cagri),

  apiReminderNotificationsMarkAllReadPost(_, cagri) {
    // `??=` keeps the time of the first reading. The filtered list holds the stored objects
    // themselves, so writing to them changes `dunya.bildirimler`.
    for (const bildirim of bildirimleri(cagri)) bildirim.readAt ??= simdi()
    return okunmamis(cagri)
  },

  apiReminderNotificationsMarkReadIdPost({ id }, cagri) {
    bul(bildirimleri(cagri), id, 'Bildirim').readAt ??= simdi()
    return okunmamis(cagri)
  },

  apiReminderNotificationsDeleteIdDelete({ id }, cagri) {
    // Looked up among the user's own first, so nobody can delete another user's notification by
    // its id.
    const bildirim = bul(bildirimleri(cagri), id, 'Bildirim')
    cagri.dunya.bildirimler = cagri.dunya.bildirimler.filter((aday) => aday !== bildirim)
    return okunmamis(cagri)
  },
}
