import type { AxiosInstance } from 'axios'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarisiz, type Sonuc, sonucAl } from '#common/core/errors/sonuc.ts'
import { yolParcasi } from '#common/core/http/yol_parcasi.ts'
import { degisenler } from '#common/core/kayit/degisenler.ts'
import { nesne } from '#common/core/model/json_degeri.ts'
import { dolu } from '#common/core/model/metin.ts'
import type { SecilenDosya } from '#common/widgets/dosya/dosya_secici.ts'
import { listedekiler, metinAlani, sayiAlani } from '../../ortak/alan_okuyuculari.ts'
import { tarihGonder } from '../../ortak/tel_tarihi.ts'
import { zarfDenetle, zarfListesi, zarfNesnesi } from '../../ortak/zarf_okuyuculari.ts'
import {
  type DuzenlenenKayit,
  type Ek,
  type Hatirlatici,
  type HatirlaticiDuzenleme,
  type HatirlaticiGirdisi,
  type HatirlaticiSayilari,
  kimGorsunKodlari,
  type Not,
  type NotDuzenleme,
} from '../model/hatirlatici_modelleri.ts'
import type { HatirlaticiTuru } from '../model/hatirlatici_turu.ts'
import { ek, hatirlatici, hatirlaticiDuzenleme, not, notDuzenleme } from './hatirlatici_cevirileri.ts'

/** The lists that the server makes of the reminders, with their codes on the wire. */
const kapsamKodlari = { bugun: 1, planlanan: 2, tamamlanan: 3, tumu: 4 }

/** Reminders, notes and their files on the product server. Never throws. */
export class HatirlaticiRepository {
  constructor(private readonly http: AxiosInstance) {}

  /**
   * All that are open. `sayilar` may be on their way, and may fail.
   *
   * Read are those of today and those planned. The server's day may not be ours yet: what is due tonight may still be
   * planned there.
   */
  async aciklar(sayilar: Promise<HatirlaticiSayilari>): Promise<Sonuc<Hatirlatici[]>> {
    const acikSayisi = sayilar.then(
      ({ tumu, tamamlanan }) => tumu - tamamlanan,
      () => undefined,
    )
    const [zamanlilar, adet] = await Promise.all([this.#listele(['bugun', 'planlanan']), acikSayisi])
    if (zamanlilar instanceof Basarisiz) return zamanlilar
    // Those without a time are in one list only, perhaps also those overdue. It has all that was ever completed, too.
    return zamanlilar.deger.length === adet ? zamanlilar : this.#listele(['tumu'])
  }

  tamamlananlar(): Promise<Sonuc<Hatirlatici[]>> {
    return this.#listele(['tamamlanan'], true)
  }

  sayilar(): Promise<Sonuc<HatirlaticiSayilari>> {
    return sonucAl(async (yedek) => {
      const sayilar = zarfNesnesi(await this.http.get('/api/Reminders/Counts'), yedek)
      return {
        bugun: sayiAlani(sayilar.today) ?? 0,
        planlanan: sayiAlani(sayilar.planned) ?? 0,
        tamamlanan: sayiAlani(sayilar.completed) ?? 0,
        tumu: sayiAlani(sayilar.all) ?? 0,
      }
    }, 'Liste alınamadı.')
  }

  detay(id: string): Promise<Sonuc<HatirlaticiDuzenleme>> {
    return sonucAl(async (yedek) => {
      const yanit = await this.http.get(`/api/Reminders/Get/${yolParcasi(id)}`)
      return hatirlaticiDuzenleme(zarfNesnesi(yanit, yedek), yedek)
    }, 'Hatırlatıcı alınamadı.')
  }

  kayitDetayi(tur: HatirlaticiTuru, id: string): Promise<Sonuc<DuzenlenenKayit>> {
    return tur === 'not' ? this.notDetay(id) : this.detay(id)
  }

  /** Gives the new id. The server takes a repeated `anahtar` for the same reminder. */
  olustur(girdi: HatirlaticiGirdisi, anahtar: string): Promise<Sonuc<string>> {
    return this.#olustur('/api/Reminders/Create', {
      ...hatirlaticiAlanlari(girdi),
      priority: 0,
      listName: '',
      visibility: kimGorsunKodlari[girdi.gorunurluk],
      islemAnahtari: anahtar,
    })
  }

