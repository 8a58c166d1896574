import type { HttpFailure, Refusal } from '../http/client'
import type { Result } from '../result/result'
import { Cubit } from './cubit'

interface FetchedState<T> {
  isLoading: boolean
  /** The last one stays until the next has come; a good one also when that fails. */
  answer?: Result<T, HttpFailure | Refusal>
}

/** What a page shows from a service, asked for anew whenever the buyer wants to. */
export class Fetched<T> extends Cubit<FetchedState<T>> {
  readonly #fetch: () => Promise<Result<T, HttpFailure | Refusal>>
  #requests = 0

  constructor(fetch: () => Promise<Result<T, HttpFailure | Refusal>>) {
    super({ isLoading: true })
    this.#fetch = fetch
  }

  /**
   * Answers with what came, for instance from a request that changes it; with nothing when the page has been left. Of
   * several requests, the newest one's answer is shown.
   */
  async load(fetch = this.#fetch): Promise<T | undefined> {
    const number = ++this.#requests
    this.update((state) => ({ ...state, isLoading: true }))
    const answer = await fetch()
    if (this.isDisposed) return undefined
    if (number === this.#requests)
      this.update(({ answer: last }) => ({
        isLoading: false,
        answer: last?.ok && !answer.ok ? last : answer,
      }))
    return answer.ok ? answer.value : undefined
  }
}
