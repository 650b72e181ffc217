import { expect, it } from 'vitest'
import { IsHatasi, TeknikHata } from '#common/core/errors/hata.ts'
import { Container } from '#common/platform/durum/container.ts'
import type { MusteriBildirimGirisi } from '../model/musteri_hatirlatici_modelleri.ts'
import { DenemeKaynagi } from '../test/deneme_kaynagi.ts'
import {
  musteriHatirlaticiIslemleriProvider,
  musteriHatirlaticilariProvider,
} from './musteri_hatirlatici_provider.ts'

const girisi: MusteriBildirimGirisi = {
  cariHesapId: 'c1',
  baslik: 'Kira',
  tarih: Temporal.PlainDateTime.from('2026-03-02T09:00'),
  kacGunOnce: 0,
  portaldaGoster: true,
}

async function ortam(kaynak = new DenemeKaynagi()) {
  const container = new Container({ overrides: kaynak.overrides })
  container.listen(musteriHatirlaticilariProvider('c1'), () => {})
  await container.read(musteriHatirlaticilariProvider('c1').future)
  const anahtarlar = () => kaynak.gonderilenler.map(([, anahtar]) => anahtar)
  return { container, kaynak, anahtarlar, islemler: container.read(musteriHatirlaticiIslemleriProvider) }
}

it('sorts the open ones first, then by date', async () => {
  const h = (id: string, tamamlandi: boolean, gun?: string) => ({
    id,
    tamamlandi,
    tarih: gun ? Temporal.PlainDateTime.from(gun) : undefined,
    portaldaGoster: false,
  })
  const { container } = await ortam(
    new DenemeKaynagi([
      h('d', true, '2020-01-01'),
      h('c', false),
      h('b', false, '2026-05-02'),
      h('a', false, '2026-05-01'),
    ]),
  )
  const liste = await container.read(musteriHatirlaticilariProvider('c1').future)
  expect(liste.map(({ id }) => id)).toEqual(['a', 'b', 'c', 'd'])
})

it.each([
  [new TeknikHata('API’ye bağlanılamadı.'), /^Bağlantı koptu;.*ikinci kez açılmaz\.$/, 2],
  [new TeknikHata('', 503), /^Bağlantı koptu;/, 2],
  [new TeknikHata('Bildirim gönderilemedi.', 409), /^Sayfayı yenileyip tekrar deneyin\.$/, 1],
  [new IsHatasi('Bu müşteriye bildirim kapalı.', 400), /^Bu müşteriye bildirim kapalı\.$/, 1],
])('a failed notification (%s) keeps its key for the same input only', async (hata, mesaj, okuma) => {
  const { kaynak, islemler, anahtarlar } = await ortam()
  kaynak.hata = hata
  expect(await islemler.olustur(girisi)).toMatch(mesaj)
  await new Promise((tamam) => setTimeout(tamam))
  expect(kaynak.okuma).toBe(okuma)
  kaynak.hata = undefined
  expect(await islemler.olustur({ ...girisi, tarih: girisi.tarih?.add({ hours: 0 }) })).toBeUndefined()
  await islemler.olustur(girisi)
  const [ilk, ikinci, sonraki] = anahtarlar()
  expect(ikinci).toBe(ilk)
  expect(sonraki).not.toBe(ilk)
})

it('a late success does not take the key from the input that followed', async () => {
  const { kaynak, islemler, anahtarlar } = await ortam()
  const gec = islemler.olustur(girisi)
  kaynak.hata = new TeknikHata('')
  const baska = { ...girisi, baslik: 'Depozito' }
  await Promise.all([gec, islemler.olustur(baska)])
  await islemler.olustur(baska)
  const [ilk, ikinci, ucuncu] = anahtarlar()
  expect(ikinci).not.toBe(ilk)
  expect(ucuncu).toBe(ikinci)
})

it('does not delete what it has no stamp of', async () => {
  const hatirlatici = { id: 'h1', tamamlandi: false, portaldaGoster: false }
  const { kaynak, islemler } = await ortam(new DenemeKaynagi([hatirlatici]))
  expect(await islemler.sil('c1', hatirlatici)).toBe('Sayfayı yenileyip tekrar deneyin.')
  expect(kaynak.hatirlaticilar).toHaveLength(1)
})
