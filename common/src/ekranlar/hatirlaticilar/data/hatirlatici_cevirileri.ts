/*
 * Turns the server's JSON into the models of reminders, notes and files. Rows of a list are read
 * leniently: one without a usable id gives undefined, and other fields fall back to a default. A
 * record to be edited is read more strictly, and also keeps in `gelen` the raw fields that an
 * update has to send back.
 */
import { TeknikHata } from '#common/core/errors/hata.ts'
import type { Nesne } from '#common/core/model/json_degeri.ts'
import { idliNesne, listedekiler, mantikAlani, metinAlani, sayiAlani } from '../../ortak/alan_okuyuculari.ts'
import { tarihAyristir } from '../../ortak/tel_tarihi.ts'
import {
  type Ek,
  type Hatirlatici,
  type HatirlaticiDuzenleme,
  kimGorsunKodundan,
  type Not,
  type NotDuzenleme,
} from '../model/hatirlatici_modelleri.ts'
import { tekrarKuralindan, tekrarsiz } from '../model/hatirlatici_tekrari.ts'

/**
 * A missing `isMine` counts as the user's own record.
 */
export function hatirlatici(oge: unknown): Hatirlatici | undefined {
  const kayit = idliNesne(oge)
  return (
    kayit && {
      id: kayit.id,
      baslik: metinAlani(kayit.title) ?? '',
      aciklama: metinAlani(kayit.description),
      zaman: tarihAyristir(kayit.dueAt),
      tamamlandi: mantikAlani(kayit.isCompleted) ?? false,
      tekrarlayan: mantikAlani(kayit.isRecurring) ?? false,
      gorunurluk: kimGorsunKodundan(kayit.visibility),
      olusturanAdi: metinAlani(kayit.createdByName),
      benimMi: mantikAlani(kayit.isMine) ?? true,
    }
  )
}

/**
 * The date is that of the last change, or of the creation where there is none.
 */
export function not(oge: unknown): Not | undefined {
  const kayit = idliNesne(oge)
  return (
    kayit && {
      id: kayit.id,
      baslik: metinAlani(kayit.title) ?? '',
      onizleme: metinAlani(kayit.preview) ?? '',
      gorunurluk: kimGorsunKodundan(kayit.visibility),
      tarih: tarihAyristir(kayit.guncellemeTarihi) ?? tarihAyristir(kayit.olusturmaTarihi),
    }
  )
}

/**
 * A fractional size is cut to whole bytes, so 3.7 becomes 3.
 */
export function ek(oge: unknown): Ek | undefined {
  const kayit = idliNesne(oge)
  return (
    kayit && {
      id: kayit.id,
      dosyaAdi: metinAlani(kayit.fileName) ?? '',
      boyut: Math.trunc(sayiAlani(kayit.sizeBytes) ?? 0),
    }
  )
}

/**
 * What an update sends, with what stands for nothing there: it empties whatever is missing. Who sees the record is
 * sent only where that changes.
 */
const ortakAlanlar = { id: undefined, damga: undefined, title: undefined, color: undefined, tags: [] }
const notAlanlari = { ...ortakAlanlar, content: '', isPinned: false }
/**
 * The keys decide what is kept in `gelen`; a field that is not listed here is not carried over. A
 * default replaces only null or a missing value, so a stored priority of 3 stays 3, and false or 0
 * stays too.
 */
const hatirlaticiAlanlari = {
  ...ortakAlanlar,
  description: undefined,
  dueAt: undefined,
  priority: 0,
  listName: '',
  recurrenceRule: undefined,
  earlyWarningMinutes: [],
  checklistItems: [],
}

/** What reminders and notes have in common. Without id and stamp there is nothing to edit. */
function duzenleme(kayit: Nesne, alanlar: Nesne, mesaj: string) {
  const { id, damga } = kayit
  // The message comes from the caller, which knows what was being read.
  if (typeof id !== 'string' || typeof damga !== 'string') throw new TeknikHata(mesaj)
  return {
    id,
    damga,
    benimMi: mantikAlani(kayit.isMine) ?? true,
    ekler: listedekiler(kayit.attachments, ek),
    gelen: Object.fromEntries(Object.entries(alanlar).map(([alan, bos]) => [alan, kayit[alan] ?? bos])),
  }
}

/**
 * `girdi` holds the fields in the form's shape, while `gelen` has the same record's title, time
 * and rule as they arrived.
 */
export function hatirlaticiDuzenleme(kayit: Nesne, mesaj: string): HatirlaticiDuzenleme {
  return {
    ...duzenleme(kayit, hatirlaticiAlanlari, mesaj),
    tur: 'hatirlatici',
    tamamlandi: mantikAlani(kayit.isCompleted) ?? false,
    girdi: {
      baslik: metinAlani(kayit.title) ?? '',
      aciklama: metinAlani(kayit.description) ?? '',
      zaman: tarihAyristir(kayit.dueAt),
      tekrar: tekrarKuralindan(metinAlani(kayit.recurrenceRule)),
      gorunurluk: kimGorsunKodundan(kayit.visibility),
    },
  }
}

/**
 * The note's `content` takes the place of the description, so both kinds fit one form. A note has
 * no time and never repeats.
 */
export function notDuzenleme(kayit: Nesne, mesaj: string): NotDuzenleme {
  return {
    ...duzenleme(kayit, notAlanlari, mesaj),
    tur: 'not',
    girdi: {
      baslik: metinAlani(kayit.title) ?? '',
      aciklama: metinAlani(kayit.content) ?? '',
      tekrar: tekrarsiz,
      gorunurluk: kimGorsunKodundan(kayit.visibility),
    },
  }
}
