/** The parts that say something, on one line: Oda 4 · Giriş 15.05.2026 */
export function birlestir(...parcalar: (string | false | undefined)[]): string {
  return parcalar.filter(Boolean).join(' · ')
}
