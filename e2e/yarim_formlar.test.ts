/*
 * Fills in and saves forms in two browsers at once, each with its own server, interrupts one of
 * them and expects both to end with the same records. The entries of `formlar` tell where a form
 * is, what is typed, which request saves it and what the user reads in the end. `yazarkenKes` ends
 * the session before anything is saved, `kaydederkenKes` after the server has carried out the
 * request. Both run side by side, so each has its own pair of apps. The last test walks through
 * the remaining screens and expects no text field there.
 */
import type { Route } from 'playwright-core'
import { expect, test, vi } from 'vitest'
import { CariBelgeTip, CariHesapKartTip, CariIslemTip, TicariIslemTip } from '#product/api/model/ortak.ts'
import { Rotalar } from '#product/shared/rotalar.ts'
import { musteriMi } from '#standin/urun/dunya/defter.ts'
import { aktifMi, type Dunya } from '#standin/urun/dunya/dunya.ts'
import { bugun, gunBasi, simdi } from '#standin/urun/dunya/zaman.ts'
import { bosYataklar } from '#standin/urun/islemler/giris.ts'
import { odemeYaz } from '#standin/urun/islemler/makbuz.ts'
import { butunEkranlar } from './butun_ekranlar.ts'
import { type Uygulama, uygulamayla } from './uygulama.ts'

/**
 * `konum` and `baskasi` are called for each of the two houses with its own records, so they must
 * pick the same record in both.
 */
interface Form {
  konum: (dunya: Dunya) => string
  yaz: (u: Uygulama) => Promise<unknown>
  /** What a colleague changes before the next sign-in. */
  baskasi?: (dunya: Dunya) => void
  /** The request that saves it. */
  istek: string
  /** What the user is told in the end. */
  sonuc: string | RegExp
}

/** What a colleague has changed stays as it is, and so does what was typed. */
const degismis = 'Sayfayı yenileyip tekrar deneyin.'

const alan = (ad: string, metin: string) => (u: Uygulama) =>
  u.page.getByLabel(ad).filter({ visible: true }).first().fill(metin)

async function dosyaEkle(u: Uygulama): Promise<void> {
  await u.dugme('Dosya Ekle').click()
  await u.dosyaSec('Belge Seç', 'Fatura.pdf', Buffer.from('%PDF'))
  await u.page.getByRole('button', { description: 'Fatura.pdf' }).waitFor()
}

/**
 * `Object.assign` changes the record in place and returns it, so `degisti` gets the very object
 * that was passed in, not a copy.
 */
const degistir = <T extends { damga: string }>(dunya: Dunya, kayit: T, alanlar: Partial<T>) =>
  dunya.degisti(Object.assign(kayit, alanlar))

const konaklama = (dunya: Dunya) => dunya.aktifler()[0]!
const stok = (dunya: Dunya) => dunya.stoklar[0]!
const hesap = (dunya: Dunya, tur: CariHesapKartTip) =>
  dunya.hesaplar.find(({ kartTuru }) => kartTuru === tur)!
const belge = (dunya: Dunya, tip: TicariIslemTip) =>
  dunya.belgeler.find(({ islem, iptal }) => islem === tip && !iptal)!

/**
 * Each search stops at the first match, so two equal houses give the same guest, room and bed. The
 * guest must have no active stay.
 */
function bosYer(dunya: Dunya) {
  const gelen = dunya.hesaplar.find(
    (aday) => musteriMi(aday) && aday.aktif && !dunya.konaklamalari(aday).some(aktifMi),
  )!
  const oda = dunya.odalar.find((aday) => bosYataklar(dunya, aday).length > 0)!
  return { musteriId: gelen.id, odaId: oda.id, yatakId: bosYataklar(dunya, oda)[0]!.id }
}

/** Takes one lira of the oldest debt at another desk. */
function tahsilEt(dunya: Dunya): void {
  const { hesap: borclu } = konaklama(dunya)
  const karsiHesap = hesap(dunya, CariHesapKartTip.Kasa)
  // The amount counts hundredths: `1_00` is 100, one lira.
  odemeYaz(dunya, {
    tur: CariBelgeTip.TahsilatMakbuzu,
    hesap: borclu,
    islemTip: CariIslemTip.Nakit,
    tarih: simdi(),
    kalemler: [
      { karsiHesapId: karsiHesap.id, belge: dunya.defter.hesap(borclu).acikBelgeler[0], tutar: 1_00 },
    ],
  })
}

