import { expect, test } from 'vitest'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { Para } from '#common/core/para/para.ts'
import {
  CariBelgeTip,
  CariHesapKartTip,
  CariIslemTip,
  KiralamaTipi,
  MenuEnum,
  OdemePeriyodu,
} from '#product/api/model/ortak.ts'
import { aktifMi, yeri } from '#standin/urun/dunya/dunya.ts'
import type { Hesap, Makbuz, MakbuzKalemi, Yatak } from '#standin/urun/dunya/kayitlar.ts'
import { bugun, gunBasi, simdi } from '#standin/urun/dunya/zaman.ts'
import { cikis } from '#standin/urun/islemler/cikis.ts'
import { bosYataklar, giris } from '#standin/urun/islemler/giris.ts'
import { odemeYaz } from '#standin/urun/islemler/makbuz.ts'
import { gorunenAd } from '#standin/urun/islemler/ortak.ts'
import { uygulamayla } from './uygulama.ts'

const u = uygulamayla()
const { dugme, dunya } = u

/** A room in which at least so many beds are free. */
function bosOda(yatakSayisi = 1) {
  // Takes the first room that qualifies. With 2, callers may rely on two entries in `yataklar`; if
  // no room has that many free beds, `oda` is undefined and the test breaks off here or soon
  // after.
  const oda = dunya().odalar.find((aday) => bosYataklar(dunya(), aday).length >= yatakSayisi)!
  return { oda, yataklar: bosYataklar(dunya(), oda) }
}

/** Customers who stay nowhere, and whose name nobody shares. */
function bosMusteriler(): Hesap[] {
  // The check-in form's own operation says who may be chosen, so these are the customers the
  // picker offers.
  const { musteriler = [] } = giris.apiKonaklamaGetGirisFormSecenekleriGet({}, cagri())!
  const adlar = Map.groupBy(musteriler, (secenek) => secenek.metin)
  return dunya().hesaplar.filter((hesap) => {
    // The id is compared too: a customer who is not on offer may share a name with one who is, and
    // would then find a group of one that belongs to the other.
    const adaslar = adlar.get(gorunenAd(hesap))
    return adaslar?.length === 1 && adaslar[0]?.id === hesap.id
  })
}

/**
 * A function, so that each call gets the world as it is then. The caller is the first user of the
 * head office.
 */
const cagri = () => ({ dunya: dunya(), kullanici: u.sunucu.merkez.kullanicilar[0]! })
const kasaId = () => dunya().hesaplar.find(({ kartTuru }) => kartTuru === CariHesapKartTip.Kasa)?.id
/**
 * Ended and cancelled stays drop out, so a length of 1 means one running stay, and an empty list
 * means none.
 */
const konaklamalari = (hesap: Hesap) => dunya().konaklamalari(hesap).filter(aktifMi)

/** Checks a guest in at another desk. */
function yerlestir(hesap: Hesap, yatak: Yatak): string {
  const istek = {
    cariHesapId: hesap.id,
    odaId: dunya().odalar.find((oda) => oda.yataklar.includes(yatak))?.id,
    yatakId: yatak.id,
    kiralamaTipi: KiralamaTipi.Yatak,
    girisTarihi: gunBasi(bugun()),
    odemePeriyodu: OdemePeriyodu.Aylik,
    islemAnahtari: 'baska-resepsiyon',
  }
  // The result is the id of the new stay; the cancellation test opens the card with it.
  return giris.apiKonaklamaGirisPost(istek, cagri())!
}

/** Takes money at another desk. */
function tahsilEt(hesap: Hesap, ...kalemler: Omit<MakbuzKalemi, 'id'>[]): Makbuz {
  // Amounts are in kuruş: lines of 770_00 and 7_00 make one receipt of 777,00 ₺. Each line gets
  // the cash account as its counter account, and a line without `belge` settles no particular
  // document.
  return odemeYaz(dunya(), {
    tur: CariBelgeTip.TahsilatMakbuzu,
    hesap,
    islemTip: CariIslemTip.Nakit,
    tarih: simdi(),
    kalemler: kalemler.map((kalem) => ({ ...kalem, karsiHesapId: kasaId() })),
  })
}

