import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { denemeOrtami } from '#common/core/test/deneme_ortami.ts'
import { zarf } from '#common/core/test/deneme_sunucusu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { useOverlays } from '#common/platform/gezinme/react.ts'
import { OkutMusteriSayfasi } from './okut_musteri_sayfasi.tsx'

const musteri = { id: 'm', hesapKodu: 'M1', ad: 'Ali Er', tur: 'musteri' } as const

function Sayfa({ onSonuc }: { onSonuc: (sonuc: unknown) => void }) {
  const overlays = useOverlays()
  const ac = () => overlays.open((kapat) => <OkutMusteriSayfasi musteri={musteri} onSec={kapat} />)
  return (
    <button type="button" onClick={async () => onSonuc(await ac())}>
      Aç
    </button>
  )
}

test('one of several stays is chosen from a list, which back leaves for the choices', async () => {
  const { container, sunucu, oturumAc } = denemeOrtami()
  await oturumAc()
  const konaklamalar = [{ konaklamaId: 'k1', yer: 'Oda 1' }, { konaklamaId: 'k2' }]
  sunucu.cevapla('/api/MenuYetki/GetEffectiveForCurrentUser', zarf([]))
  sunucu.cevapla('/api/CariHesap/GetOzet', zarf({}))
  sunucu.cevapla('/api/Konaklama/GetAktifListe', zarf({ pageData: konaklamalar }))
  const sonuclar: unknown[] = []
  await ekranAc(<Sayfa onSonuc={(sonuc) => sonuclar.push(sonuc)} />, container)
  await page.getByRole('button', { name: 'Aç', exact: true }).click()
  const secilecek = page.getByRole('button', { name: /2 açık konaklama · seçilecek/ })
  await secilecek.click()
  await expect.element(page.getByRole('dialog', { name: 'Açık konaklama seçin' })).toBeVisible()
  await userEvent.keyboard('{Escape}')
  await secilecek.click()
  await page.getByRole('button', { name: /^Konaklama/ }).click()
  await expect.poll(() => sonuclar).toEqual([{ secim: 'acikKonaklamayaGit', konaklamaId: 'k2' }])
})
