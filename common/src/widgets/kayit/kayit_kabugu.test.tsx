/*
 * Plays a whole form through in a browser page: frame, lock, buttons and bar work on real
 * notifiers, and only the sending is a mock. `beforeEach` opens `/form` above the list, so that
 * going back has somewhere to lead and `kapandi` tells when the form was really left. A test
 * presses a button, looks at the state while `gonder` is pending, and then settles it with
 * `yanitla`. The kind of error and its status decide whether the form opens again or the outcome
 * stays open.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { oturumAnahtariProvider } from '#common/core/auth/oturum_notifier.ts'
import { IsHatasi, TeknikHata } from '#common/core/errors/hata.ts'
import { Basarili, Basarisiz, type Sonuc } from '#common/core/errors/sonuc.ts'
import { FormNotifier } from '#common/core/kayit/form_notifier.ts'
import { IslemKayitNotifier } from '#common/core/kayit/islem_kayit_notifier.ts'
import type { IstekTanimi } from '#common/core/kayit/istek_tanimi.ts'
import { formTaslagiProvider } from '#common/core/taslak/form_taslagi_deposu.ts'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { tazelikProvider } from '#common/core/veri/tazelik.ts'
import { Container } from '#common/platform/durum/container.ts'
import { asyncProvider, notifierProvider } from '#common/platform/durum/provider.ts'
import { Router } from '#common/platform/gezinme/router.ts'
import { MetinAlani } from '../alan/metin_alani.tsx'
import { FormSayfasi } from '../sayfa/form_sayfasi.tsx'
import { AppIcons } from '../temel/app_icons.ts'
import { pencereyiIzle } from '../temel/klavye.ts'
import { erisilebilir } from '../test/erisilebilir.ts'
import { FormAltCubugu } from './form_alt_cubugu.tsx'
import { useKayitCercevesi } from './kayit_cercevesi.ts'
import { KayitEylemleri } from './kayit_eylemleri.tsx'
import { KayitFormKilidi } from './kayit_form_kilidi.tsx'
import { KayitKabugu } from './kayit_kabugu.tsx'

let yanitla: (sonuc: Sonuc<string>) => void
const gonder = vi.fn(
  (_istek: object, _anahtar: string) => new Promise<Sonuc<string>>((coz) => (yanitla = coz)),
)

class Kayit extends IslemKayitNotifier<{ tekrarsiz?: boolean }, string> {
  protected override gonder = gonder

  protected override istekTanimi({ tekrarsiz }: { tekrarsiz?: boolean }): IstekTanimi<string> {
    // The two kinds differ in what follows an unknown outcome: after a `tekrarsiz` request no
    // retry is offered, after the other one it is.
    return tekrarsiz ? { tur: 'yeni', tekrarsiz: true } : { tur: 'yeni', damgali: true }
  }
}

const kayit = notifierProvider(() => new Kayit(), { autoDispose: true })

class Girdi extends FormNotifier<{ ad: string; denendi: boolean }> {
  override build() {
    return { ad: 'Havlu', denendi: false }
  }
}
const girdi = notifierProvider(() => new Girdi(), { autoDispose: true })
/**
 * Counts how often the record is read: once on opening, and once more when the form is renewed.
 */
const oku = vi.fn(() => 'Havlu')
const kart = asyncProvider(oku, { autoDispose: true })

let container: Container
let router: Router

function Form() {
  const cikis = useKayitCercevesi({
    form: girdi,
    rota: '/form',
    acilan: kart,
    kayit,
    belirsizMesaji: 'Stok listesinden kontrol edin.',
    liste: '/',
  })
  const islemler = container.read(girdi.notifier)
  // `read` does not subscribe. What renders this again after typing is `useKayitCercevesi`, which
  // watches the same provider.
  const deger = container.read(girdi).ad
  // A string as `istek` is the reason why the form cannot be saved, an object is the request: "!"
  // gives "! olmaz.", "Havlu" gives {}.
  return (
    <KayitKabugu {...cikis} baslik="Stok Kartı">
      <FormSayfasi
        altCubuk={<FormAltCubugu {...cikis} istek={deger.startsWith('!') ? `${deger} olmaz.` : {}} />}
      >
        <KayitFormKilidi kayit={kayit}>
          <MetinAlani etiket="Ad" enFazla={20} deger={deger} onDegisti={(ad) => islemler.degistir({ ad })} />
        </KayitFormKilidi>
      </FormSayfasi>
    </KayitKabugu>
  )
}

