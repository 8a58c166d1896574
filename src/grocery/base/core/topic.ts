import { Signal, type Unsubscribe } from '@/platform/state/signal'

/**
 * One kind of message between the wing's pages: sent without a value, it brings the last one again.
 *
 * Listen with `useSignal(pubSub.reloadHome, …)` in a view, with `listen` elsewhere.
 */
export class Topic<T = undefined> extends Signal<T | undefined> {
  #value: T | undefined

  constructor() {
    super()
    forgetters.add(() => {
      if (!this.hasListeners) this.#value = undefined
    })
  }

  override send(value?: T): void {
    if (value !== undefined) this.#value = value
    super.send(this.#value)
  }

  override listen(listener: (value: T | undefined) => void): Unsubscribe {
    const stop = super.listen(listener)
    return () => {
      stop()
      // A value that nobody waits for any more must not reach the next page.
      for (const forget of forgetters) forget()
    }
  }
}

const forgetters = new Set<() => void>()
