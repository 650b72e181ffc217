/*
 * Checks that a failed download of the HTTP client's code shows as a missing connection and does
 * not stick: the same client object works once the code can be fetched.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Container } from '#common/platform/durum/container.ts'
import { hataMesaji } from '../errors/hataya.ts'
import { denemeUrunu } from '../test/deneme_ortami.ts'
import { DenemeSunucusu, zarf } from '../test/deneme_sunucusu.ts'
import { urunProvider } from '../urun/urun_yapilandirmasi.ts'
import { httpAdapterProvider, masterAuthIstemcisiProvider } from './master_auth_istemcisi.ts'

const kod = '../http/dio_olustur.ts'
// Also lifts the mock when the test fails halfway.
afterEach(() => vi.doUnmock(kod))

test('while the code of the HTTP client cannot be fetched there is no connection; then it is fetched again', async () => {
  const sunucu = new DenemeSunucusu()
  sunucu.cevapla('/api/master/Auth/Login', zarf({ token: 'merkez' }))
  const container = new Container({
    overrides: [
      urunProvider.overrideWithValue(denemeUrunu),
      httpAdapterProvider.overrideWithValue(sunucu.adapter),
    ],
  })
  const istemci = container.read(masterAuthIstemcisiProvider)
  // `doMock` is not hoisted and affects only later imports, so it must come before the first
  // request, which is what loads the code.
  vi.doMock(kod, () => {
    throw new TypeError('Failed to fetch dynamically imported module')
  })
  const hata = await istemci.login('ayse', 'gizli').catch((neden) => neden)
  expect(hataMesaji(hata)).toBe('API’ye bağlanılamadı.')
  vi.doUnmock(kod)
  // This succeeds because the provider drops its failed result and imports again.
  expect(await istemci.login('ayse', 'gizli')).toMatchObject({ token: 'merkez' })
})
