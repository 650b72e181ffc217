import { cdp } from 'vitest/browser'

type Nokta = readonly [x: number, y: number]

interface Oturum {
  send(yontem: string, ayarlar: object): Promise<unknown>
}

/** Where this page lies in the window that gets the touches. */
function pencerede([x, y]: Nokta): { x: number; y: number } {
  const cerceve = window.frameElement?.getBoundingClientRect()
  return { x: x + (cerceve?.left ?? 0), y: y + (cerceve?.top ?? 0) }
}

const gonder = (type: string, noktalar: Nokta[], an: number) =>
  (cdp() as Oturum).send('Input.dispatchTouchEvent', {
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
 * A real finger on the screen: touches down, moves by `dx` and `dy` in steps of a frame each and lets go. With
 * `dur` it rests before letting go, so that the release has no speed; with `birakma` it stays down.
 */
export async function parmakla(
  bas: Nokta,
  { dx = 0, dy = 0, adim = 12, dur = false, birakma = false } = {},
): Promise<void> {
  // The moments are sent along: how long a message takes on its way says nothing about the finger.
  let an = Date.now()
  await gonder('touchStart', [bas], an)
  for (let i = 1; i <= adim; i++) {
    an += 16
    await gonder('touchMove', [[bas[0] + (dx * i) / adim, bas[1] + (dy * i) / adim]], an)
  }
  if (!birakma) await gonder('touchEnd', [], an + (dur ? 200 : 16))
}

/** Taps at one place, each so many milliseconds after the start. */
export async function dokun(yer: Nokta, anlar: readonly number[]): Promise<void> {
  const bas = Date.now()
  for (const an of anlar) {
    await new Promise((gecti) => setTimeout(gecti, bas + an - Date.now()))
    await gonder('touchStart', [yer], bas + an)
    await gonder('touchEnd', [], bas + an + 50)
  }
}

/** Two taps at the same place, `ara` milliseconds apart. */
export const ikiKezDokun = (yer: Nokta, ara = 300): Promise<void> => dokun(yer, [0, ara])
