/*
 * Checks the rules of the check-in form against fixed room data: the order in which gaps are
 * reported, what goes into the request, which price applies and what a change of room resets. The
 * form gets the room as an argument and judges the stored choice by it each time, so one form can
 * give different results for `oda` and `bosOda`.
 */
import { expect, test } from 'vitest'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { type BosYataklar, fiyatSatiri, tumOdaPasifNeden } from '../model/bos_yataklar.ts'
import { GirisFormu, girisFormuProvider } from './giris_formu.ts'

/**
 * One taken bed with a price and one free bed at 0. Prices exist by the month only, which is what
 * makes the weekly case fail.
 */
const oda: BosYataklar = {
  odaTamDolu: false,
  yatakSayisi: 2,
  tumOdaSecilebilir: false,
  odaFiyati: { aylik: new Para(900) },
  yataklar: [
    { id: 'dolu', no: '1', dolu: true, aylik: new Para(500) },
    { id: 'bos', no: '2', dolu: false, aylik: new Para(0) },
  ],
}
const bosOda: BosYataklar = { ...oda, tumOdaSecilebilir: true }
const gun = Temporal.PlainDateTime.from('2026-05-15T00:00')
const tam = { musteriId: 'm1', odaId: 'o1', yatakId: 'bos' }

// Each row passes all checks before the one it names. The full room, for example, still has its
// free bed chosen, or the missing bed would be reported first.
test.each<[string, Partial<GirisFormu>, BosYataklar | undefined, string | undefined]>([
  ['no room', { musteriId: 'm1' }, oda, 'Müşteri ve oda seçin.'],
  ['beds not loaded', tam, undefined, 'Boş yataklar alınamadı.'],
  ['a bed that is taken', { ...tam, yatakId: 'dolu' }, oda, 'Yatak seçin.'],
  ['a whole room that is not free', { ...tam, yatakId: undefined, tumOda: true }, oda, 'Yatak seçin.'],
  ['a full room', tam, { ...oda, odaTamDolu: true }, 'Oda dolu.'],
  ['no weekly price', { ...tam, periyot: 'haftalik' }, oda, 'Seçilen yer için bu ödeme periyodunun'],
  ['a price of 0', tam, oda, undefined],
  ['a free whole room', { ...tam, yatakId: undefined, tumOda: true }, bosOda, undefined],
])('what keeps a guest from being checked in: %s', (_, alanlar, yataklar, beklenen) => {
  const form = new GirisFormu(alanlar)
  const hata = form.hata(yataklar, undefined)
  if (beklenen) expect(hata).toContain(beklenen)
  else expect(hata).toBeUndefined()
  // That the customer cannot be checked in comes last.
  expect(form.hata(yataklar, 'Olmaz.')).toBe(hata ?? 'Olmaz.')
})

test('the request holds what counts, not what was once chosen', () => {
  // Bed and whole room are both set on purpose: the room data decides which one counts, and blank
  // notes are dropped.
  const form = new GirisFormu({ ...tam, tumOda: true, notlar: '  ' })
  expect(form.giris(oda, gun)).toMatchObject({ yatakId: 'bos', tumOda: false, notlar: undefined })
  expect(form.giris(bosOda, gun)).toMatchObject({ yatakId: undefined, tumOda: true })
  expect(new GirisFormu({ ...tam, yatakId: 'dolu' }).giris(oda, gun)).toBeUndefined()
})

test('prices are those of the room, the bed, or the only bed', () => {
  const tek = { ...oda, yataklar: oda.yataklar.slice(0, 1) }
  expect(fiyatSatiri(bosOda, undefined, true)?.aylik?.kurus).toBe(900)
  // The whole room cannot be rented here, so the price falls back to the bed, even a taken one.
  expect(fiyatSatiri(oda, 'dolu', true)?.aylik?.kurus).toBe(500)
  expect(fiyatSatiri(oda, undefined, false)).toBeUndefined()
  expect(fiyatSatiri(tek, undefined, false)?.aylik?.kurus).toBe(500)
  expect(tumOdaPasifNeden(oda)).toBe('Odada 1 dolu yatak var.')
  expect(tumOdaPasifNeden({ ...oda, yataklar: [] })).toBe('Odanın Tüm oda fiyatı tanımlı değil.')
})

test('another room takes the bed and the whole-room choice with it, the same one does not', () => {
  const { container } = denemeOrtami()
  const provider = girisFormuProvider({ odaId: 'o1', yatakId: 'y1' })
  container.subscribe(provider, () => {})
  const form = container.read(provider.notifier)
  form.odaSec({ id: 'o1', metin: 'Oda 101' })
  expect(container.read(provider).yatakId).toBe('y1')
  form.kiralamaSec(true)
  // Going back to renting by bed does not restore y1, which was cleared when the whole room was
  // chosen.
  form.kiralamaSec(false)
  expect(container.read(provider).yatakId).toBeUndefined()
  form.kiralamaSec(true)
  form.odaSec({ id: 'o2', metin: 'Oda 102' })
  expect(container.read(provider)).toMatchObject({ odaId: 'o2', odaMetni: 'Oda 102', tumOda: false })
})
