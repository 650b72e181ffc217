/** The user asked the device for less motion. Styles ask the same question with a media query. */
export function hareketKapali(): boolean {
  return matchMedia('(prefers-reduced-motion: reduce)').matches
}
