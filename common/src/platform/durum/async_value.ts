type Fields<T> = Partial<
  Pick<AsyncValue<T>, 'loading' | 'outdated' | 'hasValue' | 'value' | 'hasError' | 'error'>
>

/**
 * What an asynchronous provider holds.
 *
 * | situation | loading | outdated | value and error |
 * |---|---|---|---|
 * | first load | yes | no | none |
 * | refresh: the same question asked again | yes | no | the last ones, still true |
 * | reload: an input changed | yes | yes | the last ones, for display only |
 * | answered | no | no | the answer |
 * | failed | no | as before | the error next to the last value |
 */
export class AsyncValue<T> {
  readonly loading: boolean
  /** The value answers another question than the present one. */
  readonly outdated: boolean
  readonly hasValue: boolean
  /** The last value, also while loading and next to an error. */
  readonly value: T | undefined
  readonly hasError: boolean
  readonly error: unknown

  private constructor(fields: Fields<T>) {
    this.loading = fields.loading ?? false
    this.outdated = fields.outdated ?? false
    this.hasValue = fields.hasValue ?? false
    this.value = fields.value
    this.hasError = fields.hasError ?? false
    this.error = fields.error
  }

  static loading<T>(): AsyncValue<T> {
    return new AsyncValue<T>({ loading: true })
  }

  static data<T>(value: T): AsyncValue<T> {
    return new AsyncValue({ hasValue: true, value })
  }

  static error<T>(error: unknown, previous?: AsyncValue<T>): AsyncValue<T> {
    return new AsyncValue<T>({ ...previous, loading: false, hasError: true, error })
  }

  /** The same value and error, being asked for again. */
  toLoading(reload: boolean): AsyncValue<T> {
    const { hasValue, value, hasError, error } = this
    const outdated = (hasValue || hasError) && (reload || this.outdated)
    return new AsyncValue<T>({ loading: true, outdated, hasValue, value, hasError, error })
  }

  /** The same state of another value, which is made from this one. */
  map<R>(convert: (value: T) => R): AsyncValue<R> {
    const value = this.hasValue ? convert(this.value as T) : undefined
    return new AsyncValue<R>({ ...this, value })
  }

  /** The value, as far as it answers the present question: none on a first load, a reload or an error. */
  get current(): T | undefined {
    return this.hasError || this.outdated ? undefined : this.value
  }

  /** The value as long as it may stay on show: a failed refresh leaves it true, a failed reload does not. */
  get shown(): T | undefined {
    return this.hasError && this.outdated ? undefined : this.value
  }
}
