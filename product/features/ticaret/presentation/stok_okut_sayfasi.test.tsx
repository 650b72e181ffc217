/*
 * Drives the scanning sheet in a browser with a fake camera and a fake server, and checks what
 * reaches the document, what stays on show and when the sheet closes. Each test starts with ac,
 * which signs in, opens the sheet and returns the two fakes with records of the outcome. Replies
 * are queued per path and given out in the order of the requests, so the order of the codes
 * decides who gets which. A reply made with bekleyen is held until birak, which fixes the order of
 * a race.
 */
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { duruldu } from '#common/core/test/bekle.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { bekleyen, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { okutucuKamerasiProvider } from '#common/widgets/okutucu/platform_okutucu_kamerasi.tsx'
import { DenemeKamerasi } from '#common/widgets/test/deneme_kamerasi.ts'
import { erisilebilir } from '#common/widgets/test/erisilebilir.ts'
import { webTabaniProvider } from '#product/features/okutma/application/okutma_provider.ts'
import type { StokKarti } from '#product/features/stok/model/stok_modelleri.ts'
import { stokOkutAc } from './stok_okut_sayfasi.tsx'

const taban = 'https://panel.ornek'
const barkodla = '/api/Stok/BarkodlaBul'
const kart = '/api/Stok/GetById'

async function ac() {
  const kamera = new DenemeKamerasi()
  const { container, sunucu, oturumAc } = denemeOrtami({
    overrides: [
      okutucuKamerasiProvider.overrideWithValue(() => kamera),
      webTabaniProvider.overrideWithValue(new URL(taban)),
    ],
  })
  await oturumAc()
  const { overlays } = await ekranAc(null, container)
  const eklenenler: string[] = []
  const kapandi = vi.fn()
  // The callback stands in for the document: eklenenler records the order of adding, and the
  // returned sentence is what the sheet shows. kapandi is called once the promise settles, so its
  // calls tell whether the sheet has closed.
  void stokOkutAc(overlays, ({ ad }: StokKarti) => {
    eklenenler.push(ad)
    return `${ad} satır olarak eklendi.`
  }).then(kapandi)
  await vi.waitUntil(() => kamera.durum === 'okuyor')
  return { kamera, sunucu, eklenenler, kapandi }
}

const dugme = (name: string) => page.getByRole('button', { name })
/**
 * A locator looks the region up anew at each use, so it can be made here before there is a page.
 */
const alinmayanlar = page.getByRole('region', { name: 'Eklenemeyen kodlar' })

test('what was read is added in that order, whichever is found first, and what was not taken stays on show by its name', async () => {
  const { kamera, sunucu, eklenenler } = await ac()
  const { cevap: gec, birak } = bekleyen(zarf({ id: 's1' }))
  sunucu.cevapla(
    barkodla,
    gec,
    'yok',
    { status: 200, govde: '<html>' },
    zarf({ id: 's2' }),
    zarf({ id: 's3' }),
  )
  // Cards are asked for only after the barcode is resolved. With 1001 held, 1004 gets there first,
  // so the first card is that of s2 and the second that of s1.
  sunucu.cevapla(
    kart,
    zarf({ id: 's2', ad: 'Çay' }),
    zarf({ id: 's1', ad: 'Su' }),
    zarf({ id: 's3', aktif: false }),
  )
  for (const barkod of ['1001', '1002', '1003', '1004']) {
    await page.getByPlaceholder('Barkod yazın').fill(barkod)
    await dugme('Bul').click()
  }
  // The one card request is that of 1004, found while 1001 is still open. Letting 1001 go any
  // earlier would not prove that Çay waits for Su.
  await vi.waitUntil(() => sunucu.gelenler(kart).length === 1)
  await expect.element(page.getByText('Ekleniyor…').first()).toBeVisible()
  birak()
  await expect.element(page.getByText('Çay satır olarak eklendi.')).toBeVisible()
  expect(eklenenler).toEqual(['Su', 'Çay'])
  await expect.element(page.getByText('Ekleniyor…')).not.toBeInTheDocument()
  kamera.okut('1005')
  await expect
    .element(alinmayanlar)
    .toHaveTextContent(
      '1005Stok kartı pasif; yeni satırda kullanılamaz. 1003Stok kartı alınamadı. 1002API’ye bağlanılamadı.',
    )
  await erisilebilir()
})

