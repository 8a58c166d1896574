import { isEqual } from './is-equal'
import { Signal, tell, type Unsubscribe } from './signal'

/**
 * Holds one immutable state and tells every listener each accepted change, in order and at once.
 *
 * A state equal to the present one is dropped, except the first one emitted. Override `same` where equality
 * means something else, for instance `() => false` where every emission counts.
 */
export class Cubit<S> {
  #state: S
  #hasEmitted = false
  #isDisposed = false
  readonly #changes = new Signal<S>()

  constructor(state: S) {
    this.#state = state
  }

  get state(): S {
    return this.#state
  }

  get isDisposed(): boolean {
    return this.#isDisposed
  }

  /** Calls with every state from now on; with `now`, first with the present one. */
  subscribe(listener: (state: S) => void, { now = false } = {}): Unsubscribe {
    const unsubscribe = this.#changes.listen(listener)
    if (now) tell(listener, this.#state)
    return unsubscribe
  }

  /** Changes the state from outside. A function gets the present one. */
  update(next: S | ((state: S) => S)): void {
    const state = typeof next === 'function' ? (next as (state: S) => S)(this.#state) : next
    if (!this.same(state, this.#state)) this.#accept(state)
  }

  /** After this, changes are ignored: answers that come too late harm nothing. */
  dispose(): void {
    this.#isDisposed = true
  }

  protected emit(next: S): void {
    if (!this.#hasEmitted || !this.same(next, this.#state)) this.#accept(next)
  }

  protected same(next: S, state: S): boolean {
    return isEqual(next, state)
  }

  #accept(next: S): void {
    if (this.#isDisposed) return
    this.#hasEmitted = true
    this.#state = next
    this.#changes.send(next)
  }
}