async function musteriSec(hesap: Hesap): Promise<void> {
  await u.page.getByRole('group', { name: 'Müşteri' }).getByRole('button').click()
  const ara = u.page.getByRole('textbox', { name: 'Ara' })
  // A name that matches nobody brings up the note about guests who already stay here. Waiting for
  // it proves that the search has taken effect before the real name is typed.
  await ara.fill('kimsenin adı değil')
  await u.page.getByText('Konaklaması süren müşteriler burada listelenmez.').waitFor()
  await ara.fill(gorunenAd(hesap))
  // Playwright refuses to click when several buttons match, which is why `bosMusteriler` leaves
  // out shared names.
  await u.page
    .getByRole('dialog')
    .getByRole('button', { name: gorunenAd(hesap) })
    .click()
}

test('checks a guest in from a free bed of the board, with the rent in sight', async () => {
  const { oda, yataklar } = bosOda()
  const [hesap] = bosMusteriler() as [Hesap]
  await u.ac('/doluluk')
  await u.page.getByRole('button', { name: new RegExp(oda.kat.ad) }).click()
  // The word boundaries keep a room number such as 10 from also matching 101.
  await u.page.getByRole('button', { name: new RegExp(`\\b${oda.no}\\b`) }).click()
  await u.page
    .getByRole('button', { name: /Giriş Yap/ })
    .first()
    .click()
  await musteriSec(hesap)
  const kira = Bicim.para(new Para(yataklar[0]?.fiyat.aylik ?? 0))
  // `..` steps up to the parent of the label, so the rent has to stand beside "Toplam" and not
  // just somewhere on the page.
  await u.page.getByText('Toplam').locator('..').getByText(kira).waitFor()
  await dugme('Onayla').click()
  await u.page.waitForURL('**/konaklamalar/musteri/**')

  const [konaklama] = konaklamalari(hesap)
  expect(u.page.url()).toContain(`${hesap.id}?konaklama=${konaklama?.id}`)
  // `toBe` compares identity: the stay must point at the very bed object of the world, the first
  // free one.
  expect(yeri(konaklama!).yatak).toBe(yataklar[0])
})

test('a guest without a card gets one from the check-in, which goes on with them as it was', async () => {
  // Two free beds are wanted and the second is used, so a form that fell back to the first free
  // bed would fail the last check.
  const { oda, yataklar } = bosOda(2)
  await u.ac(`/yeni-giris?oda=${oda.id}&yatak=${yataklar[1]!.id}`)
  // Chosen before the detour to the new customer's form; the period checked at the end shows that
  // it outlived the detour.
  await dugme('Haftalık').click()
  await u.page.getByRole('group', { name: 'Müşteri' }).getByRole('button').click()
  await u.page.getByRole('textbox', { name: 'Ara' }).fill('Zeynep Yepyeni')
  await dugme('Yeni Müşteri').click()
  await u.page.getByRole('textbox', { name: 'Ad', exact: true }).fill('Zeynep')
  await u.page.getByRole('textbox', { name: 'Soyad', exact: true }).fill('Yepyeni')
  // Who cannot be asked about is not said to stay here already.
  u.sunucu.denetim.ariza({ tur: 'kopuk', yol: '/GetGirisFormSecenekleri' })
  // The customer is saved although the list of choices cannot be fetched, so both messages have to
  // appear: the success and the lost connection.
  await dugme('Kaydet').click()
  await u.yazi('Cari hesap kaydedildi.').waitFor()
  await u.yazi('API’ye bağlanılamadı.').waitFor()
  u.sunucu.denetim.arizalariKaldir()
  await dugme('Onayla').click()
  await dugme('Onayla').click()
  await u.page.getByRole('group', { name: 'Müşteri' }).getByText('Zeynep Yepyeni', { exact: true }).waitFor()
  await dugme('Onayla').click()
  await u.yazi('Giriş kaydedildi.').waitFor()
  const hesap = dunya().hesaplar.find(({ soyad }) => soyad === 'Yepyeni')!
  expect(konaklamalari(hesap)[0]).toMatchObject({ periyot: OdemePeriyodu.Haftalik })
  expect(yeri(konaklamalari(hesap)[0]!).yatak).toBe(yataklar[1])
})

