/*
 * Checks how the sound and vibration setting is loaded, stored and obeyed. `kur` builds a
 * container on a fake device whose store may already hold a value, and whose vibration and sound
 * only leave a note in `olanlar`.
 */
import { expect, test } from 'vitest'
import { bekle } from '#common/core/test/bekle.ts'
import { DenemeDeposu } from '#common/core/test/deneme_ortami.ts'
import { type Cihaz, cihazProvider } from '#common/platform/cihaz/cihaz.ts'
import { Container } from '#common/platform/durum/container.ts'
import { okutmaGeriBildirimiProvider, okutmaGeriBildirimiVer } from './okutma_geri_bildirimi.ts'

const anahtar = 'norva_cihaz_tercihi.okutma_geri_bildirimi'

function kur(kayitli?: string) {
  const depo = new DenemeDeposu()
  if (kayitli !== undefined) depo.kayitlar.set(anahtar, kayitli)
  const olanlar: string[] = []
  const geriBildirim = {
    titret: async (tur: string) => void olanlar.push(tur),
    sesCal: async () => void olanlar.push('ses'),
  }
  const container = new Container({
    overrides: [cihazProvider.overrideWithValue({ depo, geriBildirim } as unknown as Cihaz)],
  })
  // The provider is disposed of when nobody listens. This listener keeps one notifier alive, so
  // that the loaded value is not lost between two reads.
  container.listen(okutmaGeriBildirimiProvider, () => {})
  return { container, kayitlar: depo.kayitlar, olanlar }
}

// Only the exact text `kapali` switches it off.
test.each([
  [undefined, true],
  ['kapali', false],
  ['KAPALI', true],
])('stored %j: on is %j', async (kayitli, acik) => {
  const { container, olanlar } = kur(kayitli)
  // `build` answers true before the store has been read; the stored value replaces it later.
  expect(container.read(okutmaGeriBildirimiProvider)).toBe(true)
  await bekle()
  expect(container.read(okutmaGeriBildirimiProvider)).toBe(acik)
  await okutmaGeriBildirimiVer(container)
  expect(olanlar).toEqual(acik ? ['orta', 'ses'] : [])
})

test('switching it on again leaves nothing stored', async () => {
  const { container, kayitlar } = kur()
  const notifier = container.read(okutmaGeriBildirimiProvider.notifier)
  await notifier.ayarla(false)
  expect(kayitlar.get(anahtar)).toBe('kapali')
  await notifier.ayarla(true)
  expect(kayitlar.size).toBe(0)
})

test('the stored setting does not undo what the user chose while it was being read', async () => {
  const { container } = kur('kapali')
  // `ayarla` marks the choice before its first wait, so the `kapali` that arrives afterwards is
  // dropped.
  void container.read(okutmaGeriBildirimiProvider.notifier).ayarla(true)
  await bekle()
  expect(container.read(okutmaGeriBildirimiProvider)).toBe(true)
})
