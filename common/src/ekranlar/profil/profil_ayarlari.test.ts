/*
 * Tests two settings of the profile page against an in-memory environment: the receipt printer,
 * remembered per company, and the reminder notification, which is switched at once and settled
 * later by the answer to the write. The cases within a test build on each other through the shared
 * store and container, so their order matters.
 */
import { expect, test } from 'vitest'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { bekle } from '#common/core/test/bekle.ts'
import { denemeOrtami, denemeOturumu } from '#common/core/test/deneme_ortami.ts'
import { bildirimTercihKaynagiProvider } from './bildirim_tercih_kaynagi.ts'
import { hatirlaticiBildirimiProvider } from './bildirim_tercihi.ts'
import { fisYaziciKimligiProvider, yaziciTercihleriProvider } from './yazici_tercihleri.ts'

const onEk = 'norva_cihaz_tercihi.'

test('each company has its own printer; a choice from before goes to the first that asks', async () => {
  const { container, depo, oturumAc } = denemeOrtami()
  await depo.yaz(`${onEk}fis_yazici`, 'y1')
  const sirket = async (tenantId: string) => {
    await oturumAc(denemeOturumu({ tenantId }))
    // The first read builds the notifier, which starts to load and gives undefined for now; the
    // stored id is there after the wait.
    container.read(fisYaziciKimligiProvider)
    await bekle()
    return container.read(fisYaziciKimligiProvider)
  }
  // The provider disposes itself when nobody uses it; this listener keeps it alive between the
  // reads.
  container.listen(fisYaziciKimligiProvider, () => {})
  const bir = '0A1B2C3D-0000-4000-8000-000000000001'
  const iki = '0a1b2c3d-0000-4000-8000-000000000002'
  expect(await sirket(bir)).toBe('y1')
  // The key ends in the company's id without hyphens and in lower case: 0A1B2C3D-0000-… becomes
  // 0a1b2c3d0000….
  expect([...depo.kayitlar.keys()]).toContain(`${onEk}fis_yazici_0a1b2c3d000040008000000000000001`)
  expect(await sirket(iki)).toBeUndefined()
  await container.read(fisYaziciKimligiProvider.notifier).sec('y2')
  expect(await sirket(bir)).toBe('y1')
  expect(await sirket(iki)).toBe('y2')
  // "42" does not give 32 hexadecimal digits, so there is no store for it and no printer.
  expect(await sirket('42')).toBeUndefined()
  expect(container.read(yaziciTercihleriProvider)).toBeUndefined()
})

test('a preference that cannot be saved goes back to the last one that was', async () => {
  let kayitli = true
  // Writes stay open here until the test answers them, oldest first.
  const yanitlar: ((sonuc: Sonuc<boolean>) => void)[] = []
  const hatirlaticiYaz = () => new Promise<Sonuc<boolean>>((yanitla) => yanitlar.push(yanitla))
  const { container } = denemeOrtami({
    overrides: [
      bildirimTercihKaynagiProvider.overrideWithValue({
        hatirlaticiOku: async () => new Basarili(kayitli),
        hatirlaticiYaz,
      }),
    ],
  })
  container.listen(hatirlaticiBildirimiProvider, () => {})
  await container.read(hatirlaticiBildirimiProvider.future)
  const notifier = container.read(hatirlaticiBildirimiProvider.notifier)
  const acik = () => container.read(hatirlaticiBildirimiProvider).value
  const yanitla = async (sonuc: Sonuc<boolean>) => {
    // Waits first so that the write has been started and its resolver is in the list, then again
    // so that the notifier takes in the answer.
    await bekle()
    yanitlar.shift()?.(sonuc)
    await bekle()
  }

  const kapat = notifier.ayarla(false)
  expect(acik()).toBe(false)
  const ac = notifier.ayarla(true)
  kayitli = false
  await yanitla(new Basarili(false))
  // The first write has succeeded with false, but the later choice is still open and stays
  // visible.
  expect(acik()).toBe(true)
  await yanitla(new Basarisiz(new TeknikHata('')))
  // The second write failed, so the switch returns to the stored false, and only the first call
  // reports success.
  expect([await kapat, await ac, acik()]).toEqual([true, false, false])

  // Stored, though the answer got lost.
  const yine = notifier.ayarla(true)
  kayitli = true
  await yanitla(new Basarisiz(new TeknikHata('')))
  expect([await yine, acik()]).toEqual([true, true])
})
