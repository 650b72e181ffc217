/*
 * Checks how odemeHesabi turns a typed form and the open debts into lines, a total, messages and
 * what is sent. The cases type through toplamYaz or satirTutariYaz, put the fields they return
 * into a new OdemeFormu and compute the result from that. Some compute against other debts than
 * those typed against, because debts can change while a form is open. Fixed examples come first;
 * the last test holds the same rules against random runs of typing and outside changes.
 */
import { expect, test } from 'vitest'
import { Bicim } from '#common/core/l10n/bicim.ts'
import { simdi } from '#common/core/model/tarih_saat.ts'
import { Para } from '#common/core/para/para.ts'
import { zar } from '#common/core/test/zar.ts'
import { makbuzDto } from '../data/makbuz_cevirileri.ts'
import type { AcikBorclar } from './acik_borc.ts'
import { kalanToplam, OdemeFormu, satirTutariYaz, toplamYaz } from './odeme_formu.ts'
import { odemeHesabi } from './odeme_hesabi.ts'
import { alimTediyeTanimi, tahsilatTanimi } from './odeme_tanimi.ts'

const secenekler = { hesaplar: [{ id: 'kasa', ad: 'Kasa', banka: false }] }

/**
 * Amounts are in kuruş, so 100_00 is 100,00. Ids follow the position, which lets two calls
 * describe the same debts before and after a change.
 */
function borclar(kurus: readonly number[], devir = 0): AcikBorclar {
  return {
    satirlar: kurus.map((kalan, i) => ({
      id: `b${i}`,
      kaynakBelgeId: `belge${i}`,
      turEtiketi: 'Kira',
      kalan: new Para(kalan),
    })),
    belgeDisiBakiye: new Para(devir),
    alacak: Para.sifir,
  }
}

const iki = borclar([100_00, 50_00])
const devirli = borclar([100_00, 50_00], 30_00)
const asim = 'Tahsilat tutarı kalan tutarı aşamaz.'

// The balance outside documents is paid last but shown first: 170 over 100, 50 and an outside 30
// pays 100, 50 and then 20, and the lines read 20,00, 100,00, 50,00. A total that is one kuruş too
// large still fills every line and fails only as a total.
test.each<[string, AcikBorclar, string[], string | undefined]>([
  ['', devirli, ['', '', ''], 'En az bir ödeme kalemi ekleyin.'],
  ['120', iki, ['100,00', '20,00'], undefined],
  ['150,00', iki, ['100,00', '50,00'], undefined],
  ['150,01', iki, ['100,00', '50,00'], asim],
  ['170', devirli, ['20,00', '100,00', '50,00'], undefined],
  ['180,01', devirli, ['30,00', '100,00', '50,00'], asim],
  ['60', borclar([0, 50_00, 0, 20_00]), ['', '50,00', '', '10,00'], undefined],
])('a total of %j is spread over the debts in their order', (metin, acik, beklenen, hata) => {
  const hesap = odemeHesabi(
    new OdemeFormu(toplamYaz(new OdemeFormu(), acik, metin)),
    tahsilatTanimi,
    acik,
    secenekler,
  )
  expect(hesap.satirlar.map((satir) => satir.metin)).toEqual(beklenen)
  expect(hesap.hata).toBe(hata)
  expect(hesap.toplamMetni).toBe(metin)
})

test.each([
  ['more than is open', '100,01', tahsilatTanimi, 'Tutar, belgenin kalan tutarını aşamaz.'],
  ['more than was bought', '100,01', alimTediyeTanimi, 'Tediye tutarı alımın kalan tutarını aşamaz.'],
  ['no amount', '12,345', tahsilatTanimi, 'Tutar girin.'],
])('a line with %s says so and keeps the form from being saved', (_, metin, tanim, beklenen) => {
  // Only b0 gets a text. The empty field of b1 counts as zero, not as a missing amount, so that
  // line has no error.
  const form = new OdemeFormu(satirTutariYaz(new OdemeFormu(), iki, 'b0', metin))
  const { satirlar, hata } = odemeHesabi(form, tanim, iki, secenekler)
  expect(satirlar.map((satir) => satir.hata?.mesaj)).toEqual([beklenen, undefined])
  expect(hata).toBe('Satırlardaki hataları düzeltin.')
})