/**
 * Answers the question of `Satis`. It is set when `sor` runs, so the button must have been pressed
 * before.
 */
let cevapla: () => void

/** Asks for something before it saves. While its field is empty, its request is being worked out. */
function Satis() {
  const cerceve = useKayitCercevesi({ form: girdi, rota: '/satis', kayit, belirsizMesaji: '', liste: '/' })
  const ortak = { ikon: AppIcons.save, rol: 'save' } as const
  const sor = () => new Promise<object>((coz) => (cevapla = () => coz({ odeme: 5 })))
  return (
    <KayitEylemleri
      {...cerceve}
      {...ortak}
      etiket="Kaydet"
      istek={container.read(girdi).ad ? {} : undefined}
      ikinci={{ ...ortak, etiket: 'Kaydet ve Al', sor, gonderilen: false }}
    />
  )
}

const kapandi = vi.fn()

// The mocks live as long as the module, so their calls are cleared or the counts would add up
// across tests. A new container and router drop inputs, drafts and history, and the viewport is
// set again because one test turns it.
beforeEach(async () => {
  vi.clearAllMocks()
  await page.viewport(412, 892)
  container = new Container({ overrides: [oturumAnahtariProvider.overrideWithValue('ayse')] })
  router = new Router({
    routes: [
      { path: '/', page: () => <p>Liste</p> },
      { path: '/form', page: () => <Form /> },
      { path: '/satis', page: () => <Satis /> },
    ],
  })
  // Settles only when the page is left, hence no await. Pushed before the screen opens, the form
  // is already there when a test begins.
  void router.push('/form').then(kapandi)
  await ekranAc(router, container)
})

/**
 * Without `exact`, "Kaydet" would also match "Kaydet ve Al", and "Yenile" would match "Formu
 * yenile".
 */
const dugme = (name: string) => page.getByRole('button', { name, exact: true })
const ad = page.getByRole('textbox', { name: 'Ad' })
/**
 * Looks for an `inert` ancestor, which is how `KayitFormKilidi` locks. It reads the page once
 * without retrying, so await a visible sign of the new state first.
 */
const kilitli = () => ad.element().matches('[inert] *')

test('the longest explanation leaves the form and its way back in reach, also on a phone that lies', async () => {
  await page.viewport(892, 412)
  await dugme('Kaydet').click()
  // About 1500 characters on a screen 412 pixels high. Status 500 leaves the outcome open, which
  // is what brings up "Vazgeç".
  yanitla(new Basarisiz(new IsHatasi('Sunucu meşgul. '.repeat(100), 500)))
  await expect.element(dugme('Vazgeç')).toBeInViewport({ ratio: 1 })
  await expect.element(dugme('Geri')).toBeInViewport({ ratio: 1 })
})

test('while a form is sent it is locked and cannot be left; a refusal opens it again', async () => {
  await dugme('Kaydet').click()
  await expect.element(dugme('Kaydet')).toBeDisabled()
  expect(kilitli()).toBe(true)
  // A browser that loads the page again shall not offer to save the same once more.
  expect(router.location).toBe('/')
  // Changes the input behind the lock; the field must go on showing "Havlu", the children last
  // rendered while it was open.
  container.read(girdi.notifier).degistir({ ad: 'Dolu' })
  await dugme('İptal').click()
  await dugme('Geri').click()
  await router.back()
  expect(kapandi).not.toHaveBeenCalled()
  await expect.element(page.getByRole('alertdialog')).not.toBeInTheDocument()
  // What was sent stays on show, whatever the request itself has changed.
  await expect.element(ad).toHaveValue('Havlu')

  // A 409 counts as a conflict with the stored record. Typing does not clear that message, so
  // "Formu yenile" is still there after the next `fill`.
  yanitla(new Basarisiz(new TeknikHata('Kaydedilemedi.', 409)))
  await expect.element(page.getByRole('alert')).toHaveTextContent('Sayfayı yenileyip tekrar deneyin.')
  expect(kilitli()).toBe(false)
  expect(router.location).toBe('/form')
  await erisilebilir()
  await ad.fill('Havlu, büyük')
  await dugme('Formu yenile').click()
  // Declines the question, so the record is not read again; accepting it further down raises the
  // count to two.
  await dugme('Vazgeç').click()
  expect(oku).toHaveBeenCalledOnce()
  await dugme('Formu yenile').click()
  await dugme('Yenile').click()
  expect(oku).toHaveBeenCalledTimes(2)
  await expect.element(ad).toHaveValue('Havlu')
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument()

  // Leaves without a question, because the renewed input "Havlu" equals the one that the form was
  // opened with.
  await router.back()
  await vi.waitFor(() => expect(kapandi).toHaveBeenCalledExactlyOnceWith(undefined))
})

