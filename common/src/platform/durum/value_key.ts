const identities = new WeakMap<object, number>()
let lastIdentity = 0

function identity(value: object): string {
  let id = identities.get(value)
  if (id === undefined) {
    lastIdentity += 1
    id = lastIdentity
    identities.set(value, id)
  }
  return `@${id}`
}

/**
 * A text that is the same for equal values: records field by field (absent and undefined alike), lists,
 * maps and sets by their entries, value objects by kind and fields, dates by their text. Functions are
 * only equal to themselves.
 */
export function valueKey(value: unknown): string {
  switch (typeof value) {
    case 'string':
      return JSON.stringify(value)
    case 'number':
      return Object.is(value, -0) ? '0' : String(value)
    case 'bigint':
      return `${value}n`
    case 'function':
      return identity(value)
    case 'object':
      return value === null ? 'null' : objectKey(value)
    default:
      return String(value)
  }
}

/** Whether two values have the same key. Lists of thousands of records are compared without writing them down. */
export function sameValue(a: unknown, b: unknown): boolean {
  if (Object.is(a, b)) return true
  if (Array.isArray(a) && Array.isArray(b))
    return a.length === b.length && a.every((item, i) => sameValue(item, b[i]))
  if (!isRecord(a) || !isRecord(b)) return valueKey(a) === valueKey(b)
  return Object.keys({ ...a, ...b }).every((name) => sameValue(a[name], b[name]))
}

function isRecord(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value?.constructor === Object
}

function objectKey(value: object): string {
  if (Array.isArray(value)) return `[${value.map(valueKey).join()}]`
  if (value instanceof Set) return `Set[${[...value].map(valueKey).sort().join()}]`
  if (value instanceof Map) return `Map${valueKey([...value])}`
  if (value instanceof Date) return `Date(${value.getTime()})`
  const tag = Object.prototype.toString.call(value).slice(8, -1)
  if (tag.startsWith('Temporal.')) return `${tag}(${value})`
  const fields = Object.entries(value).filter(([, field]) => field !== undefined)
  const plain = value.constructor === Object || value.constructor === undefined
  if (!plain && fields.length === 0) return identity(value)
  const written = fields
    .sort(([a], [b]) => (a < b ? -1 : 1))
    .map(([name, field]) => `${JSON.stringify(name)}:${valueKey(field)}`)
  return `${plain ? '' : identity(value.constructor)}{${written.join()}}`
}
