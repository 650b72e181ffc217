/*
 * Checks that the desktop scanning page holds codes back while a quantity is being typed, and then
 * sends one scan with the whole number. A fake camera supplies the codes, a fake server records
 * the requests, and a clock set by hand decides how old the last keystroke is.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { bekle } from '#common/core/test/bekle.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { pause } from '#common/platform/gezinme/marks.ts'
import { okutucuKamerasiProvider } from '#common/widgets/okutucu/platform_okutucu_kamerasi.tsx'
import { DenemeKamerasi } from '#common/widgets/test/deneme_kamerasi.ts'
import { OkutmaBelgeTuru } from '#product/api/model/okutma.ts'
import { webTabaniProvider } from '../application/okutma_provider.ts'
import { MasaustuOkutmaEkrani } from './masaustu_okutma_ekrani.tsx'

const okut = '/api/OkutmaOturumu/Okut'

test('an article that is seen while its quantity is typed is counted by the whole of it', async () => {
  const kamera = new DenemeKamerasi()
  const { container, sunucu, oturumAc } = denemeOrtami({
    overrides: [
      okutucuKamerasiProvider.overrideWithValue(() => kamera),
      webTabaniProvider.overrideWithValue(new URL('https://panel.ornek')),
    ],
  })
  await oturumAc()
  sunucu.cevapla('/api/OkutmaOturumu/Katil', zarf({ belgeTuru: OkutmaBelgeTuru.Satis }))
  sunucu.cevapla(okut, zarf({ tur: 2, stokId: 's1', stokKod: 'SU', stokAd: 'Su', adet: 12, toplamAdet: 12 }))
  let an = 10_000
  // The page measures typing by performance.now, so for it time passes only where the test adds to
  // `an`.
  vi.spyOn(performance, 'now').mockImplementation(() => an)
  await ekranAc(<MasaustuOkutmaEkrani kod="kod" />, container)
  await page.getByLabelText('Sonraki adet').click()
  await userEvent.keyboard('1')
  kamera.okut('8690')
  // 900 ms is still below the 1000 ms of yazmaArasi: the code must not go out with the 1 typed so
  // far.
  an += 900
  kamera.okut('8690')
  await userEvent.keyboard('2')
  kamera.okut('8690')
  // The field keeps what keys have typed for as long: it may be a scan.
  await bekle(2 * pause)
  // The 2 was typed at 10 900, and the clock now says 11 900. The difference is no longer less
  // than 1000, so the next code is taken.
  an += 1000
  await expect
    .poll(() => {
      kamera.okut('8690')
      return sunucu.gelenler(okut).map(({ govde }) => govde)
    })
    .toEqual([{ kod: 'kod', deger: '8690', adet: 12 }])
  // The spy sits on a global object and would otherwise stop the clock for later tests too.
  vi.restoreAllMocks()
})
