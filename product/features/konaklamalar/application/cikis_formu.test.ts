/*
 * Checks when the check-out form yields a request: which account and agreement a refund needs,
 * what is left out without one, and what a new channel or a restored form does to earlier choices.
 * Each test changes the form through the notifier from `kur` and passes the preview and the
 * accounts in as plain arguments.
 */
import { expect, test } from 'vitest'
import { Para } from '#common/core/para/para.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import type { ParaHesaplari } from '#product/shared/kasa/para_hesabi.ts'
import type { CikisOnizleme } from '../model/konaklama_islem_modelleri.ts'
import { CikisFormuGirdisi, cikisFormuGirdisiProvider } from './cikis_formu.ts'

const banka = (id: string) => ({ id, ad: id, banka: true })
const kasa = (id: string) => ({ id, ad: id, banka: false })
const secenekler: ParaHesaplari = {
  hesaplar: [banka('b1'), kasa('k1'), kasa('k2'), banka('b2')],
  varsayilanKasaId: 'k1',
  varsayilanBankaId: 'b2',
}
const konaklama = { konaklamaId: 's1', cariHesapId: 'c1' }
const iadeli: CikisOnizleme = {
  gun: Temporal.PlainDateTime.from('2026-05-15T00:00'),
  kalanBorc: Para.sifir,
  iadeTutari: Para.sifir,
  odemeIadesi: new Para(1),
  borcluAyrilacak: false,
}

/**
 * The input is disposed of when nobody listens, so the empty subscription keeps it alive between
 * calls. `form` is a function because a change replaces the form object.
 */
function kur() {
  const { container } = denemeOrtami()
  const provider = cikisFormuGirdisiProvider('s1')
  container.subscribe(provider, () => {})
  return { islemler: container.read(provider.notifier), form: () => container.read(provider) }
}

test('an agreement holds for its figures and its day only', () => {
  const { islemler, form } = kur()
  // The account is checked before the agreement: without the list none can be found, while with it
  // cash falls to k1 and only the agreement is missing.
  expect(form().istek(konaklama, iadeli, undefined)).toBe('İade Hesabı (Kasa/Banka) zorunlu alan')
  expect(form().istek(konaklama, iadeli, secenekler)).toBe('İadeyi onaylayın.')
  islemler.degistir({ onay: iadeli })
  expect(form().istek(konaklama, { ...iadeli, odemeIadesi: new Para(1) }, secenekler)).toMatchObject({
    iade: true,
  })
  expect(form().istek(konaklama, { ...iadeli, odemeIadesi: new Para(2) }, secenekler)).toBe(
    'İadeyi onaylayın.',
  )
  const ertesi = { ...iadeli, gun: iadeli.gun.add({ days: 1 }) }
  expect(form().istek(konaklama, ertesi, secenekler)).toBe('İadeyi onaylayın.')
})

test('without a refund neither account nor agreement is asked for or sent', () => {
  const { islemler, form } = kur()
  // A negative amount is no refund, so the picked k2 must not reach the request.
  const borclu = { ...iadeli, odemeIadesi: new Para(-1) }
  islemler.degistir({ iadeHesapId: 'k2' })
  expect(form().istek(konaklama, undefined, undefined)).toBe('Çıkış önizlemesi alınamadı.')
  expect(form().istek(konaklama, borclu, undefined)).toEqual({
    ...konaklama,
    tur: 'cikis',
    cikisTarihi: borclu.gun,
    iade: false,
    gorulen: borclu,
    notlar: undefined,
  })
})

test('another channel brings its own account, unless the user has picked one', () => {
  const { islemler, form } = kur()
  islemler.degistir({ iadeHesapId: 'k1' })
  // k1 is a default account, so it gives way to b2 although it was set by hand. k2 below is no
  // default and survives the switch to cash.
  islemler.iadeKanaliSec('krediKarti', secenekler)
  islemler.degistir({ onay: iadeli })
  expect(form().istek(konaklama, iadeli, secenekler)).toMatchObject({
    iadeHesapId: 'b2',
    iadeKanali: 'krediKarti',
  })
  islemler.degistir({ iadeHesapId: 'k2' })
  islemler.iadeKanaliSec('nakit', secenekler)
  expect(form().etkinIadeHesabi(secenekler)).toBe('k2')
})

test('a rescued check-out has to be agreed to again', () => {
  const { islemler, form } = kur()
  islemler.geriYukle(new CikisFormuGirdisi({ notlar: 'Anahtar bıraktı', onay: iadeli }))
  expect(form().notlar).toBe('Anahtar bıraktı')
  expect(form().onayliMi(iadeli)).toBe(false)
})
