/*
 * Drives the tabbed and the segmented page in a browser with finger, mouse and keyboard. Three
 * tests share `Kart`, which holds the chosen tab itself; the last one gives `SegmentliSayfa` an
 * input for each segment. Two mocks outside the tests record which tab was refreshed and which
 * segment was mounted, so their call lists show what ran as well as what did not.
 */
import '#common/theme/tema.css'
import { useEffect, useState } from 'react'
import { expect, test, vi } from 'vitest'
import { page, userEvent } from 'vitest/browser'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { KaydirmaSatiri } from '../liste/kaydirma_satiri.tsx'
import { AppIcons } from '../temel/app_icons.ts'
import { NorvaSatir } from '../temel/norva_satir.tsx'
import { ortasi, parmakla } from '../test/dokunma.ts'
import { erisilebilir } from '../test/erisilebilir.ts'
import { SegmentliSayfa } from './segmentli_sayfa.tsx'
import { SekmeGovdesi, SekmeliKaydirma } from './sekmeli_kaydirma.tsx'

const yenile = vi.fn(async (_sekme: string) => {})

/**
 * The fixed height of 800 makes the inner area scroll instead of the window: the second body, 3000
 * high, overflows it.
 */
function Kart() {
  const [secili, setSecili] = useState(0)
  return (
    <div style={{ display: 'flex', flexDirection: 'column', height: 800 }}>
      <SekmeliKaydirma
        ustKisim={<div style={{ height: 200 }}>Özet kartı</div>}
        sekmeler={['Özet', 'Hareketler']}
        secili={secili}
        onSecildi={setSecili}
        govdeler={[
          <SekmeGovdesi key="ozet" yenile={() => yenile('ozet')}>
            <p>Kalan borç 800 lira</p>
            <KaydirmaSatiri
              satir={<NorvaSatir baslik="Ağustos kirası" />}
              solEylem={{ etiket: 'Öde', ikon: AppIcons.payment, onTap() {} }}
            />
          </SekmeGovdesi>,
          <SekmeGovdesi key="hareketler" yenile={() => yenile('hareketler')}>
            <div style={{ height: 3000 }}>Uzun</div>
          </SekmeGovdesi>,
        ]}
      />
    </div>
  )
}

const sekme = (name: string) => page.getByRole('tab', { name })
/**
 * The scrolling element has no role to find it by, so it is reached by two steps up from the tab
 * list.
 */
const kaydirici = () => document.querySelector('[role=tablist]')!.parentElement!.parentElement as HTMLElement

test('each tab keeps its scroll position below a summary that all share', async () => {
  await ekranAc(<Kart />)
  const alan = kaydirici()
  await sekme('Hareketler').click()
  await expect.element(page.getByText('Uzun')).toBeVisible()
  // Of these 900, 200 belong to the summary and 700 to the tab. The first tab was never scrolled,
  // so it opens at 200 + 0, and the second returns to 200 + 700.
  alan.scrollTop = 900
  await expect.poll(() => sekme('Özet').element().getBoundingClientRect().top).toBe(0)
  await sekme('Özet').click()
  expect(alan.scrollTop).toBe(200)
  await sekme('Hareketler').click()
  expect(alan.scrollTop).toBe(900)
  await erisilebilir()
})

test('a finger changes the tab sideways and refreshes the one on show from the top', async () => {
  // The mock is shared by the module, and the check below compares its whole call list.
  yenile.mockClear()
  await ekranAc(<Kart />)
  await parmakla([350, 500], { dx: -200 })
  await expect.element(sekme('Hareketler')).toHaveAttribute('aria-selected', 'true')
  await parmakla([200, 400], { dy: 250, dur: true })
  await vi.waitFor(() => expect(yenile.mock.calls).toEqual([['hareketler']]))

  // The finger changed the tab without focusing it, and the arrow keys are handled only while the
  // focus is within the tab list.
  sekme('Hareketler').element().focus()
  await userEvent.keyboard('{ArrowLeft}')
  await expect.element(sekme('Özet')).toHaveFocus()
  await expect.element(sekme('Özet')).toHaveAttribute('aria-selected', 'true')
})

test('the innermost drag wins, and a mouse marks text', async () => {
  await ekranAc(<Kart />)
  await expect.element(page.getByText('Ağustos kirası')).toBeVisible()
  const satir = page.getByText('Ağustos kirası').element()
  await parmakla(ortasi(satir), { dx: 150, dur: true })
  await expect.poll(() => satir.getBoundingClientRect().left).toBeGreaterThan(80)
  // A drag to the right has no earlier tab to go to. This one to the left could open the second
  // tab if the body took it, which the last check would show.
  await parmakla(ortasi(satir), { dx: -150, dur: true })
  const yazi = page.getByText('Kalan borç 800 lira')
  await userEvent.dragAndDrop(yazi, yazi, {
    sourcePosition: { x: 300, y: 8 },
    targetPosition: { x: 0, y: 8 },
  })
  expect(getSelection()?.toString()).toBe('Kalan borç 800 lira')
  await expect.element(sekme('Özet')).toHaveAttribute('aria-selected', 'true')
})

const kuruldu = vi.fn()

function Liste({ ad }: { ad: string }) {
  const [deger, setDeger] = useState('')
  // Runs on mounting, so a page that was thrown away and built again would add a second call with
  // the same name.
  useEffect(() => {
    kuruldu(ad)
  }, [ad])
  return <input aria-label={ad} value={deger} onChange={(olay) => setDeger(olay.target.value)} />
}

test('segments build their page when first shown and keep it', async () => {
  await ekranAc(
    <SegmentliSayfa<'aktif' | 'doluluk' | 'gizli'>
      baslik="Konaklama"
      segmentler={[
        ['aktif', 'Aktif'],
        ['doluluk', 'Doluluk'],
      ]}
      ilkSegment="gizli"
      sayfa={(segment) => <Liste ad={segment} />}
      yeniEylemi={(segment) => (segment === 'aktif' ? () => {} : undefined)}
    />,
  )
  // `gizli` is not among the segments, so the first one shows instead.
  await expect.element(page.getByRole('button', { name: 'Aktif' })).toHaveAttribute('aria-pressed', 'true')
  await page.getByLabelText('aktif').fill('204')
  expect(kuruldu.mock.calls).toEqual([['aktif']])
  await page.getByRole('button', { name: 'Doluluk' }).click()
  await expect.element(page.getByRole('button', { name: 'Yeni Ekle' })).not.toBeInTheDocument()
  await page.getByRole('button', { name: 'Aktif' }).click()
  // The text lives only in the state of `Liste`, so it survives only if the hidden page stayed
  // mounted.
  await expect.element(page.getByLabelText('aktif')).toHaveValue('204')
  expect(kuruldu.mock.calls).toEqual([['aktif'], ['doluluk']])
})
