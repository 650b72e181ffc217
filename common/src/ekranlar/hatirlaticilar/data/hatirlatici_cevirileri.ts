import { TeknikHata } from '#common/core/errors/hata.ts'
import { type Nesne, nesne } from '#common/core/model/json_degeri.ts'
import { idliNesne, listedekiler, mantikAlani, metinAlani, sayiAlani } from '../../ortak/alan_okuyuculari.ts'
import { tarihAyristir } from '../../ortak/tel_tarihi.ts'
import {
  type AltMadde,
  type Ek,
  type Hatirlatici,
  type HatirlaticiDuzenleme,
  kimGorsunKodundan,
  type Not,
  type NotDuzenleme,
  oncelikKodundan,
} from '../model/hatirlatici_modelleri.ts'
import { tekrarKuralindan, tekrarsiz } from '../model/hatirlatici_tekrari.ts'

const yaziMi = (oge: unknown) => (typeof oge === 'string' ? oge : undefined)
const tamsayiMi = (oge: unknown) => (Number.isInteger(oge) ? (oge as number) : undefined)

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

function altMadde(oge: unknown): AltMadde | undefined {
  const kayit = nesne(oge)
  return (
    kayit && {
      metin: metinAlani(kayit.text) ?? '',
      yapildi: mantikAlani(kayit.isDone) ?? false,
      sira: sayiAlani(kayit.order) ?? 0,
    }
  )
}

/** What reminders and notes have in common. Without id and stamp there is nothing to edit. */
function duzenleme(kayit: Nesne, mesaj: string) {
  const { id, damga } = kayit
  if (typeof id !== 'string' || typeof damga !== 'string') throw new TeknikHata(mesaj)
  return {
    id,
    damga,
    benimMi: mantikAlani(kayit.isMine) ?? true,
    renk: metinAlani(kayit.color),
    etiketler: listedekiler(kayit.tags, yaziMi),
    ekler: listedekiler(kayit.attachments, ek),
  }
}

export function hatirlaticiDuzenleme(kayit: Nesne, mesaj: string): HatirlaticiDuzenleme {
  return {
    ...duzenleme(kayit, mesaj),
    tur: 'hatirlatici',
    tamamlandi: mantikAlani(kayit.isCompleted) ?? false,
    girdi: {
      baslik: metinAlani(kayit.title) ?? '',
      aciklama: metinAlani(kayit.description) ?? '',
      zaman: tarihAyristir(kayit.dueAt),
      tekrar: tekrarKuralindan(metinAlani(kayit.recurrenceRule)),
      gorunurluk: kimGorsunKodundan(kayit.visibility),
    },
    oncelik: oncelikKodundan(kayit.priority),
    listeAdi: metinAlani(kayit.listName) ?? '',
    erkenUyarilar: listedekiler(kayit.earlyWarningMinutes, tamsayiMi),
    maddeler: listedekiler(kayit.checklistItems, altMadde),
  }
}

export function notDuzenleme(kayit: Nesne, mesaj: string): NotDuzenleme {
  return {
    ...duzenleme(kayit, mesaj),
    tur: 'not',
    girdi: {
      baslik: metinAlani(kayit.title) ?? '',
      aciklama: metinAlani(kayit.content) ?? '',
      tekrar: tekrarsiz,
      gorunurluk: kimGorsunKodundan(kayit.visibility),
    },
    sabit: mantikAlani(kayit.isPinned) ?? false,
  }
}
