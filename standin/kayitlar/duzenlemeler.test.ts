/*
 * Checks that saving through the app's forms changes what was edited and leaves the rest of the
 * record alone. Each entry of `duzenlenenler` prepares a record and tells how to read it,
 * overwrite it and save its form. The main test fills the record by a direct update, saves the
 * form untouched and then with one change, and compares the server's raw answers. The tests after
 * it cover the totals of edited sales and the payment plan of a stay. All of them share `ortam`,
 * which has to be signed in first.
 */
import { beforeAll, expect, test } from 'vitest'
import { deger } from '#common/core/errors/sonuc.ts'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import type { Nesne } from '#common/core/model/json_degeri.ts'
import type { TarihSaat } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import {
  formIstegi,
  hatirlaticiFormuProvider,
} from '#common/ekranlar/hatirlaticilar/application/hatirlatici_formu.ts'
import { hatirlaticiKayitProvider } from '#common/ekranlar/hatirlaticilar/application/hatirlatici_kaydi.ts'
import {
  duzenlenenKayitProvider,
  hatirlaticiRepositoryProvider,
} from '#common/ekranlar/hatirlaticilar/application/hatirlatici_provider.ts'
import type { HatirlaticiTuru } from '#common/ekranlar/hatirlaticilar/model/hatirlatici_turu.ts'
import type { KayitTuru } from '#product/api/kit/kayit.ts'
import type { Tur } from '#product/api/kit/tur.ts'
import { CariHesapDetayDTO, CariHesapUpdateDTO } from '#product/api/model/cari_hesap.ts'
import {
  NoteDetailDTO,
  NoteUpdateDTO,
  ReminderDetailDTO,
  ReminderUpdateDTO,
} from '#product/api/model/hatirlaticilar.ts'
import { OdemePeriyodu, RowStateTip, TicariIslemTip, Uyruk } from '#product/api/model/ortak.ts'
import { StokListeDTO, StokUpdateDTO } from '#product/api/model/stok.ts'
import {
  AlisBelgeDTO,
  AlisBelgeUpdateDTO,
  MaliKalemTipi,
  SatisBelgeDTO,
  SatisBelgeUpdateDTO,
} from '#product/api/model/ticari_belge.ts'
import { alim } from '#product/features/alimlar/application/alim.ts'
import {
  cariKayitProvider,
  cariRepositoryProvider,
} from '#product/features/cari/application/cari_provider.ts'
import { cariGirdisiniDogrula } from '#product/features/cari/model/cari_girdisi.ts'
import { odemeDegistirProvider } from '#product/features/konaklamalar/application/odeme_degistir.ts'
import type { OdemePeriyot } from '#product/features/konaklamalar/model/konaklama_modelleri.ts'
import { satis } from '#product/features/satis/application/satis.ts'
import { StokFormu } from '#product/features/stok/application/stok_formu.ts'
import { stokKayitProvider } from '#product/features/stok/application/stok_kaydi.ts'
import { stokRepositoryProvider } from '#product/features/stok/application/stok_provider.ts'
import { karttanGirdi, stokGirdisiniDogrula } from '#product/features/stok/model/stok_girdisi.ts'
import { BelgeFormu } from '#product/features/ticaret/application/belge_formu.ts'
import { SatirGirdisi } from '#product/features/ticaret/application/satir_girdisi.ts'
import type { TicaretTuru } from '#product/features/ticaret/application/ticaret_turu.ts'
import { kartTurleri } from '#product/shared/cari/cari_cevirileri.ts'
import { type CariKartTuru, cariKartTurleri } from '#product/shared/cari/cari_kart_turu.ts'
import type { MaliKalem } from '../urun/dunya/kayitlar.ts'
import { bugun, gunBasi } from '../urun/dunya/zaman.ts'
import { sunulan } from '../urun/islemler.ts'
import { KayitOrtami, type Soylenen } from './ortam.ts'
import { belgeIstegi } from './ticaret.ts'