const yeniHatirlatici: Form = {
  konum: () => '/hatirlatici-form',
  async yaz(u) {
    await alan('Başlık', 'Kazan')(u)
    await dosyaEkle(u)
  },
  istek: '/Reminders/Create',
  sonuc: 'Hatırlatıcı kaydedildi.',
}

/** Every page on which something is typed and saved. */
const formlar: Record<string, Form> = {
  'a new account': {
    konum: () => Rotalar.cariYeni('musteri'),
    yaz: alan('Ad', 'Zeynep'),
    istek: '/CariHesap/Create',
    sonuc: 'Cari hesap kaydedildi.',
  },
  'an account': {
    konum: (dunya) => Rotalar.musteriDuzenle(konaklama(dunya).hesap.id),
    yaz: alan('Telefon 1', '0532'),
    // In both runs this comes after the form was opened and before the last attempt to save. The
    // form then holds an older state than the server, so the attempt ends with `degismis` and 0555
    // stays.
    baskasi: (dunya) => degistir(dunya, konaklama(dunya).hesap, { telefon1: '0555' }),
    istek: '/CariHesap/Update',
    sonuc: degismis,
  },
  'a new article': {
    konum: () => '/stok-form',
    async yaz(u) {
      await alan('Ad', 'Havlu')(u)
      await alan('Satış Fiyatı', '12')(u)
    },
    istek: '/Stok/Create',
    sonuc: /Stok (kartı|kodu .*) kaydedildi/,
  },
  'an article': {
    konum: (dunya) => Rotalar.stokDuzenle(stok(dunya).id),
    yaz: alan('Satış Fiyatı', '100'),
    baskasi: (dunya) => degistir(dunya, stok(dunya), { satisFiyati: 777 }),
    istek: '/Stok/Update',
    sonuc: degismis,
  },
  'a new sale': {
    konum: (dunya) => Rotalar.satisYeni({ cariHesapId: konaklama(dunya).hesap.id, stokId: stok(dunya).id }),
    yaz: alan('Açıklama', 'Bara'),
    // The sale is new and only the price of its article changes, so 777 must not keep it from
    // being saved.
    baskasi: (dunya) => degistir(dunya, stok(dunya), { satisFiyati: 777 }),
    istek: '/SatisBelge/Create',
    sonuc: /Satış kaydedil(di|miş olabilir)/,
  },
  'a sale': {
    konum: (dunya) => Rotalar.satisDuzenle(belge(dunya, TicariIslemTip.Satis).id),
    yaz: alan('Açıklama', 'Bara'),
    baskasi(dunya) {
      const satis = belge(dunya, TicariIslemTip.Satis)
      satis.satirlar[0]!.birimFiyat = 777
      dunya.degisti(satis)
    },
    istek: '/SatisBelge/Update',
    sonuc: degismis,
  },
  'a new purchase': {
    konum: (dunya) =>
      Rotalar.alimYeni({ cariHesapId: hesap(dunya, CariHesapKartTip.Satici).id, stokId: stok(dunya).id }),
    yaz: alan('Açıklama', 'Depoya'),
    istek: '/AlisBelge/Create',
    sonuc: /Alım kaydedil(di|miş olabilir)/,
  },
  'a purchase': {
    konum: (dunya) => Rotalar.alimDuzenle(belge(dunya, TicariIslemTip.Alis).id),
    yaz: alan('Açıklama', 'Depoya'),
    baskasi: (dunya) => degistir(dunya, belge(dunya, TicariIslemTip.Alis), { saticiBelgeNo: 'A-17' }),
    istek: '/AlisBelge/Update',
    sonuc: degismis,
  },
  'a new reminder': yeniHatirlatici,
  'a reminder': {
    konum: (dunya) => `/hatirlatici-form/${dunya.hatirlaticilar[0]!.id}`,
    async yaz(u) {
      await dosyaEkle(u)
      await alan('Açıklama', 'Usta arandı')(u)
    },
    baskasi: (dunya) => degistir(dunya, dunya.hatirlaticilar[0]!, { description: 'Usta geldi' }),
    istek: '/Reminders/Update',
    sonuc: degismis,
  },
  'a note that is deleted': {
    konum: (dunya) => `/hatirlatici-form/${dunya.notlar[0]?.id}?tur=not`,
    yaz: alan('Açıklama', 'Yeni şifre'),
    // `shift` removes the first note, the one that `konum` has opened, so the save meets a record
    // that is gone.
    baskasi: (dunya) => void dunya.notlar.shift(),
    istek: '/Notes/Update',
    sonuc: /Not bulunamadı\.|Sayfayı yenileyip/,
  },
  'a notification to a customer': {
    konum: (dunya) => Rotalar.musteri(konaklama(dunya).hesap.id),
    async yaz(u) {
      await u.dugme('Diğer işlemler').click()
      await u.page.getByRole('menuitem', { name: 'Bildirim Gönder' }).click()
      await alan('Başlık', 'Anahtar')(u)
    },
    istek: '/MusteriHatirlatici',
    sonuc: 'Bildirim kaydedildi.',
  },
  'an identity document': {
    konum: (dunya) => Rotalar.belgeEkle(konaklama(dunya).hesap.id),
    async yaz(u) {
      await u.dosyaSec('Galeri', 'IMG_1.jpg', await u.page.screenshot({ type: 'jpeg' }))
      await u.page.getByRole('img', { name: 'Belge önizlemesi' }).waitFor()
    },
    istek: '/BelgeYukle',
    sonuc: 'Belge yüklendi.',
  },
  'a check-in': {
    konum: (dunya) => Rotalar.yeniGiris(bosYer(dunya)),
    async yaz(u) {
      await u.dugme('Haftalık').click()
      await alan('Notlar', 'Geç gelecek')(u)
    },
    istek: '/Konaklama/Giris',
    sonuc: 'Giriş kaydedildi.',
  },
  'a check-out': {
    konum: (dunya) => Rotalar.cikis(konaklama(dunya).id),
    yaz: alan('Notlar', 'Anahtar bıraktı'),
    baskasi: (dunya) => degistir(dunya, konaklama(dunya).hesap, { soyad: 'Öz' }),
    istek: '/Konaklama/Cikis/',
    sonuc: /Çıkış kaydedildi|Konaklama kapanmış görünüyor/,
  },
  'another room': {
    konum: (dunya) => Rotalar.odaDegistir(konaklama(dunya).id),
    async yaz(u) {
      await u.dugme('Değiştir').or(u.dugme('Seç')).first().click()
      await u.page
        .getByRole('dialog')
        .getByText(/boş yatak/)
        .first()
        .click()
      await alan('Neden', 'Gürültü')(u)
    },
    istek: '/Konaklama/OdaDegistir',
    sonuc: 'Oda değiştirildi.',
  },
  'a collection': {
    konum: (dunya) => Rotalar.tahsilat({ cariHesapId: konaklama(dunya).hesap.id }),
    yaz: alan('Tahsil Edilecek Tutar', '12,34'),
    baskasi: tahsilEt,
    istek: '/CariBelge/CreateTahsilat',
    sonuc: 'Tahsilat kaydedildi.',
  },
  'a payment of purchases': {
    konum: (dunya) => Rotalar.alimTediye(hesap(dunya, CariHesapKartTip.Satici).id),
    yaz: alan('Ödenecek Tutar', '12,34'),
    istek: '/CariBelge/CreateTediye',
    sonuc: 'Kasa çıkışı kaydedildi.',
  },
  'a cash-out': {
    konum: (dunya) => Rotalar.tediyeYap(hesap(dunya, CariHesapKartTip.Personel).id),
    yaz: alan('Tutar', '12,34'),
    istek: '/CariBelge/CreateTediye',
    sonuc: 'Kasa çıkışı kaydedildi.',
  },
}

