import type { AsyncValue } from './async_value.ts'
import type { Ref } from './provider.ts'

/** The container's side of a notifier. */
interface Holder<S> {
  read(): S
  write(next: S): void
}

class Holding<S> {
  /** The present build's `Ref`. Keep it in a variable before an `await`, and ask its `mounted` afterwards. */
  protected ref!: Ref
  #holder!: Holder<S>

  /** Called by the container before every build. */
  attach(ref: Ref, holder: Holder<S>): void {
    this.ref = ref
    this.#holder = holder
  }

  get state(): S {
    return this.#holder.read()
  }

  protected set state(next: S) {
    this.#holder.write(next)
  }
}

/** Holds a state and the operations that change it. The object outlives its builds; the state does not. */
export abstract class Notifier<S> extends Holding<S> {
  abstract build(): S
}

/** A notifier whose first state has to be fetched. */
export abstract class AsyncNotifier<T> extends Holding<AsyncValue<T>> {
  abstract build(): T | Promise<T>
}
