import { trackGameProgress } from '@/grocery/base/tracking/referral-events'
import type { Of } from '@/platform/json/record'
import { PagedList } from '@/platform/state/paged-list'
import { fetchHistories, remindOrder } from '../game-api'
import type { GameSource } from '../pages'
import type { GameHistoryPage, RFGameActivity } from './history-entity'

/** What an invited friend did, with the heading under which it stands. */
export interface ListedActivity {
  readonly heading: string
  readonly activity: RFGameActivity
}

/** What came of the buyer's invitations, as a tab's parameters ask for it. */
export class GameHistory extends PagedList<ListedActivity, Of<typeof GameHistoryPage>, string> {
  readonly #source: GameSource

  constructor(source: GameSource, params = '') {
    super({
      fetch: (_, params, before) => fetchHistories(params, before?.nextPage ?? 0),
      itemsOf: ({ histories }) =>
        histories.flatMap(({ title, activities }) =>
          activities.map((activity) => ({ heading: title, activity })),
        ),
      hasMore: ({ nextPage, page }) => nextPage > page,
      filter: params,
    })
    this.#source = source
  }

  /** Asks a friend to order. Their activity then stands as the server tells it. */
  async remind(activity: RFGameActivity) {
    const answer = await remindOrder(activity.zorvoId)
    if (!answer.ok) return answer
    this.update((state) => ({
      ...state,
      items: state.items.map((item) =>
        item.activity === activity ? { ...item, activity: answer.value.activity } : item,
      ),
    }))
    this.track('remind_purchase')
    return answer
  }

  track(progress: string): void {
    trackGameProgress(progress, this.state.answer?.tracking ?? {}, this.#source)
  }
}