/** A record that the app can edit. */
interface Duzenlenen {
  /** What the server gives of it, and what an update takes, which empties whatever is missing. */
  turler: [detay: KayitTuru<object>, guncelleme: KayitTuru<object>]
  /**
   * The first path is read with `id` in the query, the second is written to with `verb`, or with
   * `post` where that is missing.
   */
  yollar: [detay: string, guncelleme: string]
  verb?: 'put' | 'post'
  id: string
  /** Values that cannot be made up. */
  dolgu?: Nesne
  /** Opens its form, changes one thing where asked to, and saves it. Fails where the form would not. */
  kaydet: (degistir: boolean) => Promise<Soylenen>
  /** What that change changes. */
  degisen: (once: Nesne) => Nesne
}

const ortam = new KayitOrtami()
beforeAll(() => ortam.girisYap())

let sira = 0
/** Names the save of one more form. */
const yeniForm = () => `${++sira}`

/** Some value that a field of this kind reads, odd rather than tidy. */
function ornek(alan: string, tur: Tur<unknown>): unknown {
  // No two records may have the same code.
  const metin = ` ${alan} ${++sira} `
  // The order decides, as the first value that fits is taken. A kind that reads no text and no
  // boolean but any number gets 12.0375; one that refuses fractions goes on to 2. Lists come last.
  // Where nothing fits, the field stays undefined.
  const adaylar = [metin, true, '2030-03-07T00:00:00.000', 12.0375, 2, 1, [metin], [15]]
  return adaylar.find((aday) => {
    try {
      return tur.fromJson(aday) !== undefined
    } catch {
      // A kind that throws has refused the value just as one that gives undefined, and the next
      // candidate is tried.
      return false
    }
  })
}

function hesap(tur: CariKartTuru, ek: Nesne = {}) {
  // The record is picked when a test calls this, not while the table below is built, which happens
  // before the sign-in.
  return (): Duzenlenen => {
    const { id } = ortam.sonraki(ortam.dunya.hesaplar, (aday) => aday.kartTuru === kartTurleri.kod(tur))
    return {
      turler: [CariHesapDetayDTO, CariHesapUpdateDTO],
      yollar: ['/api/CariHesap/GetById', '/api/CariHesap/Update'],
      id,
      dolgu: { kartTuru: kartTurleri.kod(tur), ...ek },
      async kaydet(degistir) {
        const kart = deger(await ortam.container.read(cariRepositoryProvider).kart(id))
        const girdi = { ...kart.girdi, ...(degistir && { telefon1: '0532 111 22 33' }) }
        expect(cariGirdisiniDogrula(girdi, tur === 'musteri', kart.girdi)).toEqual({})
        // Each save gets a form name of its own, so the second one does not meet the state that
        // the first has left in its provider.
        return ortam.form(cariKayitProvider({ tur, id: yeniForm() }), { tur, kart, girdi })()
      },
      degisen: () => ({ telefon1: '0532 111 22 33' }),
    }
  }
}

function stok(): Duzenlenen {
  const gercek = ortam.sonraki(ortam.dunya.stoklar)
  gercek.satisFiyati = 3.75
  return {
    turler: [StokListeDTO, StokUpdateDTO],
    yollar: ['/api/Stok/GetById', '/api/Stok/Update'],
    verb: 'put',
    id: gercek.id,
    dolgu: { satisFiyati: 0.0375, icBarkodOtomatik: false, icBarkodYenile: false },
    async kaydet(degistir) {
      const kart = deger(await ortam.container.read(stokRepositoryProvider).detay(gercek.id))
      // Only typed texts go into the form. Without any, whatever it sends has to come from the
      // card in `temel`, which is read anew for each save.
      const form = new StokFormu({ metinler: degistir ? { raf: 'A1' } : {} })
      const temel = { kart, onerilenKod: undefined }
      expect(stokGirdisiniDogrula(form.girdi(temel), karttanGirdi(kart))).toEqual({})
      return ortam.form(stokKayitProvider(yeniForm()), form.istek(temel))()
    },
    degisen: () => ({ raf: 'A1' }),
  }
}

