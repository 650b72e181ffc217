import { startTransition, useEffect, useState } from 'react'
import { expect, test, vi } from 'vitest'
import { render } from 'vitest-browser-react'
import { Container } from './container.ts'
import { Notifier } from './notifier.ts'
import { asyncProvider, family, notifierProvider, provider } from './provider.ts'
import { ContainerScope, useContainer, useListen, useWatch } from './react.ts'

class Metin extends Notifier<string> {
  build() {
    return 'ilk'
  }
  yaz(metin: string) {
    this.state = metin
  }
}
const metinProvider = notifierProvider(() => new Metin(), { autoDispose: true })

function Alan() {
  const metin = useWatch(metinProvider)
  const container = useContainer()
  return (
    <input
      aria-label="Metin"
      value={metin}
      onChange={(event) => container.read(metinProvider.notifier).yaz(event.target.value)}
    />
  )
}

function TasinanAlan() {
  const [yer, setYer] = useState(0)
  return (
    <>
      <button type="button" onClick={() => setYer(yer + 1)}>
        Taşı
      </button>
      <Alan key={yer} />
    </>
  )
}

test('an input that shows a state keeps its caret, and the state outlives a re-mount', async () => {
  const container = new Container()
  const screen = await render(
    <ContainerScope value={container}>
      <TasinanAlan />
    </ContainerScope>,
  )
  const alan = screen.getByRole('textbox')
  await alan.click()
  ;(alan.element() as HTMLInputElement).setSelectionRange(1, 1)
  document.execCommand('insertText', false, 'x')
  document.execCommand('insertText', false, 'y')
  expect((alan.element() as HTMLInputElement).value).toBe('ixylk')
  expect((alan.element() as HTMLInputElement).selectionStart).toBe(3)
  await screen.getByRole('button').click()
  await expect.element(screen.getByRole('textbox')).toHaveValue('ixylk')
  await screen.unmount()
  await vi.waitFor(() => expect(container.read(metinProvider)).toBe('ilk'))
})

const build = vi.fn(async (x: number) => x)
const satirProvider = family((x: number) => asyncProvider(() => build(x), { autoDispose: true }))

/** Slow enough for React to draw the list in several turns. */
function Satir({ x }: { x: number }) {
  const son = performance.now() + 1
  while (performance.now() < son);
  return <li>{useWatch(satirProvider(x)).value}</li>
}

function GecGelenListe() {
  const [geldi, setGeldi] = useState(false)
  useEffect(() => {
    setTimeout(() => startTransition(() => setGeldi(true)), 20)
  }, [])
  return geldi && Array.from({ length: 30 }, (_, x) => <Satir key={String(x)} x={x} />)
}

test('what a component shows for the first time is built once, however long React takes to put it on the page', async () => {
  const screen = await render(
    <ContainerScope value={new Container()}>
      <GecGelenListe />
    </ContainerScope>,
  )
  await expect.element(screen.getByText('29')).toBeInTheDocument()
  expect(build).toHaveBeenCalledTimes(30)
})

const uzunlukProvider = provider((ref) => ref.watch(metinProvider).length)

function Dinleyen({ duyulan, cizim }: { duyulan: string[]; cizim: () => void }) {
  cizim()
  useListen(uzunlukProvider, (yeni, onceki) => duyulan.push(`${onceki}>${yeni}`))
  return null
}

test('a listener hears every change with the value before, and is not drawn again', async () => {
  const duyulan: string[] = []
  const cizim = vi.fn()
  const container = new Container()
  await render(
    <ContainerScope value={container}>
      <Dinleyen duyulan={duyulan} cizim={cizim} />
    </ContainerScope>,
  )
  container.read(metinProvider.notifier).yaz('dört')
  await vi.waitFor(() => expect(duyulan).toEqual(['3>4']))
  container.read(metinProvider.notifier).yaz('beşli')
  await vi.waitFor(() => expect(duyulan).toEqual(['3>4', '4>5']))
  expect(cizim).toHaveBeenCalledOnce()
})