test('who may not add a new guest is told to have it done, and then finds them', async () => {
  const { oda, yataklar } = bosOda()
  // The page's clock has to be replaced before the page opens, or its timers could not be moved
  // forward later.
  await u.page.clock.install()
  const [resepsiyonist] = u.sunucu.merkez.kullanicilar
  // The hidden menus are all codes but `YeniGiris`: this user can open the check-in, but not the
  // form for a new customer.
  resepsiyonist!.gizliMenuler = MenuEnum.kodlar.filter((menu) => menu !== MenuEnum.YeniGiris)
  await u.ac(`/yeni-giris?oda=${oda.id}&yatak=${yataklar[0]!.id}`)
  const sec = u.page.getByRole('group', { name: 'Müşteri' }).getByRole('button')
  await sec.click()
  await u.page.getByRole('textbox', { name: 'Ara' }).fill('Zeynep Yepyeni')
  await u.yazi('yetkisi olan birinden eklemesini isteyin.').waitFor()
  expect(await dugme('Yeni Müşteri').count()).toBe(0)
  await u.page.keyboard.press('Escape')

  const [ornek] = bosMusteriler() as [Hesap]
  // A copy of a free customer supplies the remaining fields. It goes straight into the world under
  // its own id, as if somebody else had added it.
  const yeni = { ...ornek, id: dunya().yeniId(), ad: 'Zeynep', soyad: 'Yepyeni' }
  dunya().hesaplar.push(yeni)
  // Twenty seconds pass on the page's clock without a real wait. The picker must then find
  // somebody who did not exist when it was first searched.
  await u.page.clock.fastForward(20_000)
  await musteriSec(yeni)
  await dugme('Onayla').click()
  await u.yazi('Giriş kaydedildi.').waitFor()
  expect(konaklamalari(yeni)).toHaveLength(1)
})

test('the guest under the finger is chosen, whoever is checked in elsewhere by then', async () => {
  // Without animations the rows stand still between being measured and being clicked.
  await u.page.emulateMedia({ reducedMotion: 'reduce' })
  await u.page.clock.install()
  await u.ac('/yeni-giris')
  await dugme('Onayla').waitFor()
  await u.page.clock.fastForward(20_000)
  // Holds back the answer to the next request for the choices until `yanitla` is called, so the
  // picker opens with the list it already has.
  const yanitla = await u.beklet('/Konaklama/GetGirisFormSecenekleri')
  const alan = u.page.getByRole('group', { name: 'Müşteri' })
  await alan.getByRole('button').click()
  const satirlar = u.page.getByRole('dialog').getByRole('button')
  const [ilk, ikinci] = await satirlar.allTextContents()
  // The place is remembered as coordinates. A click through the locator would follow the row
  // wherever it moved and prove nothing.
  const yer = (await satirlar.nth(1).boundingBox())!
  // The first customer on the list gets a stay elsewhere. Were their row removed when the answer
  // arrives, the others would move up and a third name would lie under the finger.
  yerlestir(bosMusteriler().find((hesap) => gorunenAd(hesap) === ilk)!, bosOda().yataklar[0]!)
  yanitla()
  // The row has to stay where it is, disabled. Only after that has the new answer been taken in,
  // and the click means something.
  await expect.poll(() => satirlar.first().isDisabled()).toBe(true)
  await u.page.mouse.click(yer.x + 20, yer.y + 20)
  await alan.getByText(ikinci!, { exact: true }).waitFor()
})

