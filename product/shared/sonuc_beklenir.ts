/** Goes along with the location of a form: whoever opens it waits for what it makes. */
export const sonucBeklenir = Symbol('sonucBeklenir')
