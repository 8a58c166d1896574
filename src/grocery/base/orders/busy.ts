import { Cubit } from '@/platform/state/cubit'

/** Whether a page waits for something, during which nothing else can be chosen there. */
export class Busy extends Cubit<boolean> {
  #tasks = 0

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
}
