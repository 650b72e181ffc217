import { sayac } from './sayac.ts'

/**
 * Counts the changes of server data: every successful write raises it. Whatever shows server data watches this, and
 * so is loaded again after every change.
 */
export const veriSurumuProvider = sayac()
