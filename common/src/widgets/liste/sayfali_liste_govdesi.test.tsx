/*
 * Mounts the paged list body in a real browser over page sources made up here, then scrolls, pulls
 * and retries, and checks which rows show and which pages were asked for. `goster` logs the page
 * numbers for the simpler tests; the last two change an array of their own and call `tazele` on
 * the container. A poll ends at its first match, so `duruldu` comes before a check that nothing
 * more happened.
 */
import '#common/theme/tema.css'
import { memo } from 'react'
import { expect, test, vi } from 'vitest'
import { page } from 'vitest/browser'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { SayfaliListe } from '#common/core/model/sayfali_liste.ts'
import { bekle, duruldu } from '#common/core/test/bekle.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { zar } from '#common/core/test/zar.ts'
import { sayfaliProvider } from '#common/core/veri/sayfali_notifier.ts'
import { secenekVerisi } from '#common/core/veri/sunucu_verisi.ts'
import { tazele } from '#common/core/veri/tazelik.ts'
import { Container } from '#common/platform/durum/container.ts'
import { useContainer, useWatch } from '#common/platform/durum/react.ts'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaSatir } from '../temel/norva_satir.tsx'
import { ortasi, parmakla } from '../test/dokunma.ts'
import { erisilebilir } from '../test/erisilebilir.ts'
import { Kaydirici } from './kaydirici.tsx'
import { SayfaliListeGovdesi } from './sayfali_liste_govdesi.tsx'
import { useSayfaliListe } from './use_sayfali_liste.ts'

type Liste = SayfaliListe<{ id: string }>

/**
 * The id names the page and the place in it, so rows of two pages never clash: `sayfa(2, 3, 6)`
 * gives 2-0, 2-1 and 2-2 out of 6. The total is passed apart, so it can contradict the rows.
 */
const sayfa = (no: number, adet: number, toplamKayit: number): Sonuc<Liste> =>
  new Basarili(
    new SayfaliListe({
      satirlar: Array.from({ length: adet }, (_, i) => ({ id: `${no}-${i}` })),
      toplamKayit,
      sayfa: no,
    }),
  )

/**
 * Shared by the tests of this file, so its calls add up until `mockClear`.
 */
const toplamOku = vi.fn(async () => new Basarili('Üst kısım'))
const toplam = secenekVerisi(toplamOku)
const Toplam = () => <p>{useWatch(toplam).value}</p>

/**
 * Takes the bare id, for a page read again brings new objects with equal ids, and `memo` can then
 * skip the row.
 */
const Satir = memo(({ id }: { id: string }) => <NorvaSatir baslik={id} onTap={() => {}} />)

interface EkranOzellikleri {
  provider: ReturnType<typeof sayfaliProvider<Liste>>
  yukseklik?: number
}

function Ekran({ provider, yukseklik = 600 }: EkranOzellikleri) {
  return (
    <div style={{ display: 'flex', flexDirection: 'column', height: yukseklik }}>
      <SayfaliListeGovdesi
        {...useSayfaliListe(provider)}
        ustKisim={<Toplam />}
        sayacBirimi="kayıt"
        bosMesaj="Satış yok."
        bosIkon={AppIcons.satis}
        satirOlustur={({ id }) => <Satir id={id} />}
      />
    </div>
  )
}

/**
 * `getir` runs at every request, so a test can change the answer midway through a variable it
 * closes over.
 */
async function goster(getir: (no: number) => Sonuc<Liste>, yukseklik?: number) {
  const istek = vi.fn(async (no: number) => getir(no))
  const provider = sayfaliProvider<Liste>(() => istek)
  const { container } = await ekranAc(<Ekran provider={provider} yukseklik={yukseklik} />)
  const sayfalar = () => istek.mock.calls.map(([no]) => no)
  return { sayfalar, kaydirici: container.querySelector('[data-ustte]') as HTMLElement }
}

const satirlariOku = (alan: HTMLElement) =>
  [...alan.querySelectorAll('button')].map((dugme) => dugme.textContent).filter((ad) => /^\d+-\d+$/.test(ad))

const satirlar = () => page.getByRole('button', { name: /^\d+-\d+$/ }).elements().length

test('a page that does not fill the area brings the next ones; then only scrolling does', async () => {
  const { sayfalar, kaydirici } = await goster((no) => sayfa(no, 5, 100), 800)
  // 800 px and 300 px ahead are about 19 rows of 57 px. Each page comes with the one before it.
  await expect.poll(sayfalar).toEqual([1, 2, 1, 3, 2, 4, 3])
  // Three pages are 15 rows, 855 px, short of the 1100; the fourth makes 20 rows, 1140 px, and the
  // asking ends after 1 + 2 + 2 + 2 reads.
  await duruldu()
  expect(sayfalar()).toHaveLength(7)
  kaydirici.scrollTop = 10_000
  await expect.poll(() => sayfalar().length).toBeGreaterThan(7)
})

