/*
 * Keeps a tab's histories and emits them as groups, or as a failure when there are none. `refresh`
 * sets the parameters and loads page 0, while `loadMore` asks for the page that the last good
 * answer named; both go through `#load`. That method numbers its calls, so a late answer to an
 * older one is dropped. Until a load has succeeded `loadMore` does nothing, so `refresh` has to
 * come first.
 */
import { trackGameProgress } from '@/grocery/base/tracking/referral-events'
import type { JsonObject } from '@/platform/json/json-object'
import { Cubit } from '@/platform/state/cubit'
import { fetchHistories, remindOrder } from '../game-api'
import type { GameSource } from '../pages'
import type { RFGameActivityEntity, RFGameEmptyHistoryEntity, RFGameHistoryEntity } from './history-entity'

export type HistoryTabState =
  | { kind: 'RFGameHistoryTabViewInitial' }
  | {
      kind: 'RFGameHistoryTabViewLoadSuccess'
      histories: readonly RFGameHistoryEntity[]
      hasReachedMax: boolean
    }
  /** Without a title, the service couldn't tell why there is nothing. */
  | { kind: 'RFGameHistoryTabViewLoadFailure'; emptyHistory?: RFGameEmptyHistoryEntity }

/** What came of the buyer's invitations, page by page. */
export class RFGameHistoryTabViewBloc extends Cubit<HistoryTabState> {
  readonly #source: GameSource
  #params = ''
  /**
   * The page to ask for next, not the one last loaded.
   */
  #page = 0
  #tracking: JsonObject = {}
  #lastLoad = 0
  #isLoading = false

  constructor(source: GameSource) {
    super({ kind: 'RFGameHistoryTabViewInitial' })
    this.#source = source
  }

  /** Begins anew, with the histories that a tab's parameters ask for. */
  refresh(params: string): Promise<unknown> {
    this.#params = params
    return this.#load(0)
  }

  async loadMore(): Promise<unknown> {
    const { state } = this
    const hasMore = state.kind === 'RFGameHistoryTabViewLoadSuccess' && !state.hasReachedMax
    return hasMore && !this.#isLoading ? this.#load(this.#page) : undefined
  }

  async remind(activity: RFGameActivityEntity) {
    const answer = await remindOrder(activity.zorvoId)
    if (!answer.ok) return answer
    // Works on the state after the request, when a refresh may have replaced the activity; then
    // nothing matches and the groups keep their content.
    this.update((state) =>
      state.kind === 'RFGameHistoryTabViewLoadSuccess'
        ? { ...state, histories: replaced(state.histories, activity, answer.value.activity) }
        : state,
    )
    this.track('remind_purchase')
    return answer
  }

  track(progress: string): void {
    trackGameProgress(progress, this.#tracking, this.#source)
  }

  async #load(page: number) {
    const load = ++this.#lastLoad
    this.#isLoading = true
    const answer = await fetchHistories(this.#params, page)
    // The buyer has begun anew meanwhile.
    if (load !== this.#lastLoad) return answer
    // Has to follow the check above: an outdated load must not clear the flag while the newer one
    // may still be under way.
    this.#isLoading = false

    const { state } = this
    const known = state.kind === 'RFGameHistoryTabViewLoadSuccess' ? state.histories : []
    // `#page` isn't touched on this path, so the next `loadMore` asks for the same page.
    if (!answer.ok) {
      // What is there stays, and the next page can be asked for again.
      if (known.length === 0) this.emit({ kind: 'RFGameHistoryTabViewLoadFailure' })
      return answer
    }
    const { nextPage, tracking, emptyHistory } = answer.value
    this.#page = nextPage
    this.#tracking = tracking
    // With T2 (b) known and T2 (c), T3 (d) coming in, this gives T2 (b, c), T3 (d).
    const histories = merged([...(page === 0 ? [] : known), ...answer.value.histories])
    this.emit(
      histories.length === 0
        ? { kind: 'RFGameHistoryTabViewLoadFailure', emptyHistory }
        : { kind: 'RFGameHistoryTabViewLoadSuccess', histories, hasReachedMax: nextPage <= page },
    )
    return answer
  }
}

/** A group may go on with the next page. */
function merged(groups: readonly RFGameHistoryEntity[]): readonly RFGameHistoryEntity[] {
  // A Map keeps the order in which titles first came, so a title that returns adds to its first
  // place.
  const byTitle = new Map<string, readonly RFGameActivityEntity[]>()
  for (const { title, activities } of groups)
    byTitle.set(title, [...(byTitle.get(title) ?? []), ...activities])
  return [...byTitle].map(([title, activities]) => ({ title, activities }))
}

/**
 * Compares by identity, so another activity with equal texts stays. Groups are copied, not
 * changed.
 */
const replaced = (
  histories: readonly RFGameHistoryEntity[],
  old: RFGameActivityEntity,
  activity: RFGameActivityEntity,
) =>
  histories.map((group) => ({
    ...group,
    activities: group.activities.map((other) => (other === old ? activity : other)),
  }))
