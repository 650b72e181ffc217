/*
 * Drives `iptalEt` through repeated attempts at one cancellation. Each attempt takes a state with
 * the record the user has seen and gives a new state to show, or `undefined` once the cancellation
 * is done. Passing a returned state to the next attempt stands for the user trying again with what
 * is now on the screen.
 */
import { expect, test, vi } from 'vitest'
import { Container } from '#common/platform/durum/container.ts'
import { IsHatasi, TeknikHata } from '../errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '../errors/sonuc.ts'
import { veriSurumuProvider } from '../veri/veri_surumu.ts'
import { ikinciBakisProvider } from './iki_kez_bak.ts'
import { type Iptal, type IptalHali, iptalEt } from './iptal.ts'

interface Kayit {
  makbuzlar: string[]
}
const yok = new Basarisiz(new TeknikHata('API’ye bağlanılamadı.'))
const tek = { makbuzlar: ['m1'] }
const cift = { makbuzlar: ['m1', 'm2'] }

/**
 * Starts from the smooth case: the record reads as seen and sending succeeds. Each test then
 * changes only the mocks it is about.
 */
function kur() {
  const container = new Container({ overrides: [ikinciBakisProvider.overrideWithValue(0)] })
  const iptal = {
    denetle: undefined as Iptal<Kayit>['denetle'],
    oku: vi.fn(async (): Promise<Sonuc<Kayit>> => new Basarili({ ...tek })),
    gonder: vi.fn(async (_neden: string, _gorulen: Kayit): Promise<Sonuc<void>> => new Basarili(undefined)),
    iptalMi: vi.fn(async (): Promise<boolean | undefined> => false),
    hataEki: () => 'Önce iadeyi iptal edin.',
  }
  // Without a state, the user has seen the record with one receipt.
  const dene = (hal: IptalHali<Kayit> = { gorulen: tek }, neden = 'Yanlış') =>
    iptalEt(container, iptal, neden, hal)
  return { container, iptal, dene }
}

test.each([
  ['  ', { nedenEksik: 'İptal nedeni zorunludur.' }],
  [' Yanlış ', { hata: 'Olmadı. Önce iadeyi iptal edin.' }],
])('a cancellation judges its reason before it is sent %#', async (neden, engel) => {
  const { iptal, dene } = kur()
  iptal.gonder.mockResolvedValue(new Basarisiz(new IsHatasi('Olmadı.', 400)))
  expect(await dene(undefined, neden)).toMatchObject({ gorulen: tek, ...engel })
  // A blank reason sends nothing; `' Yanlış '` is sent once, without its blanks.
  expect(iptal.gonder.mock.calls).toEqual(neden.trim() ? [['Yanlış', tek]] : [])
})

test('what a colleague has changed, an obstacle too, is shown, and cancelled once the user has agreed to it', async () => {
  const { container, iptal, dene } = kur()
  // Objects to one receipt but not to two, so the same check lets the changed record through
  // later.
  iptal.denetle = (_, { makbuzlar }) => (makbuzlar.length === 1 ? 'Önce ödemeyi iptal edin.' : undefined)
  expect(await dene()).toEqual({ gorulen: tek, hata: 'Önce ödemeyi iptal edin.', acik: false })
  iptal.oku.mockResolvedValue(new Basarili(cift))
  // The user saw `m1`, the server now has `m1` and `m2`: the new record comes back to be looked at
  // and nothing is sent.
  const hal = await dene()
  expect(hal).toMatchObject({ gorulen: cift, hata: expect.stringContaining('Kayıt bu arada değişti.') })
  expect(iptal.gonder).not.toHaveBeenCalled()
  expect(container.read(veriSurumuProvider)).toBe(1)
  // `hal` holds the record with both receipts, so this time what was seen and what is read agree.
  expect(await dene(hal)).toBeUndefined()
  expect(iptal.gonder).toHaveBeenCalledExactlyOnceWith('Yanlış', cift)
})

test('what cannot be read again is not sent; after an open attempt that says nothing', async () => {
  const { iptal, dene } = kur()
  iptal.oku.mockResolvedValueOnce(yok)
  expect(await dene()).toMatchObject({ hata: 'API’ye bağlanılamadı. İşlem yapılmadı; tekrar deneyin.' })
  iptal.gonder.mockResolvedValue(yok)
  // With no answer to the request and none from this check, the attempt stays open.
  iptal.iptalMi.mockResolvedValue(undefined)
  const acik = await dene()
  iptal.oku.mockResolvedValueOnce(yok)
  // The second state comes from a retry whose reading fails. It must still say that the
  // cancellation may have happened, not that nothing was done.
  for (const hal of [acik, await dene(acik)])
    expect(hal).toMatchObject({
      hata: 'Sunucudan kesin yanıt alınamadı. İptal edilmiş olabilir; sayfayı yenileyip kontrol edin.',
    })
  expect(iptal.gonder).toHaveBeenCalledOnce()
  // The first attempt was carried out after all, which is why the record has changed.
  iptal.oku.mockResolvedValue(new Basarili(cift))
  iptal.iptalMi.mockResolvedValue(true)
  expect(await dene(acik)).toBeUndefined()
})
