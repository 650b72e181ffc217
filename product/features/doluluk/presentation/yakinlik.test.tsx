/*
 * Checks in a real browser when the boxes of a long scroller count as near, and in which order
 * they are drawn after a jump.
 */
import { useEffect, useRef } from 'react'
import { expect, test } from 'vitest'
import { page } from 'vitest/browser'
import { ekranAc } from '#common/core/test/ekran.tsx'
import { Kaydirici } from '#common/widgets/liste/kaydirici.tsx'
import { useYakinlik } from './yakinlik.ts'

/**
 * Room numbers in the order in which their effects ran; emptied before the jump, so that the first
 * entry is the first room drawn after it.
 */
const cizilenler: number[] = []

function Oda({ no }: { no: number }) {
  const kutu = useRef<HTMLDivElement>(null)
  const { goruldu } = useYakinlik(kutu)
  useEffect(() => {
    if (goruldu) cizilenler.push(no)
  }, [goruldu, no])
  return (
    <div ref={kutu} data-testid={no} style={{ height: '60vh' }}>
      {goruldu && `Oda ${no}`}
    </div>
  )
}

test('a room is drawn before it is scrolled into sight, and no sooner', async () => {
  await ekranAc(
    <div style={{ display: 'flex', height: '100%' }}>
      <Kaydirici>
        {Array.from({ length: 20 }, (_, i) => i + 1).map((no) => (
          <Oda key={no} no={no} />
        ))}
      </Kaydirici>
    </div>,
  )
  await expect.element(page.getByText('Oda 3')).toBeInTheDocument()
  // Half a screen of margin lets drawing reach about 150vh. Room 3 starts at 120vh and is within
  // it, room 4 starts at 180vh and is not.
  expect(page.getByText('Oda 4').elements()).toHaveLength(0)

  // After a long flick, the ones in sight come first.
  cizilenler.length = 0
  page.getByTestId('12').element().scrollIntoView({ block: 'center' })
  await expect.element(page.getByText('Oda 13')).toBeInTheDocument()
  expect(cizilenler[0]).toBe(12)
})
