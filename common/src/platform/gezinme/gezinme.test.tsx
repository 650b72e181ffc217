import { useState } from 'react'
import { expect, test } from 'vitest'
import { render } from 'vitest-browser-react'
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
  usePageGuard(async () => {
    if (!kilitli) return true
    const answer = await overlays.open<boolean>((close) => (
      <div role="dialog">
        <button type="button" onClick={() => close(true)}>
          Çık
        </button>
      </div>
    ))
    return answer === true
  })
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

test('a pushed page gives its result, and the page below returns with its focus and scroll offset', async () => {
  const router = new Router({ routes })
  const screen = await render(
    <div style={{ height: 600 }}>
      <RouterView router={router} />
    </div>,
  )
  const liste = screen.getByTestId('liste').element()
  const ac = screen.getByRole('button', { name: 'Aç' })
  await ac.click()
  liste.scrollTop = 700
  await expect.element(screen.getByRole('button', { name: 'Bitir' })).toBeVisible()
  await expect.element(ac).not.toBeInTheDocument()
  await screen.getByRole('button', { name: 'Bitir' }).click()
  await expect.element(screen.getByText('Sonuç: tamam')).toBeInTheDocument()
  expect(liste.scrollTop).toBe(700)
  expect(document.activeElement?.textContent).toBe('Aç')
})

test('a guard may ask the user first; back then closes the question, not the page', async () => {
  const router = new Router({ routes })
  const screen = await render(
    <div style={{ height: 600 }}>
      <RouterView router={router} />
    </div>,
  )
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
