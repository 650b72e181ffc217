/*
 * Tests how the theme is read from the device and how it follows the session. The value given at
 * start-up counts first, signing out ends that, and a new session loads the stored choice after a
 * wait.
 */
import { expect, test } from 'vitest'
import { oturumProvider } from '#common/core/auth/oturum_notifier.ts'
import { bekle } from '#common/core/test/bekle.ts'
import { DenemeDeposu, denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ilkTemaProvider, kayitliTemaOku, temaSecenegiProvider } from './tema_secenegi.ts'

const anahtar = 'norva_cihaz_tercihi.tema_modu'

test.each([
  ['koyu', 'koyu'],
  ['sistem', 'sistem'],
  ['KOYU', undefined],
  ['dark', undefined],
  ['', undefined],
])('the stored text "%s" means %s', async (metin, secenek) => {
  // Only the exact stored words count: another case, an English word or an empty text is treated
  // as no choice.
  const depo = new DenemeDeposu()
  await depo.yaz(anahtar, metin)
  expect(await kayitliTemaOku(depo)).toBe(secenek)
})

test('the choice counts from the first page on, goes with the session and comes back with the next', async () => {
  const { container, depo, sunucu, oturumAc } = denemeOrtami({
    overrides: [ilkTemaProvider.overrideWithValue('koyu')],
  })
  sunucu.cevapla('/api/master/Auth/Cikis', zarf())
  const tema = () => container.read(temaSecenegiProvider)
  container.listen(temaSecenegiProvider, () => {})
  expect(tema()).toBe('koyu')
  await oturumAc()
  await container.read(temaSecenegiProvider.notifier).sec('acik')
  expect([tema(), depo.kayitlar.get(anahtar)]).toEqual(['acik', 'acik'])
  await container.read(oturumProvider.notifier).kapat()
  // Signing out drops the theme from view, but not from the device, so the next session finds
  // "acik" again.
  expect(tema()).toBe('sistem')
  await oturumAc()
  await bekle()
  expect(tema()).toBe('acik')
})

test('the theme belongs to the session, and a fresh choice wins over the stored one', async () => {
  const ortam = denemeOrtami({ overrides: [ilkTemaProvider.overrideWithValue('koyu')] })
  const { container, depo } = ortam
  const tema = () => container.read(temaSecenegiProvider)
  container.listen(temaSecenegiProvider, () => {})
  expect(tema()).toBe('koyu')
  await bekle()
  // The wait lets the session settle as absent, which ends the start-up value.
  expect(tema()).toBe('sistem')

  await depo.yaz(anahtar, 'koyu')
  await ortam.oturumAc()
  await bekle()
  expect(tema()).toBe('koyu')

  await container.read(oturumProvider.notifier).kapat()
  await depo.yaz(anahtar, 'koyu')
  await ortam.oturumAc()
  // This read builds the notifier for the new session and so starts loading "koyu"; the choice in
  // the next line comes before that load has finished, and must not be overwritten by it.
  tema()
  void container.read(temaSecenegiProvider.notifier).sec('acik')
  await bekle()
  expect(tema()).toBe('acik')
})
