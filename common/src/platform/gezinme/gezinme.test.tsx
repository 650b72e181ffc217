import { useEffect, useState } from 'react'
import { afterEach, expect, test, vi } from 'vitest'
import { userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import { duruldu } from '#common/core/test/bekle.ts'
import { bindHistory } from './browser_history.ts'
import { lazyScreen } from './lazy_screen.ts'
import { useOverlays, usePageGuard, useRouter } from './react.ts'
import { Router } from './router.ts'
import { RouterView } from './router_view.tsx'

function Liste() {
  const router = useRouter()
  const [sonuc, setSonuc] = useState('')
  return (
    <div style={{ overflow: 'auto', height: '100%' }} data-testid="liste">
      <button type="button" onClick={async () => setSonuc(String(await router.push('/form')))}>
        Aç
      </button>
      <p>Sonuç: {sonuc}</p>
      <div style={{ height: 3000 }} />
    </div>
  )
}

function Form() {
  const router = useRouter()
  const overlays = useOverlays()
  const [kilitli, setKilitli] = useState(false)
  const ask = async () => {
    const answer = await overlays.open<boolean>((close) => (
      <div role="dialog">
        <button type="button" onClick={() => close(true)}>
          Çık
        </button>
      </div>
    ))
    return answer === true
  }
  usePageGuard(() => !kilitli || ask)
  return (
    <>
      <button type="button" onClick={() => router.pop('tamam')}>
        Bitir
      </button>
      <button type="button" onClick={() => setKilitli(true)}>
        Kilitle
      </button>
    </>
  )
}

const routes = [
  { path: '/', page: () => <Liste /> },
  { path: '/form', page: () => <Form /> },
]

const show = (router: Router) =>
  render(
    <div style={{ height: 600 }}>
      <RouterView router={router} />
    </div>,
  )

test('a pushed page gives its result, and the page below returns with its focus and scroll offset', async () => {
  const router = new Router({ routes })
  const screen = await show(router)
  const liste = screen.getByTestId('liste').element()
  const ac = screen.getByRole('button', { name: 'Aç' })
  await ac.click()
  liste.scrollTop = 700
  await expect.element(screen.getByRole('button', { name: 'Bitir' })).toBeVisible()
  await expect.element(ac).not.toBeInTheDocument()
  await screen.getByRole('button', { name: 'Bitir' }).click()
  await expect.element(screen.getByText('Sonuç: tamam')).toBeInTheDocument()
  expect(liste.scrollTop).toBe(700)
  await expect.poll(() => document.activeElement?.textContent).toBe('Aç')
})

test('a guard may ask the user first; back then closes the question, not the page', async () => {
  const router = new Router({ routes })
  const screen = await show(router)
  void router.push('/form')
  await screen.getByRole('button', { name: 'Kilitle' }).click()
  const soru = screen.getByRole('dialog')
  void router.back()
  await expect.element(soru).toBeVisible()
  await router.back()
  await expect.element(soru).not.toBeInTheDocument()
  expect(router.location).toBe('/form')
  void router.back()
  await screen.getByRole('button', { name: 'Çık' }).click()
  await expect.element(screen.getByTestId('liste')).toBeVisible()
})

function Bekleyen({ yanit }: { yanit: Promise<void> }) {
  const router = useRouter()
  const overlays = useOverlays()
  useEffect(() => {
    void yanit.then(() => {
      router.go('/form')
      void router.push('/form')
      void overlays.open(() => <p>Silinsin mi?</p>)
      void overlays.open(() => <p>Silindi.</p>, { modal: false })
    })
  }, [yanit, router, overlays])
  return null
}

test('an answer that comes once the user has gone on is told, and moves nothing', async () => {
  const { promise: yanit, resolve: yanitla } = Promise.withResolvers<void>()
  const router = new Router({
    initial: '/sil',
    routes: [...routes, { path: '/sil', page: () => <Bekleyen yanit={yanit} /> }],
  })
  const screen = await show(router)
  void router.push('/')
  yanitla()
  await expect.element(screen.getByText('Silindi.')).toBeVisible()
  expect(router.location).toBe('/')
  expect(screen.getByText('Silinsin mi?').elements()).toEqual([])
})

function Kaydirilan({ ad }: { ad: string }) {
  return (
    <div data-testid={ad} style={{ overflow: 'auto', height: '100%' }}>
      <input aria-label={ad} />
      <div style={{ height: 3000 }} />
    </div>
  )
}

test('a hidden tab keeps what was typed and where it was scrolled, and cannot be reached', async () => {
  const router = new Router({
    initial: '/a',
    routes: [
      {
        shell: ({ view, switchTo }) => (
          <>
            {view}
            <button type="button" onClick={() => switchTo(0)}>
              A
            </button>
            <button type="button" onClick={() => switchTo(1)}>
              B
            </button>
          </>
        ),
        branches: ['a', 'b'].map((ad) => ({
          initial: `/${ad}`,
          routes: [{ path: `/${ad}`, page: () => <Kaydirilan ad={ad} /> }],
        })),
      },
    ],
  })
  const screen = await show(router)
  await screen.getByRole('textbox', { name: 'a' }).fill('yarım')
  const a = screen.getByTestId('a').element()
  a.scrollTop = 900
  await screen.getByRole('button', { name: 'B' }).click()
  await expect.element(screen.getByTestId('b')).toBeVisible()
  expect(document.activeElement?.textContent).toBe('B')
  expect(a.closest('[inert]')).not.toBeNull()
  await screen.getByRole('button', { name: 'A' }).click()
  await expect.element(screen.getByRole('textbox', { name: 'a' })).toHaveValue('yarım')
  expect(a.scrollTop).toBe(900)
})

test('a tab that was covered from the start has the focus once it is seen', async () => {
  const router = new Router({
    initial: '/a',
    routes: [
      {
        shell: ({ view }) => view,
        branches: [{ initial: '/a', routes: [{ path: '/a', page: () => <h1>Merhaba</h1> }] }],
      },
      { path: '/okut', page: () => <h1>Okut</h1> },
    ],
  })
  void router.push('/okut')
  const screen = await show(router)
  await expect.element(screen.getByRole('main', { name: 'Okut' })).toHaveFocus()
  router.pop()
  await expect.element(screen.getByRole('main', { name: 'Merhaba' })).toHaveFocus()
})

function GecGelen() {
  const [geldi, setGeldi] = useState(false)
  return (
    <>
      <button type="button" onClick={() => setGeldi(true)}>
        Getir
      </button>
      {geldi && <h1>Ayşe Çelik</h1>}
    </>
  )
}

test('a page and the document are called after its heading, also when that comes late', async () => {
  const router = new Router({
    routes: [
      { path: '/', page: () => <h1>Müşteriler</h1> },
      { path: '/kart', page: () => <GecGelen /> },
    ],
  })
  const screen = await show(router)
  await expect.element(screen.getByRole('main', { name: 'Müşteriler' })).toBeVisible()
  void router.push('/kart')
  await screen.getByRole('button', { name: 'Getir' }).click()
  await expect.element(screen.getByRole('main', { name: 'Ayşe Çelik' })).toBeVisible()
  expect(document.title).toBe('Ayşe Çelik')
  router.pop()
  await expect.poll(() => document.title).toBe('Müşteriler')
})

function Satirlar({ sil, kaydedildi }: { sil: (satir: string) => void; kaydedildi: Promise<void> }) {
  const [satirlar, setSatirlar] = useState(['Bir', 'İki'])
  const [kilitli, setKilitli] = useState(false)
  const kaydet = async () => {
    setKilitli(true)
    await kaydedildi
    setKilitli(false)
  }
  return (
    <>
      <h1>Satış</h1>
      {satirlar.map((satir) => (
        <div key={satir}>
          <button type="button">{satir}</button>
          <button
            type="button"
            aria-label="Satırı sil"
            onClick={() => {
              sil(satir)
              setSatirlar(satirlar.filter((diger) => diger !== satir))
            }}
          >
            ×
          </button>
        </div>
      ))}
      <input aria-label="Not" />
      <button type="button" disabled={kilitli} onClick={kaydet}>
        Kaydet
      </button>
    </>
  )
}

test('the focus outlives what had it: it waits for what is locked and goes on from what is gone', async () => {
  const sil = vi.fn()
  const { promise: kaydedildi, resolve: yanitla } = Promise.withResolvers<void>()
  const page = () => <Satirlar sil={sil} kaydedildi={kaydedildi} />
  const screen = await show(new Router({ routes: [{ path: '/', page }] }))
  const odakli = () => document.activeElement?.textContent
  // The page itself has taken the focus by then.
  await duruldu()
  screen.getByRole('button', { name: 'Satırı sil' }).first().element().focus()
  await userEvent.keyboard('{Enter}')
  // The row itself: pressed once more, the key does nothing to it.
  await expect.poll(odakli).toBe('İki×')
  await userEvent.keyboard('{Enter}{Tab}{Tab}{Enter}')
  expect(sil.mock.calls).toEqual([['Bir'], ['İki']])
  // No field that would bring up a keyboard.
  await expect.poll(odakli).toBe('Satış')

  screen.getByRole('button', { name: 'Kaydet' }).element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => document.activeElement).toBe(document.body)
  yanitla()
  await expect.poll(odakli).toBe('Kaydet')

  const not = screen.getByRole('textbox', { name: 'Not' }).element()
  not.focus()
  not.blur()
  await duruldu()
  expect(document.activeElement).toBe(document.body)
})

