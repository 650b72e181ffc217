import '#common/theme/tema.css'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { Kaydirici } from './kaydirici.tsx'
import { UzunSatirlar } from './uzun_satirlar.tsx'

test('of a long list only as much is drawn as the reader has come to', async () => {
  const satirlar = Array.from({ length: 400 }, (_, i) => ({ id: `${i}` }))
  await ekranAc(
    <div style={{ display: 'flex', flexDirection: 'column', height: 600 }}>
      <Kaydirici>
        <UzunSatirlar
          satirlar={satirlar}
          baslik={({ id }) => (id < '2' ? 'Önce' : 'Sonra')}
          satirOlustur={({ id }) => <p style={{ height: 57 }}>{`Satır ${id}`}</p>}
        />
      </Kaydirici>
    </div>,
  )
  const cizilen = () => page.getByText(/^Satır/).elements()
  await expect.poll(() => cizilen().length).toBe(60)
  await expect
    .poll(() => {
      cizilen().at(-1)?.scrollIntoView()
      return cizilen().length
    })
    .toBe(400)
})