test('what keeps a form from being saved is said, and looked at again by whoever presses again', async () => {
  const tazelik = container.read(tazelikProvider)
  await ad.fill('!')
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument()
  await dugme('Kaydet').click()
  await expect.element(page.getByRole('alert')).toHaveTextContent('! olmaz.')
  expect(container.read(tazelikProvider)).toBe(tazelik)
  // The first press only brings up the reason. Pressing again while it shows raises `tazelik` by
  // one, and still sends nothing.
  await dugme('Kaydet').click()
  expect(container.read(tazelikProvider)).toBe(tazelik + 1)
  // Five times six makes 30 characters, over the limit of 20. `nth(1)` is the second place where
  // the message stands, as counting starts at zero.
  await ad.fill('Havlu '.repeat(5))
  await expect.element(page.getByText('En fazla 20 karakter olabilir.').nth(1)).toBeVisible()
  await dugme('Kaydet').click()
  expect(gonder).not.toHaveBeenCalled()
  await ad.fill('Havlu')
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument()
  await dugme('Kaydet').click()
  expect(gonder).toHaveBeenCalledOnce()
  yanitla(new Basarisiz(new TeknikHata('Havlu olmaz.', 400)))
  await expect.element(page.getByRole('alert')).toHaveTextContent('Havlu olmaz.')
  // A refusal without a conflict goes with the next change of the input, through the listener in
  // `useKayitCercevesi`.
  await ad.fill('Terlik')
  await expect.element(page.getByRole('alert')).not.toBeInTheDocument()
})

test('a save whose request is gone once the question is answered says so', async () => {
  void router.push('/satis')
  await dugme('Kaydet ve Al').click()
  // Emptying the name while `sor` waits makes `istek` undefined, so the answer finds nothing left
  // to send.
  container.read(girdi.notifier).degistir({ ad: '' })
  await expect.element(dugme('Kaydet ve Al')).toBeDisabled()
  cevapla()
  await expect.element(page.getByRole('alert').getByText(/^Tutarlar bu arada değişti/)).toBeVisible()
  expect(gonder).not.toHaveBeenCalled()
})

test('an open outcome is asked about before it is left', async () => {
  await dugme('Kaydet').click()
  // An error without a status does not tell whether the server has saved, so the outcome stays
  // open.
  yanitla(new Basarisiz(new TeknikHata('API’ye bağlanılamadı.')))
  await expect.element(page.getByRole('status').getByText(/Kaydedilmiş olabilir. Tekrar Dene/)).toBeVisible()

  void router.back()
  const soru = page.getByRole('alertdialog', { name: 'Vazgeç' })
  await expect.element(soru.getByText('Stok listesinden kontrol edin.')).toBeVisible()
  await soru.getByRole('button', { name: 'Kal' }).click()
  // This button takes the same way as `router.back()` and meets the same question; Escape counts
  // as staying.
  await dugme('Vazgeç').click()
  await userEvent.keyboard('{Escape}')
  await expect.element(soru).not.toBeInTheDocument()
  expect(kapandi).not.toHaveBeenCalled()

  await dugme('Tekrar Dene').click()
  expect(gonder).toHaveBeenCalledTimes(2)
  // Status 400 on a retry does not settle the first attempt when it comes as a `TeknikHata`:
  // "Tekrar Dene" is still offered.
  yanitla(new Basarisiz(new TeknikHata('Olmadı.', 400)))
  await dugme('Tekrar Dene').click()
  // A refusal opens the form again. It may be of what the first attempt has stored.
  yanitla(new Basarisiz(new IsHatasi('Bu borç kapanmış.', 400)))
  await dugme('İptal').click()
  // The form can be edited again, but the first attempt is still open. So the address stays that
  // of the list and leaving still asks.
  expect(router.location).toBe('/')
  await soru.getByRole('button', { name: 'Vazgeç' }).click()
  await vi.waitFor(() => expect(kapandi).toHaveBeenCalledExactlyOnceWith(undefined))
})

