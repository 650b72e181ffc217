import { deger } from '#common/core/errors/sonuc.ts'
import { ayniSozler } from '#common/core/kayit/ayni_sozler.ts'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { bildirimlerProvider } from '#common/ekranlar/bildirimler/application/bildirimler_notifier.ts'
import { ekKaydiProvider } from '#common/ekranlar/hatirlaticilar/application/ek_kaydi.ts'
import {
  hatirlaticiSil,
  hatirlaticiTamamla,
} from '#common/ekranlar/hatirlaticilar/application/hatirlatici_degisiklikleri.ts'
import { hatirlaticiKayitProvider } from '#common/ekranlar/hatirlaticilar/application/hatirlatici_kaydi.ts'
import { hatirlaticiRepositoryProvider } from '#common/ekranlar/hatirlaticilar/application/hatirlatici_provider.ts'
import {
  type HatirlaticiGirdisi,
  kimGorsunKodundan,
} from '#common/ekranlar/hatirlaticilar/model/hatirlatici_modelleri.ts'
import { tekrarKuralindan, tekrarsiz } from '#common/ekranlar/hatirlaticilar/model/hatirlatici_tekrari.ts'
import type { HatirlaticiTuru } from '#common/ekranlar/hatirlaticilar/model/hatirlatici_turu.ts'
import {
  musteriBildirimKayitProvider,
  portalGorunurluguDegistir,
} from '#common/ekranlar/musteri_hatirlaticilar/application/musteri_hatirlatici_provider.ts'
import { musteriHatirlaticiKaynagiProvider } from '#common/ekranlar/musteri_hatirlaticilar/data/musteri_hatirlatici_kaynagi.ts'
import { hatirlaticiBildirimiProvider } from '#common/ekranlar/profil/bildirim_tercihi.ts'
import { type KayitOrtami, type KayitTanimi, mesajdan } from './ortam.ts'

/**
 * Also the origin from which the recurring entry measures how far dueAt has moved, so that count
 * depends on inputs being created with this same value.
 */
const zaman = Temporal.PlainDateTime.from('2030-01-07T09:00')
let sira = 0

function yeniGirdi(tekrar = tekrarsiz): HatirlaticiGirdisi {
  // Raised on each call, so no two inputs share a title; the entries that count records by title
  // rely on this.
  sira += 1
  return { baslik: `Deneme ${sira}`, aciklama: 'Uzunca', zaman, tekrar, gorunurluk: 'yalnizBen' }
}

const sakli = ({ dunya }: KayitOrtami, tur: HatirlaticiTuru) =>
  tur === 'not' ? dunya.notlar : dunya.hatirlaticilar

/** A stored record, as the app reads it and as the server has it. */
async function kayitli(o: KayitOrtami, tur: HatirlaticiTuru, girdi = yeniGirdi()) {
  const depo = o.container.read(hatirlaticiRepositoryProvider)
  const anahtar = crypto.randomUUID()
  const id = deger(await (tur === 'not' ? depo.notOlustur(girdi, anahtar) : depo.olustur(girdi, anahtar)))
  return {
    kayit: deger(await depo.kayitDetayi(tur, id)),
    gercek: sakli(o, tur).find((aday) => aday.id === id)!,
  }
}

/** A stored record, to which a file is added while it is open. */
async function acikKayit(o: KayitOrtami, tur: HatirlaticiTuru) {
  const bulunan = await kayitli(o, tur)
  const dosya = { ad: 'Fatura.pdf', icerik: new Blob(['%PDF']) }
  // Uploaded after the detail was read, so the returned kayit does not know of the file: a change
  // or deletion then starts from a reading older than the record.
  deger(await o.container.read(hatirlaticiRepositoryProvider).ekYukle(tur, bulunan.kayit.id, dosya))
  return bulunan
}