test('an empty page ends the list, whatever the server counts', async () => {
  const { sayfalar, kaydirici } = await goster((no) => sayfa(no, no === 1 ? 3 : 0, 50))
  await expect.poll(sayfalar).toEqual([1, 2, 1])
  // Three rows do not fill 600 px, so nothing can scroll and the event is sent by hand.
  kaydirici.dispatchEvent(new Event('scroll'))
  await duruldu()
  expect(sayfalar()).toEqual([1, 2, 1])
  expect(satirlar()).toBe(3)
})

test('a failed next page keeps the rows and waits for the retry', async () => {
  let bozuk = true
  const { sayfalar, kaydirici } = await goster((no) =>
    no === 2 && bozuk ? new Basarisiz(new TeknikHata('Liste alınamadı.')) : sayfa(no, 3, 6),
  )
  await expect.element(page.getByText('Liste alınamadı.')).toBeVisible()
  kaydirici.dispatchEvent(new Event('scroll'))
  await duruldu()
  // Page 2 was not asked for again by the scroll; the last 1 is the first page read along with it.
  expect(sayfalar()).toEqual([1, 2, 1])
  expect(satirlar()).toBe(3)
  bozuk = false
  await page.getByRole('button', { name: 'Tekrar Dene' }).click()
  await expect.poll(satirlar).toBe(6)
})

test('a failed first page leaves the upper part and a retry; an empty list says so', async () => {
  let bozuk = true
  await goster(() => (bozuk ? new Basarisiz(new TeknikHata('Liste alınamadı.')) : sayfa(1, 0, 0)))
  await expect.element(page.getByText('Liste alınamadı.')).toBeVisible()
  await expect.element(page.getByText('Üst kısım')).toBeVisible()
  // A count of 0 would be a false statement while the list is unread.
  expect(page.getByText('0 kayıt').elements()).toHaveLength(0)
  await erisilebilir()
  bozuk = false
  await page.getByRole('button', { name: 'Tekrar Dene' }).click()
  await expect.element(page.getByText('Satış yok.')).toBeVisible()
  await expect.element(page.getByText('0 kayıt')).toBeVisible()
})

test('pulling down far enough at the top refreshes all that is on show, a short pull does not', async () => {
  const { sayfalar, kaydirici } = await goster((no) => sayfa(no, 2, 2))
  await expect.poll(satirlar).toBe(2)
  // 80 px must be too short and 200 px enough, so the limit is held between the two.
  await parmakla(ortasi(kaydirici), { dy: 80 })
  await duruldu()
  expect(sayfalar()).toEqual([1])
  // Drops the read made when the screen opened, leaving only those of the pull.
  toplamOku.mockClear()
  await parmakla(ortasi(kaydirici), { dy: 200 })
  await expect.poll(sayfalar).toEqual([1, 1])
  await duruldu()
  expect(sayfalar()).toEqual([1, 1])
  expect(toplamOku).toHaveBeenCalledOnce()
})

let adet = 1
const sayi = secenekVerisi(async () => new Basarili(adet))
/**
 * Built on `sayi`: refreshing this alone would give "1 satır" again if `sayi` kept its old value.
 */
const olculen = secenekVerisi(async (ref) => new Basarili(`${await ref.read(sayi.future)} satır`))

function OlculenListe() {
  const container = useContainer()
  useWatch(sayi)
  return <Kaydirici onYenile={() => container.refresh(olculen)}>{useWatch(olculen).value}</Kaydirici>
}

test('what a pulled list is measured by is asked for before it', async () => {
  const { container } = await ekranAc(<OlculenListe />)
  await expect.element(page.getByText('1 satır')).toBeVisible()
  adet = 2
  await parmakla(ortasi(container.querySelector('[data-ustte]')!), { dy: 200 })
  await expect.element(page.getByText('2 satır')).toBeVisible()
})

test('a finger that moves up scrolls, and pulling from within the list only scrolls back', async () => {
  const { sayfalar, kaydirici } = await goster((no) => sayfa(no, 40, 40))
  await expect.poll(satirlar).toBe(40)
  await parmakla([200, 500], { dy: -300, dur: true })
  await expect.poll(() => kaydirici.scrollTop).toBeGreaterThan(0)
  await parmakla([200, 200], { dy: 150, dur: true })
  await duruldu()
  // A refresh would have added a second 1.
  expect(sayfalar()).toEqual([1])
})