const soru = page.getByText('Girdikleriniz kaydedilmeden silinecek.')

test('typed input is left only after a question', async () => {
  await ad.fill('Havlu, büyük')
  void router.back()
  await expect.element(soru).toBeVisible()
  await dugme('Devam Et').click()
  expect(kapandi).not.toHaveBeenCalled()
  void router.back()
  await dugme('Yarıda Bırak').click()
  await vi.waitFor(() => expect(kapandi).toHaveBeenCalledOnce())
})

// The second value is the request of the interrupted save: undefined restores plain input, {} a
// save that still waits for its outcome.
test.each([
  ['as typed input', undefined],
  ['with the outcome of its save still open', {}],
])('a form that a lost session has interrupted comes back %s', async (_, istek) => {
  router.pop()
  const depo = container.read(formTaslagiProvider)
  const kurtarilan = { girdi: { ad: 'Yarım', denendi: false }, kayit: { anahtar: 'eski', istek } }
  // Plays the forced end by hand: a source is registered under the form's key, captured for the
  // user, and removed, before the same user signs in again.
  const birak = depo.kaynakEkle({ anahtar: girdi.key, rota: '/form', yakalayici: () => kurtarilan })
  depo.yakala('ayse')
  birak()
  depo.oturumAcildi('ayse')
  // Waits until the first form is gone, so that the next push mounts a new one, which looks for
  // the draft.
  await expect.element(page.getByText('Liste')).toBeVisible()
  void router.push('/form')
  await expect.element(ad).toHaveValue('Yarım')
  if (istek) {
    await dugme('Tekrar Dene').click()
    // The retry carries the rescued key "eski" instead of a new one, so it counts as the same
    // save.
    expect(gonder).toHaveBeenCalledExactlyOnceWith({}, 'eski')
    return
  }
  // The starting input is taken before the draft is restored, so "Yarım" differs from "Havlu" and
  // counts as unsaved.
  void router.back()
  await expect.element(soru).toBeVisible()
})

test('a request that the server would not recognise again is not offered for a retry', async () => {
  // Sent through the notifier, since the form itself only builds {} as its request. The poll makes
  // sure that `yanitla` belongs to this call.
  void container.read(kayit.notifier).ilkGonder({ tekrarsiz: true })
  await expect.poll(() => gonder.mock.lastCall?.[0]).toEqual({ tekrarsiz: true })
  yanitla(new Basarisiz(new TeknikHata('Olmadı.', 500)))
  await expect.element(dugme('Vazgeç')).toBeVisible()
  await expect.element(dugme('Tekrar Dene')).not.toBeInTheDocument()
})

test('after success the form stays locked and can be left', async () => {
  await dugme('Kaydet').click()
  yanitla(new Basarili('stok-1'))
  await expect.poll(() => container.read(kayit).asama).toBe('tamam')
  await expect.element(dugme('Kaydet')).toBeDisabled()
  expect(kilitli()).toBe(true)
  // No question comes up although the page is locked: the guard refuses only while sending, and
  // unsaved input counts only while editing.
  await router.back()
  await vi.waitFor(() => expect(kapandi).toHaveBeenCalledOnce())
})

test('the bar makes room for the on-screen keyboard', async () => {
  // Does nothing until `dinle` puts in the real callback. From then on the test opens and closes
  // the keyboard by hand.
  let klavye = (_acik: boolean) => {}
  const birak = pencereyiIzle({
    dinle(degisti) {
      klavye = (klavyeAcik) => degisti({ klavyeAcik, yaziOlcegi: 1 })
      return () => {}
    },
  })
  klavye(true)
  await expect.element(dugme('Kaydet')).not.toBeInTheDocument()
  klavye(false)
  await expect.element(dugme('Kaydet')).toBeVisible()
  // Ends the watch, so that the simulated window does not reach beyond this test.
  birak()
})