const yuzdelikIskonto = [
  { tipi: MaliKalemTipi.Iskonto, siraNo: 1, aciklama: 'Erken ödeme', oran: 10 },
  { tipi: MaliKalemTipi.Kdv, siraNo: 2, aciklama: 'Genel', oran: 18 },
]
/**
 * Two tax rates in one document. The form opened on it is expected to report `toplamSabit`, so
 * `belge` then changes the note of the document instead of that of a line.
 */
const ikiKdv = [
  { tipi: MaliKalemTipi.Iskonto, siraNo: 1, tutar: 0.5 },
  { tipi: MaliKalemTipi.Kdv, siraNo: 2, oran: 10, tutar: 7.1 },
  { tipi: MaliKalemTipi.Kdv, siraNo: 3, oran: 1, tutar: 0.15 },
]

/** Changes a line, or the note where the form cannot hold what makes up the total. */
function belge(tur: TicaretTuru, maliKalemler: readonly object[]) {
  return async (): Promise<Duzenlenen> => {
    const satista = tur === satis
    // The document needs more than one line, so that the test also sees whether the lines beside
    // the edited one stay as they are. Cancelled documents and those with a payment are passed
    // over.
    const gercek = ortam.sonraki(
      ortam.dunya.belgeler,
      (aday) =>
        !aday.iptal &&
        aday.satirlar.length > 1 &&
        aday.islem === (satista ? TicariIslemTip.Satis : TicariIslemTip.Alis) &&
        ortam.dunya.defter.odenen(aday) === 0,
    )
    // Awkward on purpose: blanks around the text, four decimals in the quantity and a price that
    // is not whole. 1012.3456 × 333.75 is 337870.344, so rounding on the way through the form
    // would show.
    Object.assign(gercek.satirlar[0]!, { aciklama: ' Vida ', miktar: 1012.3456, birimFiyat: 333.75 })
    ortam.dunya.degisti(gercek)
    // Compares the list itself, not its contents: a copy of `ikiKdv` with equal values would be
    // taken for the other case.
    const sabit = maliKalemler === ikiKdv
    const metin = 'Değişti'
    return {
      turler: satista ? [SatisBelgeDTO, SatisBelgeUpdateDTO] : [AlisBelgeDTO, AlisBelgeUpdateDTO],
      yollar: satista
        ? ['/api/SatisBelge/GetById', '/api/SatisBelge/Update']
        : ['/api/AlisBelge/GetById', '/api/AlisBelge/Update'],
      verb: 'put',
      id: gercek.id,
      dolgu: { rowState: RowStateTip.Modified, hareketler: [], maliKalemler },
      async kaydet(degistir) {
        const kayitli = deger(await ortam.container.read(tur.repository).detay(gercek.id))
        const acilan = BelgeFormu.belgeden(kayitli, tur)
        expect(acilan.toplamSabit).toBe(sabit)
        const [ilk, ...digerleri] = acilan.satirlar
        const degisen = sabit
          ? { aciklama: metin }
          : { satirlar: [new SatirGirdisi({ ...ilk, aciklama: metin }), ...digerleri] }
        // With `degistir` false the second spread adds nothing, and the form is saved as it was
        // opened.
        const form = new BelgeFormu({ ...acilan, ...(degistir && degisen) })
        // The default tax rate of 20 differs from the 18, 10 and 1 in the lists above, so a line
        // that fell back on it would not go unnoticed.
        const cevre = { cari: form.cari, varsayilanKdv: 20, araTutar: kayitli.araTutar }
        return ortam.form(tur.kayit({ cariId: yeniForm() }), { belge: belgeIstegi(form, tur, cevre) })()
      },
      degisen({ hareketler }) {
        // The expected lines are built from what the server gave before, with the note of the
        // first one replaced.
        const [ilk, ...digerleri] = hareketler as Nesne[]
        return sabit ? { aciklama: metin } : { hareketler: [{ ...ilk, aciklama: metin }, ...digerleri] }
      },
    }
  }
}