const yeni =
  (tur: HatirlaticiTuru): KayitTanimi['kur'] =>
  (o) => {
    const girdi = yeniGirdi()
    // Keyed by the unique title, so each attempt has a form state of its own. kaydet and duzeltip
    // share it: once the outcome is open, either one goes through tekrarDene and the text 'Kısa'
    // is not passed on.
    const kayit = hatirlaticiKayitProvider(girdi.baslik)
    const kaydet = o.form(kayit, { tur, girdi })
    const duzeltip = o.form(kayit, { tur, girdi: { ...girdi, aciklama: 'Kısa' } })
    return {
      kaydet,
      duzeltip,
      // Matches on the title alone, because duzeltip changes the description; a record stored
      // twice gives 2.
      sayi: () => sakli(o, tur).filter(({ title }) => title === girdi.baslik).length,
    }
  }

const degistir =
  (tur: HatirlaticiTuru, degisen: Partial<HatirlaticiGirdisi>): KayitTanimi['kur'] =>
  async (o) => {
    const { kayit, gercek } = await acikKayit(o, tur)
    const girdi = { ...kayit.girdi, ...degisen }
    // Hides the outer sakli function within this closure. The fields are all optional because the
    // text is looked for in content first and then in description, whichever the record has.
    const sakli: { content?: string; description?: string; visibility?: number } = gercek
    const simdiki = () => ({
      aciklama: sakli.content ?? sakli.description ?? '',
      gorunurluk: kimGorsunKodundan(sakli.visibility),
    })
    return {
      kaydet: o.form(hatirlaticiKayitProvider(kayit.id), { tur, girdi, kayit }),
      // Lays the wanted change over the stored values and compares the result with those same
      // values. With a change to '' and 'Uzunca' stored they differ, giving 0; once the text is
      // cleared they agree, giving 1. Repeating the update cannot raise it further.
      sayi: () => Number(ayniSozler({ ...simdiki(), ...degisen }, simdiki())),
      baskasi() {
        // Touches the title, which none of the changes in the table sets, so somebody else's edit
        // does not alter what sayi reports.
        gercek.title = 'Başkasının'
        o.dunya.degisti(gercek)
      },
    }
  }

const sil =
  (tur: HatirlaticiTuru): KayitTanimi['kur'] =>
  async (o) => {
    const { kayit, gercek } = await acikKayit(o, tur)
    return {
      kaydet: async () => mesajdan(await hatirlaticiSil(o.container, kayit)),
      // Compares by identity with the object found during preparation: 0 while it is in the
      // collection, 1 once it has gone.
      sayi: () => Number(!sakli(o, tur).some((aday) => aday === gercek)),
    }
  }

function bildirimListesi(o: KayitOrtami) {
  const provider = bildirimlerProvider({ sadeceOkunmamis: false })
  // Subscribed before the notifier is read, and never unsubscribed here, so the list has a
  // listener for as long as the attempts go on.
  o.container.subscribe(provider, () => {})
  return { provider, notifier: o.container.read(provider.notifier) }
}

/** The manager's notifications in the stand-in, with new ones for every attempt. */
async function yeniBildirim(o: KayitOrtami) {
  const { provider, notifier } = bildirimListesi(o)
  sira += 1
  // The owner has to be the same user as the one girisYap signs in, since the row is looked up
  // below in that user's list.
  const sahip = o.sunucu.merkez.kullanicilar.find(({ kullaniciAdi }) => kullaniciAdi === 'mudur')!.id
  const gercek = { id: `deneme-${sira}`, sahip, title: 'Deneme', createdAt: simdi() }
  o.dunya.bildirimler.unshift(gercek)
  const { liste } = await o.container.refresh(provider)
  return { notifier, bildirim: liste.satirlar.find(({ id }) => id === gercek.id)! }
}

