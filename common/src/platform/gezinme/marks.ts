/** What a control tells the guards of presses and scans. Kept apart from them: it is needed before they are. */

/** It only leads back or asks again: it stores nothing, and may be pressed as fast as one likes. */
export const harmless = { 'data-harmless': '' }

/** The field of a page that is meant for scanned codes: they get there wherever the focus is. */
export const forScans = { 'data-for-scans': '' }

/** It holds a code, or what is searched for: a scanned one takes the place of what stands there. */
export const forCodes = { 'data-for-codes': '' }

/** Its digits are a number: no code belongs there. */
export const forNumbers = { 'data-for-numbers': '' }

/** After such a pause in typing, in ms, what was scanned is known for a code. */
export const pause = 100
