/*
 * Drives the receipt button in a browser page against a fake server. The helper signs in, sets the
 * menus and printers, and renders the button for a `kira` document. The tests then follow a job
 * through retry and success, through cancelling, and through the cases where no button may appear.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { urunDioProvider } from '#common/core/http/urun_dio.ts'
import { denemeOrtami, denemeOturumu } from '#common/core/test/deneme_ortami.ts'
import { ret, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { MenuEnum } from '#product/api/model/ortak.ts'
import { FisYazdirDugmesi } from './fis_yazdir_dugmesi.tsx'
import { fisYazdirmaKaynagiProvider } from './fis_yazdirma_kaynagi.ts'
import { FisYazdirmaRepository } from './fis_yazdirma_repository.ts'

const gonder = '/api/UzaktanEtiket/Gonder'
/**
 * Both are receipt printers, so the tests have a choice to make.
 */
const yazicilar = [
  { id: 'resepsiyon', ad: 'Resepsiyon', tur: 2 },
  { id: 'ofis', ad: 'Ofis', tur: 2 },
]

/**
 * `yasaklar` lists the menus that the user may not see; an empty list forbids none.
 */
async function ac(yasaklar: MenuEnum[] = []) {
  // The source is undefined by default, and without this override the button would never show.
  const kaynak = fisYazdirmaKaynagiProvider.overrideWith(
    (ref) => new FisYazdirmaRepository(ref.watch(urunDioProvider)),
  )
  const { container, sunucu, oturumAc } = denemeOrtami({ overrides: [kaynak] })
  await oturumAc(denemeOturumu({ tenantId: '0a1b2c3d-0000-4000-8000-00000000000f' }))
  sunucu.cevapla('/api/MenuYetki/GetEffectiveForCurrentUser', zarf(yasaklar))
  sunucu.cevapla('/api/PrintAgent/Yazicilar', zarf(yazicilar))
  await ekranAc(
    <>
      <FisYazdirDugmesi tur="kira" belgeId="b1" />
      <p>Sayfa</p>
    </>,
    container,
  )
  return sunucu
}

const dugme = (ad: string) => page.getByRole('button', { name: ad })

// One of the two menus for `kira` is forbidden here; the other is enough to keep the button.
test('the printer that took a receipt gets the next one without being chosen again', async () => {
  const sunucu = await ac([MenuEnum.AktifKonaklamalar])
  // Answers in order: a refusal that allows another try, a job handed over without a result, and a
  // printed one.
  sunucu.cevapla(gonder, ret(400, 12053, ['Bilgisayar kapalı.']), zarf({ durum: 2 }), zarf({ durum: 1 }))
  await dugme('Fiş Yazdır').click()
  await dugme('Ofis').click()
  await expect.element(page.getByText('Bilgisayar kapalı.')).toBeVisible()
  await dugme('Tekrar Dene').click()
  await expect.element(page.getByText('Bilgisayara iletildi; sonuç gelmedi.')).toBeVisible()

  await dugme('Fiş Yazdır').click()
  await expect.element(page.getByText('Fiş yazdırıldı.')).toBeVisible()
  // The third job went out without a click on a printer, so its 'ofis' comes from the remembered
  // choice.
  const yaziciya = sunucu.gelenler(gonder).map(({ govde }) => (govde as { yaziciId: string }).yaziciId)
  expect(yaziciya).toEqual(['ofis', 'ofis', 'ofis'])
})

test.each([
  ['its button', () => dugme('İptal').click()],
  ['the back key', () => userEvent.keyboard('{Escape}')],
])('a job that is cancelled by %s is neither shown nor remembered', async (_, iptalEt) => {
  const sunucu = await ac()
  // Holds the answer back, so that the job is still under way when it is cancelled.
  const { promise, resolve } = Promise.withResolvers<ReturnType<typeof zarf>>()
  sunucu.cevapla(gonder, () => promise)
  await dugme('Fiş Yazdır').click()
  await dugme('Ofis').click()
  await expect.element(page.getByText("'Ofis' yazıcısına gönderiliyor…")).toBeVisible()
  await iptalEt()
  // A late success must change nothing: no message and no remembered printer.
  resolve(zarf({ durum: 1 }))
  // Being asked for a printer again shows that 'ofis' was not stored.
  await dugme('Fiş Yazdır').click()
  await expect.element(dugme('Resepsiyon')).toBeVisible()
  expect(page.getByText('Fiş yazdırıldı.').query()).toBeNull()
})

// The second case forbids both menus for `kira`, since either one would be enough to offer the
// receipt.
test.each([
  ['the print agent', [MenuEnum.PrintAgent]],
  ['stays nor customers', [MenuEnum.AktifKonaklamalar, MenuEnum.Musteriler]],
])('who may not see %s is offered no receipt', async (_, yasaklar) => {
  const sunucu = await ac(yasaklar)
  // Waiting for the request for the menus keeps the check below from passing merely because
  // nothing has loaded yet.
  await expect.poll(() => sunucu.istekler.length).toBe(1)
  await expect.element(page.getByText('Sayfa')).toBeVisible()
  expect(dugme('Fiş Yazdır').query()).toBeNull()
})