test('a lost answer is settled by trying again, even in another session, and the guest is checked in once', async () => {
  const { oda, yataklar } = bosOda()
  const [hesap] = bosMusteriler() as [Hesap]
  await u.ac(`/yeni-giris?oda=${oda.id}&yatak=${yataklar[0]?.id}`)
  await musteriSec(hesap)
  // The browser itself may repeat a request on a fresh connection, so every answer is lost.
  u.sunucu.denetim.ariza({ tur: 'kopuk', yol: '/Konaklama/Giris', islendiktenSonra: true })
  await dugme('Onayla').click()
  await u.page.getByText('Kaydedilmiş olabilir. Tekrar Dene aynı işlemi gönderir').waitFor()

  // The form cannot be left by accident.
  await u.page.goBack()
  await u.page.getByText('Kaydedilmiş olabilir; konaklama listesinden kontrol edin.').waitFor()
  await dugme('Kal').click()
  // The faults go before the session ends, so the next attempt fails on the session alone.
  u.sunucu.denetim.arizalariKaldir()
  u.oturumuBitir()
  await dugme('Tekrar Dene').click()
  await u.yenidenGir()
  await u.page.getByText('Oturumunuz kayıt sürerken sona erdi. Kaydedilmiş olabilir.').waitFor()
  await dugme('Tekrar Dene').click()
  await u.page.waitForURL('**/konaklamalar/musteri/**')
  // One press of "Onayla" and two of "Tekrar Dene" must add up to a single running stay, since the
  // first was already carried out on the server.
  expect(konaklamalari(hesap)).toHaveLength(1)
})

test('checks a guest out and pays back what was on show', async () => {
  // A balance of zero with the next payment more than 15 days away means that the guest has paid
  // ahead, so leaving now gives a refund.
  const konaklama = dunya()
    .aktifler()
    .find(
      ({ hesap, sonrakiOdeme }) =>
        dunya().defter.hesap(hesap).bakiye === 0 && bugun().until(sonrakiOdeme).days > 15,
    )!
  const hesaplar = await u.beklet('/CariBelge/GetFormSecenekleri')
  await u.ac(`/konaklama-islem/${konaklama.id}/cikis`)
  const iade = u.page.getByText('Ödeme İadesi', { exact: true }).locator('..').filter({ hasText: '₺' })
  // The row's text holds label and amount together: "Ödeme İadesi450,00 ₺" becomes "450,00 ₺",
  // which can be compared with the formatted receipt below.
  const tutar = (await iade.textContent())?.replace('Ödeme İadesi', '')
  // Nothing can be done as long as it is not known where the money comes from.
  expect(await dugme('Çıkışı Tamamla').isDisabled()).toBe(true)
  hesaplar()
  // The first press is meant to be turned down: a refund needs explicit approval before the
  // check-out goes through.
  await dugme('Çıkışı Tamamla').click()
  await u.page.getByText('İadeyi onaylayın.').first().waitFor()
  await u.page.getByText('İadeyi onaylıyorum').click()
  await dugme('Kredi Kartı').click()
  await dugme('Çıkışı Tamamla').click()
  await u.page.getByText('Çıkış kaydedildi.').waitFor()

  const makbuz = dunya().makbuzlar.at(-1)!
  expect(makbuz.hesap).toBe(konaklama.hesap)
  expect(Bicim.para(new Para(makbuz.kalemler[0]?.tutar ?? 0))).toBe(tutar)
  expect(aktifMi(konaklama)).toBe(false)
  await dugme('Konaklamaya Dön').click()
  await u.page.waitForURL(`**/konaklamalar/musteri/${konaklama.hesap.id}?konaklama=${konaklama.id}`)
})

test('a check-out that a colleague was faster with says so once, and leads to the card', async () => {
  // Without a refund no approval is asked for, so the press below meets nothing but the
  // colleague's check-out.
  const konaklama = dunya()
    .aktifler()
    .find(
      ({ id: konaklamaId }) => cikis.apiKonaklamaGetCikisFormGet({ konaklamaId }, cagri()).iadeTutari === 0,
    )!
  await u.ac(`/konaklama-islem/${konaklama.id}/cikis`)
  await u.page.getByLabel('Notlar').fill('Anahtar bıraktı')
  // The colleague's check-out is written onto the record itself after the form was loaded and a
  // note typed, so the page still believes the guest is here.
  konaklama.cikis = bugun()
  dunya().degisti(konaklama)
  await dugme('Çıkışı Tamamla').click()
  const ayrilmis = u.page.getByText(`${gorunenAd(konaklama.hesap)} ayrılmış, çıkışı yapılmış.`)
  await ayrilmis.waitFor()
  expect(await dugme('Tekrar Dene').count()).toBe(0)
  // Nothing is left to be asked about on the way back.
  await dugme('Geri').click()
  await u.page.waitForURL('**/konaklamalar')
  await u.page.goto(`/konaklama-islem/${konaklama.id}/cikis`)
  await ayrilmis.waitFor()
  await dugme('Konaklamaya Dön').click()
  await u.page.waitForURL(`**/konaklamalar/musteri/${konaklama.hesap.id}?konaklama=${konaklama.id}`)
})