  /** Gives the id. */
  guncelle(kayit: HatirlaticiDuzenleme, girdi: HatirlaticiGirdisi): Promise<Sonuc<string>> {
    const zamaniSilindi = kayit.girdi.zaman && !girdi.zaman
    return this.#guncelle('/api/Reminders/Update', kayit, {
      ...degisenler(hatirlaticiAlanlari(kayit.girdi), hatirlaticiAlanlari(girdi)),
      // The operation takes local times only.
      dueAt: girdi.zaman && tarihGonder(girdi.zaman),
      // Without a time there is nothing that could come back, though it may be stored.
      recurrenceRule: girdi.zaman && girdi.tekrar.kural,
      checklistItems: listedekiler(kayit.gelen.checklistItems, altMadde),
      ...(zamaniSilindi && { earlyWarningMinutes: [] }),
      ...gorunurlukDegisimi(kayit, girdi),
    })
  }

  /** Completes a reminder or opens it again. */
  tamamla(id: string, damga: string, tamamlandi: boolean): Promise<Sonuc<void>> {
    const istek = { id, isCompleted: tamamlandi, damga }
    return sonucAl(
      async (yedek) => zarfDenetle(await this.http.post('/api/Reminders/Complete', istek), yedek),
      'İşlem tamamlanamadı.',
    )
  }

  sil(id: string, damga: string): Promise<Sonuc<void>> {
    return this.#sil('/api/Reminders/Delete', id, 'Silinemedi.', { damga })
  }

  notlar(): Promise<Sonuc<Not[]>> {
    return sonucAl(
      async (yedek) => listedekiler(zarfListesi(await this.http.post('/api/Notes/List', {}), yedek), not),
      'Notlar alınamadı.',
    )
  }

  notDetay(id: string): Promise<Sonuc<NotDuzenleme>> {
    return sonucAl(async (yedek) => {
      const yanit = await this.http.get(`/api/Notes/Get/${yolParcasi(id)}`)
      return notDuzenleme(zarfNesnesi(yanit, yedek), yedek)
    }, 'Not alınamadı.')
  }

  /** Gives the new id. The server takes a repeated `anahtar` for the same note. */
  notOlustur(girdi: HatirlaticiGirdisi, anahtar: string): Promise<Sonuc<string>> {
    return this.#olustur('/api/Notes/Create', {
      ...notAlanlari(girdi),
      isPinned: false,
      tags: [],
      visibility: kimGorsunKodlari[girdi.gorunurluk],
      islemAnahtari: anahtar,
    })
  }

  /** Gives the id. */
  notGuncelle(kayit: NotDuzenleme, girdi: HatirlaticiGirdisi): Promise<Sonuc<string>> {
    return this.#guncelle('/api/Notes/Update', kayit, {
      ...degisenler(notAlanlari(kayit.girdi), notAlanlari(girdi)),
      ...gorunurlukDegisimi(kayit, girdi),
    })
  }

  notSil(id: string, damga: string): Promise<Sonuc<void>> {
    return this.#sil('/api/Notes/Delete', id, 'Silinemedi.', { damga })
  }

  ekYukle(tur: HatirlaticiTuru, kayitId: string, dosya: SecilenDosya): Promise<Sonuc<Ek>> {
    return sonucAl(async (yedek) => {
      const form = new FormData()
      form.append('dosya', dosya.icerik, dosya.ad)
      const yanit = await this.http.post('/api/ReminderAttachments/Upload', form, {
        params: { [tur === 'not' ? 'noteId' : 'reminderId']: kayitId },
      })
      const yuklenen = ek(zarfNesnesi(yanit, yedek))
      if (!yuklenen) throw new TeknikHata(yedek)
      return yuklenen
    }, 'Dosya yüklenemedi.')
  }

  ekSil(ekId: string): Promise<Sonuc<void>> {
    return this.#sil('/api/ReminderAttachments/Delete', ekId, 'Dosya silinemedi.')
  }

  #listele(
    kapsamlar: readonly (keyof typeof kapsamKodlari)[],
    tamamlandi = false,
  ): Promise<Sonuc<Hatirlatici[]>> {
    return sonucAl(async (yedek) => {
      const yanitlar = await Promise.all(
        kapsamlar.map((kapsam) => this.http.post('/api/Reminders/List', { scope: kapsamKodlari[kapsam] })),
      )
      const satirlar = yanitlar
        .flatMap((yanit) => listedekiler(zarfListesi(yanit, yedek), hatirlatici))
        .filter((satir) => satir.tamamlandi === tamamlandi)
      return [...new Map(satirlar.map((satir) => [satir.id, satir])).values()]
    }, 'Liste alınamadı.')
  }

  #olustur(yol: string, govde: object): Promise<Sonuc<string>> {
    const okunamadi = 'Kaydın sonucu okunamadı.'
    return sonucAl(async () => {
      const id = metinAlani(zarfNesnesi(await this.http.post(yol, govde), okunamadi).id)
      if (id === undefined) throw new TeknikHata(okunamadi)
      return id
    }, 'Kaydedilemedi.')
  }

  /** Sends the record as it came, with the changes over it. */
  #guncelle(yol: string, { id, gelen }: DuzenlenenKayit, degisen: object): Promise<Sonuc<string>> {
    return sonucAl(async (yedek) => {
      zarfDenetle(await this.http.put(yol, { ...gelen, ...degisen }), yedek)
      return id
    }, 'Kaydedilemedi.')
  }

  #sil(yol: string, id: string, yedek: string, params?: { damga: string }): Promise<Sonuc<void>> {
    return sonucAl(async () => {
      zarfDenetle(await this.http.delete(`${yol}/${yolParcasi(id)}`, { params }), yedek)
    }, yedek)
  }
}

function hatirlaticiAlanlari({ baslik, aciklama, zaman, tekrar }: HatirlaticiGirdisi) {
  return {
    title: baslik.trim(),
    description: dolu(aciklama),
    dueAt: zaman && tarihGonder(zaman),
    // Without a time there is nothing that could come back.
    recurrenceRule: zaman && tekrar.kural,
  }
}

function notAlanlari({ baslik, aciklama }: HatirlaticiGirdisi) {
  return { title: baslik.trim(), content: aciklama.trim() }
}

function gorunurlukDegisimi({ girdi: acilan }: DuzenlenenKayit, { gorunurluk }: HatirlaticiGirdisi) {
  return gorunurluk === acilan.gorunurluk ? {} : { visibility: kimGorsunKodlari[gorunurluk] }
}

/** The server gives the items of a list new ids. */
function altMadde(oge: unknown) {
  const { id: _, ...madde } = nesne(oge) ?? {}
  return nesne(oge) && madde
}
