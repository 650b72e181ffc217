import { sayac } from '../veri/sayac.ts'

/** Counts the sessions: rises with every sign-in and every change of company, never at a renewal. */
export const oturumNesliProvider = sayac()
