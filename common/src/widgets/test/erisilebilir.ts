import axe from 'axe-core'
import { expect } from 'vitest'

/**
 * Fails when what is shown breaks a rule of accessibility (WCAG 2.2 AA): missing names, weak contrast, wrong
 * roles. Also fails for a button, link or input whose touch area is below 44 pixels.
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

const dokunma = 44

/** Touches each control near the edges that it should at least have. */
function kucukDokunmaAlanlari(kok: Element): string[] {
  const denetimler = kok.querySelectorAll<HTMLElement>(
    'button:enabled, a[href], input:enabled, select:enabled',
  )
  return [...denetimler].flatMap((denetim) => {
    const alan = denetim.closest('label') ?? denetim
    if (alan.closest('[inert]')) return []
    alan.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' })
    const { left, top, width, height } = alan.getBoundingClientRect()
    const [x, y, uzak] = [left + width / 2, top + height / 2, dokunma / 2 - 1]
    // What lies behind something else takes no touches at all.
    if (!alan.contains(document.elementFromPoint(x, y))) return []
    const noktalar = [
      [x - uzak, y],
      [x + uzak, y],
      [x, y - uzak],
      [x, y + uzak],
    ] as const
    const yeter = noktalar.every(([px, py]) => alan.contains(document.elementFromPoint(px, py)))
    return yeter ? [] : [`touch area below ${dokunma} px: ${alan.outerHTML.slice(0, 300)}`]
  })
}
