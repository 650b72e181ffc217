/*
 * Checks both ways in which a faulty field makes itself known: a refused save scrolls to the first
 * fault and focuses its input, and a fault that appears during typing is announced once. Both rest
 * on the `data-hatali` mark around a field.
 */
import { useState } from 'react'
import { expect, test } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { AppIcons } from '../temel/app_icons.ts'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { ilkHatayaGit } from './hatali_alan.ts'
import { MetinAlani } from './metin_alani.tsx'
import { OnayKutusu } from './onay_kutusu.tsx'
import { SecimAlani } from './secim_alani.tsx'
import { SecimCipleri } from './secim_cipleri.tsx'

const hata = 'Zorunlu alan'
const yok = () => {}
const eksik = <MetinAlani etiket="Ad" deger="" onDegisti={yok} hata={hata} />

/**
 * Each kind has another element to focus, so each is tried as the first fault.
 */
const alanlar = {
  text: eksik,
  choice: <SecimAlani etiket="Oda" ikon={AppIcons.list} yerTutucu="Seçin" onSec={yok} hata={hata} />,
  chip: (
    <SecimCipleri
      etiket="Yatak"
      secenekler={[{ deger: '1', metin: '1' }]}
      secili={undefined}
      onSec={yok}
      hata={hata}
    />
  ),
  'check box': <OnayKutusu etiket="Onay" secili={false} onDegisti={yok} hata={hata} />,
}

test.each(Object.entries(alanlar))(
  'a save that is refused leads to the first fault: a %s',
  async (_, alan) => {
    // The inert copy comes first in the page but must be passed over, as must the valid "Soyad".
    // The tall gap puts the button far below, and the last faulty field must not win.
    await render(
      <>
        <div inert>{eksik}</div>
        <MetinAlani etiket="Soyad" deger="Yılmaz" onDegisti={yok} />
        <div data-testid="ilk">{alan}</div>
        <div style={{ height: 3000 }} />
        {eksik}
        <button type="button" onClick={ilkHatayaGit}>
          Kaydet
        </button>
      </>,
    )
    await page.getByRole('button', { name: 'Kaydet' }).click()
    const ilk = page.getByTestId('ilk')
    await expect.element(ilk).toBeInViewport()
    // Polled, because the focus moves only after a paint.
    await expect.poll(() => ilk.element().contains(document.activeElement)).toBe(true)
  },
)

/**
 * Typing 9 brings three messages at once: the field's note, a box with the same text, and a fault
 * in "Ad".
 */
function Indirim() {
  const [deger, setDeger] = useState('')
  const fazla = deger === '9' ? 'Tutardan fazla' : undefined
  return (
    <>
      <MetinAlani etiket="İskonto" deger={deger} onDegisti={setDeger} hata={fazla} />
      {fazla && <MesajKutusu mesaj={fazla} ton="hata" />}
      <MetinAlani etiket="Ad" deger="" onDegisti={yok} hata={deger ? hata : undefined} />
    </>
  )
}

test('a fault is told once, and at once only to whoever is in its field', async () => {
  await render(<Indirim />)
  await userEvent.type(page.getByRole('textbox', { name: 'İskonto' }), '9')
  // The second match shows that note and box are both there before the alerts are counted.
  await expect.element(page.getByText('Tutardan fazla').nth(1)).toBeVisible()
  expect(
    page
      .getByRole('alert')
      .elements()
      .map((oge) => oge.textContent),
  ).toEqual(['Tutardan fazla'])
})
