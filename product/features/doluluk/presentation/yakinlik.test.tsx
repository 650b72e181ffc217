import { useRef } from 'react'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { useYakinlik } from './yakinlik.ts'

function Oda({ no }: { no: number }) {
  const kutu = useRef<HTMLDivElement>(null)
  const { goruldu } = useYakinlik(kutu)
  return (
    <div ref={kutu} style={{ height: '60vh' }}>
      {goruldu && `Oda ${no}`}
    </div>
  )
}

test('a room is drawn before it is scrolled into sight, and no sooner', async () => {
  await ekranAc(
    <div style={{ display: 'flex', height: '100%' }}>
      <Kaydirici>
        {[1, 2, 3, 4].map((no) => (
          <Oda key={no} no={no} />
        ))}
      </Kaydirici>
    </div>,
  )
  await expect.element(page.getByText('Oda 3')).toBeInTheDocument()
  expect(page.getByText('Oda 4').elements()).toHaveLength(0)
})