function Ekler({ yuklendi }: { yuklendi: Promise<void> }) {
  const overlays = useOverlays()
  const [mesgul, setMesgul] = useState(false)
  const ekle = async () => {
    await overlays.open((close) => (
      <button type="button" onClick={() => close()}>
        Galeri
      </button>
    ))
    setMesgul(true)
    await yuklendi
    setMesgul(false)
  }
  return (
    <button type="button" disabled={mesgul} onClick={() => void ekle()}>
      Ekle
    </button>
  )
}

test('a control that is busy when the sheet over it closes gets the focus back afterwards', async () => {
  const { promise: yuklendi, resolve: yukle } = Promise.withResolvers<void>()
  const page = () => <Ekler yuklendi={yuklendi} />
  const screen = await show(new Router({ routes: [{ path: '/', page }] }))
  await screen.getByRole('button', { name: 'Ekle' }).click()
  await screen.getByRole('button', { name: 'Galeri' }).click()
  await duruldu()
  yukle()
  await expect.element(screen.getByRole('button', { name: 'Ekle' })).toHaveFocus()
})

function Cikis() {
  const [bitti, setBitti] = useState(false)
  return (
    <>
      <header>
        <button type="button">Geri</button>
        <h1>Çıkış</h1>
      </header>
      {bitti ? (
        <p>Çıkış kaydedildi.</p>
      ) : (
        <button type="button" onClick={() => setBitti(true)}>
          Onayla
        </button>
      )}
    </>
  )
}

