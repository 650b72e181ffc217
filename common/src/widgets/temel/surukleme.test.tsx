/*
 * Checks with real touches that a drag handled by surukle does not swallow the next tap. The
 * second tap lands on a button outside the dragged area, and only after birak has told of the
 * release.
 */
import { expect, test, vi } from 'vitest'
import { ortasi, parmakla } from '../test/dokunma.ts'
import { surukle } from './surukleme.ts'

// The straight finger moves about 9 px a frame (200 / 22), the other 8 px after it has first
// slipped 9 px down.
test.each([
  ['straight', { dx: -200, adim: 22 }],
  ['in an arc', { dx: -200, adim: 25, sapma: 9 }],
])('whoever has wiped a page aside %s can tap at once', async (_, yol) => {
  const dokunuldu = vi.fn()
  const alan = document.createElement('div')
  alan.style.cssText = 'width: 400px; height: 400px; touch-action: pan-y'
  const dugme = document.createElement('button')
  dugme.textContent = 'Kaydet'
  dugme.onclick = dokunuldu
  document.body.replaceChildren(alan, dugme)
  const birak = vi.fn()
  surukle(alan, { eksen: 'x', yalnizParmak: true, tasi() {}, birak })
  await parmakla([350, 200], yol)
  await vi.waitFor(() => expect(birak).toHaveBeenCalledOnce())
  // With no steps the finger goes down and up without a move between.
  await parmakla(ortasi(dugme), { adim: 0 })
  await vi.waitFor(() => expect(dokunuldu).toHaveBeenCalledOnce())
})
