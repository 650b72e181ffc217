/*
 * Answers the reminder requests, both for the reminders screen and for reminders attached to
 * customer accounts, out of the one list dunya.hatirlaticilar. The screen first narrows that list
 * by who may see a record, then by scope, list name, tags and text. Updates find the record among
 * those the user may see, compare its damga with the one in the request, alter the object in place
 * and then report it through dunya, in that order. Whether hesapId is set decides which of the two
 * lists a reminder appears in.
 */
import { yerelde } from '#common/core/model/tarih_saat.ts'
import type { MusteriHatirlaticiApi } from '#product/api/api/musteri_hatirlatici_api.ts'
import {
  RecordVisibility,
  RecordVisibilityFilter,
  ReminderPriority,
  ReminderScope,
  type ReminderUpdateDTO,
} from '#product/api/model/hatirlaticilar.ts'
import type { Kullanici } from '../../merkez/kullanicilar.ts'
import { bul, type Dunya, damgaDenetle } from '../dunya/dunya.ts'
import type { Hatirlatici } from '../dunya/kayitlar.ts'
import { bugun, once, simdi } from '../dunya/zaman.ts'
import type { RemindersApi } from './hatirlatici_istemcileri.ts'
import { bulunur, gerekli, sayfala, yaziylaSirala, yenidenEskiye } from './ortak.ts'
import type { Cagri, Sunan } from './sunan.ts'

/**
 * The two fields the visibility checks read, so a record of another kind can be passed as long as
 * it has them. A missing visibility counts as not Business, which leaves the record to its owner.
 */
interface Sahipli {
  sahip: string
  visibility?: RecordVisibility
}

/** Personal records are seen by their owner only. */
const gorunurMu = ({ sahip, visibility }: Sahipli, { id }: Kullanici): boolean =>
  sahip === id || visibility === RecordVisibility.Business

/**
 * The filter can only narrow what the user may see, because the ownership check comes first. For a
 * colleague's Business record, All gives true, Mine gives false and the remaining case gives true;
 * a colleague's Personal record is refused before the filter is looked at.
 */
export function gorunurlukSuzgeci(
  kayit: Sahipli,
  kullanici: Kullanici,
  suzgec: RecordVisibilityFilter = RecordVisibilityFilter.All,
): boolean {
  if (!gorunurMu(kayit, kullanici)) return false
  if (suzgec === RecordVisibilityFilter.All) return true
  // Anything other than All and Mine ends in the Business test, which also drops the user's own
  // Personal records.
  return suzgec === RecordVisibilityFilter.Mine
    ? kayit.sahip === kullanici.id
    : kayit.visibility === RecordVisibility.Business
}

export const gorunenler = <T extends Sahipli>(kayitlar: readonly T[], kullanici: Kullanici): T[] =>
  kayitlar.filter((kayit) => gorunurMu(kayit, kullanici))

/**
 * Decides whether a reminder belongs under a scope. With today the 10th, an open one due on the
 * 12th gives true === true for Planned, and one due on the 8th gives false === false for Today, so
 * each dated open reminder falls under one of the two.
 */
const kapsamda = (
  { dueAt, isCompleted }: Hatirlatici,
  kapsam: ReminderScope,
  { farklar }: Dunya,
): boolean => {
  if (kapsam === ReminderScope.All) return true
  if (kapsam === ReminderScope.Completed) return isCompleted === true
  // An open reminder without a due time is therefore found under All and nowhere else.
  if (isCompleted || !dueAt) return false
  const gun = yerelde(dueAt).toPlainDate()
  // When the 'bugunYalniz' difference is switched on, overdue reminders leave today's list; they
  // were not in Planned anyway.
  if (farklar.has('bugunYalniz') && once(gun, bugun())) return false
  // What is due later is planned; today's list also holds what was left undone.
  return once(bugun(), gun) === (kapsam === ReminderScope.Planned)
}

/** The reminders of the reminders screen; those of customer accounts have a list of their own. */
const kendiListesi = ({ dunya, kullanici }: Cagri): Hatirlatici[] =>
  gorunenler(dunya.hatirlaticilar, kullanici).filter((hatirlatici) => !hatirlatici.hesapId)

/**
 * Overwrites the editable fields as a whole: a field the request leaves out is cleared or set to
 * its default, not kept. The title is checked first, so a missing one throws before anything on
 * the record has changed.
 */
