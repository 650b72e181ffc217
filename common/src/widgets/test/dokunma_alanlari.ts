/**
 * Touches each control near the edges that it should at least have, and tells of those that are smaller. Also sent
 * into a page by itself, so it needs nothing from outside.
 */
export function kucukDokunmaAlanlari(kok: Element = document.body): string[] {
  const dokunma = 48
  const denetimler = kok.querySelectorAll<HTMLElement>(
    'button:enabled, a[href], input:enabled, select:enabled, [role=gridcell] > [role=button]',
  )
  return [...denetimler].flatMap((denetim) => {
    const alan = denetim.closest('label') ?? denetim
    if (alan.closest('[inert]') || !alan.checkVisibility({ visibilityProperty: true })) return []
    alan.scrollIntoView({ block: 'center', inline: 'center', behavior: 'instant' })
    const { left, top, width, height } = alan.getBoundingClientRect()
    const [x, y] = [left + width / 2, top + height / 2]
    const vurur = (px: number, py: number) => alan.contains(document.elementFromPoint(px, py))
    // What lies behind something else takes no touches at all.
    if (!vurur(x, y)) return []
    const yarim = dokunma / 2 - 0.5
    if ([-yarim, yarim].every((uzak) => vurur(x + uzak, y) && vurur(x, y + uzak))) return []
    // So far the control goes to one side. What it lacks there it may have on the other.
    const kenar = (dx: number, dy: number) => {
      let uzak = dokunma
      while (uzak > 0 && !vurur(x + dx * (uzak - 0.5), y + dy * (uzak - 0.5))) uzak -= 1
      return uzak
    }
    const en = kenar(-1, 0) + kenar(1, 0)
    const boy = kenar(0, -1) + kenar(0, 1)
    const ad = denetim.ariaLabel || alan.textContent || denetim.getAttribute('placeholder') || alan.outerHTML
    return en < dokunma || boy < dokunma ? [`${en} × ${boy} px: ${ad.slice(0, 80)}`] : []
  })
}
