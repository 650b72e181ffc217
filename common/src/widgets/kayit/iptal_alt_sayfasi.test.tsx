import '#common/theme/tema.css'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { render } from 'vitest-browser-react'
import type { IptalDurumu } from '#common/core/kayit/iptal_durumu.ts'
import { Container } from '#common/platform/durum/container.ts'
import { Notifier } from '#common/platform/durum/notifier.ts'
import { notifierProvider } from '#common/platform/durum/provider.ts'
import { ContainerScope } from '#common/platform/durum/react.ts'
import { type Overlays, useOverlays } from '#common/platform/gezinme/react.ts'
import { SinglePage } from '#common/platform/gezinme/single_page.tsx'
import { iptalAltSayfasiAc } from './iptal_alt_sayfasi.tsx'

class Iptal extends Notifier<IptalDurumu> {
  override build(): IptalDurumu {
    return { gonderiliyor: false, tamam: false }
  }

  yaz(durum: Partial<IptalDurumu>) {
    this.state = { gonderiliyor: false, tamam: false, ...durum }
  }
}

const durum = notifierProvider(() => new Iptal(), { autoDispose: true })
let overlays: Overlays

function Yuva() {
  overlays = useOverlays()
  return null
}

async function ac(engel?: string) {
  const container = new Container()
  await render(
    <ContainerScope value={container}>
      <div style={{ height: 892 }}>
        <SinglePage>
          <Yuva />
        </SinglePage>
      </div>
    </ContainerScope>,
  )
  const onayla = vi.fn()
  const kapandi = vi.fn()
  void iptalAltSayfasiAc(overlays, {
    baslik: 'Makbuzu İptal Et',
    durum,
    onayla,
    onayEtiketi: 'İptal Et',
    basariMesaji: 'Belge iptal edildi.',
    ozet: <p>MKB-42</p>,
    engel,
  }).then(kapandi)
  await expect.element(page.getByRole('dialog')).toBeVisible()
  const yaz = (yeni: Partial<IptalDurumu>) => container.read(durum.notifier).yaz(yeni)
  return { yaz, onayla, kapandi }
}

const neden = page.getByRole('textbox', { name: /İptal Nedeni/ })
const onay = page.getByRole('button', { name: 'İptal Et' })

test('nothing closes the sheet while the cancellation is being sent; success closes it once', async () => {
  const { yaz, onayla, kapandi } = await ac()
  await neden.fill(` ${'a'.repeat(520)}`)
  await onay.click()
  expect(onayla).toHaveBeenCalledExactlyOnceWith(` ${'a'.repeat(499)}`)

  yaz({ gonderiliyor: true })
  await expect.element(onay).toBeDisabled()
  await expect.element(neden).toBeDisabled()
  await expect.element(page.getByRole('button', { name: 'Vazgeç' })).toBeDisabled()
  await userEvent.keyboard('{Escape}')
  await userEvent.click(document.body, { position: { x: 200, y: 40 } })

  yaz({ hata: 'İptal edilemedi.' })
  await expect.element(page.getByRole('alert')).toHaveTextContent('İptal edilemedi.')
  await expect.element(neden).toHaveValue(` ${'a'.repeat(499)}`)
  expect(kapandi).not.toHaveBeenCalled()

  yaz({ tamam: true })
  yaz({ tamam: true })
  await expect.element(page.getByRole('status')).toHaveTextContent('Belge iptal edildi.')
  expect(kapandi).toHaveBeenCalledOnce()
})

test('what cannot be cancelled says why and offers nothing but to close', async () => {
  const { kapandi } = await ac('Bu konaklama iptal edilemez.')
  await expect.element(page.getByRole('alert')).toHaveTextContent('Bu konaklama iptal edilemez.')
  await expect.element(neden).not.toBeInTheDocument()
  await expect.element(onay).toBeDisabled()
  await page.getByRole('button', { name: 'Kapat' }).click()
  await vi.waitFor(() => expect(kapandi).toHaveBeenCalledOnce())
})
