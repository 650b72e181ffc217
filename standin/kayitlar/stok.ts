/*
 * Sets up the stock-card saves that the fault trials run, keyed by name. Each `kur` first puts
 * what it needs into the house, then returns closures: `kaydet` sends the change through the app,
 * and `sayi` looks straight into the server's world to tell how often it took effect. Where there
 * is a `baskasi`, it alters the same record behind the app's back. Faults are set only after `kur`
 * has returned, so the preparation itself runs undisturbed.
 */
import { setTimeout as bekle } from 'node:timers/promises'
import { deger } from '#common/core/errors/sonuc.ts'
import { ayniSozler } from '#common/core/kayit/ayni_sozler.ts'
import { Para } from '#common/core/para/para.ts'
import {
  stokAktiflikProvider,
  stokKayitProvider,
  stokSil,
} from '#product/features/stok/application/stok_kaydi.ts'
import { stokRepositoryProvider } from '#product/features/stok/application/stok_provider.ts'
import { stokResminiDegistir, stokResmiProvider } from '#product/features/stok/application/stok_resmi.ts'
import type { StokBilgileri } from '#product/features/stok/model/stok_modelleri.ts'
import type { Stok } from '../urun/dunya/kayitlar.ts'
import { ikinciBakis, type KayitOrtami, type KayitTanimi, sonuctan } from './ortam.ts'

let sira = 0

/**
 * The counter rises before it is used, so the first card is `DNM-1`, `Deneme 1`. No two cards
 * share a name, which lets a count by name find the card of one attempt alone.
 */
function yeniKart(): StokBilgileri {
  sira += 1
  return {
    kod: `DNM-${sira}`,
    ad: `Deneme ${sira}`,
    sinif: 'mal',
    birim: 'adet',
    satisFiyati: new Para(100),
    aktif: true,
    raf: 'A-1',
  }
}

/**
 * Gives two views of one card: `kart` as the app reads it, and `gercek`, the very object in the
 * server's world. The `sayi` closures keep reading `gercek` later, so they notice a change made on
 * that object, not one made on a copy.
 */
async function kayitli(o: KayitOrtami) {
  const depo = o.container.read(stokRepositoryProvider)
  const { id } = deger(await depo.kaydet({ bilgiler: yeniKart() }))
  return { kart: deger(await depo.detay(id)), gercek: o.dunya.stoklar.find((stok) => stok.id === id)! }
}

/** A stored card, which the form changes. */
const degistir =
  (degisen: Partial<StokBilgileri>, oldu: (stok: Stok) => boolean): KayitTanimi['kur'] =>
  async (o) => {
    const { kart, gercek } = await kayitli(o)
    return {
      kaydet: o.form(stokKayitProvider(kart.id), { kart, bilgiler: { ...kart, ...degisen } }),
      // A yes or no becomes 1 or 0, so this tells a lost change from a stored one but cannot show
      // that an update was applied twice.
      sayi: () => Number(oldu(gercek)),
      baskasi() {
        // The price is a field that no `oldu` looks at, so the other user's change is not mistaken
        // for this save.
        gercek.satisFiyati = 200
        o.dunya.degisti(gercek)
      },
    }
  }

export const stokKayitlari: Record<string, KayitTanimi> = {
  'yeni stok kartı': {
    yol: '/Stok/Create',
    anahtarsiz: true,
    bakilir: true,
    kur(o) {
      const bilgiler = yeniKart()
      const gonder = o.form(stokKayitProvider(bilgiler.kod), { bilgiler, kodOtomatik: true })
      const sayi = () => o.dunya.stoklar.filter(({ ad }) => ad === bilgiler.ad).length
      let gonderildi = false
      return {
        sayi,
        // The first call sends at once. A later one waits `ikinciBakis`, so a card stored after a
        // quarter of that time is already there; it then reports `tamam` without sending, where a
        // second request could make the count 2.
        async kaydet() {
          // The second time the user does as they are told, and looks into the list first.
          if (gonderildi) await bekle(ikinciBakis)
          gonderildi = true
          return sayi() > 0 ? { durum: 'tamam' } : gonder()
        },
      }
    },
  },
  'stok kartı değişikliği': {
    yol: '/Stok/Update',
    kur: degistir({ ad: 'iki  katlı' }, ({ ad }) => ayniSozler(ad, 'iki katlı')),
  },
  'stok kartından bilgi silme': {
    yol: '/Stok/Update',
    kur: degistir({ raf: undefined }, ({ raf }) => !raf),
  },
  'stok kartını pasife alma': {
    yol: '/Stok/Update',
    async kur(o) {
      const { kart, gercek } = await kayitli(o)
      return {
        kaydet: o.form(stokAktiflikProvider(kart.id), { stokId: kart.id, aktif: false }),
        sayi: () => Number(!gercek.aktif),
      }
    },
  },
  'stok kartını silme': {
    yol: '/Stok/Delete',
    async kur(o) {
      const { kart, gercek } = await kayitli(o)
      return {
        // `stokSil` gives a result rather than what a form says, so `sonuctan` turns it into the
        // answer that the trials compare.
        kaydet: async () => sonuctan(await stokSil(o.container, kart)),
        // Looks for the object itself, so the renaming in `baskasi` leaves the count at 0.
        sayi: () => Number(!o.dunya.stoklar.includes(gercek)),
        baskasi() {
          gercek.ad = 'Başkasının'
          o.dunya.degisti(gercek)
        },
      }
    },
  },
  'stok resmi': {
    yol: '/Stok/ResimYukle',
    async kur(o) {
      const { kart, gercek } = await kayitli(o)
      const resim = { ad: 'havlu.jpg', icerik: new Blob(['resim'], { type: 'image/jpeg' }) }
      return {
        kaydet: async () => sonuctan(await stokResminiDegistir(o.container, kart.id, resim)),
        sayi: () => Number(gercek.resim !== undefined),
      }
    },
  },
  'stok resmini silme': {
    yol: '/Stok/ResimSil',
    async kur(o) {
      const { kart, gercek } = await kayitli(o)
      // The picture must be in place before the app reads it below; otherwise the app would start
      // out knowing of none.
      gercek.resim = { contentType: 'image/jpeg', base64: 'cmVzaW0=' }
      const resim = stokResmiProvider(kart.id)
      o.container.subscribe(resim, () => {})
      // Waits until the app has read the picture, so that the removal starts from a loaded one and
      // `baskasi` replaces it only afterwards.
      await o.container.read(resim.future)
      return {
        kaydet: async () => sonuctan(await stokResminiDegistir(o.container, kart.id, undefined)),
        sayi: () => Number(gercek.resim === undefined),
        baskasi() {
          gercek.resim = { contentType: 'image/jpeg', base64: 'YmFza2E=' }
        },
      }
    },
  },
}
