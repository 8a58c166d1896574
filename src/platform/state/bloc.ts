import { reportError } from '../report/report-error'
import { Cubit } from './cubit'

type Handlers<E extends { kind: string }> = {
  [K in E['kind']]: (event: Extract<E, { kind: K }>) => void | Promise<void>
}

/**
 * A state holder that is driven by events. Events run side by side; a holder that is `queued` finishes one
 * before it starts the next.
 */
export abstract class Bloc<E extends { kind: string }, S> extends Cubit<S> {
  protected abstract readonly on: Handlers<E>
  protected readonly queued: boolean = false
  #last: Promise<void> = Promise.resolve()

  /** Completes when the event has been dealt with; a fault in its handler is reported, not thrown. */
  add(event: E): Promise<void> {
    if (this.isDisposed) return Promise.resolve()
    const run = async () => {
      if (this.isDisposed) return
      try {
        await (this.on[event.kind as E['kind']] as (event: E) => void | Promise<void>)(event)
      } catch (error) {
        reportError(error)
      }
    }
    this.#last = this.queued ? this.#last.then(run) : run()
    return this.#last
  }
}