/**
 * Asks the check-out form's own operation, so the figure follows the world: the same call gives
 * less once `tahsilEt` has written a receipt.
 */
const borcu = (konaklamaId: string) =>
  Para.dtodan(cikis.apiKonaklamaGetCikisFormGet({ konaklamaId }, cagri()).kalanBorc)

test('a guest who has paid at another desk is not asked for the money again on leaving', async () => {
  const { id, hesap } = dunya()
    .aktifler()
    .find((konaklama) => borcu(konaklama.id).kurus > 0)!
  await u.ac(`/konaklama-islem/${id}/cikis`)
  await dugme('Tahsilat Al').waitFor()
  // Pays the whole debt while the page still shows it. The amount is worked out before the receipt
  // is written.
  tahsilEt(hesap, { belge: dunya().defter.hesap(hesap).acikBelgeler[0], tutar: borcu(id).kurus })
  await dugme('Tahsilat Al').click()
  await u.page.getByText('Müşterinin borcu kapanmış; tahsilat gerekmiyor.').waitFor()
  await dugme('Tahsilat Al').waitFor({ state: 'detached' })
  // The address has not changed: the press did not lead on to the collection form.
  expect(u.yol()).toBe(`/konaklama-islem/${id}/cikis`)
})

test('a guest who has paid a part of it since their card was opened is asked for the rest', async () => {
  const { defter } = dunya()
  const { id, hesap } = dunya()
    .aktifler()
    .find((konaklama) => {
      // The debt must exceed what is open on the first document. With 300 and 200 open, paying the
      // first leaves 200 to ask for; with a single document nothing would be left.
      const [ilk] = defter.hesap(konaklama.hesap).acikBelgeler
      return ilk && borcu(konaklama.id).kurus > defter.kalan(ilk)
    })!
  await u.ac(`/konaklamalar/musteri/${hesap.id}?konaklama=${id}`)
  await dugme('Konaklama işlemleri').click()
  await dugme('Çıkış Yap').click()
  // The search is confined to this page, so a button of the same name elsewhere in the document
  // cannot match.
  const cikisSayfasi = u.page.getByRole('main', { name: 'Çıkış Yap' })
  await cikisSayfasi.getByText('Müşteri borçlu ayrılacak.').waitFor()
  const belge = defter.hesap(hesap).acikBelgeler[0]!
  tahsilEt(hesap, { belge, tutar: defter.kalan(belge) })
  await cikisSayfasi.getByRole('button', { name: 'Tahsilat Al' }).click()
  const tutar = u.page.getByLabel('Tahsil Edilecek Tutar')
  // `borcu` is read again after the payment, so the field must hold the remainder and not the debt
  // the card was opened with.
  expect(await tutar.inputValue()).toBe(Bicim.paraGirdisi(borcu(id)))
})

test('a bed that was just taken is refused, and another one chosen', async () => {
  const { oda, yataklar } = bosOda(2)
  const [kapilan, kalan] = yataklar as [Yatak, Yatak]
  const konaklama = dunya().aktifler()[0]!
  await u.ac(`/konaklama-islem/${konaklama.id}/oda-degistir`)
  await u.page.getByRole('group', { name: 'Yeni Oda' }).getByRole('button').click()
  await u.page
    .getByRole('dialog')
    .getByRole('button', { name: new RegExp(`Oda ${oda.no}\\b`) })
    .click()
  await dugme(`Yatak ${kapilan.no}`).click()
  // Taken after it was chosen in the form, so only the server can notice on "Onayla".
  yerlestir(bosMusteriler()[0]!, kapilan)
  await dugme('Onayla').click()
  await u.page.getByText(/dolu\. Başka bir yer seçin\./).waitFor()
  await dugme('Formu yenile').click()
  await expect.poll(() => dugme(`Yatak ${kapilan.no}`).isDisabled()).toBe(true)
  // After the refresh the lost bed is no longer chosen, so confirming asks for a bed instead of
  // sending the old one again.
  await dugme('Onayla').click()
  await u.page.getByText('Yatak seçin.').first().waitFor()
  await dugme(`Yatak ${kalan.no}`).click()
  await dugme('Onayla').click()
  await u.page.getByText('Oda değiştirildi.').waitFor()
  expect(yeri(konaklama).yatak).toBe(kalan)
})

