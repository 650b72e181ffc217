/*
 * Opens a check-in, a room change and a check-out shortly before midnight and asks for the day in
 * their requests, then does so again after the clock has moved to the next morning. Nothing is
 * entered in between, so the expected day follows the clock and not the moment of opening.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { cikisFormuGirdisiProvider } from './cikis_formu.ts'
import { girisFormuProvider } from './giris_formu.ts'
import { odaDegistirGirdisiProvider } from './oda_degistir_formu.ts'

afterEach(() => {
  vi.useRealTimers()
})

test('a guest comes, moves and leaves on the day of saving, also when the form was opened the day before', () => {
  // Months count from 0 in `Date`, so this is 18 March. The clock is set before the forms are
  // opened, since they have to start on the earlier day.
  vi.useFakeTimers({ now: new Date(2026, 2, 18, 23, 50) })
  const { container } = denemeOrtami()
  const oda = { id: 'o1', metin: '101' }
  const yataklar = {
    odaTamDolu: false,
    yatakSayisi: 1,
    tumOdaSecilebilir: false,
    odaFiyati: {},
    yataklar: [{ id: 'y1', no: '1', dolu: false }],
  }
  const onizleme = {
    kalanBorc: Para.sifir,
    iadeTutari: Para.sifir,
    odemeIadesi: Para.sifir,
    borcluAyrilacak: false,
  }
  const giris = girisFormuProvider({ musteriId: 'm1', odaId: 'o1', yatakId: 'y1' })
  const degisim = odaDegistirGirdisiProvider('s1')
  const cikis = cikisFormuGirdisiProvider('s1')
  for (const form of [giris, degisim, cikis]) container.subscribe(form, () => {})
  container.read(degisim.notifier).odaSec('o1')
  const gunler = () => [
    container.read(giris).istek(yataklar)?.girisTarihi,
    container.read(degisim).istek({ konaklamaId: 's1', musteriAdi: 'Ayşe', odalar: [oda] }, yataklar)
      ?.degisimTarihi,
    container.read(cikis).istek({ konaklamaId: 's1' }, onizleme, undefined).cikisTarihi,
  ]
  expect(gunler().map(String)).toEqual(Array(3).fill('2026-03-18T00:00:00'))
  vi.setSystemTime(new Date(2026, 2, 19, 8))
  expect(gunler().map(String)).toEqual(Array(3).fill('2026-03-19T00:00:00'))
})
