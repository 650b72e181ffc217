import { vi } from 'vitest'
import { cdp } from 'vitest/browser'
import { bekle, duruldu } from '#common/core/test/bekle.ts'

type Nokta = readonly [x: number, y: number]

/** Has the browser do what no script in the page can. */
export const tarayiciya = (yontem: string, ayarlar: object): Promise<unknown> =>
  (cdp() as { send(yontem: string, ayarlar: object): Promise<unknown> }).send(yontem, ayarlar)

/** Where this page lies in the window that gets the touches. */
function pencerede([x, y]: Nokta): { x: number; y: number } {
  const cerceve = window.frameElement?.getBoundingClientRect()
  return { x: x + (cerceve?.left ?? 0), y: y + (cerceve?.top ?? 0) }
}

const gonder = (type: string, noktalar: Nokta[], an: number) =>
  tarayiciya('Input.dispatchTouchEvent', {
    type,
    touchPoints: noktalar.map(pencerede),
    timestamp: an / 1000,
  })

/** The middle of an element. */
export function ortasi(element: Element): Nokta {
  const { left, top, width, height } = element.getBoundingClientRect()
  return [left + width / 2, top + height / 2]
}

/**
 * A real finger on the screen: touches down, moves by `dx` and `dy` in steps of a frame each and lets go. A thumb
 * first goes astray, by `sapma` down. With `dur` it rests before letting go, so that the release has no speed; with `birakma` it stays down.
 */
export async function parmakla(
  bas: Nokta,
  { dx = 0, dy = 0, sapma = 0, adim = 12, dur = false, birakma = false } = {},
): Promise<void> {
  // The moments are sent along: how long a message takes on its way says nothing about the finger.
  let an = Date.now()
  await gonder('touchStart', [bas], an)
  for (let i = sapma ? 0 : 1; i <= adim; i++) {
    an += 16
    await gonder('touchMove', [[bas[0] + (dx * i) / adim, bas[1] + sapma + (dy * i) / adim]], an)
  }
  if (!birakma) await gonder('touchEnd', [], an + (dur ? 200 : 16))
}

/** A tap, or something else that happens, so many milliseconds after the start. */
type Olay = number | readonly [an: number, olur: () => void]

/**
 * Taps at one place. The page takes each moment for the present one and comes to rest before the next: however slow the
 * machine is, a tap finds what a user would find.
 */
export async function dokun(yer: Nokta, olaylar: readonly Olay[]): Promise<void> {
  const sirali = olaylar.map((olay) => (typeof olay === 'number' ? ([olay] as const) : olay))
  const sure = sirali.at(-1)![0] + 100
  // No finger was there before the page.
  await bekle(performance.timeOrigin + sure - Date.now())
  const bas = Date.now() - sure
  const saat = vi.spyOn(performance, 'now')
  for (const [an, olur] of sirali) {
    saat.mockReturnValue(bas + an - performance.timeOrigin)
    if (olur) olur()
    else {
      await gonder('touchStart', [yer], bas + an)
      await gonder('touchEnd', [], bas + an)
    }
    await duruldu()
  }
  saat.mockRestore()
}

/** Two taps at the same place, `ara` milliseconds apart. */
export const ikiKezDokun = (yer: Nokta, ara = 300): Promise<void> => dokun(yer, [0, ara])
