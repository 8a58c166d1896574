import { Cubit } from '@/platform/state/cubit'

/** A page's state that tells when nothing else can be chosen. */
export class BusyCubit<S extends { readonly isBusy: boolean }> extends Cubit<S> {
  #tasks = 0
  #last: Promise<unknown> = Promise.resolve()

  /** Lets nothing else be chosen until the task has ended. */
  async whileBusy<T>(task: Promise<T>): Promise<T> {
    this.#tasks++
    this.update((state) => ({ ...state, isBusy: true }))
    try {
      return await task
    } finally {
      this.#tasks--
      this.update((state) => ({ ...state, isBusy: this.#tasks > 0 }))
    }
  }

  /** The same for tasks that wait for one another. */
  protected inTurn<T>(task: () => Promise<T>): Promise<T> {
    const run = this.#last.then(task)
    this.#last = run.catch(() => {})
    return this.whileBusy(run)
  }
}
