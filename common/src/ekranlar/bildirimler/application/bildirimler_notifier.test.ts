/*
 * Checks that the notification list, its unread count and the badge stay in step while rows are
 * read, marked, deleted and added. `Sunucu` stands in for the data source and keeps the true list;
 * `ac` opens a list on it and hands out fresh views of its state. The tests change rows through
 * the notifier, or behind its back directly on `sunucu`, and compare ids and counts once `bekle`
 * has let the requests settle. `kapi` holds list answers back where the order of arrival matters.
 */
import { beforeEach, expect, it } from 'vitest'
import { IsHatasi, TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { bekle } from '#common/core/test/bekle.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { YasamDinleyicileri } from '#common/platform/cihaz/yasam_dinleyicileri.ts'
import type { BildirimKaynagi } from '../data/bildirim_kaynagi.ts'
import type { Bildirim, BildirimFiltresi } from '../model/bildirim_modelleri.ts'
import {
  bildirimKaynagiProvider,
  bildirimRozetSayisiProvider,
  okunmamisBildirimSayisiProvider,
} from './bildirim_provider.ts'
import { bildirimlerProvider } from './bildirimler_notifier.ts'

const an = Temporal.PlainDateTime.from('2026-03-02T09:05')

/** The server's list, whose answers can be held back. */
class Sunucu {
  /**
   * With 20 rows to a page this makes pages of 20, 20 and 5, all unread.
   */
  bildirimler: Bildirim[] = Array.from({ length: 45 }, (_, i) => ({ id: `b${i + 1}`, baslik: '', govde: '' }))
  listeIstegi = 0
  /**
   * Only list requests wait for it. Each waits for the promise it met when it was made, so a gate
   * set later neither holds nor frees it.
   */
  kapi: Promise<void> = Promise.resolve()

  get okunmamis() {
    return this.bildirimler.filter((bildirim) => !bildirim.okunma).length
  }

  /**
   * The answer is put together before the wait: held back, it still tells how the list was when
   * the request came in.
   */
  liste = async ({ sadeceOkunmamis }: BildirimFiltresi, sayfa = 1) => {
    this.listeIstegi += 1
    const uyanlar = this.bildirimler.filter((bildirim) => !sadeceOkunmamis || !bildirim.okunma)
    const satirlar = uyanlar.slice((sayfa - 1) * 20, sayfa * 20)
    const yanit = {
      liste: new SayfaliListe({ satirlar, toplamKayit: uyanlar.length, sayfa }),
      okunmamis: this.okunmamis,
    }
    await this.kapi
    return new Basarili(yanit)
  }
  okunmamisSayisi = async () => new Basarili(this.okunmamis)
  okundu = async (id: string): Promise<Sonuc<number>> => {
    if (!this.bildirimler.some((bildirim) => bildirim.id === id)) return yok
    // Replaces the array and the row instead of changing them, so rows that were already handed
    // out stay as they were.
    this.bildirimler = this.bildirimler.map((b) => (b.id === id ? { ...b, okunma: an } : b))
    return new Basarili(this.okunmamis)
  }
  /**
   * A second delete of the same id gets the 404, as the row is gone by then.
   */
  sil = async (id: string): Promise<Sonuc<number>> => {
    if (!this.bildirimler.some((bildirim) => bildirim.id === id)) return yok
    this.bildirimler = this.bildirimler.filter((bildirim) => bildirim.id !== id)
    return new Basarili(this.okunmamis)
  }
  tumunuOkundu = async () => {
    this.bildirimler = this.bildirimler.map((b) => ({ ...b, okunma: an }))
    return new Basarili(0)
  }
}

const yok = new Basarisiz(new IsHatasi('Bildirim bulunamadı.', 404))

let sunucu: Sunucu
let kap: ReturnType<typeof denemeOrtami>['container']
beforeEach(async () => {
  sunucu = new Sunucu()
  const ortam = denemeOrtami({
    cihaz: { yasamDongusu: new YasamDinleyicileri() },
    overrides: [bildirimKaynagiProvider.overrideWithValue(sunucu as unknown as BildirimKaynagi)],
  })
  kap = ortam.container
  // Without a session the unread count stays 0 and is never asked for, so the badge could not be
  // checked.
  await ortam.oturumAc()
  return () => kap.dispose()
})

/**
 * The listener keeps the provider alive. `durum` and `idler` read it at every call, so they must
 * be called again after a change.
 */
async function ac(sadeceOkunmamis = false) {
  const provider = bildirimlerProvider({ sadeceOkunmamis })
  kap.listen(provider, () => {})
  await bekle()
  const notifier = kap.read(provider.notifier)
  return {
    notifier,
    /** As somebody does who is at the end of the rows. */
    async sonunaGit() {
      // Looks at the state anew in each round, after whatever `daha` has set off has settled.
      while (kap.read(provider).value!.liste.dahaVar) {
        await notifier.daha()
        await bekle()
      }
    },
    durum: () => kap.read(provider).value!,
    idler: () => kap.read(provider).value!.liste.satirlar.map((satir) => satir.id),
  }
}

const rozet = () => kap.read(bildirimRozetSayisiProvider)
/**
 * The ids from `bas` up to b45: `hepsi(3)` has 46 - 3 = 43 of them, b3 to b45.
 */
const hepsi = (bas = 1) => Array.from({ length: 46 - bas }, (_, i) => `b${i + bas}`)

it('passes over nothing while rows leave the list', async () => {
  const { notifier, durum, idler, sonunaGit } = await ac()
  // With b1 gone, the server's second page starts at b22, as b21 has moved up to the first. Simply
  // adding that page would pass over b21.
  await notifier.sil(durum().liste.satirlar[0]!)
  await notifier.daha()
  await notifier.sil(durum().liste.satirlar[0]!)
  await sonunaGit()
  expect(idler()).toEqual(hepsi(3))
})

it('passes over nothing while an unread-only list is being read', async () => {
  const { notifier, durum, idler, sonunaGit } = await ac(true)
  // The rows marked here stay on show although they no longer match the filter: after b1 is
  // deleted, 19 are left, b2 to b20. They are gone once the list has been read to its end.
  for (const satir of durum().liste.satirlar.slice(0, 5)) await notifier.okundu(satir)
  await notifier.sil(durum().liste.satirlar[0]!)
  expect(idler()).toEqual(hepsi(2).slice(0, 19))
  await sonunaGit()
  expect(idler()).toEqual(hepsi(6))
  // Five of 45 were read. Deleting b1, which was one of them, takes nothing more from the 40.
  expect([durum().okunmamis, rozet()]).toEqual([40, 40])
})

it('counts a row once that is deleted twice', async () => {
  const { notifier, durum, idler, sonunaGit } = await ac()
  const [ilk] = durum().liste.satirlar
  // Both calls start before either is answered. The total has to fall from 45 to 44, not to 43.
  await Promise.all([notifier.sil(ilk!), notifier.sil(ilk!)])
  await sonunaGit()
  expect(idler()).toEqual(hepsi(2))
  expect(durum().liste.toplamKayit).toBe(44)
})

it('goes on while the list is being read anew, whatever is deleted meanwhile', async () => {
  const { notifier, durum, idler } = await ac()
  const ilkSayfa = Promise.withResolvers<void>()
  const ikinciSayfa = Promise.withResolvers<void>()
  sunucu.kapi = ilkSayfa.promise
  const yeni = kap.refresh(bildirimlerProvider({ sadeceOkunmamis: false }))
  await notifier.sil(durum().liste.satirlar[0]!)
  // Only what is asked for between this line and the next assignment waits for `ikinciSayfa`; the
  // renewal above still waits for `ilkSayfa`.
  sunucu.kapi = ikinciSayfa.promise
  const daha = notifier.daha()
  sunucu.kapi = Promise.resolve()
  ilkSayfa.resolve()
  await yeni
  ikinciSayfa.resolve()
  await daha
  await bekle()
  // Two full pages, b2 to b41: b1 must not come back with a late answer, and b21 must not be
  // missing.
  expect(idler()).toEqual(hepsi(2).slice(0, 40))
})

it('adds a late page to the rows held by then, read after the change', async () => {
  const { notifier, durum, idler } = await ac()
  let yanitla = () => {}
  sunucu.kapi = new Promise((tamam) => {
    yanitla = tamam
  })
  const sayfa = notifier.daha()
  // The delete itself is not held back, so it ends while the page is still waiting. A second page
  // from before it would be b21 to b40; added to b2 to b20 that makes 39 rows, and b41 would be
  // missing.
  await notifier.sil(durum().liste.satirlar[0]!)
  yanitla()
  await sayfa
  await bekle()
  expect(idler()).toEqual(hepsi(2).slice(0, 40))
  expect(rozet()).toBe(44)
})

it('lets go of a row that was deleted elsewhere, with the message', async () => {
  const { notifier, durum, idler } = await ac()
  // Takes b1 away on the server only; the list on show still has it, so marking it meets the 404.
  sunucu.bildirimler.shift()
  expect(await notifier.okundu(durum().liste.satirlar[0]!)).toBe('Bildirim bulunamadı.')
  await bekle()
  expect(idler()).toEqual(hepsi(2).slice(0, 20))
  expect([durum().okunmamis, rozet()]).toEqual([44, 44])
})

it('knows a change whose answer got lost by sending it again', async () => {
  const { notifier, durum, idler } = await ac()
  const [ilk, ikinci] = durum().liste.satirlar
  for (const islem of ['okundu', 'sil'] as const) {
    const gercek = sunucu[islem]
    // Puts the real method back first, then carries out the change and reports a failure. So only
    // the first attempt loses its answer.
    sunucu[islem] = async (id) => {
      sunucu[islem] = gercek
      await gercek(id)
      return new Basarisiz(new TeknikHata('API’ye bağlanılamadı.'))
    }
  }
  expect(await notifier.okundu(ilk!)).toBeUndefined()
  // The repeated delete meets the 404, and here that has to count as done, not as an error to
  // show.
  expect(await notifier.sil(ikinci!)).toBeUndefined()
  await bekle()
  expect(durum().liste.satirlar[0]?.okunma).toBeDefined()
  expect(idler().slice(0, 2)).toEqual(['b1', 'b3'])
  // One row read and one deleted leave 43 of 45, although both changes were sent twice.
  expect([durum().okunmamis, rozet()]).toEqual([43, 43])
})

it('says why a notification stays unread also when the list is read anew meanwhile', async () => {
  const { notifier, durum } = await ac()
  sunucu.okundu = async () => new Basarisiz(new IsHatasi('Bildirim kilitli.', 400))
  const islem = notifier.okundu(durum().liste.satirlar[0]!)
  // The renewal runs beside the refused request and must not swallow its message.
  kap.invalidate(bildirimlerProvider({ sadeceOkunmamis: false }))
  expect(await islem).toBe('Bildirim kilitli.')
})

it('follows the count when something happens elsewhere', async () => {
  const { notifier, durum, idler } = await ac()
  sunucu.bildirimler.unshift({ id: 'yeni', baslik: '', govde: '' })
  // Only the count is asked for again here; the new row has to reach the list by way of it.
  kap.invalidate(okunmamisBildirimSayisiProvider)
  await bekle()
  expect(idler()[0]).toBe('yeni')

  await notifier.daha()
  sunucu.bildirimler.unshift({ id: 'yeni2', baslik: '', govde: '' })
  kap.invalidate(okunmamisBildirimSayisiProvider)
  await bekle()
  // Both pages that were held are read again, so 40 rows remain and not 20. The count is 45 + 2.
  expect([idler()[0], idler().length, durum().okunmamis, rozet()]).toEqual(['yeni2', 40, 47, 47])
})

it('marks all as read: the count at once, the rows with the next answer', async () => {
  const { notifier, durum } = await ac()
  const istek = sunucu.listeIstegi
  expect(await notifier.tumunuOkundu()).toBeUndefined()
  expect([durum().okunmamis, rozet()]).toEqual([0, 0])
  await bekle()
  expect(durum().liste.satirlar.every((satir) => satir.okunma)).toBe(true)
  // One page is held, so a single list request has to do.
  expect(sunucu.listeIstegi).toBe(istek + 1)
  // This row is read already, so the badge must stay at 0 and not fall below it.
  await notifier.okundu(durum().liste.satirlar[0]!)
  expect(rozet()).toBe(0)
})
