/*
 * Checks the account's reminder list, the message after an uncertain send and the refusal to
 * delete without a stamp. Each test runs the real providers in a Container whose source is
 * replaced by a DenemeKaynagi, so a test can set its data or its error.
 */
import { expect, it } from 'vitest'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Container } from '#common/platform/durum/container.ts'
import type { MusteriBildirimGirisi } from '../model/musteri_hatirlatici_modelleri.ts'
import { DenemeKaynagi } from '../test/deneme_kaynagi.ts'
import {
  musteriBildirimKayitProvider,
  musteriHatirlaticilariProvider,
  musteriHatirlaticisiSil,
} from './musteri_hatirlatici_provider.ts'

const girisi: MusteriBildirimGirisi = {
  cariHesapId: 'c1',
  baslik: 'Kira',
  tarih: Temporal.PlainDateTime.from('2026-03-02T09:00'),
  kacGunOnce: 0,
  portaldaGoster: true,
}

/**
 * Waits for the first read of the list, so an error that a test sets afterwards meets only the
 * later calls.
 */
async function ortam(kaynak = new DenemeKaynagi()) {
  const container = new Container({ overrides: kaynak.overrides })
  container.listen(musteriHatirlaticilariProvider('c1'), () => {})
  await container.read(musteriHatirlaticilariProvider('c1').future)
  return { container, kaynak }
}

it('sorts the open ones first and the next on top, then the others from the latest on', async () => {
  const h = (id: string, tamamlandi: boolean, gun?: string) => ({
    id,
    tamamlandi,
    tarih: gun ? Temporal.PlainDateTime.from(gun) : undefined,
    portaldaGoster: false,
  })
  // The records go in exactly reversed, so the expected order can't come from leaving them as they
  // were. 'c' is open but undated and belongs after the dated open ones.
  const { container } = await ortam(
    new DenemeKaynagi([
      h('e', true, '2020-01-01'),
      h('d', true, '2021-01-01'),
      h('c', false),
      h('b', false, '2026-05-02'),
      h('a', false, '2026-05-01'),
    ]),
  )
  const liste = await container.read(musteriHatirlaticilariProvider('c1').future)
  expect(liste.map(({ id }) => id)).toEqual(['a', 'b', 'c', 'd', 'e'])
})

it('a notification that may have been sent says that sending it again is safe', async () => {
  const { container, kaynak } = await ortam()
  const kayit = musteriBildirimKayitProvider('c1')
  // The provider is autoDispose, so it is given a listener that spans the await and the reads
  // after it.
  container.subscribe(kayit, () => {})
  // Without a status code the error is not a 409, which selects the notifier's own message.
  kaynak.hata = new TeknikHata('API’ye bağlanılamadı.')
  await container.read(kayit.notifier).ilkGonder(girisi)
  expect(container.read(kayit)).toMatchObject({ asama: 'belirsiz', tekrarVar: true })
  expect(container.read(kayit).hata).toMatch(/^Bağlantı koptu;.*ikinci kez açılmaz\.$/)
})

it('does not delete what it has no stamp of', async () => {
  const hatirlatici = { id: 'h1', tamamlandi: false, portaldaGoster: false }
  const { container, kaynak } = await ortam(new DenemeKaynagi([hatirlatici]))
  expect(await musteriHatirlaticisiSil(container, hatirlatici)).toBe('Sayfayı yenileyip tekrar deneyin.')
  expect(kaynak.hatirlaticilar).toHaveLength(1)
})