function hatirlatici(tur: HatirlaticiTuru) {
  return async (): Promise<Duzenlenen> => {
    const depo = ortam.container.read(hatirlaticiRepositoryProvider)
    const bos = { baslik: 'Deneme', aciklama: '', tekrar: { etiket: '' }, gorunurluk: 'yalnizBen' } as const
    const anahtar = crypto.randomUUID()
    // Creates a record of its own instead of picking one; the id it gets is needed for the path of
    // the detail as well.
    const id = deger(await (tur === 'not' ? depo.notOlustur(bos, anahtar) : depo.olustur(bos, anahtar)))
    const alan = tur === 'not' ? 'Notes' : 'Reminders'
    return {
      turler: tur === 'not' ? [NoteDetailDTO, NoteUpdateDTO] : [ReminderDetailDTO, ReminderUpdateDTO],
      yollar: [`/api/${alan}/Get/${id}`, `/api/${alan}/Update`],
      verb: 'put',
      id,
      dolgu: tur === 'not' ? {} : { checklistItems: [{ text: ' Deterjan ', isDone: true, order: 2 }] },
      async kaydet(degistir) {
        const kayitli = duzenlenenKayitProvider({ tur, id })
        ortam.container.subscribe(kayitli, () => {})
        // The stored record is fetched before the form is invalidated, so that the form is built
        // from its current state. `kaydet` runs twice for the same id, and the second form must
        // not begin with what the first one held.
        await ortam.container.refresh(kayitli)
        const provider = hatirlaticiFormuProvider({ tur, id })
        ortam.container.subscribe(provider, () => {})
        ortam.container.invalidate(provider)
        if (degistir) ortam.container.read(provider.notifier).degistir({ baslik: 'Değişti' })
        // Read after the change, since `formIstegi` makes the request from this state.
        const form = ortam.container.read(provider)
        return ortam.form(hatirlaticiKayitProvider(yeniForm()), formIstegi(form))()
      },
      degisen: () => ({ title: 'Değişti' }),
    }
  }
}

/**
 * Every kind of account card gets an entry under its label, then come the special cases. A field
 * given as `undefined` there is meant to be empty in the stored record, such as the nationality
 * that was never written.
 */
const duzenlenenler: Record<string, () => Duzenlenen | Promise<Duzenlenen>> = {
  ...Object.fromEntries(
    Object.entries(cariKartTurleri).map(([tur, { etiket }]) => [etiket, hesap(tur as CariKartTuru)]),
  ),
  'T.C. vatandaşı müşteri': hesap('musteri', { uyruk: Uyruk.TcVatandasi }),
  'uyruğu yazılmamış müşteri': hesap('musteri', { uyruk: undefined }),
  'yalnız ünvanı olan firma': hesap('satici', { ad: undefined, soyad: undefined }),
  'stok kartı': stok,
  satış: belge(satis, yuzdelikIskonto),
  'iki KDV oranlı satış': belge(satis, ikiKdv),
  alım: belge(alim, yuzdelikIskonto),
  'iki KDV oranlı alım': belge(alim, ikiKdv),
  hatırlatıcı: hatirlatici('hatirlatici'),
  not: hatirlatici('not'),
}

test('every update that the app can send is tried here', async () => {
  const denenenler = await Promise.all(Object.values(duzenlenenler).map((kur) => kur()))
  // Brings paths and operation names to one form: `/api/Stok/Update` becomes `apiStokUpdate`,
  // which is also what is left of `apiStokUpdatePut` without its verb. An update that is served
  // but has no entry in the table is listed in the failure.
  const yollar = denenenler.map((denenen) => denenen.yollar[1].replaceAll('/', ''))
  const guncellemeler = Object.keys(sunulan).filter((ad) => /Update(Put|Post)$/.test(ad))
  expect(guncellemeler.filter((ad) => !yollar.includes(ad.replace(/(Put|Post)$/, '')))).toEqual([])
})

