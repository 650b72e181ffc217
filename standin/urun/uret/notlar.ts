/*
 * Fills the reminders, notes and notifications of the app from the sample tables below.
 * notlariUret gives all reminders and notes to the first user, then makes notifications for every
 * user. The notifications come last because they are built from the reminders already in
 * dunya.hatirlaticilar. Dates are counted from today, so the samples never grow old.
 */
import { RecordVisibility, ReminderPriority } from '#product/api/model/hatirlaticilar.ts'
import type { Kullanici } from '../../merkez/kullanicilar.ts'
import type { Dunya } from '../dunya/dunya.ts'
import type { Hatirlatici } from '../dunya/kayitlar.ts'
import { bugun, gunBasi } from '../dunya/zaman.ts'
import { gorunenler } from '../islemler/hatirlatici.ts'

const { Personal, Business } = RecordVisibility

/**
 * gun is the distance from today in days, below zero for the past, and saat the hour on that day.
 * ek replaces the defaults of hatirlaticiEkle.
 */
type Ornek = [baslik: string, aciklama: string, gun: number, saat: number, ek?: Partial<Hatirlatici>]

/**
 * Entries that set no visibility stay Personal, the default in hatirlaticiEkle.
 */
const hatirlaticilar: Ornek[] = [
  ['Kazan bakımı için servisi ara', 'Geçen yıl gelen firma: 0212 555 10 20', 0, 10, { visibility: Business }],
  [
    'Akşam sayımını yap',
    'Kasa ve anahtar dolabı',
    0,
    21,
    { recurrenceRule: 'FREQ=DAILY', visibility: Business },
  ],
  ['304 numaralı odanın musluğu damlatıyor', 'Tesisatçı öğleden sonra gelecek.', 0, 15, {}],
  ['Elektrik faturasının son günü', '', 2, 12, { recurrenceRule: 'FREQ=MONTHLY', visibility: Business }],
  [
    'Temizlik malzemesi siparişi',
    '',
    1,
    11,
    {
      visibility: Business,
      checklistItems: [
        { id: 'a', text: 'Deterjan', isDone: true, order: 0 },
        { id: 'b', text: 'Çöp poşeti', isDone: false, order: 1 },
      ],
    },
  ],
  ['Yangın tüpleri kontrol tarihi', '', 12, 9, { priority: ReminderPriority.High, visibility: Business }],
  ['Dişçi randevusu', '', 3, 16, {}],
  ['Emniyet kimlik bildirimi', 'Dün girenler sisteme işlenecek.', -1, 18, { visibility: Business }],
  ['Kayıp eşya kutusunu boşalt', '', -2, 17, { isCompleted: true }],
]

const notlar: [baslik: string, icerik: string, gorunurluk: RecordVisibility, sabit: boolean][] = [
  ['Wi-Fi şifresi', 'Misafir ağı: defne-misafir\nŞifre: hosgeldiniz2026', Business, true],
  [
    'Gece vardiyası',
    'Dış kapı 00.30’da kilitlenir. Geç gelenler için zil resepsiyonda çalar.',
    Business,
    false,
  ],
  ['Çamaşırhane telefonu', 'Şirin Çamaşırhane, salı ve cuma günleri uğruyor.', Business, false],
  ['İzin günlerim', 'Ocak: 14, 15\nŞubat: 3', Personal, false],
]

/**
 * Each of these is written once for each of the first twelve entries of aktifler(), so there are
 * at most 24 of them, all at 10 o'clock.
 */
const musteriNotlari: [baslik: string, not: string, gun: number, portalda: boolean][] = [
  ['Oda dolabının anahtarı', 'Yedek anahtar teslim edilecek.', 1, false],
  ['Kira ödeme hatırlatması', 'Ödemenizi resepsiyondan ya da banka hesabımıza yapabilirsiniz.', 4, true],
]

export function notlariUret(dunya: Dunya, kullanicilar: Kullanici[]): void {
  const [ilk] = kullanicilar
  // Without users there is no owner for the records, so nothing is written at all.
  if (!ilk) return
  for (const [title, description, gun, saat, ek] of hatirlaticilar)
    hatirlaticiEkle(dunya, ilk, { title, description, ...ek }, gun, saat)
  for (const { hesap } of dunya.aktifler().slice(0, 12))
    for (const [title, description, gun, portalda] of musteriNotlari)
      hatirlaticiEkle(
        dunya,
        ilk,
        { title, description, hesapId: hesap.id, portalda, visibility: Business },
        gun,
        10,
      )
  notlar.forEach(([title, content, visibility, isPinned], i) => {
    // The notes are spread over time: 3, 12, 21 and 30 days ago, at 14 hours into the day.
    const olusturmaTarihi = gunBasi(bugun().subtract({ days: 3 + i * 9 })).add({ hours: 14 })
    const kimin = { sahip: ilk.id, createdByName: ilk.adSoyad }
    const kimlik = { id: dunya.yeniId(), damga: dunya.yeniDamga(), olusturmaTarihi }
    dunya.notlar.push({
      ...kimlik,
      ...kimin,
      title,
      content,
      visibility,
      isPinned,
      tags: [],
      attachments: [],
    })
  })
  for (const kullanici of kullanicilar) bildirimleriUret(dunya, kullanici)
}

function hatirlaticiEkle(
  dunya: Dunya,
  { id: sahip, adSoyad }: Kullanici,
  bilgi: Partial<Hatirlatici> & { title: string },
  gun: number,
  saat: number,
): void {
  // With gun -1 and saat 18 the reminder was due yesterday evening at six.
  const dueAt = gunBasi(bugun().add({ days: gun })).add({ hours: saat })
  // bilgi is spread last so that a sample can replace any default, as with isCompleted or
  // visibility. The empty lists are made anew on each call, so no two reminders share one.
  dunya.hatirlaticilar.push({
    id: dunya.yeniId(),
    damga: dunya.yeniDamga(),
    sahip,
    createdByName: adSoyad,
    dueAt,
    priority: ReminderPriority.None,
    isCompleted: false,
    listName: '',
    tags: [],
    earlyWarningMinutes: [],
    checklistItems: [],
    alarms: [],
    attachments: [],
    visibility: Personal,
    olusturmaTarihi: dueAt.subtract({ days: 5 }),
    ...bilgi,
  })
}

/** More than one page of them, the latest four unread. */
function bildirimleriUret(dunya: Dunya, kullanici: Kullanici): void {
  const sahip = kullanici.id
  // Reminders about a customer are left out. At least one other must be visible to the user: with
  // an empty list the index below is NaN, konu is undefined and reading its id throws.
  const konular = gorunenler(dunya.hatirlaticilar, kullanici).filter((hatirlatici) => !hatirlatici.hesapId)
  for (let i = 0; i < 27; i++) {
    const konu = konular[i % konular.length] as Hatirlatici
    // Goes back 19 hours at a time from two hours before midnight: 2 hours for the first, 496 for
    // the last, which is over 20 days.
    const createdAt = gunBasi(bugun()).subtract({ hours: 2 + i * 19 })
    // The topics repeat in turn until there are 27. An empty description falls back to the fixed
    // text, hence || and not ??.
    dunya.bildirimler.push({
      id: dunya.yeniId(),
      sahip,
      reminderId: konu.id,
      title: konu.title,
      body: konu.description || 'Hatırlatıcının zamanı geldi.',
      createdAt,
      readAt: i < 4 ? undefined : createdAt.add({ hours: 1 }),
      visibility: konu.visibility,
    })
  }
}