test('a key pressed twice does not leave the page before its result is heard', async () => {
  const screen = await show(new Router({ routes: [{ path: '/', page: () => <Cikis /> }] }))
  await duruldu()
  screen.getByRole('button', { name: 'Onayla' }).element().focus()
  await userEvent.keyboard('{Enter}')
  await expect.poll(() => document.activeElement).toBe(screen.getByRole('main').element())
})

test('a screen that could not be fetched is fetched again on request', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const load = vi
    .fn()
    .mockRejectedValueOnce(new Error('yok'))
    .mockResolvedValue(() => <p>Geldi</p>)
  const Ekran = lazyScreen(load)
  const router = new Router({ routes: [{ path: '/', page: () => <Ekran /> }] })
  const screen = await render(
    <RouterView
      router={router}
      states={{
        failed: (_, retry) => (
          <button type="button" onClick={retry}>
            Tekrar
          </button>
        ),
      }}
    />,
  )
  await screen.getByRole('button', { name: 'Tekrar' }).click()
  await expect.element(screen.getByText('Geldi')).toBeVisible()
  expect(load).toHaveBeenCalledTimes(2)
})

const address = location.href
let unbind: (() => void) | undefined
afterEach(() => {
  unbind?.()
  unbind = undefined
  vi.restoreAllMocks()
  history.replaceState(null, '', address)
})

test("the browser's back button is the back key, also while a page refuses", async () => {
  const router = new Router({ routes })
  unbind = bindHistory(router)
  const screen = await show(router)
  await screen.getByRole('button', { name: 'Aç' }).click()
  expect(location.pathname).toBe('/form')
  await screen.getByRole('button', { name: 'Kilitle' }).click()

  for (let i = 0; i < 2; i += 1) {
    history.back()
    await expect.element(screen.getByRole('dialog')).toBeVisible()
    await vi.waitFor(() => expect(history.state).toBe('top'))
    history.back()
    await expect.element(screen.getByRole('dialog')).not.toBeInTheDocument()
    await vi.waitFor(() => expect(history.state).toBe('top'))
    expect(location.pathname).toBe('/form')
  }
  // Whoever leaves the app comes back through the lower entry.
  expect(navigation.entries().at(-2)?.url).toBe(location.href)

  history.back()
  await screen.getByRole('button', { name: 'Çık' }).click()
  await expect.element(screen.getByTestId('liste')).toBeVisible()
  await vi.waitFor(() => expect(location.pathname).toBe('/'))
})
