/*
 * Loads dishes page by page and reports which of them were seen or tapped. load emits the progress
 * state and then a list, an empty result or a failure; loadMore appends to a list that is already
 * there. Both go through #fetch, which lets one request run at a time and remembers the session
 * and page of the last successful answer. Tracking reads the dishes from the current state.
 */
import type { DishEntity } from '@/grocery/base/dishes/dish-entity'
import { trackDishClick, trackDishImpression } from '@/grocery/base/tracking/dish-events'
import type { JsonObject } from '@/platform/json/json-object'
import { Cubit } from '@/platform/state/cubit'
import { fetchDishes } from './dishes-api'

export type DishState =
  | { readonly kind: 'DishLoadInProgress' }
  | {
      readonly kind: 'DishLoadDataSuccess'
      readonly dishes: readonly DishEntity[]
      readonly canLoadMore: boolean
    }
  | { readonly kind: 'DishDataEmpty' }
  | { readonly kind: 'DishLoadDataFailure' }

export const pageId = 'og_dish'

/** The dishes that the store has products for, page by page. */
export class DishBloc extends Cubit<DishState> {
  readonly #parameters: JsonObject
  /**
   * Guards against overlapping requests, such as several calls to loadMore while the end of the
   * list stays near.
   */
  #isLoading = false
  /**
   * Comes with each successful answer and is sent back with the next page; the first page is asked
   * for with an empty one.
   */
  #apiSession = ''
  /**
   * The last page that arrived, counted from 0; -1 means none yet. After page 0, loadMore asks for
   * page 1.
   */
  #currentPage = -1
  /**
   * Holds positions, not dish ids, so a dish that stands at two places is reported for both.
   */
  readonly #trackedPositions = new Set<number>()

  constructor(parameters: JsonObject) {
    super({ kind: 'DishLoadInProgress' })
    this.#parameters = parameters
  }

  /** Begins with the first page. */
  async load(): Promise<void> {
    this.emit({ kind: 'DishLoadInProgress' })
    const answer = await this.#fetch(0, '')
    // No answer means another request holds the guard; the state is left to that one.
    if (!answer) return
    if (!answer.ok) return this.emit({ kind: 'DishLoadDataFailure' })
    const { dishes } = answer.value
    this.emit(
      dishes.length > 0
        ? { kind: 'DishLoadDataSuccess', dishes, canLoadMore: true }
        : { kind: 'DishDataEmpty' },
    )
  }

  /** Adds the next page. An empty one ends the list, and so does one that can't be loaded. */
  async loadMore(): Promise<void> {
    const { state } = this
    if (state.kind !== 'DishLoadDataSuccess' || !state.canLoadMore) return
    const answer = await this.#fetch(this.#currentPage + 1, this.#apiSession)
    if (!answer) return
    // A failed page counts as an empty one: the dishes already shown stay, and canLoadMore turns
    // false.
    const more = answer.ok ? answer.value.dishes : []
    this.emit({ ...state, dishes: [...state.dishes, ...more], canLoadMore: more.length > 0 })
  }

  /** Tells of each place in the list once. */
  trackingDishImpression(position: number): void {
    if (this.#trackedPositions.has(position)) return
    this.#trackedPositions.add(position)
    const seen = this.#valuesAt(position)
    if (seen) trackDishImpression(seen)
  }

  trackingDishClick(position: number): void {
    const tapped = this.#valuesAt(position)
    if (tapped) trackDishClick(tapped)
  }

  /** Nothing while another page is on its way. */
  async #fetch(page: number, apiSession: string) {
    if (this.#isLoading) return undefined
    this.#isLoading = true
    const answer = await fetchDishes({ parameters: this.#parameters, page, apiSession })
    this.#isLoading = false
    // Moves on only after success, so a failed page doesn't change the session or the page number.
    if (answer.ok) {
      this.#apiSession = answer.value.apiSession
      this.#currentPage = page
    }
    return answer
  }

  /**
   * Gives nothing unless a list is loaded and has a dish at that position, so the callers then
   * report nothing.
   */
  #valuesAt(position: number) {
    const dish = this.state.kind === 'DishLoadDataSuccess' && this.state.dishes[position]
    if (!dish) return undefined
    const { id, trackingInternal } = dish
    return { pageId, dishId: id, position, blockId: trackingInternal.blockId }
  }
}
