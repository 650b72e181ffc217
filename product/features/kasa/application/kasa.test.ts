/*
 * Runs the cash desk from repository to receipt save and cancellation against a fake server, and
 * checks the values read, the bodies sent and the state reached. Each test gets a signed-in
 * container from `ortam` and then lays down answers by path. Several answers for one path are used
 * up in order, and a single one serves repeated calls.
 */
import { expect, test } from 'vitest'
import { Basarili, deger } from '#common/core/errors/sonuc.ts'
import { iptalEt } from '#common/core/kayit/iptal.ts'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami, denemeOturumu } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { veriSurumuProvider } from '#common/core/veri/veri_surumu.ts'
import { CariBelgeTip } from '#product/api/model/ortak.ts'
import type { CariBelge } from '../model/belge.ts'
import type { MakbuzIstegi } from '../model/makbuz_istegi.ts'
import { kasaRepositoryProvider } from './kasa_provider.ts'
import { makbuzIptali } from './makbuz_iptali.ts'
import { makbuzKayitProvider } from './makbuz_kaydi.ts'

/**
 * The role matters only to cancellations: the default one is refused there, so the tests that
 * expect a cancellation to go out ask for "Mudur".
 */
async function ortam(rol = 'Resepsiyonist') {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc(denemeOturumu({ roller: [rol] }))
  return { container, sunucu, depo: container.read(kasaRepositoryProvider) }
}

test('debts say what they are for and never fall below zero', async () => {
  const { sunucu, depo } = await ortam()
  const satirlar = [
    { id: 'b1', kalan: 500, kaynakBelge: { id: 'd1', islem: 3, belgeNo: 'K-1' } },
    { id: 'b2', kalan: -5, kaynakBelge: { islem: 1 } },
    { id: 'b3' },
  ]
  // The second, empty envelope is for the second call below, which must give an empty list and not
  // a failure.
  sunucu.cevapla('/api/CariBelge/GetAcikBorclar', zarf({ satirlar, belgeDisiBakiye: -12.5 }), zarf())
  // The row without a source document falls back to "Belge", and its missing amount counts as
  // zero, like the negative one above it.
  expect(deger(await depo.acikBorclar('m1'))).toMatchObject({
    satirlar: [
      { turEtiketi: 'Kira', kaynakBelgeId: 'd1', belgeNo: 'K-1', kalan: new Para(50000) },
      { turEtiketi: 'Satış', kalan: Para.sifir },
      { turEtiketi: 'Belge', kalan: Para.sifir },
    ],
    belgeDisiBakiye: Para.sifir,
  })
  expect(deger(await depo.acikBorclar('m1')).satirlar).toEqual([])
})

test('only purchases with something left to pay are offered, or the one that was asked for', async () => {
  const { sunucu, depo } = await ortam()
  // The amounts sit on the border: 0.01 is a single kuruş and still counts as open, 0 does not.
  // The blank invoice number of the third must not leave a bare "Fatura" behind.
  const alimlar = [
    { id: 'a1', kalan: 0.01, saticiBelgeNo: 'F-9', aciklama: 'Havlu' },
    { id: 'a2', kalan: 0 },
    { id: 'a3', kalan: 20, saticiBelgeNo: '  ' },
  ]
  sunucu.cevapla('/api/Kasa/GetAcikAlisBelgeleri', zarf(alimlar))
  const { satirlar } = deger(await depo.acikAlimlar('s1'))
  expect(satirlar.map(({ id, aciklama }) => [id, aciklama])).toEqual([
    ['a1', 'Fatura F-9 · Havlu'],
    ['a3', ''],
  ])
  expect(deger(await depo.acikAlimlar('s1', 'a3')).satirlar).toHaveLength(1)
  // Asking for a purchase by id does not bring it back once it is paid; both conditions have to
  // hold.
  expect(deger(await depo.acikAlimlar('s1', 'a2')).satirlar).toEqual([])
})

