/*
 * Turns a method and path into one action on the server's fault controls, tokens or data, and
 * answers with its result.
 */
import type { StandinSunucu } from '../sunucu.ts'
import type { Ariza } from './denetim.ts'
import { type Istek, jsonGovde } from './istek.ts'
import { basari, Ret, type Yanit } from './yanit.ts'

/** The fault controls over HTTP, for tests that run in the browser. */
export async function denetimYanitla(sunucu: StandinSunucu, istek: Istek): Promise<Yanit> {
  // The query is no part of the key: `POST /jetonlari-reddet` is found whatever its `tur` says.
  const islem = islemler[`${istek.yontem} ${istek.yol}`]
  if (!islem) throw new Ret(404)
  // Actions that return nothing are answered with `data: null`.
  return basari(islem(sunucu, istek))
}

const islemler: Record<string, (sunucu: StandinSunucu, istek: Istek) => unknown> = {
  'POST /ariza': ({ denetim }, istek) => denetim.ariza(jsonGovde(istek) as Ariza),
  'DELETE /ariza': ({ denetim }) => denetim.arizalariKaldir(),
  'GET /istekler': ({ denetim }, { sorgu }) => denetim.istekler(sorgu.get('yol') ?? ''),
  'DELETE /istekler': ({ denetim }) => denetim.istekleriUnut(),
  'POST /jetonlari-reddet': ({ jetonlar }, { sorgu }) =>
    jetonlar.reddet(sorgu.get('tur') === 'yenileme' ? 'yenileme' : 'urun'),
  'POST /sifirla': (sunucu) => sunucu.sifirla(),
}