/** Two people who do the same in houses that are the same. Only one of them is interrupted. */
const ikisi = () => ({
  kesilen: uygulamayla({ birSayfa: true }),
  rahat: uygulamayla({ birSayfa: true }),
})
/**
 * `uygulamayla` registers its hooks when it is called, so the pairs are made here and not within a
 * test. Each app keeps one page for the whole file, while its records are reset before each test.
 */
const yazarken = ikisi()
const kaydederken = ikisi()

/** Whoever is new, or was left outside by a journey that failed, signs in first. */
const ac = (u: Uygulama, konum: string) =>
  ['blank', '/giris'].includes(u.yol()) ? u.ac(konum) : u.page.goto(konum)

async function doldur(u: Uygulama, { konum, yaz }: Form): Promise<void> {
  await ac(u, konum(u.dunya()))
  await yaz(u)
}

async function kaydet(u: Uygulama): Promise<void> {
  await u.dugme(/^(Kaydet|Onayla|Çıkışı Tamamla|Yükle|Gönder)$/).click()
  // What comes up under the finger waits for slow hands, but not for whoever goes on with the keyboard.
  await u.page.keyboard.press('Shift')
}

/** As when the user signs out in another tab. */
async function oturumBitsin({ page, sunucu }: Uygulama): Promise<void> {
  const [kullanici] = sunucu.merkez.kullanicilar
  await page.evaluate((kim) => new BroadcastChannel('oturum').postMessage(kim), kullanici!.id)
  await page.waitForURL('**/giris')
}