test('"Bitti" waits for what was read or typed, and for the user to see what was not found', async () => {
  const { kamera, sunucu, eklenenler, kapandi } = await ac()
  const { cevap: gec, birak } = bekleyen(zarf({ id: 's1' }))
  sunucu.cevapla(barkodla, gec, zarf())
  sunucu.cevapla(kart, zarf({ id: 's1', ad: 'Su' }))
  kamera.okut('1001')
  // Typed but not sent: "Bitti" has to submit the form itself, or 1002 would be lost.
  await page.getByPlaceholder('Barkod yazın').fill('1002')
  await dugme('Bitti').click()
  // The sheet is waiting to finish, so the scanner ignores this code. That is why only two barcode
  // requests are counted below, for 1001 and 1002.
  kamera.okut('1003')
  birak()
  await expect.element(alinmayanlar).toHaveTextContent('Bulunamadı: "1002" için stok kartı yok.')
  expect(eklenenler).toEqual(['Su'])
  expect(sunucu.gelenler(barkodla)).toHaveLength(2)
  await expect.element(dugme('Bunları eklemeden bitir')).toBeVisible()
  expect(kapandi).not.toHaveBeenCalled()
  await page.getByPlaceholder('Barkod yazın').fill('1004')
  // This button empties the list and then finishes anew, which sends the typed 1004. Its failure
  // fills the list again, so the sheet stays open.
  await dugme('Bunları eklemeden bitir').click()
  await expect.element(alinmayanlar).toHaveTextContent('Bulunamadı: "1004" için stok kartı yok.')
  expect(kapandi).not.toHaveBeenCalled()
  // Finishing was already asked for, so the sheet closes as soon as the last warning is gone, with
  // no further press.
  await page.getByRole('button', { name: 'Uyarıyı kapat' }).first().click()
  await vi.waitUntil(() => kapandi.mock.calls.length === 1)
})

test('a sheet that is put away adds nothing any more', async () => {
  const { kamera, sunucu, eklenenler, kapandi } = await ac()
  const { cevap: gec, birak } = bekleyen(zarf({ id: 's1', ad: 'Su' }))
  sunucu.cevapla(kart, gec)
  sunucu.cevapla(barkodla, zarf({ id: 's1' }))
  kamera.okut('1001')
  // The sheet must go while the card is under way; closing it earlier would not test a late reply.
  await vi.waitUntil(() => sunucu.gelenler(kart).length === 1)
  await userEvent.keyboard('{Escape}')
  await vi.waitUntil(() => kapandi.mock.calls.length === 1)
  birak()
  // Without this pause the empty list would prove nothing, as the late card might not have been
  // handled yet.
  await duruldu()
  expect(eklenenler).toEqual([])
})

test('the two codes of a label are one piece, those of two labels two', async () => {
  const { kamera, sunucu, eklenenler } = await ac()
  const id = (son: number) => `0a1b2c3d-0000-4000-8000-00000000000${son}`
  // The link carries the id of the card and lies under the base address set in ac. Only 1001 needs
  // the barcode request.
  const qr = (son: number) => `${taban}/stoklar/${id(son)}`
  sunucu.cevapla(barkodla, zarf({ id: id(1) }))
  sunucu.cevapla(kart, zarf({ id: id(1), ad: 'Su' }), zarf({ id: id(2), ad: 'Çay' }))
  kamera.okut('1001', qr(1), qr(2))
  await expect.poll(() => eklenenler).toEqual(['Su'])
  kamera.okut(qr(1), '1001', qr(2))
  // Nothing should happen here, so there is nothing to wait for but quiet. A second Su would show
  // in the exact list at the end.
  await duruldu()
  kamera.okut(qr(2), qr(1))
  await expect.poll(() => eklenenler).toEqual(['Su', 'Çay'])
})

test('"Bitti" waits for a code that is being told from its neighbour, and one that nobody can tell stays on show', async () => {
  const { kamera, sunucu, eklenenler } = await ac()
  const { cevap: gec, birak } = bekleyen(zarf({ id: 's2' }))
  sunucu.cevapla(barkodla, zarf({ id: 's1' }), gec, 'yok', zarf({ id: 's2' }))
  sunucu.cevapla(kart, zarf({ id: 's1', ad: 'Su' }), zarf({ id: 's2', ad: 'Çay' }))
  kamera.okut('1001', '1002', '1003')
  await expect.poll(() => eklenenler).toEqual(['Su'])
  // 1002 resolves to s2 only after birak, and until then it cannot be told from 1001, which is s1.
  // 1003 gets no connection, so it counts as the same piece but is listed as not taken.
  kamera.okut('1002', '1001', '1003')
  kamera.okut('1003', '1001', '1002')
  await dugme('Bitti').click()
  birak()
  await expect.element(dugme('Bunları eklemeden bitir')).toBeVisible()
  // Checked without polling: the button above appears only after the queue has run empty, so Çay
  // must be in by now.
  expect(eklenenler).toEqual(['Su', 'Çay'])
  await expect.element(alinmayanlar).toHaveTextContent('1003API’ye bağlanılamadı.')
})