function doldur(hatirlatici: Hatirlatici, istek: ReminderUpdateDTO): void {
  hatirlatici.title = gerekli(istek.title, 'Başlık')
  hatirlatici.description = istek.description
  hatirlatici.dueAt = istek.dueAt
  hatirlatici.priority = istek.priority ?? ReminderPriority.None
  hatirlatici.listName = istek.listName ?? ''
  hatirlatici.recurrenceRule = istek.recurrenceRule
  hatirlatici.earlyWarningMinutes = istek.earlyWarningMinutes ?? []
  hatirlatici.color = istek.color
  hatirlatici.tags = istek.tags ?? []
  // The spread comes after the position, so an item that brings its own id keeps it; a second item
  // without one gets '1'.
  hatirlatici.checklistItems = istek.checklistItems?.map((madde, i) => ({ id: `${i}`, ...madde })) ?? []
  // The exception to the overwriting above: without a value in the request the record keeps the
  // visibility it had.
  hatirlatici.visibility = istek.visibility ?? hatirlatici.visibility
}

/**
 * Puts the new record into the shared list at once, so callers must finish the checks that can
 * throw before calling it, or a half-made reminder would remain. It starts out Personal, owned by
 * the calling user.
 */
function yeniHatirlatici({ dunya, kullanici }: Cagri, title: string): Hatirlatici {
  const hatirlatici: Hatirlatici = {
    id: dunya.yeniId(),
    damga: dunya.yeniDamga(),
    title,
    olusturmaTarihi: simdi(),
    sahip: kullanici.id,
    createdByName: kullanici.adSoyad,
    isCompleted: false,
    alarms: [],
    attachments: [],
    visibility: RecordVisibility.Personal,
  }
  dunya.hatirlaticilar.push(hatirlatici)
  return hatirlatici
}

/**
 * Looks only among the records the user may see, so someone else's Personal reminder is treated
 * like an id that is not in the list. Reminders of customer accounts can be found here too.
 */
const bulunan = ({ dunya, kullanici }: Cagri, id: string | undefined): Hatirlatici =>
  bul(gorunenler(dunya.hatirlaticilar, kullanici), id, 'Hatırlatıcı')

/**
 * Closes a change. The answer is built after dunya.degisti has run, so it carries the damga as
 * that call left it.
 */
function degisti(dunya: Dunya, hatirlatici: Hatirlatici) {
  hatirlatici.guncellemeTarihi = simdi()
  dunya.degisti(hatirlatici)
  return { id: hatirlatici.id, damga: hatirlatici.damga }
}

/** Completing a repeating reminder moves it on to its next time. */
function tamamla(hatirlatici: Hatirlatici, tamamlandi: boolean): void {
  // A missing rule, or one that does not begin with one of these four frequencies, leaves sure
  // undefined, and the reminder is then completed like a single one.
  const sure = /^FREQ=(DAILY|WEEKLY|MONTHLY|YEARLY)/.exec(hatirlatici.recurrenceRule ?? '')?.[1]
  if (tamamlandi && sure && hatirlatici.dueAt) {
    const adim = { DAILY: { days: 1 }, WEEKLY: { weeks: 1 }, MONTHLY: { months: 1 }, YEARLY: { years: 1 } }
    // One step is added to the old due time, not to the present: a weekly reminder due on the 3rd
    // moves to the 10th. isCompleted stays as it was, so the reminder remains open for its next
    // turn.
    hatirlatici.dueAt = yerelde(hatirlatici.dueAt).add(adim[sure as keyof typeof adim])
    return
  }
  // Reopening takes this path as well, also for repeating reminders, and clears completedAt.
  hatirlatici.isCompleted = tamamlandi
  hatirlatici.completedAt = tamamlandi ? simdi() : undefined
}

