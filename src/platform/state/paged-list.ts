import type { HttpFailure, Refusal } from '../http/client'
import { reportError } from '../report/report-error'
import { fail, ok, type Result } from '../result/result'
import { Cubit } from './cubit'

export interface PagedListState<T, Answer = unknown, Filter = undefined> {
  /** Of the list as a whole: only a loaded one has something to show, or is known to be empty. */
  readonly status: 'loading' | 'loaded' | 'failed'
  readonly filter: Filter
  /** Those of all pages so far. */
  readonly items: readonly T[]
  /** How many pages that were. */
  readonly pages: number
  /** The page after them; there is none at the end, and none before the first. */
  readonly nextPage: 'waiting' | 'loading' | 'failed' | 'none'
  /** The last page as the service told it: its total, its texts, where the next one begins. */
  readonly answer: Answer | undefined
  /** Why the list, or its next page, couldn't be loaded. */
  readonly failure: ListFailure | undefined
}

export type ListFailure = HttpFailure | Refusal

interface PagedListOptions<T, Answer, Filter> {
  /**
   * Asks for a page, counted from 1. Services that go by a cursor find theirs in the page before, whose type has to be
   * written: `(_, filter, before?: Orders) => fetchOrders(filter, before?.cursor)`.
   */
  fetch: (page: number, filter: Filter, before: Answer | undefined) => Promise<Result<Answer, ListFailure>>
  itemsOf: (answer: Answer) => readonly T[]
  /**
   * Whether another page follows; `count` items have come until now. Without it, and in any case, an empty page is
   * the last.
   */
  hasMore?: (answer: Answer, count: number) => boolean
  /**
   * Tells items apart. What is new on the server moves the others on to the next page, where they come again: those are
   * left out. Items without an id ('', 0 or nothing) all stay.
   */
  idOf?: (item: T) => string | number | undefined
  /** Puts all of them in order, for services whose pages may overlap. */
  order?: (one: T, other: T) => number
  /** The first one. */
  filter?: Filter
}

/**
 * A list that a service sends page by page. `PagedListView` draws it.
 *
 * ```ts
 * const bills = new PagedList({
 *   fetch: (page, month) => fetchBills({ page, month }),
 *   itemsOf: ({ bills }) => bills,
 *   hasMore: ({ total }, count) => count < total,
 *   idOf: ({ id }) => id,
 *   filter: thisMonth,
 * })
 * ```
 */
export class PagedList<T, Answer = unknown, Filter = undefined> extends Cubit<
  PagedListState<T, Answer, Filter>
> {
  readonly #options: PagedListOptions<T, Answer, Filter>
  /** The newest request for a first page. */
  #beginning: Promise<unknown> | undefined
  /** The request for the next page, as long as its answer counts. */
  #continuation: Promise<Result<void, ListFailure>> | undefined
  /** With those that came again. */
  #count = 0
  /** How many pages in a row have brought only those. */
  #repeats = 0

  constructor(options: PagedListOptions<T, Answer, Filter>) {
    super(blank(options.filter as Filter))
    this.#options = options
  }

  /** Loads the list when nobody has done so yet. */
  async open(): Promise<void> {
    if (!this.#beginning) await this.load()
  }

  /** Loads it anew in sight of the buyer: after a failure, or with another filter. */
  load(filter: Filter = this.state.filter): Promise<Result<void, ListFailure>> {
    this.#continuation = undefined
    this.emit(blank(filter))
    return this.refresh()
  }

  /** Loads it anew behind what is shown, which stays when that fails. */
  async refresh(): Promise<Result<void, ListFailure>> {
    const request = this.#fetch(1, undefined)
    this.#beginning = request
    const answer = await request
    if (this.#beginning !== request) return late
    if (answer.ok) {
      this.#continuation = undefined
      this.#count = 0
      this.#add(answer.value, 1, [])
      return ok(undefined)
    }
    if (this.state.status !== 'loaded')
      this.emit({ ...this.state, status: 'failed', failure: answer.failure })
    return answer
  }

  /** Loads the next page; after a failure, the same one again. Several views may ask at the same time. */
  loadMore(): Promise<Result<void, ListFailure>> {
    if (this.#continuation) return this.#continuation
    const { nextPage, answer, pages } = this.state
    if (nextPage === 'none') return Promise.resolve(ok(undefined))
    const page = pages + 1
    const continuation = this.#fetch(page, answer).then((next) => {
      if (this.#continuation !== continuation) return late
      this.#continuation = undefined
      if (next.ok) this.#add(next.value, page, this.state.items)
      else this.emit({ ...this.state, nextPage: 'failed', failure: next.failure })
      return next.ok ? ok(undefined) : next
    })
    this.#continuation = continuation
    this.emit({ ...this.state, nextPage: 'loading', failure: undefined })
    return continuation
  }

  /** For views: an item's id, or its place when it has none. */
  readonly keyOf = (item: T, index: number): string | number => this.#options.idOf?.(item) || `at ${index}`

  async #fetch(page: number, before: Answer | undefined): Promise<Result<Answer, ListFailure>> {
    try {
      return await this.#options.fetch(page, this.state.filter, before)
    } catch (error) {
      reportError(error)
      return fail({ kind: 'unreadable', error })
    }
  }

  #add(answer: Answer, page: number, known: readonly T[]): void {
    const { itemsOf, hasMore = () => true, idOf, order } = this.#options
    const added = itemsOf(answer)
    this.#count += added.length
    const all = idOf ? distinct([...known, ...added], idOf) : [...known, ...added]
    this.#repeats = page > 1 && all.length === known.length ? this.#repeats + 1 : 0
    // One such page may come from what is new on the server; a service that goes on like this would never end.
    const isLast = added.length === 0 || this.#repeats > 1 || !hasMore(answer, this.#count)
    this.emit({
      status: 'loaded',
      filter: this.state.filter,
      items: order ? all.toSorted(order) : all,
      pages: page,
      nextPage: isLast ? 'none' : 'waiting',
      answer,
      failure: undefined,
    })
  }
}

const blank = <Filter>(filter: Filter) =>
  ({
    status: 'loading',
    filter,
    items: [],
    pages: 0,
    nextPage: 'none',
    answer: undefined,
    failure: undefined,
  }) as const

/** Something newer was asked for meanwhile, and tells how that went. */
const late = ok(undefined)

function distinct<T>(items: readonly T[], idOf: (item: T) => unknown): readonly T[] {
  const seen = new Set<unknown>()
  return items.filter((item) => {
    const id = idOf(item)
    if (!id) return true
    const isNew = !seen.has(id)
    seen.add(id)
    return isNew
  })
}
