/*
 * Gathers the handlers of the separate areas into one table keyed by operation name, and builds
 * the routes from the client's `islemler` objects. The two tables are independent: `sunulan` holds
 * the functions that answer, while `rotalar` is made from the client's side alone. Because the
 * handlers are merged by spreading, a name that occurs twice keeps the later function.
 */
import { islemler } from '#product/api/islemler.ts'
import { ayarlar } from './islemler/ayarlar.ts'
import { cariHesap } from './islemler/cari_hesap.ts'
import { cikis } from './islemler/cikis.ts'
import { doluluk } from './islemler/doluluk.ts'
import { giris } from './islemler/giris.ts'
import { hatirlatici } from './islemler/hatirlatici.ts'
import {
  NotesApi,
  ReminderAttachmentsApi,
  ReminderNotificationsApi,
  RemindersApi,
} from './islemler/hatirlatici_istemcileri.ts'
import { kasa } from './islemler/kasa.ts'
import { konaklamaDegisiklikleri } from './islemler/konaklama_degisiklikleri.ts'
import { konaklamaIptali } from './islemler/konaklama_iptali.ts'
import { konaklamaListesi } from './islemler/konaklama_listesi.ts'
import { makbuz } from './islemler/makbuz.ts'
import { musteri } from './islemler/musteri.ts'
import { notVeBildirim } from './islemler/not_ve_bildirim.ts'
import { okutma } from './islemler/okutma.ts'
import { stok } from './islemler/stok.ts'
import type { Cagri } from './islemler/sunan.ts'
import { ticariBelge } from './islemler/ticari_belge.ts'
import { yazdirma } from './islemler/yazdirma.ts'
import { Rotalar } from './rotalar.ts'

/** Every operation by the name of the client's method. */
export const sunulan: Record<string, (girdi: never, cagri: Cagri) => unknown> = {
  ...ayarlar,
  ...doluluk,
  ...konaklamaListesi,
  ...giris,
  ...cikis,
  ...konaklamaDegisiklikleri,
  ...konaklamaIptali,
  ...musteri,
  ...cariHesap,
  ...makbuz,
  ...kasa,
  ...stok,
  ...ticariBelge,
  ...hatirlatici,
  ...notVeBildirim,
  ...okutma,
  ...yazdirma,
}

/**
 * These four clients bring `islemler` objects of their own, spread after the common one, so theirs
 * would win for a name found in both.
 */
export const rotalar = new Rotalar({
  ...islemler,
  ...RemindersApi.islemler,
  ...NotesApi.islemler,
  ...ReminderAttachmentsApi.islemler,
  ...ReminderNotificationsApi.islemler,
})
