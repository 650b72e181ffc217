/*
 * Hands every known server difference, together with the digerArizalar faults, to kayitlariSina.
 */
import { butunFarklar } from '../farklar.ts'
import { digerArizalar, kayitlariSina } from './sinama.ts'

kayitlariSina(butunFarklar, digerArizalar)
