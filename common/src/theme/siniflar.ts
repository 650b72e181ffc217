/** Joins the class names that apply. */
export function siniflar(...adlar: (string | false | null | undefined)[]): string {
  return adlar.filter(Boolean).join(' ')
}
