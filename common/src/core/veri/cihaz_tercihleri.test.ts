/*
 * Checks the names under which device preferences are stored, and that a failing store goes
 * unnoticed by the caller.
 */
import { expect, it } from 'vitest'
import { ArgumentError } from '#common/platform/hatalar.ts'
import { DenemeDeposu } from '../test/deneme_ortami.ts'
import { CihazTercihleri } from './cihaz_tercihleri.ts'

it('keeps preferences under a prefix of their own and refuses other names', async () => {
  const depo = new DenemeDeposu()
  const tercihler = new CihazTercihleri(depo)
  await tercihler.yaz('tema_modu', 'koyu')
  expect([...depo.kayitlar]).toEqual([['norva_cihaz_tercihi.tema_modu', 'koyu']])
  // The empty text is written like any other, but reading turns it into `undefined`.
  await tercihler.yaz('tema_modu', '')
  expect(await tercihler.oku('tema_modu')).toBeUndefined()
  for (const ad of ['Tema', 'a.b', '', 'a'.repeat(65)]) {
    // The name is checked before the store is called, outside the `catch` for store failures, so
    // this error does reach the caller.
    await expect(tercihler.oku(ad)).rejects.toThrow(ArgumentError)
  }
})

it('stays calm when the store fails', async () => {
  const bozuk = () => Promise.reject(new Error())
  const tercihler = new CihazTercihleri({ oku: bozuk, yaz: bozuk, sil: bozuk })
  await tercihler.yaz('tema_modu', 'koyu')
  await tercihler.sil('tema_modu')
  expect(await tercihler.oku('tema_modu')).toBeUndefined()
})
