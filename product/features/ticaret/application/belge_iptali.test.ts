/*
 * Sends cancellations of sales and purchases through the shared cancelling routine to a fake
 * server, then checks the message that comes back and the requests that went out. Each case lays
 * its own fields over one paid document with a cancelled receipt and a refund still in force.
 * Where the list of expected requests is empty, the refusal has to come from the checks made
 * before sending.
 */
import { expect, test } from 'vitest'
import { Basarili } from '#common/core/errors/sonuc.ts'
import { iptalEt } from '#common/core/kayit/iptal.ts'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { alim } from '#product/features/alimlar/application/alim.ts'
import { satis } from '#product/features/satis/application/satis.ts'
import type { BagliMakbuz, TicariBelge } from '../model/ticari_belge.ts'
import { belgeIptali } from './belge_iptali.ts'
import type { TicaretTuru } from './ticaret_turu.ts'

const sifir = Para.sifir
const tutarlar = { araTutar: sifir, kalemler: [], tutar: sifir, kalan: sifir }
const makbuz = (id: string, alanlar: Partial<BagliMakbuz>): BagliMakbuz => ({
  id,
  damga: `d-${id}`,
  iade: false,
  tutar: sifir,
  iptal: false,
  kilitli: false,
  baskaKalemVar: false,
  ...alanlar,
})
/**
 * One kuruş paid is enough to count as paid. Of the receipts m1 is cancelled and drops out, so m2
 * alone makes this a sale with a refund.
 */
const belge: TicariBelge = {
  ...tutarlar,
  id: 'b1',
  damga: 'd1',
  gelen: { id: 'b1' },
  odenen: new Para(1),
  iptal: false,
  satirlar: [],
  makbuzlar: [makbuz('m1', { iptal: true }), makbuz('m2', { iade: true })],
}
/**
 * The server's own refusal comes first, and the hint from hataEki follows it.
 */
const iadeli = 'Olmaz. Önce iadeyi ve tahsilatı ayrı ayrı iptal edin, sonra satışı.'

test.each<[string, TicaretTuru, Partial<TicariBelge>, string, string[]]>([
  ['a sale with a refund', satis, {}, iadeli, ['CancelWithPayments']],
  [
    'a sale whose receipts are cancelled',
    satis,
    { makbuzlar: [makbuz('m1', { iptal: true })] },
    'Olmaz.',
    ['Cancel'],
  ],
  ['a paid purchase', alim, {}, 'Tediyesi olan belge iptal edilemez; önce tediyeyi iptal edin.', []],
  ['an unpaid purchase', alim, { odenen: sifir, makbuzlar: [] }, 'Olmaz.', ['Cancel']],
  ['a cancelled sale', satis, { iptal: true }, 'Bu belge iptal edilemez.', []],
])('a cancellation of %s is refused with the way out', async (_, tur, alanlar, mesaj, istekler) => {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  const yol = tur === satis ? '/api/SatisBelge/' : '/api/AlisBelge/'
  for (const islem of ['Cancel', 'CancelWithPayments']) sunucu.cevapla(yol + islem, ret(400, 1, ['Olmaz.']))
  const gorulen = { ...belge, ...alanlar }
  // Reading is replaced so that the checks get the case's document as it stands, not one
  // translated from a server answer.
  const iptal = { ...belgeIptali(container, tur, 'b1'), oku: async () => new Basarili(gorulen) }
  sunucu.cevapla(`${yol}GetById`, zarf({ iptalMi: false }))
  expect(await iptalEt(container, iptal, 'Yanlış', { gorulen })).toMatchObject({ hata: mesaj })
  // Both cancelling paths contain this word; reads through GetById do not count.
  const gidenler = sunucu.istekler.filter((istek) => istek.yol.includes('Cancel'))
  expect(gidenler.map((istek) => istek.yol)).toEqual(istekler.map((islem) => yol + islem))
  // Only what still counts is cancelled with it.
  if (mesaj === iadeli) expect(gidenler[0]?.govde).toMatchObject({ makbuzlar: [{ id: 'm2', damga: 'd-m2' }] })
})