/** All that can be read on the page. */
async function gorunen({ page }: Uygulama): Promise<string[]> {
  // `innerText` leaves out what stands in input fields, so their values are read separately; typed
  // text that was lost would otherwise go unnoticed.
  const alanlar = page.locator('input, textarea').filter({ visible: true })
  return [await page.locator('body').innerText(), ...(await alanlar.evaluateAll(degerleri))]
}
/**
 * Runs in the browser: Playwright sends its source over, so it may use nothing but its argument.
 */
const degerleri = (alanlar: Element[]) => alanlar.map((alan) => (alan as HTMLInputElement).value)

/** The records of the house, without what is never the same in two. */
const kayitlar = ({ dunya }: Uygulama) =>
  Object.values(dunya())
    .filter((liste) => Array.isArray(liste))
    .flatMap((liste) => liste.map(({ id: _, damga: __, ...kayit }) => Object.values(kayit).map(ozet).join()))
/**
 * Nested values are compared only roughly: a list of three rows becomes 3, any other object or
 * null becomes `true`, and plain values such as 'Bara' stay as they are.
 */
const ozet = (deger: unknown) => (Array.isArray(deger) ? deger.length : typeof deger === 'object' || deger)

/** The session ends while something is typed, and again when it is to be saved. Meanwhile a new day begins. */
async function yazarkenKes(form: Form): Promise<void> {
  const { kesilen, rahat } = yazarken
  // The start of today in Istanbul. The pages are set to 120 000 ms before it, 23:58 of the day
  // before, and the later `fastForward` by the same amount takes them into today.
  const geceYarisi = gunBasi(bugun()).toZonedDateTime('Europe/Istanbul').epochMilliseconds
  // The comparison is tried again for up to ten seconds, since the form needs time to come back
  // after the sign-in. `rahat` is the measure and is read anew each time.
  const donunceAyni = async () => {
    await kesilen.yenidenGir()
    const ayni = async () => expect(await gorunen(kesilen)).toEqual(await gorunen(rahat))
    await vi.waitFor(ayni, { timeout: 10_000 })
  }
  const doldurulan = [kesilen, rahat].map(async (u) => {
    await u.page.clock.setSystemTime(geceYarisi - 120_000)
    await doldur(u, form)
  })
  await Promise.all(doldurulan)
  await oturumBitsin(kesilen)
  // Both houses get the colleague's change and the new day; otherwise the pages could differ for a
  // reason other than the interruption.
  for (const u of [kesilen, rahat]) {
    form.baskasi?.(u.dunya())
    await u.page.clock.fastForward(120_000)
  }
  await donunceAyni()

  // The save is to fail for want of a session: the refresh token is refused, and the form's
  // request is answered with 401. `kez: 1` limits that to one request, so the save after the next
  // sign-in can go through.
  kesilen.sunucu.jetonlar.reddet('yenileme')
  kesilen.sunucu.denetim.ariza({ tur: 'durum', durum: 401, yol: form.istek, kez: 1 })
  await kaydet(kesilen)
  // `rahat` has not saved yet, so the form must be back unsaved, with all that was typed.
  await donunceAyni()

  const kaydedilen = [kesilen, rahat].map(async (u) => {
    await kaydet(u)
    await u.yazi(form.sonuc).waitFor()
  })
  await Promise.all(kaydedilen)
  expect(kayitlar(kesilen)).toEqual(kayitlar(rahat))
}

