/*
 * Plays one working day in a single test: a stay, a part payment, a sale, a purchase paid at once,
 * a cancelled receipt and a checkout. `defterler` reads the same figures from eight pages in the
 * morning and in the evening, and the evening must equal the morning plus the day's amounts. Those
 * amounts are read off the pages in passing by `deger`, in whole kuruş, so sums are exact. The
 * steps build on one another and cannot be reordered.
 */
import { expect, test } from 'vitest'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { Para } from '#common/core/para/para.ts'
import type { Hesap } from '#standin/urun/dunya/kayitlar.ts'
import { bosYataklar } from '#standin/urun/islemler/giris.ts'
import { gorunenAd } from '#standin/urun/islemler/ortak.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, dunya } = u
const hesap = (ad: string) => dunya().hesaplar.find((aday) => gorunenAd(aday) === ad) as Hesap

/**
 * Dropping all but the digits turns "1.234,56 ₺" into 123456 kuruş, and a plain count of "12" into
 * 12.
 */
const kurus = (metin: string) => Number(metin.replace(/\D/g, ''))
const lira = (tutar: number) => Bicim.para(new Para(tutar))

/** The figure that a page shows after a caption, in kuruş, or as a whole number where it counts things. */
async function deger(baslik: RegExp): Promise<number> {
  const sayfa = u.page.locator('body')
  // After the caption come at most 12 characters that are not digits, then the figure. In "\nGenel
  // Toplam\n1.234,56 ₺" the gap is the line break and the group "1.234,56". The limit keeps a
  // caption without a figure from borrowing one far below, and a leading `\n` in a caption ties it
  // to the start of a line.
  const desen = new RegExp(`${baslik.source}\\D{0,12}?(-?[\\d.]+(?:,\\d+)?)`, 'i')
  let bulunan: RegExpExecArray | null = null
  // The page may still be loading, so its text is read again until caption and figure are both
  // there.
  await expect
    .poll(async () => {
      bulunan = desen.exec(await sayfa.innerText())
      return bulunan !== null
    })
    .toBe(true)
  return kurus(bulunan![1] as string)
}

/** What the books say, each read from its own page. */
async function defterler(musteri: Hesap, satici: Hesap, stokId: string) {
  const oku = async <A extends string>(yol: string, basliklar: Record<A, RegExp>) => {
    // A full load for each book, so that the figures come from the server and not from what the
    // app still remembers. All books share one page, hence one after the other.
    await u.page.goto(yol)
    const degerler: [string, number][] = []
    for (const [ad, baslik] of Object.entries<RegExp>(basliklar)) degerler.push([ad, await deger(baslik)])
    return Object.fromEntries(degerler) as Record<A, number>
  }
  const hareketler = { borc: /\nBorç/, alacak: /\nAlacak/ }
  return {
    kasa: await oku('/finans/defter', { giris: /\nGİRİŞ/, cikis: /\nÇIKIŞ/ }),
    anaSayfa: await oku('/ana-sayfa', { giris: /\nGiriş/, cikis: /\nÇıkış/, alacak: /Toplam kalan/ }),
    alacaklar: await oku('/alacaklar', { toplam: /TOPLAM KALAN · \d+ BORÇLU/ }),
    stok: await oku(`/kart/stok/${stokId}`, { kalan: /STOK MİKTARI/ }),
    musteri: await oku(`/musteriler/${musteri.id}`, hareketler),
    musteriHareketleri: await oku(`/musteri-hareketler/${musteri.id}`, hareketler),
    satici: await oku(`/cari/satici/${satici.id}`, hareketler),
    saticiHareketleri: await oku(`/cari/satici/${satici.id}/hareketler`, hareketler),
  }
}

/**
 * A string is typed in as the amount, while a pattern picks the button that stands for one.
 */
async function tahsilEt(musteri: Hesap, tutar: string | RegExp): Promise<void> {
  await u.page.goto(`/tahsilat?cari=${musteri.id}`)
  if (typeof tutar === 'string') await u.page.getByLabel('Tahsil Edilecek Tutar').fill(tutar)
  else await dugme(tutar).click()
  await dugme('Kaydet').click()
  await u.page.getByText('Tahsilat kaydedildi.').waitFor()
}

