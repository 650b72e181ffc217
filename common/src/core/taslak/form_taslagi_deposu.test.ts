import { expect, test } from 'vitest'
import { FormTaslagiDeposu } from './form_taslagi_deposu.ts'

const metinMi = (deger: unknown) => typeof deger === 'string'
const sayiMi = (deger: unknown) => typeof deger === 'number'

function kur() {
  const depo = new FormTaslagiDeposu()
  const kaynak = (anahtar: string, deger: unknown) =>
    depo.kaynakEkle({ anahtar, rota: `/${anahtar}`, yakalayici: () => deger })
  return { depo, kaynak }
}

test('the newest form with something to rescue is kept, and handed out once', () => {
  const { depo, kaynak } = kur()
  kaynak('a', 'eski')
  kaynak('b', 'yeni')
  kaynak('c', undefined)
  depo.kaynakSil(kaynak('d', 'kapanmış'))
  expect(depo.yakala('u|t')).toBe(true)
  expect([depo.yonlendirilecekRota(), depo.al('b', metinMi)]).toEqual([undefined, undefined])
  depo.oturumAcildi('u|t')
  expect([depo.yonlendirilecekRota(), depo.yonlendirilecekRota()]).toEqual(['/b', undefined])
  expect([depo.al('a', metinMi), depo.al('b', sayiMi)]).toEqual([undefined, undefined])
  expect([depo.al('b', metinMi), depo.al('b', metinMi)]).toEqual(['yeni', undefined])
})

test.each<[string, (depo: FormTaslagiDeposu) => void]>([
  ['another owner', (depo) => depo.oturumAcildi('u|t2')],
  ['a sign-out', (depo) => depo.temizle()],
  [
    'a capture that finds nothing',
    (depo) => {
      depo.kaynakSil(1)
      depo.yakala('u|t')
    },
  ],
])('%s ends the draft', (_, olay) => {
  const { depo, kaynak } = kur()
  kaynak('a', 'değer')
  depo.yakala('u|t')
  olay(depo)
  depo.oturumAcildi('u|t')
  expect(depo.al('a', metinMi)).toBeUndefined()
})
