/** When every file of unit tests and journeys begins: the sample house, which follows the clock, is then the same one. */
const baslangic = new Date(2027, 5, 15, 9).getTime()

/** Puts the clock ahead, in a page as well: so it uses nothing from outside. */
export function ileriAl(fark: number): void {
  const Gercek = Date
  globalThis.Date = class extends Gercek {
    constructor(...an: [number]) {
      super(...(an.length > 0 ? an : ([Gercek.now() + fark] as const)))
    }
    // Not a field: Playwright's own clock would copy it, and stand still.
    static override now(): number {
      return Gercek.now() + fark
    }
  } as DateConstructor
}

ileriAl(baslangic - Date.now())
