/*
 * Checks the stay repository and its providers against a fake server, in both directions: what a
 * request body holds, and what becomes of an answer. Each test starts from its own signed-in
 * environment, registers an answer for a path with `cevapla`, and then calls the repository or
 * reads a provider. The bodies that arrived are looked up afterwards with `gelenler`, so an answer
 * has to be registered before the call that needs it.
 */
import { expect, test } from 'vitest'
import { TarihAraligi } from '#common/core/model/tarih_araligi.ts'
import { Para } from '#common/core/para/para.ts'
import { bekle } from '#common/core/test/bekle.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { hizliyle, tumKonaklamalar } from '../model/konaklama_filtresi.ts'
import {
  aktifKonaklamalarProvider,
  konaklamaRepositoryProvider,
  musteriAktifKonaklamalarProvider,
} from './konaklama_provider.ts'

const listeYolu = '/api/Konaklama/GetAktifListe'
const gecmisYolu = '/api/Musteri/GetGecmisKonaklamalar'

/**
 * `depo` comes from the same container as the providers, so what it sends arrives at the `sunucu`
 * returned beside it.
 */
async function ortam() {
  const deneme = denemeOrtami()
  await deneme.oturumAc()
  return { ...deneme, depo: deneme.container.read(konaklamaRepositoryProvider) }
}

test('the list asks for what the filter says and nothing else', async () => {
  const { sunucu, depo } = await ortam()
  sunucu.cevapla(listeYolu, zarf({ pageData: [], totalRecords: 0 }))
  const gun = Temporal.PlainDateTime.from('2026-05-01T15:40')
  const odeme = TarihAraligi.gunler(gun, gun)

  await depo.aktifListe({ ...tumKonaklamalar, arama: '  ' })
  // The quick filter is spread last, so its fields win over those before it. In the body ' ali '
  // loses its spaces, and 15:40 becomes the start of the day at both ends of the range.
  const aylik = { ...tumKonaklamalar, arama: ' ali ', tarih: { odeme }, ...hizliyle('aylik') }
  await depo.aktifListe(aylik, 3)
  await depo.aktifListe({ ...tumKonaklamalar, ...hizliyle('alacakli') })

  // Whole bodies are compared, so a field sent without need fails the test too. The blank search
  // of the first call must leave no `arama` at all.
  expect(sunucu.gelenler(listeYolu).map((istek) => istek.govde)).toEqual([
    { pageNumber: 1, pageRows: 20, sadeceGecikmeli: false },
    {
      pageNumber: 3,
      pageRows: 20,
      arama: 'ali',
      periyot: 3,
      sadeceGecikmeli: false,
      odemeTarihiBaslangic: '2026-05-01T00:00:00.000',
      odemeTarihiBitis: '2026-05-01T00:00:00.000',
    },
    { pageNumber: 1, pageRows: 20, sadeceGecikmeli: false, borcDurumu: 2 },
  ])
})

test('a list row keeps its credit, gets a name where it has none, and is dropped without its id', async () => {
  const { container, sunucu } = await ortam()
  const satirlar = [{ konaklamaId: 'k1', kalanBorc: -150.5 }, { musteriAdi: 'Kimsesiz' }]
  // The answer claims page 9, yet the list has to report page 1, the one that was asked for. The
  // amount -150.5 becomes -15050 in hundredths, still negative.
  sunucu.cevapla(listeYolu, zarf({ pageData: satirlar, totalRecords: 1, pageNumber: 9 }))

  const liste = await container.read(aktifKonaklamalarProvider(tumKonaklamalar).future)
  expect(liste).toMatchObject({ toplamKayit: 1, sayfa: 1 })
  expect(liste.satirlar).toMatchObject([
    { konaklamaId: 'k1', musteriAdi: 'Müşteri', kalanBorc: new Para(-15050), gecikmeVar: false },
  ])
})

test('a customer’s stays come in the order of their ids, and trying again asks for all of them anew', async () => {
  const { container, sunucu } = await ortam()
  sunucu.cevapla(gecmisYolu, zarf({ pageData: [{ id: 'k1' }, { id: 'k2' }], totalRecords: 2 }))
  let kayip = true
  sunucu.cevapla('/api/Konaklama/GetById', async () => {
    // The count includes the request being answered: 1 and 3 wait, 2 and 4 do not. So k2 is
    // answered before k1, and an order by arrival would show.
    const sira = sunucu.gelenler('/api/Konaklama/GetById').length
    // The first of each pair answers last.
    if (sira % 2 === 1) await bekle(20)
    // A bare string is no envelope, so each detail read fails for as long as `kayip` is true.
    if (kayip) return 'yok'
    return zarf({ cariHesapId: 'm1' })
  })
  const stays = musteriAktifKonaklamalarProvider('m1')
  // The listener stays on the provider from the failed read to the repeated one, until `birak`
  // ends it.
  const birak = container.subscribe(stays, () => {})

  await expect(container.read(stays.future)).rejects.toMatchObject({ yedek: 'API’ye bağlanılamadı.' })
  kayip = false
  container.invalidate(stays)
  expect((await container.read(stays.future)).map((stay) => stay.konaklamaId)).toEqual(['k1', 'k2'])
  // Two requests for the history: trying again reads the list of ids as well, not just the details
  // that failed.
  expect(sunucu.gelenler(gecmisYolu)).toHaveLength(2)
  birak()
})

test('a payment date is sent as the start of its day', async () => {
  const { sunucu, depo } = await ortam()
  const yol = '/api/Konaklama/SonrakiOdemeTarihiDegistir'
  sunucu.cevapla(yol, zarf({}))
  // Already the second of May in Istanbul.
  await depo.sonrakiOdemeTarihiDegistir('k1', Temporal.Instant.from('2026-05-01T22:30Z'), undefined)
  // 22:30 UTC is 01:30 of the next day in Istanbul, hence 2 May at midnight. The stamp was
  // undefined, so the body has nothing but the id and the date.
  expect(sunucu.gelenler(yol)[0]?.govde).toEqual({ id: 'k1', tarih: '2026-05-02T00:00:00.000' })
})