test('a transfer has a direction in the book of one account, and none in that of all', async () => {
  const { sunucu, depo } = await ortam()
  // A transfer has no direction by its kind, so `ba` and the owning account have to decide. Here
  // "kasa" owns the row.
  const virman = { id: 'v', belgeTuru: 3, ba: 1, cariHesapId: 'kasa' }
  // The side of the cash desk, as some servers put it.
  const tahsilat = { id: 't', belgeTuru: 1, ba: 0, cariHesapId: 'ayse' }
  sunucu.cevapla('/api/Kasa/GetDefter', zarf({ satirlar: [virman, tahsilat], totalRecords: 2 }))
  const yonler = async (hesapId?: string) => {
    const { liste } = deger(
      await depo.defter({ gun: Temporal.PlainDateTime.from('2026-05-01'), hesapId, arama: '' }),
    )
    return liste.satirlar.map(({ yon }) => yon)
  }
  // The same two rows are read three times. The transfer leaves "kasa" and therefore enters
  // "banka", while the collection stays "giris" whatever account is asked for, because its kind
  // decides before `ba` is looked at.
  expect(await yonler()).toEqual([undefined, 'giris'])
  expect(await yonler('kasa')).toEqual(['cikis', 'giris'])
  expect(await yonler('banka')).toEqual(['giris', 'giris'])
})

/**
 * The items add up to 115 + 5 = 120 kuruş. The second names no source document, and for a cash-out
 * that skips the look at open purchases before saving, so the tests need no answer for that
 * request.
 */
const istek: MakbuzIstegi = {
  tur: 'tediye',
  // Already the second of May in Istanbul.
  tarih: Temporal.Instant.from('2026-05-01T22:30Z'),
  kanal: 'havaleEft',
  cariHesapId: 's1',
  kalemler: [
    { karsiHesapId: 'banka', kaynakBelgeId: 'a1', belge: 'ALI-1', tutar: new Para(1_15) },
    { karsiHesapId: 'kasa', tutar: new Para(5), aciklama: 'Yol' },
  ],
}

test.each([
  ['the same amount', 1.2, undefined],
  ['another amount', 1.21, expect.stringContaining('gönderilenden farklı')],
])('a receipt is sent to the kuruş; one stored with %s says so or not', async (_, tutar, uyari) => {
  const { container, sunucu } = await ortam()
  const yol = '/api/CariBelge/CreateTediye'
  sunucu.cevapla(yol, zarf({ id: 'h1', tutar, islemTip: 8 }))
  const kayit = makbuzKayitProvider('/tediye')
  // The provider disposes of itself when nobody listens; this empty listener keeps its state alive
  // between the calls.
  container.subscribe(kayit, () => {})
  await container.read(kayit.notifier).ilkGonder(istek)
  // The label "ALI-1" is for the screen and does not travel. Amounts leave as decimals, 115 kuruş
  // as 1.15, and the date as the start of the Istanbul day.
  expect(sunucu.gelenler(yol)[0]?.govde).toEqual({
    islemAnahtari: container.read(kayit).anahtar,
    tarih: '2026-05-02T00:00:00.000',
    islemTip: 8,
    cariHesapId: 's1',
    kalemler: [
      { karsiHesapId: 'banka', kaynakBelgeId: 'a1', tutar: 1.15 },
      { karsiHesapId: 'kasa', tutar: 0.05, aciklama: 'Yol' },
    ],
  })
  // A differing amount is only a warning: the save counts as done in both cases, as the receipt
  // does exist.
  expect(container.read(kayit)).toMatchObject({ asama: 'tamam', sonuc: { belgeId: 'h1' } })
  expect(container.read(kayit).uyari).toEqual(uyari)
})

