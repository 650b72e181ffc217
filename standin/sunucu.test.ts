/*
 * Checks sign-in, renewal, sign-out and injected faults over real HTTP against one running server.
 * Calls go through `iste`, which `merkez` and `menu` wrap, and `girisYap` chains the two sign-in
 * steps. Users, faults and the request log are reset before each test, so the log read at the end
 * of the last test holds that test's requests alone.
 */
import { afterAll, beforeEach, expect, test } from 'vitest'
import { ornekSifre } from './merkez/kullanicilar.ts'
import { sunucuBaslat } from './sunucu.ts'
import { uygulamaKimligi } from './uygulama.ts'

const sunucu = await sunucuBaslat()
afterAll(() => sunucu.durdur())
beforeEach(() => sunucu.sifirla())

interface Veri {
  token: string
  urunToken: string
  yenilemeToken: string | null
  roller: string[]
  secenekler: { tenantId: string; uygulamaId: string }[]
  sifreDegistirmeli: boolean
}

/**
 * A missing body means GET, any other POST. `fetch` does not reject on an error status, so the
 * status is returned for the caller to compare.
 */
async function iste(yol: string, govde?: unknown, basliklar: Record<string, string> = {}) {
  const yanit = await fetch(`${sunucu.adres}/_standin${yol}`, {
    method: govde === undefined ? 'GET' : 'POST',
    headers: {
      'X-Istemci': 'Mobil',
      'X-Norva-Yenile': '1',
      'Content-Type': 'application/json',
      ...basliklar,
    },
    body: govde === undefined ? undefined : JSON.stringify(govde),
  })
  const zarf = (await yanit.json()) as { data: Veri; error: unknown }
  return { durum: yanit.status, veri: zarf.data, hata: zarf.error }
}

const merkez = (islem: string, govde: object, jeton = '') =>
  iste(`/merkez/api/master/Auth/${islem}`, govde, { Authorization: `Bearer ${jeton}` })

const menu = async (jeton: string) =>
  (
    await iste('/urun/api/MenuYetki/GetEffectiveForCurrentUser', undefined, {
      Authorization: `Bearer ${jeton}`,
    })
  ).durum

/**
 * `sira` counts within the options of this app alone. Both tokens of the first step go into the
 * second.
 */
async function girisYap(kullaniciAdi: string, sira = 0) {
  const ilk = (await merkez('Login', { kullaniciAdi, sifre: ornekSifre })).veri
  const secenekler = ilk.secenekler.filter((s) => s.uygulamaId === uygulamaKimligi)
  const { tenantId, uygulamaId } = secenekler[sira]!
  return merkez('LoginForTenant', { tenantId, uygulamaId, yenilemeToken: ilk.yenilemeToken }, ilk.token)
}

test('a renewal token buys one pair, also when its first answer was lost, and nothing after sign-out', async () => {
  const { yenilemeToken, token } = (await girisYap('mudur')).veri
  sunucu.denetim.ariza({ tur: 'kopuk', yol: '/Yenile', kez: 1, islendiktenSonra: true })
  await expect(merkez('Yenile', { yenilemeToken })).rejects.toThrow()
  // The same token is sent again, as by a client that never saw the answer, and must still yield a
  // usable pair.
  const { veri } = await merkez('Yenile', { yenilemeToken })
  expect(await menu(veri.urunToken)).toBe(200)

  const degisen = await merkez('TenantDegistir', { yenilemeToken, tenantId: sunucu.merkez.firmalar[1]?.id })
  expect(degisen.durum).toBe(401)

  await merkez('Cikis', { yenilemeToken: veri.yenilemeToken })
  // This is the token from sign-in, not the renewed one: signing out ends it too.
  expect(await menu(token)).toBe(401)
  expect((await merkez('Yenile', { yenilemeToken: veri.yenilemeToken })).durum).toBe(401)
})

test('each sample user stands for its case', async () => {
  expect((await merkez('Login', { kullaniciAdi: 'mudur', sifre: 'yanlış' })).durum).toBe(401)
  expect((await merkez('Login', { kullaniciAdi: 'sifre', sifre: ornekSifre })).veri.sifreDegistirmeli).toBe(
    true,
  )
  expect((await girisYap('sozlesme')).hata).toMatchObject({ errorcode: 11001, details: [] })
  expect((await girisYap('mudur', 2)).durum).toBe(403)
  expect((await girisYap('yenilemesiz')).veri.yenilemeToken).toBeNull()
  expect((await girisYap('resepsiyon')).veri.roller).toEqual(['Resepsiyonist'])
})

test('faults hit the chosen path for the chosen number of requests', async () => {
  const { token } = (await girisYap('resepsiyon')).veri
  await iste('/ariza', { tur: 'durum', durum: 409, yol: 'MenuYetki', kez: 2, detaylar: ['Değişti.'] })
  // The array is filled in order, each request awaited before the next, so the two faults meet the
  // first two.
  expect([await menu(token), await menu(token), await menu(token)]).toEqual([409, 409, 200])

  sunucu.denetim.ariza({ tur: 'kopuk' })
  await expect(menu(token)).rejects.toThrow()
  sunucu.denetim.arizalariKaldir()
  sunucu.jetonlar.reddet('urun')
  expect(await menu(token)).toBe(401)
  // A dropped connection is logged as 0; sign-in requests do not match the path.
  expect(sunucu.denetim.istekler('MenuYetki').map((kayit) => kayit.durum)).toEqual([409, 409, 200, 0, 401])
})
