/*
 * Tests the customer sheet against a server whose list of stays is held back until the test
 * releases it. The first test compares where the choices stand before and after the stays arrive.
 * The second goes through the list that appears for several stays, back out of it and in again,
 * and checks the result the sheet closes with.
 */
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { duruldu } from '#common/core/test/bekle.ts'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { bekleyen, zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { OkutMusteriSayfasi } from './okut_musteri_sayfasi.tsx'

const musteri = { id: 'm', hesapKodu: 'M1', ad: 'Ali Er', tur: 'musteri' } as const

function Sayfa({ onSonuc }: { onSonuc: (sonuc: unknown) => void }) {
  const overlays = useOverlays()
  // The sheet gets kapat as its onSec, so a choice closes it, and the choice is what the awaited
  // open gives to onSonuc.
  const ac = () => overlays.open((kapat) => <OkutMusteriSayfasi musteri={musteri} onSec={kapat} />)
  return (
    <button type="button" onClick={async () => onSonuc(await ac())}>
      Aç
    </button>
  )
}

/** Opens the sheet for a customer whose stays come once `gelsin` is called. */
async function ac(konaklamalar: object[]) {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  // The answer is ready but waits for `gelsin`, which lets a test see the sheet while it still
  // loads.
  const { cevap, birak: gelsin } = bekleyen(zarf({ pageData: konaklamalar }))
  sunucu.cevapla('/api/MenuYetki/GetEffectiveForCurrentUser', zarf([]))
  sunucu.cevapla('/api/CariHesap/GetOzet', zarf({}))
  sunucu.cevapla('/api/Konaklama/GetAktifListe', cevap)
  const sonuclar: unknown[] = []
  await ekranAc(<Sayfa onSonuc={(sonuc) => sonuclar.push(sonuc)} />, container)
  await page.getByRole('button', { name: 'Aç', exact: true }).click()
  return { gelsin, sonuclar }
}

test.each([
  [[], 'Şu an konaklamıyor'],
  [[{ konaklamaId: 'k1', yer: 'Oda 1' }], /^Oda\s1 · Giriş/],
])('no choice moves when the stays arrive: %j', async (konaklamalar, beklenen) => {
  const { gelsin } = await ac(konaklamalar)
  await expect.element(page.getByText('Yükleniyor…')).toBeVisible()
  // The sheet stands on its lower edge.
  const satirlar = async () => {
    await duruldu()
    const yuzey = page.getByRole('dialog')
    const alt = yuzey.element().getBoundingClientRect().bottom
    const adlar = yuzey.getByText(/^(Müşteri kartına git|Tahsilat al|Yeni giriş|Satışa ekle)$/).elements()
    return adlar.map((ad) => Math.round(alt - ad.getBoundingClientRect().top))
  }
  const onceki = await satirlar()
  // Without this check two empty lists would be equal, and the test would pass with no choice on
  // show.
  expect(onceki).toHaveLength(4)
  gelsin()
  await expect.element(page.getByText(beklenen).last()).toBeVisible()
  expect(await satirlar()).toEqual(onceki)
})

test('one of several stays is chosen from a list, which back leaves for the choices', async () => {
  // The second stay has no place, so its row is titled 'Konaklama', which is how it is found
  // below.
  const { gelsin, sonuclar } = await ac([{ konaklamaId: 'k1', yer: 'Oda 1' }, { konaklamaId: 'k2' }])
  gelsin()
  const secilecek = page.getByRole('button', { name: /2 açık konaklama · seçilecek/ })
  await secilecek.click()
  await expect.element(page.getByRole('dialog', { name: 'Açık konaklama seçin' })).toBeVisible()
  // Escape must end the list and not the sheet: the second click works only if the choices are
  // back.
  await userEvent.keyboard('{Escape}')
  await secilecek.click()
  await page.getByRole('button', { name: /^Konaklama/ }).click()
  // Exactly one result also shows that neither Escape nor opening the list has closed the sheet.
  await expect.poll(() => sonuclar).toEqual([{ secim: 'acikKonaklamayaGit', konaklamaId: 'k2' }])
})
