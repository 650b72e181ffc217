/*
 * Checks the life of a form draft across sessions: `yakala` captures it for an owner,
 * `oturumAcildi` releases it to the same owner, and `alindi` ends it once the form has it back.
 */
import { expect, test } from 'vitest'
import { FormTaslagiDeposu, type KurtarilanForm } from './form_taslagi_deposu.ts'

const kayit = { anahtar: 'k' }

function kur() {
  const depo = new FormTaslagiDeposu()
  // Returns the function that takes the source away again.
  const kaynak = (anahtar: string, form: KurtarilanForm | undefined) =>
    depo.kaynakEkle({ anahtar, rota: `/${anahtar}`, yakalayici: () => form })
  return { depo, kaynak }
}

test('the newest form with something to rescue is kept until it says that it is back', () => {
  const { depo, kaynak } = kur()
  const yeni = { girdi: 'yeni', kayit }
  const biraklar = [kaynak('a', { girdi: 'eski', kayit }), kaynak('b', yeni)]
  kaynak('c', undefined)
  // Taken away at once, so its input must not be captured although it was added after `b`.
  kaynak('d', { girdi: 'kapanmış', kayit })()
  // A source that throws must not keep the others from being rescued.
  const bozuk = () => {
    throw new Error('bozuk')
  }
  depo.kaynakEkle({ anahtar: 'e', rota: '/e', yakalayici: bozuk })
  expect(depo.yakala('u|t')).toBe(true)
  // Nothing is handed out until the owner has signed in.
  expect([depo.yonlendirilecekRota(), depo.bak('b')]).toEqual([undefined, undefined])
  depo.oturumAcildi('u|t')
  // The route is given once per sign-in, so that the user is not sent there again.
  expect([depo.yonlendirilecekRota(), depo.yonlendirilecekRota()]).toEqual(['/b', undefined])
  // Word from another form leaves the draft of `b` in place, and `bak` can read it repeatedly.
  depo.alindi('a')
  expect([depo.bak('a'), depo.bak('b'), depo.bak('b')]).toEqual([undefined, yeni, yeni])
  for (const birak of biraklar) birak()
  // No source is left by now, yet the unclaimed draft survives a second capture.
  expect(depo.yakala('u|t'), 'the next session ended before the form was back').toBe(true)
  depo.oturumAcildi('u|t')
  expect([depo.yonlendirilecekRota(), depo.bak('b')]).toEqual(['/b', yeni])
  depo.alindi('b')
  expect(depo.bak('b')).toBeUndefined()
})

test.each<[string, (depo: FormTaslagiDeposu) => void]>([
  ['another owner', (depo) => depo.oturumAcildi('u|t2')],
  ['a sign-out', (depo) => depo.temizle()],
])('%s ends the draft', (_, olay) => {
  const { depo, kaynak } = kur()
  kaynak('a', { girdi: 'değer', kayit })
  depo.yakala('u|t')
  olay(depo)
  // The first owner signs in again, which must not bring the draft back.
  depo.oturumAcildi('u|t')
  expect(depo.bak('a')).toBeUndefined()
})