export const hatirlatici: Sunan<RemindersApi & MusteriHatirlaticiApi> = {
  // An empty list name or tag list does not filter, and one shared tag is enough for a match. The
  // counts and flags are added to copies, so the stored reminders do not gain these fields.
  apiRemindersListPost: (f, cagri) =>
    kendiListesi(cagri)
      .filter(
        (hatirlatici) =>
          kapsamda(hatirlatici, f.scope ?? ReminderScope.All, cagri.dunya) &&
          (!f.listName || hatirlatici.listName === f.listName) &&
          (!f.tags?.length || f.tags.some((etiket) => hatirlatici.tags?.includes(etiket))) &&
          gorunurlukSuzgeci(hatirlatici, cagri.kullanici, f.gorunurluk) &&
          bulunur(f.arama, hatirlatici.title, hatirlatici.description),
      )
      .map((hatirlatici) => ({
        ...hatirlatici,
        isRecurring: Boolean(hatirlatici.recurrenceRule),
        checklistTotal: hatirlatici.checklistItems?.length ?? 0,
        checklistDone: hatirlatici.checklistItems?.filter((madde) => madde.isDone).length ?? 0,
        attachmentCount: hatirlatici.attachments?.length ?? 0,
        isMine: hatirlatici.sahip === cagri.kullanici.id,
      })),

  // Uses the same list and scope test as the list request, so a count agrees with the list shown
  // when no other filter is set. The numbers need not add up to all, since open reminders without
  // a due time are counted there alone.
  apiRemindersCountsGet(_, cagri) {
    const say = (kapsam: ReminderScope) =>
      kendiListesi(cagri).filter((h) => kapsamda(h, kapsam, cagri.dunya)).length
    return {
      today: say(ReminderScope.Today),
      planned: say(ReminderScope.Planned),
      completed: say(ReminderScope.Completed),
      all: say(ReminderScope.All),
    }
  },

  apiRemindersGetIdGet({ id }, cagri) {
    const hatirlatici = bulunan(cagri, id)
    return { ...hatirlatici, isMine: hatirlatici.sahip === cagri.kullanici.id }
  },

  // islemAnahtari must be present but is split off, so it never reaches the record. The title is
  // checked before the record is made, for the reason given at yeniHatirlatici.
  apiRemindersCreatePost({ islemAnahtari, ...istek }, cagri) {
    gerekli(islemAnahtari, 'İşlem anahtarı')
    const hatirlatici = yeniHatirlatici(cagri, gerekli(istek.title, 'Başlık'))
    doldur(hatirlatici, istek)
    return { id: hatirlatici.id, damga: hatirlatici.damga }
  },

  apiRemindersUpdatePut(istek, cagri) {
    const hatirlatici = bulunan(cagri, istek.id)
    // Must come before doldur, which alters the stored object directly and could not be undone if
    // the damga were refused afterwards.
    damgaDenetle(hatirlatici, istek.damga)
    doldur(hatirlatici, istek)
    return degisti(cagri.dunya, hatirlatici)
  },

  apiRemindersCompletePost({ id, isCompleted, damga }, cagri) {
    const hatirlatici = bulunan(cagri, id)
    damgaDenetle(hatirlatici, damga)
    // Leaving isCompleted out means completing; only an explicit false reopens.
    tamamla(hatirlatici, isCompleted !== false)
    return degisti(cagri.dunya, hatirlatici)
  },

  apiRemindersDeleteIdDelete({ id, damga }, cagri) {
    const { dunya } = cagri
    const hatirlatici = bulunan(cagri, id)
    damgaDenetle(hatirlatici, damga)
    // The lists are replaced, not altered in place, and the notifications that point to the
    // reminder go with it.
    dunya.hatirlaticilar = dunya.hatirlaticilar.filter((aday) => aday !== hatirlatici)
    dunya.bildirimler = dunya.bildirimler.filter((bildirim) => bildirim.reminderId !== id)
  },

  apiMusteriHatirlaticiGetAllByFilterPost(f, { dunya }) {
    const liste = dunya.hatirlaticilar.filter(
      (hatirlatici) =>
        hatirlatici.hesapId === gerekli(f.cariHesapId, 'Müşteri') &&
        (f.tamamlandi === undefined || hatirlatici.isCompleted === f.tamamlandi) &&
        bulunur(f.arama, hatirlatici.title, hatirlatici.description),
    )
    // Reminders without a due time get an empty sort key. When the request names no order, the
    // stored order is kept.
    const zaman = ({ dueAt }: Hatirlatici) => (dueAt ? String(yerelde(dueAt)) : '')
    const sirali = f.siralama ? yenidenEskiye(yaziylaSirala(liste, zaman), f.siralama) : liste
    return sayfala(sirali, f, (hatirlatici) => ({
      reminderId: hatirlatici.id,
      damga: hatirlatici.damga,
      tarih: hatirlatici.dueAt,
      baslik: hatirlatici.title,
      not: hatirlatici.description,
      tamamlandi: hatirlatici.isCompleted,
      musteriPortalindaGoster: hatirlatici.portalda === true,
    }))
  },

  apiMusteriHatirlaticiCreatePost(istek, cagri) {
    gerekli(istek.islemAnahtari, 'İşlem anahtarı')
    const hesap = bul(cagri.dunya.hesaplar, istek.cariHesapId, 'Müşteri')
    const hatirlatici = yeniHatirlatici(cagri, gerekli(istek.baslik, 'Başlık'))
    // Days of warning become minutes: 3 gives 3 * 24 * 60 = 4320, while 0 or nothing gives no
    // warning. Business replaces the Personal default, so colleagues can find the reminder through
    // bulunan as well.
    Object.assign(hatirlatici, {
      description: istek.not,
      dueAt: istek.tarih,
      earlyWarningMinutes: istek.kacGunOnce ? [istek.kacGunOnce * 24 * 60] : [],
      hesapId: hesap.id,
      portalda: istek.musteriPortalindaGoster === true,
      visibility: RecordVisibility.Business,
    })
    return hatirlatici.id
  },

  apiMusteriHatirlaticiPortalGorunurlukPost(istek, cagri) {
    const hatirlatici = bulunan(cagri, istek.reminderId)
    damgaDenetle(hatirlatici, istek.damga)
    hatirlatici.portalda = istek.musteriPortalindaGoster === true
    degisti(cagri.dunya, hatirlatici)
  },
}
