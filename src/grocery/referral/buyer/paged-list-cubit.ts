import { ok, type Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'

interface PagedList<T> {
  /** Those of all pages so far; nothing until the first has come, or failed. */
  readonly items: readonly T[] | undefined
  /** As the server counts them. */
  readonly total: number
  readonly hasMore: boolean
}

type FetchPage<T> = (page: number) => Promise<Result<{ items: readonly T[]; total: number }, unknown>>

/** A list that grows by a page at a time. */
export class PagedListCubit<T> extends Cubit<PagedList<T>> {
  readonly #fetch: FetchPage<T>
  #page = 0
  #running: Promise<Result<void, unknown>> | undefined

  constructor(fetch: FetchPage<T>) {
    super({ items: undefined, total: 0, hasMore: true })
    this.#fetch = fetch
  }

  /** Loads the next page; after a failure, the same one again. Two views may ask at the same time. */
  loadMore(): Promise<Result<void, unknown>> {
    if (!this.state.hasMore) return Promise.resolve(ok(undefined))
    this.#running ??= this.#load().finally(() => {
      this.#running = undefined
    })
    return this.#running
  }

  async #load(): Promise<Result<void, unknown>> {
    const answer = await this.#fetch(this.#page + 1)
    const known = this.state.items ?? []
    if (!answer.ok) {
      this.update((state) => ({ ...state, items: known }))
      return answer
    }
    this.#page++
    const { items: added, total } = answer.value
    const items = [...known, ...added]
    // Without an end of its own, an empty page would be asked for again and again.
    this.update({ items, total, hasMore: added.length > 0 && items.length < total })
    return ok(undefined)
  }
}