test('a receipt that a colleague has cancelled between two attempts is not passed off as good', async () => {
  const { container, sunucu } = await ortam()
  sunucu.cevapla('/api/CariBelge/CreateTediye', 'yok', zarf({ id: 'h1', tutar: 1.2 }))
  // Read only because the second attempt is a repeat. A first attempt takes the reply to the save
  // as it is and does not fetch the receipt.
  sunucu.cevapla('/api/CariBelge/GetById/h1', zarf({ id: 'h1', iptalMi: true }))
  const kayit = makbuzKayitProvider('/tediye')
  container.subscribe(kayit, () => {})
  await container.read(kayit.notifier).ilkGonder(istek)
  await container.read(kayit.notifier).tekrarDene()
  expect(container.read(kayit)).toMatchObject({
    asama: 'tamam',
    uyari: 'Bu makbuz kaydedildikten sonra iptal edilmiş.',
  })
})

test('a reply that names no receipt leaves the outcome open', async () => {
  const { container, sunucu } = await ortam()
  // There is an amount but no id. The receipt may well have been stored, so the state must be open
  // and not failed, or the user might enter it twice.
  sunucu.cevapla('/api/CariBelge/CreateTediye', zarf({ tutar: 1.2 }))
  const kayit = makbuzKayitProvider('/tediye')
  container.subscribe(kayit, () => {})
  await container.read(kayit.notifier).ilkGonder(istek)
  expect(container.read(kayit)).toMatchObject({
    asama: 'belirsiz',
    hata: expect.stringContaining('Kaydın sonucu okunamadı.'),
  })
})

/**
 * Carries the same stamp as the first reply of the cancellation test below, and is neither
 * cancelled nor locked, so that nothing in it stands in the way.
 */
const makbuz: CariBelge = {
  id: 'm1',
  tur: CariBelgeTip.TahsilatMakbuzu,
  damga: 'd1',
  tutar: Para.sifir,
  iptal: false,
  kilitli: false,
  kalemler: [],
}

test.each([
  ['carried out', true, undefined],
  ['not carried out', false, 'Arıza.'],
])('a cancellation without an answer was %s when the receipt says so', async (_, iptalMi, beklenen) => {
  const { container, sunucu } = await ortam('Mudur')
  sunucu.cevapla('/api/CariBelge/Cancel', ret(503, undefined, ['Arıza.']))
  // The first reply serves the read before the cancellation, the second the read that settles how
  // it ended. The stamp changes to "d2" in both cases, so only `iptalMi` can tell them apart.
  sunucu.cevapla(
    '/api/CariBelge/GetById/m1',
    zarf({ belgeTuru: 1, damga: 'd1' }),
    zarf({ belgeTuru: 1, damga: 'd2', iptalMi }),
  )
  const kalan = await iptalEt(container, makbuzIptali(container, 'm1'), ' Yanlış ', { gorulen: makbuz })
  // When the receipt turns out to be cancelled, the 503 is forgotten; otherwise the server's own
  // message comes through.
  expect(kalan?.hata).toBe(beklenen)
  expect(sunucu.gelenler('/api/CariBelge/Cancel')[0]?.govde).toEqual({
    id: 'm1',
    damga: 'd1',
    neden: 'Yanlış',
  })
  // The data version goes up once in both cases, even when the cancellation was not carried out.
  expect(container.read(veriSurumuProvider)).toBe(1)
})

test.each([
  ['Resepsiyonist', makbuz, 'Bu işlem için yönetici yetkisi gerekir.'],
  ['Mudur', { ...makbuz, kilitli: true }, 'Bu belge iptal edilemez.'],
])('a cancellation by a %s is refused with its reason, and nothing is sent', async (rol, gorulen, hata) => {
  const { container, sunucu } = await ortam(rol)
  // Only the reading is replaced, so the real checks run on the given receipt without a request.
  // The first case fails on the role, the second on the lock.
  const iptal = { ...makbuzIptali(container, 'm1'), oku: async () => new Basarili(gorulen) }
  const kalan = await iptalEt(container, iptal, 'Yanlış', { gorulen })
  expect(kalan?.hata).toBe(hata)
  expect(sunucu.gelenler('/api/CariBelge/Cancel')).toEqual([])
})