test('whoever flings a long list to its end gets there and meets each row once', async () => {
  const at = zar(7)
  const kayitlar = Array.from({ length: 400 }, (_, i) => ({ id: `0-${i}` }))
  const provider = sayfaliProvider<Liste>(() => async (no) => {
    // Rows, total and failure are settled before the wait, so an answer shows the list as it was
    // when asked for, even if it changed on the way.
    const satirlar = kayitlar.slice((no - 1) * 20, no * 20)
    const toplamKayit = kayitlar.length
    const bozuk = at(30) === 0
    await bekle(at(30))
    return bozuk
      ? new Basarisiz(new TeknikHata('Liste alınamadı.'))
      : new Basarili(new SayfaliListe({ satirlar, toplamKayit, sayfa: no }))
  })
  const container = new Container()
  await ekranAc(<Ekran provider={provider} />, container)
  const kaydirici = document.querySelector('[data-ustte]') as HTMLElement
  const gorunen = () => satirlariOku(kaydirici)
  const sonda = () => kaydirici.scrollTop + kaydirici.clientHeight > kaydirici.scrollHeight - 2

  const tekrarDene = () => {
    // Goes over whatever buttons there are, so a round without an error passes quietly.
    for (const dugme of page.getByRole('button', { name: 'Tekrar Dene' }).elements())
      (dugme as HTMLElement).click()
  }
  for (let tur = 0; !(sonda() && gorunen().at(-1) === kayitlar.at(-1)?.id); tur += 1) {
    expect(tur).toBeLessThan(600)
    kaydirici.scrollTop += 2000
    await bekle(20)
    tekrarDene()
    // Removing a row from the first 20 moves the one at index 20 to 19: whoever holds the old page
    // 1 and reads page 2 would miss it. The list is told only at the next `tazele`, which runs to
    // another rhythm.
    if (tur % 10 === 0) kayitlar.splice(at(kayitlar.length), 1)
    if (tur % 15 === 0) kayitlar.splice(at(kayitlar.length), 0, { id: `1-${tur}` })
    if (tur % 12 === 0) tazele(container)
  }
  // Added rows are called 1-…, so this leaves the original ones that were not removed.
  const kalanlar = kayitlar.map(({ id }) => id).filter((id) => id.startsWith('0-'))
  // What has moved on while they flew past is read again once they come back to it.
  const gorulenler = new Set<string | null>()
  // Each poll notes the rows on show, then moves 500 px up, so the polling itself walks back
  // through the list.
  const geriDon = () => {
    for (const id of gorunen()) gorulenler.add(id)
    tekrarDene()
    kaydirici.scrollTop -= 500
    return [...gorulenler]
  }
  await expect.poll(geriDon).toEqual(expect.arrayContaining(kalanlar))
  expect(new Set(gorunen()).size).toBe(gorunen().length)
})

test('the row that is being read stays where it is while others come and go above it', async () => {
  const kayitlar = Array.from({ length: 100 }, (_, i) => ({ id: `0-${i}` }))
  // Hands out a copy, so that changing the array does not touch a list already given.
  const provider = sayfaliProvider<Liste>(
    () => async () =>
      new Basarili(new SayfaliListe({ satirlar: [...kayitlar], toplamKayit: kayitlar.length, sayfa: 1 })),
  )
  const container = new Container()
  await ekranAc(<Ekran provider={provider} />, container)
  await expect.poll(satirlar).toBe(100)
  const okunan = page.getByRole('button', { name: '0-50' }).element()
  okunan.scrollIntoView({ block: 'center' })
  await duruldu()
  // Looks the row up each time, as it may be a new element after moving to another block.
  const yer = () =>
    Math.round(page.getByRole('button', { name: '0-50' }).element().getBoundingClientRect().top)
  const ilkYer = yer()

  const degistir = async (adet: number, degisim: () => void) => {
    degisim()
    tazele(container)
    await expect.poll(satirlar).toBe(adet)
    await duruldu()
    expect(yer()).toBe(ilkYer)
  }
  // Sooner or later it stands in another block of rows.
  for (let i = 1; i <= 12; i += 1) await degistir(100 + i, () => kayitlar.unshift({ id: `1-${i}` }))
  // Takes the 12 added rows and 0-0 to 0-14, leaving 112 - 27 = 85; 0-50 goes from place 62 to 35.
  await degistir(85, () => kayitlar.splice(0, 27))
})