/** A record without what every write changes. */
function damgasiz(kayit: unknown): unknown {
  // The replacer is called at every depth, so the stamps of nested lines go too. Passing through
  // JSON also drops undefined fields, which makes a missing field equal to an undefined one.
  return JSON.parse(
    JSON.stringify(kayit, (anahtar, json) =>
      ['damga', 'guncellemeTarihi'].includes(anahtar) ? undefined : json,
    ),
  )
}

test.each(Object.entries(duzenlenenler))(
  '%s: an edit changes what was edited, and nothing else',
  async (_, kur) => {
    const { turler, yollar, verb = 'post', id, dolgu = {}, kaydet, degisen } = await kur()
    const http = ortam.container.read(urunDioProvider)
    // Reads the bare answer, past the app's models, so that a field which the app ignores or loses
    // still counts in the comparison.
    const oku = async (): Promise<Nesne> => (await http.get(yollar[0], { params: { id } })).data.data
    const [detay, guncelleme] = turler.map(({ alanlar }) => alanlar) as [Nesne, Record<string, Tur<unknown>>]

    const dolu = Object.fromEntries(Object.entries(guncelleme).map(([alan, tur]) => [alan, ornek(alan, tur)]))
    const { damga } = await oku()
    // Later spreads win: `dolgu` replaces made-up values, and the id and the stamp read just
    // before replace both. What is `undefined` in `dolgu` is not sent at all.
    await http[verb](yollar[1], { ...dolu, ...dolgu, id, damga })
    const once = await oku()
    const bilinenler = Object.keys(guncelleme).filter((alan) => alan in detay)
    const bilerekBos = Object.keys(dolgu).filter((alan) => dolgu[alan] === undefined)
    // A field that came back empty could not show later that a save had emptied it, so only those
    // left out on purpose may be missing. The order counts as well: `ad` before `soyad` in both
    // lists.
    expect(bilinenler.filter((alan) => once[alan] === undefined)).toEqual(bilerekBos)

    expect(await kaydet(false)).toMatchObject({ durum: 'tamam' })
    // Saving the untouched form has to give back every value, including those that the form does
    // not show.
    expect(damgasiz(await oku())).toEqual(damgasiz(once))
    expect(await kaydet(true)).toMatchObject({ durum: 'tamam' })
    // Compared with the state before both saves, so the second one must not disturb anything
    // either.
    expect(damgasiz(await oku())).toEqual(damgasiz({ ...once, ...degisen(once) }))
  },
)

/** Gives what the user is shown as the total of an edited sale, and what is then stored. */
async function satisDuzenle(
  maliKalemler: readonly MaliKalem[],
  duzenle: (form: BelgeFormu) => Partial<BelgeFormu>,
) {
  const gercek = ortam.sonraki(
    ortam.dunya.belgeler,
    (aday) => aday.islem === TicariIslemTip.Satis && !aday.iptal && ortam.dunya.defter.odenen(aday) === 0,
  )
  gercek.maliKalemler = maliKalemler
  ortam.dunya.degisti(gercek)
  const depo = ortam.container.read(satis.repository)
  const acilan = BelgeFormu.belgeden(deger(await depo.detay(gercek.id)), satis)
  const yeni = new BelgeFormu({ ...acilan, ...duzenle(acilan) })
  const istek = belgeIstegi(yeni, satis, { cari: acilan.cari, varsayilanKdv: 20 })
  // Calculated from the same request that is saved next, so `tutar` is the total before anything
  // was stored, and `kayitli` is read back afterwards.
  const { tutar } = deger(await depo.hesapla(istek))
  deger(await depo.kaydet({ belge: istek }, crypto.randomUUID()))
  return { acilan, tutar, kayitli: deger(await depo.detay(gercek.id)) }
}

const ucer = (satir: SatirGirdisi) => [new SatirGirdisi({ ...satir, miktar: '3' })]
/**
 * Keeps the line and adds a copy at a price of 0. Without `kayitli` the copy no longer refers to a
 * stored line and counts as a new one.
 */
