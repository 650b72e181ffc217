/**
 * What an asynchronous provider holds.
 *
 * | situation | loading | reloading | value and error |
 * |---|---|---|---|
 * | first load | yes | no | none |
 * | refresh: the same question asked again | yes | no | the last ones, still true |
 * | reload: an input changed | yes | yes | the last ones, for display only |
 * | settled | no | no | the answer, or the error next to the last value |
 */
export class AsyncValue<T> {
  private constructor(
    readonly loading: boolean,
    readonly reloading: boolean,
    readonly hasValue: boolean,
    /** The last value, also while loading and next to an error. */
    readonly value: T | undefined,
    readonly hasError: boolean,
    readonly error: unknown,
  ) {}

  static loading<T>(): AsyncValue<T> {
    return new AsyncValue<T>(true, false, false, undefined, false, undefined)
  }

  static data<T>(value: T): AsyncValue<T> {
    return new AsyncValue<T>(false, false, true, value, false, undefined)
  }

  static error<T>(error: unknown, previous?: AsyncValue<T>): AsyncValue<T> {
    return new AsyncValue<T>(false, false, previous?.hasValue ?? false, previous?.value, true, error)
  }

  /** The same value and error, being asked for again. */
  toLoading(reload: boolean): AsyncValue<T> {
    const known = this.hasValue || this.hasError
    return new AsyncValue<T>(
      true,
      known && (reload || this.reloading),
      this.hasValue,
      this.value,
      this.hasError,
      this.error,
    )
  }

  /** The value, as far as it answers the present question: none on a first load, a reload or an error. */
  get current(): T | undefined {
    return this.hasError || this.reloading ? undefined : this.value
  }
}
