import { reportError } from '../report/report-error'
import { Cubit } from './cubit'

/** What a holder does on each kind of event. */
export type Handlers<E extends { kind: string }> = {
  readonly [K in E['kind']]: (event: Extract<E, { kind: K }>) => void | Promise<void>
}

/**
 * A state holder that is driven by events. Events run side by side; a holder that is `queued` finishes one
 * before it starts the next.
 */
export abstract class Bloc<E extends { kind: string }, S> extends Cubit<S> {
  protected abstract readonly on: Handlers<E>
  protected readonly queued: boolean = false
  #last = Promise.resolve()

  /**
   * Completes when the event has been dealt with; a fault in its handler is reported, not thrown. A handler of a
   * queued holder mustn't wait for an event that it adds.
   */
  add(event: E): Promise<void> {
    const run = async () => {
      if (this.isDisposed) return
      try {
        const handle = this.on[event.kind as E['kind']] as (event: E) => void | Promise<void>
        await handle(event)
      } catch (error) {
        reportError(error)
      }
    }
    if (!this.queued) return run()
    this.#last = this.#last.then(run)
    return this.#last
  }
}
