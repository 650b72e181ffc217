/*
 * Starts the application without waiting for its promise to settle.
 */
import { baslat } from './app/baslat.tsx'

void baslat()
