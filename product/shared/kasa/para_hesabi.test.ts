/*
 * Checks which account `etkinHesap` picks, one table row per step of its fallback. In `secenekler`
 * the default bank account `b2` stands behind `b1`, so a result of `b2` can only come from the
 * default and not from the first bank account in the list.
 */
import { expect, test } from 'vitest'
import type { OdemeKanali } from './odeme_kanali.ts'
import { etkinHesap, type ParaHesaplari } from './para_hesabi.ts'

const banka = (id: string) => ({ id, ad: id, banka: true })
const kasa = (id: string) => ({ id, ad: id, banka: false })
const secenekler: ParaHesaplari = {
  hesaplar: [banka('b1'), kasa('k1'), kasa('k2'), banka('b2')],
  varsayilanKasaId: 'k1',
  varsayilanBankaId: 'b2',
}

// The second row also names `b1`, which is on offer, and still expects nothing: a choice that is
// gone ends the search instead of passing to the next one.
test.each<[string, OdemeKanali, ParaHesaplari, (string | undefined)[], string | undefined]>([
  ['the first choice', 'nakit', secenekler, [undefined, 'k2', 'b1'], 'k2'],
  ['none where the first choice is no longer offered', 'nakit', secenekler, ['kapanmis', 'b1'], undefined],
  ['the default of the channel', 'havaleEft', secenekler, [undefined], 'b2'],
  ['the first of its kind', 'nakit', { ...secenekler, varsayilanKasaId: 'kapanmis' }, [], 'k1'],
  ['any', 'nakit', { hesaplar: [banka('b1')] }, [], 'b1'],
  ['none', 'krediKarti', { hesaplar: [] }, ['b1'], undefined],
])('money goes through %s', (_, kanal, hesaplar, secimler, beklenen) => {
  expect(etkinHesap(hesaplar, kanal, ...secimler)).toBe(beklenen)
})