test('a day at the house ends with the same story in every book', async () => {
  const musteri = hesap('Nadia Rahimi')
  const satici = hesap('Güven Gıda Toptan')
  const stok = dunya().stoklar.find(({ ad }) => ad === 'Havlu')!
  await u.girisYap('mudur')
  await u.page.getByText('Defne Konukevi', { exact: true }).click()
  await u.page.waitForURL('**/ana-sayfa')
  // The sample house already has entries, so everything at the end is stated as a difference from
  // these figures.
  const sabah = await defterler(musteri, satici, stok.id)

  // A guest arrives for a night …
  const oda = dunya().odalar.find((aday) => bosYataklar(dunya(), aday)[0]?.fiyat.gunluk)!
  const [yatak] = bosYataklar(dunya(), oda)
  await u.page.goto(`/yeni-giris?musteri=${musteri.id}&oda=${oda.id}&yatak=${yatak!.id}`)
  await dugme('Günlük').click()
  // Waits for the price of one night before the total is read; otherwise `deger` could catch a
  // total from before "Günlük" was chosen.
  await u.page.getByText('Toplam').locator('..').getByText(lira(yatak!.fiyat.gunluk!)).waitFor()
  const kira = await deger(/\nToplam/)
  await dugme('Onayla').click()
  await u.page.waitForURL('**/konaklamalar/musteri/**')
  // The address is the only place the new stay's id is taken from, and the checkout needs it
  // later.
  const konaklamaId = new URL(u.page.url()).searchParams.get('konaklama')

  // … pays a part …
  await tahsilEt(musteri, '100,05')

  // … and buys three towels, a little off.
  await u.page.goto(`/satis-islem/yeni?cari=${musteri.id}&stok=${stok.id}`)
  await dugme(/Havlu/).click()
  await u.page.getByLabel('Miktar').fill('3')
  await dugme('Tamam').click()
  await u.page.getByLabel('İskonto').fill('0,07')
  const kaydet = dugme('Kaydet')
  // The total is read once the sale can be saved, and before the click that leaves the form.
  await expect.poll(() => kaydet.isEnabled()).toBe(true)
  const satis = await deger(/\nGenel Toplam/)
  await kaydet.click()
  await u.page.getByText('Satış kaydedildi.').waitFor()

  // Twelve new ones are delivered, and paid.
  await u.page.goto(`/alim-islem/yeni?cari=${satici.id}&stok=${stok.id}`)
  await dugme(/Havlu/).click()
  await u.page.getByLabel('Miktar').fill('12')
  await u.page.getByLabel('Birim Fiyat').fill('33,33')
  await dugme('Tamam').click()
  await dugme('Kaydet ve Tediye Yap').click()
  // Page and dialog have a button of the same name, so the second click is confined to the dialog.
  await u.page.getByRole('dialog').getByRole('button', { name: 'Kaydet ve Tediye Yap' }).click()
  await u.page.getByText('Alım ve tediye kaydedildi.').waitFor()
  // Taken from the page and not worked out as 12 × 33,33, so the test needs no pricing rules of
  // its own.
  const alim = await deger(/\nGenel Toplam/)

  // A receipt over the wrong amount is taken back.
  await tahsilEt(musteri, '50')
  // The newest receipt stands last, so this has to be read before anything else is collected.
  const yanlis = dunya().makbuzlar.at(-1)!
  await u.page.goto(`/makbuz/${yanlis.id}`)
  await dugme('Diğer işlemler').click()
  await u.page.getByRole('menuitem', { name: 'İptal Et' }).click()
  await u.page.getByLabel('İptal Nedeni').fill('Yanlış tutar')
  // First the menu item, now the button of the same name that confirms it with the reason.
  await dugme('İptal Et').click()
  await u.page.getByText('İptal edilmiş belge.').waitFor()

  // Whoever leaves owes first, and then does not.
  await u.page.goto(`/konaklama-islem/${konaklamaId}/cikis`)
  // `100_05` is 100,05 in kuruş. With a rent of 1.500,00 and a sale of 300,00 this would be 150000
  // + 30000 - 10005 = 169995; the cancelled 50 must not show.
  expect(await deger(/\nKalan Borç/)).toBe(kira + satis - 100_05)
  await dugme('Tahsilat Al').click()
  // No amount is typed: the form has to propose what is left, which the 0 below confirms.
  await dugme('Kaydet').click()
  await u.page.getByText('Tahsilat kaydedildi.').waitFor()
  await dugme('Kapat').click()
  // `deger` takes the first figure it finds, so the old debt has to be off the page before it is
  // read again.
  await u.page.getByText('Müşteri borçlu ayrılacak').waitFor({ state: 'detached' })
  expect(await deger(/\nKalan Borç/)).toBe(0)
  await dugme('Çıkışı Tamamla').click()
  await u.page.getByText('Çıkış Kaydedildi').first().waitFor()

  const aksam = await defterler(musteri, satici, stok.id)
  const alinan = kira + satis
  // All that was charged has been paid, so both sides grow by the same sum and the balance stays
  // as it was. The same goes for the supplier.
  const musteride = { borc: sabah.musteri.borc + alinan, alacak: sabah.musteri.alacak + alinan }
  const saticida = { borc: sabah.satici.borc + alim, alacak: sabah.satici.alacak + alim }
  // The home page is expected to follow the morning's cash book, which checks that the two agree.
  // The stock gains 12 - 3 = 9 towels.
  expect(aksam).toEqual({
    kasa: { giris: sabah.kasa.giris + alinan, cikis: sabah.kasa.cikis + alim },
    anaSayfa: {
      giris: sabah.kasa.giris + alinan,
      cikis: sabah.kasa.cikis + alim,
      alacak: sabah.anaSayfa.alacak,
    },
    alacaklar: sabah.alacaklar,
    stok: { kalan: sabah.stok.kalan - 3 + 12 },
    musteri: musteride,
    musteriHareketleri: musteride,
    satici: saticida,
    saticiHareketleri: saticida,
  })
})
