/*
 * Tests the shared widgets in a real browser, because much of what is checked exists only there:
 * measured widths, computed colours, focus and touch areas. Several tests render into a box of
 * fixed width that stands for a small phone. The theme, the root's font size, the emulated media
 * and the fake clock outlive a rendered tree, so they are put back in afterEach or onTestFinished.
 */
import { useState } from 'react'
import { afterEach, expect, onTestFinished, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { Para } from '#common/core/para/para.ts'
import { duruldu } from '#common/core/test/bekle.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { temaUygula } from '#common/theme/tema.ts'
import { AcilirSecim } from '../alan/acilir_secim.tsx'
import { MetinAlani } from '../alan/metin_alani.tsx'
import { AnahtarSatiri, OnayKutusu } from '../alan/onay_kutusu.tsx'
import { AramaSatiri } from '../liste/arama_satiri.tsx'
import { BasHarfAvatari } from '../liste/bas_harf_avatari.tsx'
import { HizliSuzgecSatiri } from '../liste/hizli_suzgec_satiri.tsx'
import { ListeSimgeDugmesi } from '../liste/liste_simge_dugmesi.tsx'
import { NorvaYuklemeEkrani } from '../marka/norva_yukleme_ekrani.tsx'
import { NorvaUstCubuk } from '../sayfa/norva_ust_cubuk.tsx'
import { SayfaBasligi } from '../sayfa/sayfa_basligi.tsx'
import { AppIcons } from '../temel/app_icons.ts'
import { BakiyeEtiketi, yonluTutar } from '../temel/bakiye.tsx'
import { BilgiSatiri } from '../temel/bilgi_satiri.tsx'
import { KpiKart } from '../temel/kpi_kart.tsx'
import { MesajKutusu } from '../temel/mesaj_kutusu.tsx'
import { NorvaButton } from '../temel/norva_button.tsx'
import { NorvaIkonDugmesi } from '../temel/norva_ikon_dugmesi.tsx'
import { NorvaPill } from '../temel/norva_pill.tsx'
import { NorvaSatir } from '../temel/norva_satir.tsx'
import { NorvaSegment } from '../temel/norva_segment.tsx'
import { Parcalar } from '../temel/parcalar.tsx'
import { ResimCercevesi } from '../temel/resim_cercevesi.tsx'
import { MenuDugmesi } from '../yuzey/norva_menu.tsx'
import { tarayiciya } from './dokunma.ts'
import { erisilebilir } from './erisilebilir.ts'

/**
 * Fills handlers whose calls are not counted. As onTap it also makes NorvaSatir a button instead
 * of a div.
 */
const is = () => {}
/**
 * Used by the theme test and by the one with forced colours. The latter compares the chosen
 * 'Aktif' with 'Doluluk', so the choice must stay on the first.
 */
const segment = (
  <NorvaSegment
    secenekler={[
      ['a', 'Aktif'],
      ['b', 'Doluluk'],
    ]}
    secili="a"
    onChanged={is}
  />
)
/**
 * Aligned to the start, a widget keeps its own width. Stretched over the column, a button that is
 * too narrow for a finger would go unnoticed.
 */
const sutun = { display: 'grid', gap: 12, justifyItems: 'start', padding: 16 } as const

// A fake clock or a theme left behind would change the tests that follow.
afterEach(() => {
  vi.useRealTimers()
  temaUygula('sistem', true)
})

test.each(['acik', 'koyu'] as const)(
  'the basic components are accessible in the theme "%s"',
  async (tema) => {
    temaUygula(tema, true)
    await render(
      <div style={sutun}>
        {(['create', 'save', 'delete', 'back', 'secondary'] as const).map((rol) => (
          <div key={rol} style={{ display: 'flex', gap: 12 }}>
            <NorvaButton etiket="Kaydet" rol={rol} onPressed={is} />
            <NorvaButton etiket="Geri" rol={rol} duz onPressed={is} />
            <NorvaButton etiket="Ekle" rol={rol} kompakt onPressed={is} />
            <NorvaIkonDugmesi etiket="Düzenle" ikon={AppIcons.edit} rol={rol} onPressed={is} />
          </div>
        ))}
        {(['basari', 'hata', 'uyari', 'bilgi', 'notr'] as const).map((ton) => (
          <NorvaPill key={ton} etiket={ton} ton={ton} />
        ))}
        <MesajKutusu ton="uyari" mesaj="Kaydedilmiş olabilir." />
        <KpiKart etiket="Doluluk" deger="%87" ton="uyari" />
        {segment}
        <HizliSuzgecSatiri
          suzgecler={[{ etiket: 'Tümü' }, { deger: 1, etiket: 'Geciken', adet: 0 }]}
          secili={undefined}
          onChanged={is}
        />
        <ListeSimgeDugmesi ikon={AppIcons.filter} ipucu="Süzgeç" onTap={is} aktif />
        <AramaSatiri ipucu="Ara" onDegisti={is} baslangic="a" />
        <MetinAlani etiket="Ad" deger="" onDegisti={is} />
        <MetinAlani etiket="Tutar" zorunlu deger="5" onDegisti={is} birim="₺" hata="Tutar hatalı." />
        <AcilirSecim etiket="Hesap" secenekler={[{ deger: '1', metin: 'Kasa' }]} secili="1" onDegisti={is} />
        <OnayKutusu etiket="Onaylıyorum" secili onDegisti={is} />
        <AnahtarSatiri etiket="Titreşim" secili={false} onDegisti={is} />
      </div>,
    )
    // Without an argument it looks through the whole body, so a failure may come from any widget
    // rendered above. It names the element or the label that is at fault.
    await erisilebilir()
  },
)

test('in the few colours that a user has chosen, what is on still differs from what is not', async () => {
  const renkler = (value: string) =>
    tarayiciya('Emulation.setEmulatedMedia', { features: [{ name: 'forced-colors', value }] })
  await renkler('active')
  // The emulation belongs to the browser's page and not to what was rendered, so it would stay on
  // for later tests. An empty value lifts it.
  onTestFinished(async () => void (await renkler('')))
  await render(
    <>
      {segment}
      <HizliSuzgecSatiri
        suzgecler={[
          { deger: 1, etiket: 'Tümü' },
          { deger: 2, etiket: 'Geciken' },
        ]}
        secili={1}
        onChanged={is}
      />
      <AnahtarSatiri etiket="Titreşim" secili onDegisti={is} />
      <AnahtarSatiri etiket="Bildirim" secili={false} onDegisti={is} />
    </>,
  )
  // With forced colours the browser puts system colours in place of the page's own backgrounds.
  // Two states that differ only by their usual background would then look the same.
  const zemin = (oge: Element) => getComputedStyle(oge).backgroundColor
  // The element with the role is not the one that is painted: the colour is read from its next
  // sibling.
  const anahtar = (ad: string) => page.getByRole('switch', { name: ad }).element().nextElementSibling!
  const dugme = (ad: string) => page.getByRole('button', { name: ad }).element()
  expect(zemin(dugme('Aktif'))).not.toBe(zemin(dugme('Doluluk')))
  expect(zemin(dugme('Tümü'))).not.toBe(zemin(dugme('Geciken')))
  expect(zemin(anahtar('Titreşim'))).not.toBe(zemin(anahtar('Bildirim')))
})

test.each(['acik', 'koyu'] as const)('the loading screen is accessible in the theme "%s"', async (tema) => {
  temaUygula(tema, true)
  await render(<NorvaYuklemeEkrani urunAdi="Veyrano" altBaslik="Oturum açılıyor…" />)
  await erisilebilir()
})

test('a filter that is on is in sight, wherever its chip stands', async () => {
  const etiketler = ['Tümü', 'Kalıyor', 'Çıkış Yaptı', 'Borçlu Çıkış Yaptı', 'Borçlu']
  // A filter's value is its place in the list, so 'Tümü' is 0 and 'Borçlu' is 4. Only the chosen
  // one gets a count.
  const satir = (secili: number, adet?: number) => (
    <div style={{ width: 328 }}>
      <HizliSuzgecSatiri
        suzgecler={etiketler.map((etiket, deger) => ({
          deger,
          etiket,
          adet: deger === secili ? adet : undefined,
        }))}
        secili={secili}
        onChanged={() => {}}
      />
    </div>
  )
  // Begins with the last chip chosen, which the row has to bring into sight by itself.
  const { rerender } = await render(satir(4))
  // Without exact the name would also match 'Borçlu Çıkış Yaptı', and a locator that finds two
  // elements fails.
  const borclu = page.getByRole('button', { name: 'Borçlu', exact: true })
  await expect.poll(() => borclu.element().getBoundingClientRect().right).toBeLessThan(345)
  await rerender(satir(0))
  await expect.element(page.getByRole('button', { name: 'Tümü' })).toBeInViewport({ ratio: 1 })

  // Whoever looks for another filter is not taken back when the count arrives.
  const kutu = borclu.element().parentElement!
  kutu.scrollLeft = 120
  // The choice stays at 0 and only its count goes from none to 400, so nothing may scroll.
  await rerender(satir(0, 400))
  // The position is 120 right after the render in any case. Only once the page has come to rest
  // does it show that no late scroll followed.
  await duruldu()
  expect(kutu.scrollLeft).toBe(120)
})

test('amounts stay whole on a small phone with letters of twice the size', async () => {
  document.documentElement.style.fontSize = '200%'
  // Takes the whole style attribute off the root element, which rendering the next test would not
  // replace.
  onTestFinished(() => document.documentElement.removeAttribute('style'))
  // The card has only the first of two columns to itself, so its amount must fit in about half of
  // the 328 px.
  await render(
    <div style={{ width: 328 }}>
      <div style={{ display: 'grid', gridTemplateColumns: '1fr 1fr' }}>
        <KpiKart etiket="Bugünkü Tahsilat" deger="1.248.230,75 ₺" ton="basari" />
      </div>
      <NorvaSatir
        baslik="Muhammed Emin Karaosmanoğlu"
        onEk={<BasHarfAvatari ad="Muhammed Emin" />}
        sagMetin="12.450,00 ₺ B"
        onTap={is}
      />
      <BilgiSatiri etiket="Genel Toplam" deger={new Para(324_823_075)} toplam />
    </div>,
  )
  // The last amount is the Para above, counted in kuruş: 324.823.075 / 100 = 3.248.230,75.
  for (const metin of ['1.248.230,75 ₺', '12.450,00 ₺ B', '3.248.230,75 ₺']) {
    const { scrollWidth, clientWidth, clientHeight } = page.getByText(metin).element() as HTMLElement
    // A text that sticks out makes scrollWidth larger than clientWidth. The limit on the height
    // catches an amount that was broken over several lines instead, and the second argument names
    // the amount that failed.
    expect(scrollWidth, metin).toBeLessThanOrEqual(clientWidth)
    expect(clientHeight, metin).toBeLessThan(70)
  }
})

test('a note wraps on a small phone, also where it ends in an amount', async () => {
  const not = 'Kendisiyle telefonda anlaşılan toplam fiyat 850 ₺'
  await render(
    <div style={{ width: 300 }}>
      <BilgiSatiri etiket="Açıklama" deger={not} />
    </div>,
  )
  const { scrollWidth, clientWidth } = document.body
  expect(scrollWidth).toBeLessThanOrEqual(clientWidth)
  // The window may be wider than the box of 300 px. A note could then run out of the box without
  // making the body scroll, so its own edge is checked as well.
  expect(page.getByText(not).element().getBoundingClientRect().right).toBeLessThanOrEqual(300)
})

test('a row says all it has to on a small phone', async () => {
  await render(
    <div style={{ width: 326 }}>
      <NorvaSatir
        baslik="Yusuf Uysal"
        altBaslik="1. Kat / Oda 105 / Yatak 2 · Vade 31.12.2026 · 2 belge"
        onEk={<BasHarfAvatari ad="Yusuf Uysal" />}
        sagMetin="10.602,00 ₺"
      />
    </div>,
  )
  // The last of three parts is the first to be lost when the subtitle is cut. The first part has
  // 26 characters and may be broken, the date with its word has 15 and counts as short. The ratio
  // of 1 asks for the whole part, and what an ancestor clips does not count as visible.
  await expect.element(page.getByText('2 belge')).toBeInViewport({ ratio: 1 })
})

test.each([
  ['Vade ', '31.12.2026'],
  ['Havale ', '47,13 ₺'],
  ['Ahmet ', 'Oda 606'],
])('a line ends before what belongs together: %s / %s', async (once, birlikte) => {
  // The box is too narrow for the whole text, and overflowWrap would even allow a break within a
  // word.
  await render(
    <div style={{ width: '7em', overflowWrap: 'anywhere' }}>
      <Parcalar metin={once + birlikte} />
    </div>,
  )
  const alan = document.createRange()
  // The first child is the text itself. Parcalar swaps one space for one other character, so
  // positions counted in the original strings still fit.
  const yazi = page.getByText(once + birlikte).element().firstChild!
  alan.setStart(yazi, once.length)
  alan.setEnd(yazi, once.length + birlikte.length)
  // A range gives one rectangle for each line it touches: a second one would mean that the part
  // was torn apart.
  expect(alan.getClientRects()).toHaveLength(1)
})

test('an upright picture is shown whole', async () => {
  const resim = `data:image/svg+xml,${encodeURIComponent('<svg xmlns="http://www.w3.org/2000/svg" width="900" height="1600"/>')}`
  await render(
    <div style={{ width: 300 }}>
      <ResimCercevesi>
        <img src={resim} alt="Belge" />
      </ResimCercevesi>
    </div>,
  )
  // Before it has loaded, a picture has a natural height of 0, and the check below would pass
  // without it.
  await expect.poll(() => (page.getByAltText('Belge').element() as HTMLImageElement).naturalHeight).toBe(1600)
  // At the full width of 300 px the picture would be 300 × 1600 / 900 = 533 px high, so the frame
  // has to limit its height.
  expect(page.getByAltText('Belge').element().clientHeight).toBeLessThan(230)
})

test('a long label after a title ends at the edge of the page', async () => {
  await render(
    <div style={{ width: 300 }} data-testid="sayfa">
      <SayfaBasligi
        baslik="Oda 12"
        ekler={<NorvaPill etiket="Zemin Kat, bahçe tarafındaki eski binanın arka koridoru" ton="bilgi" />}
      />
    </div>,
  )
  const { scrollWidth, clientWidth } = page.getByTestId('sayfa').element()
  // scrollWidth is never below clientWidth, so equal values mean that nothing sticks out.
  expect(scrollWidth).toBe(clientWidth)
})

test('a busy button keeps its label and takes no taps', async () => {
  const bas = vi.fn()
  await render(<NorvaButton etiket="Kaydet" yukleniyor onPressed={bas} />)
  const dugme = page.getByRole('button', { name: /Kaydet/ })
  await expect.element(dugme).toBeDisabled()
  // With force the click does not wait for the button to become enabled, which would not happen
  // here.
  await dugme.click({ force: true })
  expect(bas).not.toHaveBeenCalled()
})

test('a menu near the lower edge opens upwards', async () => {
  const menu = ['Düzenle', 'Paylaş', 'Sil'].map((etiket) => ({ etiket, ikon: AppIcons.edit, calistir() {} }))
  await ekranAc(
    <div style={{ position: 'absolute', bottom: 0, right: 0 }}>
      <MenuDugmesi menu={menu} />
    </div>,
  )
  const dugme = page.getByRole('button', { name: 'Diğer işlemler' })
  // Measured before the menu opens, as the edge that its lower side has to meet.
  const ust = dugme.element().getBoundingClientRect().top
  await dugme.click()
  const yer = () => page.getByRole('menu').element().getBoundingClientRect()
  await expect.poll(() => yer().bottom).toBe(ust)
  // A menu squeezed into too little room could end at the same edge, so its height is checked too.
  expect(yer().height).toBeGreaterThan(130)
})

test('the overflow menu runs an entry once it is closed, and Escape closes it', async () => {
  const paylas = vi.fn()
  await ekranAc(
    <NorvaUstCubuk
      baslik="Belge"
      onGeri={is}
      menu={[
        { etiket: 'Yazdır', ikon: AppIcons.receiptPrint },
        { etiket: 'Paylaş', ikon: AppIcons.paylas, calistir: paylas },
        { etiket: 'İptal et', ikon: AppIcons.delete, calistir: is, tehlikeli: true },
      ]}
    />,
  )
  const menu = page.getByRole('menu', { name: 'Diğer işlemler' })
  const dugme = page.getByRole('button', { name: 'Diğer işlemler' })
  await dugme.click()
  // 'Yazdır' has no calistir and is therefore disabled, so the focus begins at the second entry.
  await expect.element(page.getByRole('menuitem', { name: 'Yazdır' })).toBeDisabled()
  await expect.element(page.getByRole('menuitem', { name: 'Paylaş' })).toHaveFocus()
  await erisilebilir()
  // From 'Paylaş' the first arrow leads to 'İptal et'. The second goes round to the top, passes
  // over the disabled 'Yazdır' and is back at 'Paylaş', which Enter runs.
  await userEvent.keyboard('{ArrowDown}{ArrowDown}{Enter}')
  await expect.poll(() => paylas.mock.calls.length).toBe(1)
  await expect.element(menu).not.toBeInTheDocument()
  await expect.element(dugme).toHaveFocus()

  await dugme.click()
  await userEvent.keyboard('{Escape}')
  await expect.element(menu).not.toBeInTheDocument()
  // Still the one call from before: Escape closes the menu without running the entry that has the
  // focus.
  expect(paylas).toHaveBeenCalledOnce()
})

/**
 * MetinAlani shows the text it is given, so something has to hold what was typed and hand it back.
 * The pattern in kabul is meant for single characters.
 */
function TutarAlani({ enFazla }: { enFazla?: number }) {
  const [deger, setDeger] = useState('125,00')
  return <MetinAlani etiket="Tutar" deger={deger} onDegisti={setDeger} kabul={/[0-9.,]/} enFazla={enFazla} />
}

test('an amount field drops other characters and leaves the cursor in its place', async () => {
  await render(<TutarAlani />)
  const alan = page.getByLabelText('Tutar')
  const giris = alan.element() as HTMLInputElement
  giris.focus()
  giris.setSelectionRange(1, 1)
  // From 1|25,00 the x is dropped, 3 gives 13|25,00, the y is dropped and 4 gives 134|25,00. The
  // cursor ends at 3, not at the end of the text.
  await userEvent.keyboard('x3y4')
  expect(giris.value).toBe('13425,00')
  expect(giris.selectionStart).toBe(3)
})

test('of a pasted number only the characters that stay count against the limit', async () => {
  await render(<TutarAlani enFazla={11} />)
  const giris = page.getByLabelText('Tutar').element() as HTMLInputElement
  // Puts the whole text in at once at the selection and fires an input event, as pasting does,
  // where typing would send single characters.
  const yapistir = (metin: string) => document.execCommand('insertText', false, metin)
  giris.focus()
  giris.select()
  // These are 14 characters, of which the 11 digits just fill the limit. Cut to 11 before the
  // spaces are dropped, only 9 digits would be left.
  yapistir('123 456 789 01')
  await expect.poll(() => giris.value).toBe('12345678901')
  giris.setSelectionRange(2, 2)
  // The field is full: the new digit is refused instead of pushing out the last one, and the
  // cursor stays where it was.
  yapistir('9')
  expect(giris.value).toBe('12345678901')
  expect(giris.selectionStart).toBe(2)
})

test('the search reports after a pause, at once on the search key and on clearing', async () => {
  // Only the timeouts are faked, so that promises, frames and the date go on as usual.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] })
  const degisti = vi.fn()
  // While it types, Vitest lets the fake clock run along with the real one: the pause has to outlast that.
  const gecikme = 3_600_000
  await render(<AramaSatiri ipucu="Ara" onDegisti={degisti} gecikme={gecikme} />)
  const alan = page.getByRole('textbox', { name: 'Ara' })
  await userEvent.type(alan, ' ali')
  expect(degisti).not.toHaveBeenCalled()
  vi.advanceTimersByTime(gecikme)
  // One report for four keys, without the space in front.
  expect(degisti.mock.calls).toEqual([['ali']])
  await userEvent.type(alan, 'm ')
  await userEvent.keyboard('{Enter}')
  // Enter does not wait for the pause, as the clock was not moved on by it. The space at the end
  // is dropped here too.
  expect(degisti.mock.calls).toEqual([['ali'], ['alim']])
  await page.getByRole('button', { name: 'Temizle' }).click()
  expect(degisti.mock.calls.at(-1)).toEqual([''])
  // Lets every timeout that still waits run out. One that Enter or the clearing had left behind
  // would show as a fourth report.
  vi.runAllTimers()
  expect(degisti).toHaveBeenCalledTimes(3)
})

// The amounts are in kuruş: 4000 is 40,00 ₺, and -5 is written as 0,05 ₺ with an A in place of the
// minus. Being overdue shows only in the label of the positive balance: at 0 and -5 the flag is
// set and changes nothing.
test.each([
  [0, true, 'Hesap kapalı', '0,00 ₺'],
  [-5, true, '0,05 ₺ A', '0,05 ₺ A'],
  [4000, false, '40,00 ₺ B', '40,00 ₺ B'],
  [4000, true, '40,00 ₺ gecikmiş B', '40,00 ₺ B'],
])('a balance of %i kuruş, overdue: %s', async (kurus, gecikmis, etiket, metin) => {
  await render(<BakiyeEtiketi bakiye={new Para(kurus)} gecikmis={gecikmis} />)
  await expect.element(page.getByText(etiket, { exact: true })).toBeVisible()
  expect(yonluTutar(new Para(kurus)).metin).toBe(metin)
})

// The first and the last word count, the one between does not. The small i becomes İ and ı becomes
// I, which a plain toUpperCase would not keep apart. A name of spaces alone gives a question mark.
test.each([
  ['ali veli yılmaz', 'AY'],
  [' ismail ', 'İ'],
  ['ılgaz', 'I'],
  ['  ', '?'],
])('the initials of "%s"', (ad, harfler) => {
  expect(BasHarfAvatari.harfler(ad)).toBe(harfler)
})