test('a check-in into a bed that was just taken says so and offers what is left', async () => {
  const { oda, yataklar } = bosOda(2)
  const [kapilan, kalan] = yataklar as [Yatak, Yatak]
  const [hesap, baskasi] = bosMusteriler() as [Hesap, Hesap]
  await u.ac(`/yeni-giris?oda=${oda.id}&yatak=${kapilan.id}`)
  await musteriSec(hesap)
  await u.page.getByText('Kira Önizleme').waitFor()
  yerlestir(baskasi, kapilan)
  await dugme('Onayla').click()
  // Unlike in the room change, nothing has to be pressed here: the form marks the lost bed by
  // itself after the refusal.
  await expect.poll(() => dugme(`Yatak ${kapilan.no}`).isDisabled()).toBe(true)
  await u.page.getByText(/dolu\. Başka bir yer seçin\./).waitFor()
  await dugme(`Yatak ${kalan.no}`).click()
  await dugme('Onayla').click()
  await u.page.waitForURL('**/konaklamalar/musteri/**')
  expect(yeri(konaklamalari(hesap)[0]!).yatak).toBe(kalan)
})

test('cancels a stay after showing what that undoes, also what has come since', async () => {
  const { oda, yataklar } = bosOda()
  // Starting from a zero balance makes the last check meaningful: rent and receipt must both be
  // undone to get back there.
  const hesap = bosMusteriler().find((aday) => dunya().defter.hesap(aday).bakiye === 0)!
  const id = yerlestir(hesap, yataklar[0]!)
  const kira = Bicim.para(new Para(yataklar[0]?.fiyat.aylik ?? 0))
  await u.ac(`/konaklamalar/musteri/${hesap.id}?konaklama=${id}`)
  await dugme('Konaklama işlemleri').click()
  await dugme('İptal Et').click()
  await u.page.getByText(`1 kira dönemi · toplam ${kira} · ödenen 0,00 ₺`).waitFor()
  await dugme('Konaklamayı İptal Et').click()
  await u.page.getByText('İptal nedeni zorunludur.').waitFor()
  await u.page.getByLabel('İptal Nedeni').fill('Yanlış müşteri')
  const belge = dunya().belgeler.find(({ konaklama }) => konaklama?.id === id)
  // Written after the summary was shown. 770,00 goes to the rent of this stay and 7,00 to no
  // document, so the receipt covers more than the stay being cancelled.
  const makbuz = tahsilEt(hesap, { belge, tutar: 770_00 }, { tutar: 7_00 })
  await dugme('Konaklamayı İptal Et').click()
  await u.page.getByText('Kayıt bu arada değişti.').waitFor()
  await u.page.getByText(`${makbuz.belgeNo} (777,00 ₺) başka borçları da kapatıyor.`).waitFor()
  // The refused press must not have cancelled the receipt; that takes the consent given next.
  expect(makbuz.iptal).toBeUndefined()
  await u.page.getByText('Bağlı tahsilatları da iptal et').click()
  await dugme('Konaklamayı İptal Et').click()
  await u.page.getByText('Konaklama iptal edildi.').waitFor()
  await dugme('Konaklama işlemleri').waitFor({ state: 'detached' })
  expect(konaklamalari(hesap)).toEqual([])
  expect(bosYataklar(dunya(), oda)).toContain(yataklar[0])
  expect(dunya().defter.hesap(hesap).bakiye).toBe(0)
})
