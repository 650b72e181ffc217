/*
 * Checks that the four verbs of `veri.ts` judge the same reply each in its own way. Every row of
 * the table holds one reply and, for each verb, the value, an open outcome or a refusal. The
 * replies come from a test server behind the real client, so its handling of statuses and bodies
 * is tested too.
 */
import { expect, test } from 'vitest'
import { Basarili } from '#common/core/errors/sonuc.ts'
import { dioOlustur } from '#common/core/http/dio_olustur.ts'
import { sonucuBelirsizMi } from '#common/core/kayit/sonucu_belirsiz.ts'
import { DenemeSunucusu, ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { KonaklamaApi } from './api/konaklama_api.ts'
import { oku, okuVarsa, yaz, yazId } from './veri.ts'

const yol = '/api/Konaklama/Giris'
/**
 * The status alone looks like a success; only the missing envelope gives the page away.
 */
const sayfa = { status: 200, govde: '<html>Bağlantı yok</html>', tur: 'text/html' }
const bos = { status: 200, govde: '' }

const acik = 'open'
const hatali = 'refused'
test.each([
  ['a value', zarf('k1'), { oku: 'k1', okuVarsa: 'k1', yaz: undefined, yazId: 'k1' }],
  ['no data', zarf(), { oku: acik, okuVarsa: undefined, yaz: undefined, yazId: acik }],
  ['an empty body', bos, { oku: acik, okuVarsa: acik, yaz: acik, yazId: acik }],
  ['a 204', { status: 204, govde: '' }, { oku: acik, okuVarsa: acik, yaz: undefined, yazId: acik }],
  [
    'JSON that is no envelope',
    { status: 200, govde: {} },
    { oku: acik, okuVarsa: acik, yaz: acik, yazId: acik },
  ],
  ['a web page', sayfa, { oku: acik, okuVarsa: acik, yaz: acik, yazId: acik }],
  ['a refusal', ret(400), { oku: hatali, okuVarsa: hatali, yaz: hatali, yazId: hatali }],
])('%s is what each verb takes it for', async (_, cevap, beklenen) => {
  const sunucu = new DenemeSunucusu()
  sunucu.cevapla(yol, cevap)
  const api = new KonaklamaApi(dioOlustur('https://urun.example', sunucu.adapter))
  // A function, so that each verb sends a request of its own.
  const istek = () => api.apiKonaklamaGirisPost({})
  const ayni = <T>(deger: T) => deger
  const sonuclar = {
    oku: await oku(istek, ayni, 'Olmadı.'),
    okuVarsa: await okuVarsa(istek, ayni, 'Olmadı.'),
    yaz: await yaz(istek, 'Olmadı.'),
    yazId: await yazId(istek, 'Olmadı.'),
  }
  const gorulen = Object.entries(sonuclar).map(([fiil, sonuc]) => [
    fiil,
    sonuc instanceof Basarili ? sonuc.deger : sonucuBelirsizMi(sonuc.hata) ? acik : hatali,
  ])
  // `toEqual` treats an undefined property like a missing one, but `open` in its place still
  // fails.
  expect(Object.fromEntries(gorulen)).toEqual(beklenen)
})