/** The session ends, or only the connection, when the server has just carried out the request. */
async function kaydederkenKes(form: Form): Promise<void> {
  const { kesilen, rahat } = kaydederken
  const denenen = [kesilen, rahat].map(async (u) => {
    await doldur(u, form)
    // `kaydet` does not wait for the request that it sets off; `kesildi` holds the journey until
    // the answer has been withheld.
    const { promise: kesildi, resolve: kes } = Promise.withResolvers<void>()
    // With the slash added, '/Konaklama/Cikis/' fits a path that ends in '/Konaklama/Cikis' as
    // well as one that goes on with an id, but not one where the word itself goes on.
    const kayitMi = ({ pathname }: URL) => `${pathname}/`.includes(form.istek)
    // The order matters: `fetch` lets the server carry out the request, then the colleague changes
    // something, then the session ends, and only then does the page lose its answer. `rahat` goes
    // through the same but for the sign-out.
    const yanitsiz = async (istek: Route) => {
      await istek.fetch()
      form.baskasi?.(u.dunya())
      if (u === kesilen) await oturumBitsin(u)
      await istek.abort()
      kes()
    }
    await u.page.route(kayitMi, yanitsiz, { times: 1 })
    await kaydet(u)
    await kesildi
    if (u === kesilen) await u.yenidenGir()
    const tekrar = u.dugme('Tekrar Dene')
    await tekrar.or(u.yazi(form.sonuc)).first().waitFor()
    // By then the form may have found out by itself what became of it.
    if (await tekrar.count()) await tekrar.click({ timeout: 2000 }).catch(() => {})
    await u.yazi(form.sonuc).waitFor()
  })
  await Promise.all(denenen)
  expect(kayitlar(kesilen)).toEqual(kayitlar(rahat))
}

test.each(Object.entries(formlar))('%s goes on as if the session had never ended', async (_, form) => {
  await Promise.all([yazarkenKes(form), kaydederkenKes(form)])
})

// Only `istek` differs from the reminder above: the upload loses its answer instead of the request
// that creates the reminder.
test('a file that was on its way to a new reminder arrives once', () =>
  kaydederkenKes({ ...yeniHatirlatici, istek: '/ReminderAttachments/Upload' }))

test('every form is among them', async () => {
  const u = yazarken.kesilen
  const dunya = u.dunya()
  const denenen = new Set(Object.values(formlar).map(({ konum }) => konum(dunya).split('?')[0]))
  const baslik = u.page.locator('h1, input[inputmode=search]').filter({ visible: true })
  const bekleyen = u.page.getByText('Yükleniyor…').filter({ visible: true })
  const alanlar = u.page
    .locator('textarea, input[type=text]:not([inputmode=search])')
    .filter({ visible: true })
  for (const konum of butunEkranlar(dunya)) {
    if (denenen.has(konum)) continue
    await ac(u, konum)
    // `count` does not wait, so the heading must be there and the loading text gone before the
    // fields are counted; a count taken too early would be 0 and pass. A new screen with a text
    // field fails here until `formlar` has an entry for it.
    await expect.poll(() => baslik.count(), { message: konum }).toBeGreaterThan(0)
    await expect.poll(() => bekleyen.count(), { message: konum }).toBe(0)
    expect(await alanlar.count(), konum).toBe(0)
  }
})
