import { beforeEach, describe, expect, it } from 'vitest'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { bekle } from '#common/core/test/bekle.ts'
import { Container } from '#common/platform/durum/container.ts'
import { sayfaliProvider } from './sayfali_notifier.ts'
import { veriSurumuProvider } from './veri_surumu.ts'

interface Defter {
  ozet: string
  liste: SayfaliListe<string>
}

/** Page requests on their way, by page number. */
let istekler: { sayfa: number; yanitla: (sonuc: Sonuc<Defter>) => void }[]
const defterProvider = sayfaliProvider<Defter>(
  () => (sayfa) => new Promise((yanitla) => istekler.push({ sayfa, yanitla })),
)

let kap: Container
const durum = () => kap.read(defterProvider).value
const daha = (tekrar = false) => void kap.read(defterProvider.notifier).daha({ tekrar })
const sayfalar = () => istekler.map((istek) => istek.sayfa)

async function yanitla(satirlar: string[] | Error, toplamKayit = 4) {
  const { sayfa, yanitla } = istekler.shift()!
  yanitla(
    satirlar instanceof Error
      ? new Basarisiz(satirlar as TeknikHata)
      : new Basarili({ ozet: `${sayfa}`, liste: new SayfaliListe({ satirlar, toplamKayit, sayfa }) }),
  )
  await bekle()
}

beforeEach(async () => {
  istekler = []
  kap = new Container()
  kap.subscribe(defterProvider, () => {})
  kap.read(defterProvider)
  await yanitla(['a', 'b'])
})

describe('paged lists', () => {
  it('asks for a page once and appends it, with what came along', async () => {
    daha()
    daha()
    expect(sayfalar()).toEqual([2])
    expect(durum()?.liste.dahaYukleniyor).toBe(true)
    await yanitla(['c', 'd'])
    expect(durum()).toMatchObject({
      ozet: '2',
      liste: { satirlar: ['a', 'b', 'c', 'd'], sayfa: 2, dahaYukleniyor: false },
    })
    daha()
    expect(sayfalar()).toEqual([])
  })

  it('keeps the rows after a failure and asks again only when told to', async () => {
    daha()
    await yanitla(new TeknikHata('Liste alınamadı.'))
    expect(durum()).toMatchObject({
      ozet: '1',
      liste: { satirlar: ['a', 'b'], dahaHatasi: 'Liste alınamadı.' },
    })
    daha()
    expect(sayfalar()).toEqual([])
    daha(true)
    expect(sayfalar()).toEqual([2])
    expect(durum()?.liste.dahaHatasi).toBeUndefined()
  })

  it('ends with an empty page, whatever the total says', async () => {
    daha()
    await yanitla([])
    expect(durum()?.liste.toplamKayit).toBe(4)
    daha()
    expect(sayfalar()).toEqual([])
  })

  it('drops a page that arrives after the data changed', async () => {
    daha()
    kap.read(veriSurumuProvider.notifier).artir()
    await Promise.resolve()
    expect(sayfalar()).toEqual([2, 1])
    daha()
    await yanitla(['c', 'd'])
    expect(durum()?.liste.satirlar).toEqual(['a', 'b'])
    await yanitla(['x'])
    expect(durum()?.liste.satirlar).toEqual(['x'])
    expect(sayfalar()).toEqual([])
  })
})