test('a line without any money account cannot be saved', () => {
  const form = new OdemeFormu(toplamYaz(new OdemeFormu(), iki, '1'))
  const { satirlar, hata } = odemeHesabi(form, tahsilatTanimi, iki, { hesaplar: [] })
  expect(satirlar[0]?.hata).toEqual({ alan: 'hesap', mesaj: 'Kasa/banka seçin.' })
  expect(hata).toBeDefined()
})

test('a total that cannot be read leaves the lines as they were', () => {
  const once = new OdemeFormu(toplamYaz(new OdemeFormu(), iki, '12,34'))
  // For a text it cannot read, toplamYaz returns nothing but that text, so the amounts spread from
  // 12,34 survive the merge.
  const form = new OdemeFormu({ ...once, ...toplamYaz(once, iki, '12,345') })
  const { satirlar, toplamHatasi, hata } = odemeHesabi(form, tahsilatTanimi, iki, secenekler)
  expect(satirlar[0]?.metin).toBe('12,34')
  expect([toplamHatasi, hata]).toEqual(['Tutar girin.', 'Tutar girin.'])
})

// Before the change, 120 was spread as 100,00 and 20,00. Once b0 is gone the open lines add up to
// 20,00, which replaces the typed text; in the other cases they still add up to 120, so the text
// stays as typed.
test.each<[string, AcikBorclar, string, string[], string | undefined]>([
  ['is gone', borclar([0, 50_00]), '20,00', ['20,00'], undefined],
  [
    'is smaller than its amount',
    borclar([99_99, 50_00]),
    '120',
    ['100,00', '20,00'],
    'Satırlardaki hataları düzeltin.',
  ],
  ['has grown', borclar([300_00, 50_00]), '120', ['100,00', '20,00'], undefined],
  ['has company', borclar([100_00, 50_00, 10_00], 10_00), '120', ['', '100,00', '20,00', ''], undefined],
])('when a debt %s, the other amounts stay with theirs', (_, sonra, toplamMetni, beklenen, hata) => {
  // A debt with nothing left is taken out altogether, as if it had been settled elsewhere.
  const acik = { ...sonra, satirlar: sonra.satirlar.filter(({ kalan }) => kalan.kurus > 0) }
  const form = new OdemeFormu(toplamYaz(new OdemeFormu(), iki, '120'))
  const hesap = odemeHesabi(form, tahsilatTanimi, acik, secenekler)
  expect(hesap.satirlar.map(({ metin }) => metin)).toEqual(beklenen)
  expect(hesap).toMatchObject({ toplamMetni, hata })
})

test('amounts whose debts are gone are named, also while others are typed, and never come back', () => {
  const adli = { ...iki, satirlar: iki.satirlar.map((borc) => ({ ...borc, belgeNo: borc.id.toUpperCase() })) }
  const ikincisi = { ...adli, satirlar: adli.satirlar.slice(1) }
  const dusenler = 'B0 artık açık değil; 100,00 ₺ formdan çıkarıldı.'
  let form = new OdemeFormu(toplamYaz(new OdemeFormu(), adli, '100'))
  const hesap = (acik: AcikBorclar) => odemeHesabi(form, tahsilatTanimi, acik, secenekler)
  expect(hesap(ikincisi)).toMatchObject({
    dusenler,
    toplamMetni: '',
    hata: 'En az bir ödeme kalemi ekleyin.',
  })
  // Typing into b1 moves the 100,00 of b0 from tutarlar to dusenler. It is still named while b0 is
  // closed, but when b0 opens again its field is empty and the total stays 5,00.
  form = new OdemeFormu({ ...form, ...satirTutariYaz(form, ikincisi, 'b1', '5') })
  expect(hesap(ikincisi)).toMatchObject({ dusenler, toplamMetni: '5,00', hata: undefined })
  expect(hesap(adli)).toMatchObject({ dusenler: undefined, toplamMetni: '5,00' })
})

