/*
 * Drives `Durumlu` in a browser through the states of an asynchronous list, with the test itself
 * giving each answer. The list provider watches a text input and hands the two ends of its newest
 * promise to `cevapla`, so a test settles a request when it chooses. The first test asks again
 * without changing the input, the second changes it, and the two treat the old data differently.
 */
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { TeknikHata } from '#common/core/errors/hata.ts'
import { bekle } from '#common/core/test/bekle.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { Container } from '#common/platform/durum/container.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { asyncProvider, notifierProvider } from '#common/platform/durum/provider.ts'
import { useWatch } from '#common/platform/durum/react.ts'
import { Durumlu } from './durumlu.tsx'

class Girdi extends Notifier<string> {
  build() {
    return 'a'
  }
  yaz(metin: string) {
    this.state = metin
  }
}
const girdiProvider = notifierProvider(() => new Girdi())

/**
 * Replaced on each run of the list provider; a call on an earlier pair does nothing, as its
 * promise is already settled.
 */
let cevapla: { ver: (deger: string[]) => void; bozul: (hata: Error) => void }
const listeProvider = asyncProvider((ref) => {
  // The result is not used: watching alone makes a new text ask for the list again.
  ref.watch(girdiProvider)
  return new Promise<string[]>((ver, bozul) => {
    cevapla = { ver, bozul }
  })
})

function Ekran({ eskisiKalsin = false }) {
  return (
    <Durumlu
      deger={useWatch(listeProvider)}
      tekrar={listeProvider}
      bosMesaj="Kayıt yok."
      eskisiKalsin={eskisiKalsin}
    >
      {(liste) => <p>{liste.join(' ')}</p>}
    </Durumlu>
  )
}

const bekliyor = () => page.getByText('Yükleniyor…').first()

test('waits, fails, waits again after the retry, shows the data and says when there is none', async () => {
  const container = new Container()
  await ekranAc(<Ekran />, container)
  await expect.element(bekliyor()).toBeInTheDocument()
  cevapla.bozul(new TeknikHata('Liste alınamadı.'))
  await expect.element(page.getByText('Liste alınamadı.')).toBeVisible()
  await page.getByRole('button', { name: 'Tekrar Dene' }).click()
  await expect.element(bekliyor()).toBeInTheDocument()
  cevapla.ver(['bir', 'iki'])
  await expect.element(page.getByText('bir iki')).toBeVisible()

  // The input is unchanged, so the old rows stay even though `eskisiKalsin` is false; after the
  // failure they stand below the error.
  container.invalidate(listeProvider)
  await bekle()
  await expect.element(page.getByText('bir iki')).toBeVisible()
  cevapla.bozul(new TeknikHata('Liste alınamadı.'))
  await expect.element(page.getByText('Liste alınamadı.')).toBeVisible()
  await expect.element(page.getByText('bir iki')).toBeVisible()

  await page.getByRole('button', { name: 'Tekrar Dene' }).click()
  cevapla.ver([])
  await expect.element(page.getByText('Kayıt yok.')).toBeVisible()
})

test.each([true, false])(
  'while a changed input is answered, the old data stays: %s',
  async (eskisiKalsin) => {
    const container = new Container()
    await ekranAc(<Ekran eskisiKalsin={eskisiKalsin} />, container)
    cevapla.ver(['eski'])
    const eski = page.getByText('eski')
    await expect.element(eski).toBeVisible()
    container.read(girdiProvider.notifier).yaz('b')
    // With true the old row outlives the change of 'a' to 'b'; with false only the waiting is
    // left. The second request is never answered.
    await expect.element(eskisiKalsin ? eski : bekliyor()).toBeInTheDocument()
    expect(eski.elements()).toHaveLength(eskisiKalsin ? 1 : 0)
  },
)
