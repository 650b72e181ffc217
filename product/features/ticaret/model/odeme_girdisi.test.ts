/*
 * Puts each typed amount through odemeIstegi twice: for a sale with one cash desk, and for a
 * purchase with no account at all.
 */
import { expect, test } from 'vitest'
import { Para } from '#common/core/para/para.ts'
import { alimTanimi } from '#product/features/alimlar/model/alim_tanimi.ts'
import { satisTanimi } from '#product/features/satis/model/satis_tanimi.ts'
import { odemeIstegi } from './odeme_girdisi.ts'

const kasa = { id: 'k1', ad: 'Kasa', banka: false }

// Totals are in kuruş, so 99_99 is 99,99 lira. 100,00 is one kuruş too much for it, yet passes
// against 100_00; undefined settles the whole total.
test.each([
  ['100,00', { alan: 'tutar', mesaj: 'Tahsilat tutarı genel toplamı aşamaz.' }, 99_99],
  ['100,00', { karsiHesapId: 'k1', kanal: 'nakit', tutar: new Para(100_00), aciklama: undefined }, 100_00],
  [undefined, { karsiHesapId: 'k1', kanal: 'nakit', tutar: new Para(99_99), aciklama: undefined }, 99_99],
  ['', { alan: 'tutar', mesaj: 'Tahsilat tutarını girin.' }, 100_00],
  ['1,234', { alan: 'tutar', mesaj: 'Tahsilat tutarını girin.' }, 100_00],
  ['0', { alan: 'tutar', mesaj: 'Tahsilat tutarı sıfırdan büyük olmalıdır.' }, 0],
])('%j taken for a new sale', (tutar, beklenen, toplam) => {
  const girdi = { kanal: 'nakit', tutar, aciklama: ' ' } as const
  const odeme = odemeIstegi(satisTanimi, girdi, { hesaplar: [kasa] }, new Para(toplam))
  expect(odeme).toEqual(beklenen)
  // The account is checked before the amount, so this error comes even for unreadable amounts.
  expect(odemeIstegi(alimTanimi, girdi, { hesaplar: [] }, new Para(toplam))).toEqual({
    alan: 'hesap',
    mesaj: 'Kasa/banka seçin.',
  })
})
