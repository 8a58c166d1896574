import { Cubit } from '@/platform/state/cubit'

/** Whether a page waits for something, during which nothing else can be chosen there. */
export class Busy extends Cubit<boolean> {
  #tasks = 0
  #last: Promise<unknown> = Promise.resolve()

  constructor() {
    super(false)
  }

  async during<T>(task: Promise<T>): Promise<T> {
    this.#tasks++
    this.update(true)
    try {
      return await task
    } finally {
      this.#tasks--
      this.update(this.#tasks > 0)
    }
  }

  /** The same for tasks that wait for one another. */
  inTurn<T>(task: () => Promise<T>): Promise<T> {
    const run = this.#last.then(task)
    this.#last = run.catch(() => {})
    return this.during(run)
  }
}
