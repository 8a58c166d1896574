import type { Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { type ListFailure, PagedList } from '@/platform/state/paged-list'
import type { SortOption } from '../../base/shop-info'
import type { ShopProduct } from '../../base/shop-products'

interface ProductOffer {
  /** Of all the products. */
  query: string
  sorts: readonly SortOption[]
  /** What a switch adds to the query; empty without one. */
  filter: string
}

export interface ProductChoice extends ProductOffer {
  /** The place of the chosen sorting. */
  sort: number
  /** The places of those that begin with the highest. */
  falling: readonly number[]
  isFiltered: boolean
}

/** Asks for a page of twenty, counted from 1. */
type FetchPage = (page: number, query: string) => Promise<Result<readonly ShopProduct[], ListFailure>>

/**
 * Products that can be sorted in several ways and narrowed down. Each combination has a list of its own, which stays:
 * whatever is chosen meanwhile, an answer comes to the list that has asked.
 */
export class SortedProducts extends Cubit<ProductChoice> {
  readonly #fetch: FetchPage
  readonly #lists = new Map<string, PagedList<ShopProduct, readonly ShopProduct[]>>()

  constructor(offer: ProductOffer, fetch: FetchPage) {
    super({ ...offer, sort: 0, falling: [], isFiltered: false })
    this.#fetch = fetch
  }

  /** The list for one of the queries that `queryOf` tells. */
  listFor(query: string): PagedList<ShopProduct, readonly ShopProduct[]> {
    const known = this.#lists.get(query)
    if (known) return known
    const list = new PagedList({
      fetch: (page) => this.#fetch(page, query),
      itemsOf: (products: readonly ShopProduct[]) => products,
      hasMore: ({ length }) => length >= pageSize,
      idOf: ({ id }) => id,
    })
    this.#lists.set(query, list)
    return list
  }

  /** A tap on a sorting: the chosen one turns round, any other begins with the lowest. */
  choose(sort: number): void {
    if (sort === this.state.sort) this.turn(sort)
    else
      this.update((state) => ({ ...state, sort, falling: state.falling.filter((place) => place !== sort) }))
  }

  /** Lets a sorting begin at its other end, if it has two. */
  turn(sort: number): void {
    if (!this.state.sorts[sort]?.directions) return
    this.update(({ falling, ...state }) => ({
      ...state,
      falling: falling.includes(sort) ? falling.filter((place) => place !== sort) : [...falling, sort],
    }))
  }

  toggleFilter(): void {
    this.update((state) => ({ ...state, isFiltered: !state.isFiltered }))
  }

  /** The shop may offer something else by now; the buyer's choice stays. */
  follow(offer: ProductOffer): void {
    this.update((state) => ({ ...state, ...offer, sort: offer.sorts[state.sort] ? state.sort : 0 }))
  }

  /** Loads the chosen list anew behind what is shown; the others, when they are next chosen. */
  async refresh(): Promise<boolean> {
    const chosen = queryOf(this.state)
    for (const query of this.#lists.keys()) if (query !== chosen) this.#lists.delete(query)
    return (await this.listFor(chosen).refresh()).ok
  }
}

/** What the service is asked for: the chosen sorting, or another one. */
export function queryOf(choice: ProductChoice, sort = choice.sort): string {
  const { query = '', directions } = choice.sorts[sort] ?? {}
  const direction = directions?.[choice.falling.includes(sort) ? 'decrease' : 'increase'] ?? ''
  // A direction goes on where its sorting's query ends.
  return [choice.query, query + direction, choice.isFiltered ? choice.filter : ''].filter(Boolean).join('&')
}

export const pageSize = 20
