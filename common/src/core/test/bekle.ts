/** Lets everything run that is due by now, or within `ms`. */
export const bekle = (ms = 0): Promise<void> => new Promise((gecti) => setTimeout(gecti, ms))

/** Of what is seen: the browser leaves all else where it is. What turns for ever has no end to wait for. */
const yolda = ({ effect, playState }: Animation) =>
  playState === 'running' &&
  Number.isFinite(effect?.getComputedTiming().endTime) &&
  (effect as KeyframeEffect).target?.checkVisibility({ contentVisibilityAuto: true })

/** Until the page rests: what was set off is drawn, and no movement is under way. */
export async function duruldu(): Promise<void> {
  for (let sakin = 0; sakin < 3; sakin = document.getAnimations().some(yolda) ? 0 : sakin + 1)
    await new Promise((cizildi) => requestAnimationFrame(cizildi))
}