test('whatever is typed and whatever happens to the debts, an amount changes only by typing, and what is shown is sent', () => {
  let kaydedilir = 0
  for (let tohum = 1; tohum <= 3000; tohum += 1) {
    const at = zar(tohum)
    const kurus = () => at(at(2) ? 300_00 : 3_000_000_00)
    let acik = borclar(Array.from({ length: at(7) }, kurus), at(2) ? kurus() : 0)
    let form = new OdemeFormu()
    // Reads form and acik at the time of the call, so it follows every reassignment below.
    const hesapla = () => odemeHesabi(form, tahsilatTanimi, acik, secenekler)
    const metinler = () => new Map(hesapla().satirlar.map(({ borc, metin }) => [borc.id, metin]))
    /** What the user saw after typing last. */
    let gorulen = metinler()
    // The same amount in three spellings; the last is a plain number with a decimal point, so 1250
    // kuruş becomes 12.5.
    const yaz = (tutar: Para) => [Bicim.paraGirdisi(tutar), Bicim.para(tutar), `${tutar.kurus / 100}`][at(3)]!
    /** Somebody else settles a debt or a part of it, adds to one, or writes a new one. */
    const baskaKasa = () => {
      // The index may be one past the end: then no debt is chosen, and a new one is written unless
      // its amount comes out as zero.
      const secilen = acik.satirlar[at(acik.satirlar.length + 1)]
      const kalan = new Para([0, secilen ? at(secilen.kalan.kurus + 1) : 0, kurus()][at(3)]!)
      const digerleri = acik.satirlar.filter((borc) => borc !== secilen)
      const borc = { ...(secilen ?? { id: `yeni${at(1e6)}`, turEtiketi: 'Kira' }), kalan }
      // A changed debt goes to the end of the list, so amounts kept by position instead of by id
      // would show up as wrong.
      acik = {
        ...acik,
        satirlar: kalan.kurus === 0 ? digerleri : [...digerleri, borc],
        belgeDisiBakiye: at(4) ? acik.belgeDisiBakiye : new Para(at(2) ? kurus() : 0),
      }
    }
    // The limit is drawn again before each round, which gives at least one round and at most six.
    for (let adim = 0; adim <= at(6); adim += 1) {
      // Chosen before the others act, so the debt may be gone when its amount is typed.
      // satirTutariYaz then finds no line with that id and changes no text.
      const secilen = acik.satirlar[at(acik.satirlar.length + 1)]
      if (at(4) === 0) baskaKasa()
      // The amount can be one kuruş more than what is open, so that refused forms occur too.
      const alanlar =
        at(2) && secilen
          ? satirTutariYaz(form, acik, secilen.id, yaz(new Para(at(secilen.kalan.kurus + 2))))
          : toplamYaz(form, acik, yaz(new Para(at(kalanToplam(acik).kurus + 2))))
      form = new OdemeFormu({ ...form, ...alanlar })
      gorulen = metinler()
    }
    for (let kez = at(3); kez > 0; kez -= 1) baskaKasa()

    // A debt that appeared after the last typing was not seen then, and its field must be empty.
    for (const [id, metin] of metinler()) expect(metin).toBe(gorulen.get(id) ?? '')
    const { satirlar, toplam, toplamMetni, hata, kalemler } = hesapla()
    if (hata) continue
    kaydedilir += 1
    const istek = {
      tur: 'tahsilat',
      tarih: simdi(),
      kanal: form.kanal,
      cariHesapId: 'm1',
      kalemler,
    } as const
    // Passing through JSON leaves what a server would receive. The amounts are fractions there,
    // and 0.29 * 100 falls just short of 29, hence the rounding.
    const giden = JSON.parse(JSON.stringify(makbuzDto(istek, 'a1').kalemler)) as { tutar: number }[]
    const gorunen = satirlar.filter(({ metin }) => metin && Para.metindenAyristir(metin)?.kurus)
    expect(giden.map(({ tutar }) => tutar * 100).map(Math.round)).toEqual(
      gorunen.map(({ metin }) => Para.metindenAyristir(metin)?.kurus),
    )
    expect(gorunen.every(({ tutar, borc }) => tutar.kurus <= borc.kalan.kurus)).toBe(true)
    expect(Para.topla(giden.map(({ tutar }) => Para.sayidan(tutar)))).toEqual(toplam)
    expect(Para.metindenAyristir(toplamMetni)).toEqual(toplam)
  }
  // Forms with an error skip the checks on what is sent, so this makes sure that enough runs got
  // that far.
  expect(kaydedilir).toBeGreaterThan(1000)
})