const bedava = (satir: SatirGirdisi) => [
  satir,
  new SatirGirdisi({ ...satir, kayitli: undefined, birimFiyat: '0' }),
]
const yerine = (satir: SatirGirdisi) => [new SatirGirdisi({ ...satir, kayitli: undefined })]

// A row holds two words for the title, the discount, the tax and the change made to each line. The
// entry with both a rate and an amount is the one rounded by hand. 7_01 is the number 701 and 3_00
// is 300, with the last two digits set apart.
test.each([
  ['tax', 'more of each', { tutar: 0 }, { oran: 20, tutar: 7_01 }, ucer],
  ['discount', 'more of each', { oran: 10, tutar: 3_00 }, { oran: 20 }, ucer],
  ['discount', 'something for nothing', { oran: 10, tutar: 3_00 }, { oran: 20 }, bedava],
  ['discount', 'others of the same price', { oran: 10, tutar: 3_00 }, { oran: 20 }, yerine],
])(
  'the total of a document whose %s was rounded by hand is stored as it was on show, now with %s',
  async (_, __, iskonto, kdv, degistir) => {
    const yuvarlanan = [
      { tipi: MaliKalemTipi.Iskonto, ...iskonto },
      { tipi: MaliKalemTipi.Kdv, ...kdv },
    ]
    // `flatMap` is needed because a change gives a list: `bedava` makes two lines out of each one,
    // the others keep their number.
    const { tutar, kayitli } = await satisDuzenle(yuvarlanan, ({ satirlar }) => ({
      satirlar: satirlar.flatMap(degistir),
    }))
    expect(kayitli.tutar).toEqual(tutar)
  },
)

test('a discount outlives a typed note, also where a rate of 0 counts before the amount beside it', async () => {
  ortam.sunucu.farklar.add('oranSayilir')
  const indirimli = [
    { tipi: MaliKalemTipi.Iskonto, tutar: 50 },
    { tipi: MaliKalemTipi.Kdv, oran: 20 },
  ]
  const { acilan, kayitli } = await satisDuzenle(indirimli, () => ({ aciklama: 'Kapıda' }))
  // Taken back before the expectations, as the server is shared and a failing one would otherwise
  // leave the difference on for the tests that follow.
  ortam.sunucu.farklar.delete('oranSayilir')
  expect(kayitli.aciklama).toBe('Kapıda')
  expect(kayitli.kalemler[0]).toMatchObject({ tur: 'iskonto', tutar: new Para(50) })
  expect(kayitli.tutar).toEqual(acilan.belge?.tutar)
})

// Each row changes one of the two and passes `undefined` for the other. The title names the one
// that is kept, the last column the only field that may differ afterwards.
test.each<[string, OdemePeriyot | undefined, TarihSaat | undefined, string]>([
  ['its payment date', 'haftalik', undefined, 'odemePeriyodu'],
  ['its payment period', undefined, gunBasi(bugun().add({ days: 40 })), 'sonrakiOdemeTarihi'],
])('a stay keeps %s when the other one is changed', async (_, periyot, tarih, degisen) => {
  // A stay that is paid monthly, so that `haftalik` in the first row is a real change.
  const { id } = ortam.sonraki(ortam.dunya.aktifler(), (aday) => aday.periyot === OdemePeriyodu.Aylik)
  const http = ortam.container.read(urunDioProvider)
  const oku = async (): Promise<Nesne> =>
    (await http.get('/api/Konaklama/GetById', { params: { id } })).data.data
  const once = await oku()
  const provider = odemeDegistirProvider(id)
  ortam.container.subscribe(provider, () => {})
  // The provider has to have loaded the stay before its `kaydet` is called.
  await ortam.container.read(provider.future)
  await ortam.container.read(provider.notifier).kaydet(periyot, tarih)
  const sonra = await oku()
  // Compares with `!==`, which suits plain values; a list or object would count as changed even
  // with equal contents, since each answer is read separately.
  expect(Object.keys(sonra).filter((alan) => sonra[alan] !== once[alan])).toEqual([degisen])
})
