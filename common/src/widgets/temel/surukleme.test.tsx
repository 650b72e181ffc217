import { expect, test, vi } from 'vitest'
import { ortasi, parmakla } from '../test/dokunma.ts'
import { surukle } from './surukleme.ts'

test('whoever has wiped a page aside can tap at once', async () => {
  const dokunuldu = vi.fn()
  const alan = document.createElement('div')
  alan.style.cssText = 'width: 400px; height: 400px; touch-action: pan-y'
  const dugme = document.createElement('button')
  dugme.textContent = 'Kaydet'
  dugme.onclick = dokunuldu
  document.body.append(alan, dugme)
  const birak = vi.fn()
  surukle(alan, { eksen: 'x', yalnizParmak: true, tasi() {}, birak })
  await parmakla([350, 200], { dx: -200, adim: 22 })
  await vi.waitFor(() => expect(birak).toHaveBeenCalledOnce())
  await parmakla(ortasi(dugme), { adim: 0 })
  await vi.waitFor(() => expect(dokunuldu).toHaveBeenCalledOnce())
})
