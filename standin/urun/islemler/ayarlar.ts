/*
 * Answers from constants and from two pieces of state, the user's own `gizliMenuler` and the set
 * `bildirimIstemeyenler`, which holds the ids of those who opted out, so a user who never saved a
 * choice counts as wanting reminders.
 */
import type { IsletmeBilgiApi } from '#product/api/api/isletme_bilgi_api.ts'
import type { KullaniciBildirimTercihiApi } from '#product/api/api/kullanici_bildirim_tercihi_api.ts'
import type { MenuYetkiApi } from '#product/api/api/menu_yetki_api.ts'
import type { Sunan } from './sunan.ts'

export const ayarlar: Sunan<MenuYetkiApi & IsletmeBilgiApi & KullaniciBildirimTercihiApi> = {
  apiMenuYetkiGetEffectiveForCurrentUserGet(_, { kullanici }) {
    return kullanici.gizliMenuler ?? []
  },

  apiIsletmeBilgiSistemAyarGet() {
    return {
      islemGecmisiAl: true,
      varsayilanKdvOrani: 20,
      vadeSuresi: 7,
      vadeSuresiBirimi: 1,
      kiraGeceIsleme: true,
      smtpAktif: false,
      whatsAppAktif: false,
    }
  },

  apiKullaniciBildirimTercihiGetGet(_, { dunya, kullanici }) {
    return { hatirlaticiBildirimi: !dunya.bildirimIstemeyenler.has(kullanici.id) }
  },

  apiKullaniciBildirimTercihiKaydetPut(tercih, { dunya, kullanici }) {
    // An explicit false opts out; true or a missing value takes the id out of the set again.
    if (tercih.hatirlaticiBildirimi === false) dunya.bildirimIstemeyenler.add(kullanici.id)
    else dunya.bildirimIstemeyenler.delete(kullanici.id)
    return { hatirlaticiBildirimi: tercih.hatirlaticiBildirimi !== false }
  },
}