export const hatirlaticiKayitlari: Record<string, KayitTanimi> = {
  'yeni hatırlatıcı': { yol: '/Reminders/Create', kur: yeni('hatirlatici') },
  'yeni not': { yol: '/Notes/Create', kur: yeni('not') },
  'hatırlatıcı değişikliği': {
    yol: '/Reminders/Update',
    kur: degistir('hatirlatici', { aciklama: 'iki  kez' }),
  },
  'hatırlatıcıdan bilgi silme': { yol: '/Reminders/Update', kur: degistir('hatirlatici', { aciklama: '' }) },
  'hatırlatıcıyı herkese açma': {
    yol: '/Reminders/Update',
    kur: degistir('hatirlatici', { gorunurluk: 'isletme' }),
  },
  'not değişikliği': { yol: '/Notes/Update', kur: degistir('not', { aciklama: 'iki  kez' }) },
  'nottan bilgi silme': { yol: '/Notes/Update', kur: degistir('not', { aciklama: '' }) },
  'hatırlatıcıyı silme': { yol: '/Reminders/Delete', kur: sil('hatirlatici') },
  'notu silme': { yol: '/Notes/Delete', kur: sil('not') },
  'hatırlatıcıyı tamamlama': {
    yol: '/Reminders/Complete',
    async kur(o) {
      const { kayit, gercek } = await kayitli(o, 'hatirlatici')
      const hatirlatici = { id: kayit.id, tamamlandi: false, baslik: kayit.girdi.baslik, zaman }
      return {
        kaydet: async () => mesajdan((await hatirlaticiTamamla(o.container, hatirlatici)).hata),
        // The in check narrows the type, as gercek may also be a note. The result is 0 or 1, so
        // completing twice still reads as 1.
        sayi: () => Number('isCompleted' in gercek && gercek.isCompleted === true),
      }
    },
  },
  'tekrarlı hatırlatıcıyı tamamlama': {
    yol: '/Reminders/Complete',
    bakilir: true,
    async kur(o) {
      const gunluk = yeniGirdi(tekrarKuralindan('FREQ=DAILY'))
      const { kayit, gercek } = await kayitli(o, 'hatirlatici', gunluk)
      const hatirlatici = { id: kayit.id, tamamlandi: false, baslik: kayit.girdi.baslik, zaman }
      // Keeps date and time up to the seconds, as in 2030-01-08T09:00:00, and drops whatever
      // follows, so that it can be compared with the zoneless zaman.
      const simdiki = () => ('dueAt' in gercek ? String(gercek.dueAt) : '').slice(0, 19)
      return {
        kaydet: async () => mesajdan((await hatirlaticiTamamla(o.container, hatirlatici)).hata),
        // The days the due time has moved on count the completions: from 7 to 8 January gives 1,
        // and a second completion of the daily reminder, moving it to 9 January, gives 2.
        sayi: () => zaman.until(simdiki()).days,
      }
    },
  },
  'dosya ekleme': {
    yol: '/ReminderAttachments/Upload',
    anahtarsiz: true,
    async kur(o) {
      // Uses kayitli rather than acikKayit, so the record starts without a file and the number of
      // attachments is the number of uploads that took effect.
      const { kayit, gercek } = await kayitli(o, 'hatirlatici')
      const dosya = { ad: 'Fatura.pdf', icerik: new Blob(['%PDF']) }
      o.container.subscribe(ekKaydiProvider, () => {})
      return {
        kaydet: async () =>
          mesajdan((await o.container.read(ekKaydiProvider.notifier).yukle(kayit, [dosya])).hata),
        sayi: () => gercek.attachments?.length ?? 0,
      }
    },
  },
  'dosyayı silme': {
    yol: '/ReminderAttachments/Delete',
    async kur(o) {
      const { kayit, gercek } = await kayitli(o, 'hatirlatici')
      o.container.subscribe(ekKaydiProvider, () => {})
      const islemler = o.container.read(ekKaydiProvider.notifier)
      // The upload belongs to the preparation: it supplies the id that kaydet deletes, and must
      // have succeeded for yuklenenler[0] to exist.
      const { yuklenenler } = await islemler.yukle(kayit, [{ ad: 'Fatura.pdf', icerik: new Blob(['%PDF']) }])
      return {
        kaydet: async () => mesajdan(await islemler.sil(kayit, yuklenenler[0]!.id)),
        // Counts down from the single file uploaded above: 1 - 1 is 0 before the deletion, 1 - 0
        // is 1 after it.
        sayi: () => 1 - (gercek.attachments?.length ?? 0),
      }
    },
  },
  'müşteri bildirimi': {
    yol: '/MusteriHatirlatici/Create',
    kur(o) {
      // Only the title is used. The account is the first active one each time, so it is the title
      // that tells attempts apart.
      const { baslik } = yeniGirdi()
      const cariHesapId = o.dunya.aktifler()[0]!.hesap.id
      const girisi = { cariHesapId, baslik, kacGunOnce: 0, portaldaGoster: true }
      const kayit = musteriBildirimKayitProvider(baslik)
      return {
        kaydet: o.form(kayit, girisi),
        duzeltip: o.form(kayit, { ...girisi, not: 'Kapıda bırakıldı' }),
        sayi: () => o.dunya.hatirlaticilar.filter(({ title }) => title === baslik).length,
      }
    },
  },
  'portal görünürlüğü': {
    yol: '/MusteriHatirlatici/PortalGorunurluk',
    async kur(o) {
      const kaynak = o.container.read(musteriHatirlaticiKaynagiProvider)
      const hesap = o.sonraki(o.dunya.aktifler()).hesap.id
      // Created hidden from the portal, so that sayi starts at 0 and turns to 1 when the record
      // becomes visible.
      const girisi = { cariHesapId: hesap, baslik: 'Portal', kacGunOnce: 0, portaldaGoster: false }
      const id = deger(await kaynak.olustur(girisi, crypto.randomUUID()))
      // Read back through the list because the change takes the app's form of the record, not just
      // its id. Every attempt passes this same reading, taken while the record was hidden.
      const hatirlatici = deger(await kaynak.liste(hesap)).find((aday) => aday.id === id)!
      return {
        kaydet: async () => mesajdan(await portalGorunurluguDegistir(o.container, hesap, hatirlatici)),
        sayi: () => Number(o.dunya.hatirlaticilar.find((aday) => aday.id === id)?.portalda),
      }
    },
  },
  'bildirimi okundu sayma': {
    yol: '/ReminderNotifications/MarkRead',
    async kur(o) {
      const { notifier, bildirim } = await yeniBildirim(o)
      return {
        kaydet: async () => mesajdan(await notifier.okundu(bildirim)),
        sayi: () => Number(o.dunya.bildirimler.find(({ id }) => id === bildirim.id)?.readAt !== undefined),
      }
    },
  },
  'bütün bildirimleri okundu sayma': {
    yol: '/ReminderNotifications/MarkAllRead',
    async kur(o) {
      const { notifier, bildirim } = await yeniBildirim(o)
      return {
        kaydet: async () => mesajdan(await notifier.tumunuOkundu()),
        // Watches only the notification added for this attempt, although the request is not
        // limited to it.
        sayi: () => Number(o.dunya.bildirimler.find(({ id }) => id === bildirim.id)?.readAt !== undefined),
      }
    },
  },
  'bildirimi silme': {
    yol: '/ReminderNotifications/Delete',
    async kur(o) {
      const { notifier, bildirim } = await yeniBildirim(o)
      return {
        kaydet: async () => mesajdan(await notifier.sil(bildirim)),
        sayi: () => Number(!o.dunya.bildirimler.some(({ id }) => id === bildirim.id)),
      }
    },
  },
  'bildirim tercihi': {
    yol: '/KullaniciBildirimTercihi/Kaydet',
    async kur(o) {
      const provider = hatirlaticiBildirimiProvider
      o.container.subscribe(provider, () => {})
      // The opposite of what is stored now, so each attempt asks for a real change: if the
      // preference is on, hedef is false.
      const hedef = !(await o.container.refresh(provider))
      const gercek = async () => (await o.container.refresh(provider)) === hedef
      // sayi has to answer synchronously, but the stored preference can only be read with a
      // request. kaydet therefore leaves its finding here, and it is 0 until the first save.
      let oldu = 0
      return {
        async kaydet() {
          const kaydedildi = await o.container.read(provider.notifier).ayarla(hedef)
          oldu = Number(await gercek())
          // The switch shows nothing where nobody can tell.
          return { durum: kaydedildi ? 'tamam' : o.container.read(provider).hasError ? 'belirsiz' : 'olmadi' }
        },
        sayi: () => oldu,
      }
    },
  },
}
