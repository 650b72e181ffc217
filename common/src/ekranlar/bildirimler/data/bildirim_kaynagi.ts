/*
 * Turns the notification endpoints into typed results. Each request runs inside a callback given
 * to sonucAl together with a fallback message, so that building the path, sending and reading the
 * answer share one place where failures end up. Pages are read leniently, entry by entry, while
 * the single-number calls all go through one helper.
 */
import type { AxiosInstance, AxiosResponse } from 'axios'
import { type Sonuc, sonucAl } from '#common/core/errors/sonuc.ts'
import { yolParcasi } from '#common/core/http/yol_parcasi.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { idliNesne, listedekiler, metinAlani, sayiAlani } from '../../ortak/alan_okuyuculari.ts'
import { tarihAyristir } from '../../ortak/tel_tarihi.ts'
import { zarfNesnesi, zarfSayisi } from '../../ortak/zarf_okuyuculari.ts'
import type { Bildirim, BildirimFiltresi, BildirimSayfasi } from '../model/bildirim_modelleri.ts'

/**
 * Sent as the page length and also used to work out the offset, so the two cannot drift apart.
 */
const sayfaBoyu = 20

/** The user's notifications on the product server. Every change gives the unread count after it. Never throws. */
export class BildirimKaynagi {
  constructor(private readonly http: AxiosInstance) {}

  /**
   * Pages count from 1. Items that are no array give an empty list, and counts that cannot be read
   * become 0, so a partly broken answer still shows what it has.
   */
  liste({ sadeceOkunmamis }: BildirimFiltresi, sayfa = 1): Promise<Sonuc<BildirimSayfasi>> {
    return sonucAl(async (yedek) => {
      const govde = { skip: (sayfa - 1) * sayfaBoyu, take: sayfaBoyu, sadeceOkunmamis }
      const veri = zarfNesnesi(await this.http.post(yol('List'), govde), yedek)
      return {
        liste: new SayfaliListe({
          satirlar: Array.isArray(veri.items) ? listedekiler(veri.items, bildirim) : [],
          toplamKayit: sayiAlani(veri.totalCount) ?? 0,
          sayfa,
        }),
        okunmamis: sayiAlani(veri.unreadCount) ?? 0,
      }
    }, 'Bildirimler alınamadı.')
  }

  okunmamisSayisi(): Promise<Sonuc<number>> {
    return sayi(() => this.http.get(yol('UnreadCount')), 'Bildirimler alınamadı.')
  }

  tumunuOkundu(): Promise<Sonuc<number>> {
    return sayi(() => this.http.post(yol('MarkAllRead')))
  }

  /**
   * The id is escaped into a single path segment: 'a/b' travels as 'a%2Fb'. An id that yolParcasi
   * refuses ends as a Basarisiz, because the path is built inside the callback.
   */
  okundu(id: string): Promise<Sonuc<number>> {
    return sayi(() => this.http.post(`${yol('MarkRead')}/${yolParcasi(id)}`))
  }

  sil(id: string): Promise<Sonuc<number>> {
    return sayi(() => this.http.delete(`${yol('Delete')}/${yolParcasi(id)}`))
  }
}

const yol = (islem: string) => `/api/ReminderNotifications/${islem}`

/**
 * Takes a function rather than a running request, so that an error thrown while the path is being
 * built is also caught by sonucAl.
 */
function sayi(istek: () => Promise<AxiosResponse>, yedek = 'İşlem tamamlanamadı.'): Promise<Sonuc<number>> {
  return sonucAl(async () => zarfSayisi(await istek()), yedek)
}

/**
 * Gives undefined for an entry without a usable id, which leaves it out of the list. An unreadable
 * readAt gives no okunma, so the notification counts as unread.
 */
function bildirim(oge: unknown): Bildirim | undefined {
  const kayit = idliNesne(oge)
  return (
    kayit && {
      id: kayit.id,
      hatirlaticiId: metinAlani(kayit.reminderId),
      baslik: metinAlani(kayit.title) ?? '',
      govde: metinAlani(kayit.body) ?? '',
      olusturulma: tarihAyristir(kayit.createdAt),
      okunma: tarihAyristir(kayit.readAt),
    }
  )
}
