import axe from 'axe-core'
import { expect } from 'vitest'
import { kucukDokunmaAlanlari } from './dokunma_alanlari.ts'

/**
 * Fails when what is shown breaks a rule of accessibility (WCAG 2.2 AA): missing names, weak contrast, wrong
 * roles. Also fails for a button, link or input whose touch area is below 48 pixels.
 */
export async function erisilebilir(kok: Element = document.body): Promise<void> {
  // A colour that is still changing has another contrast than the one it ends in.
  await Promise.all(
    document.getAnimations().map((a) => a.effect?.getTiming().iterations !== Infinity && a.finished),
  )
  const sonuc = await axe.run(kok as HTMLElement, {
    runOnly: ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa'],
    resultTypes: ['violations'],
  })
  const bulunan = sonuc.violations.flatMap(({ id, help, nodes }) =>
    nodes.map((node) => `${id}: ${help}\n  ${node.html}\n  ${node.failureSummary}`),
  )
  expect([...bulunan, ...kucukDokunmaAlanlari(kok)]).toEqual([])
}
