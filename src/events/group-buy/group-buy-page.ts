import { buyerChanged } from '@/common/session/buyer'
import type { Result } from '@/platform/result/result'
import { Cubit } from '@/platform/state/cubit'
import { Countdown } from '@/platform/time/countdown'
import { after } from '@/platform/time/timer'
import type { GroupBuyContent, GroupBuyFailure } from './group-buy-api'
import { dataOf } from './group-records'

interface GroupBuyState {
  /** Stays while it is loaded anew, and when that fails. */
  readonly content?: GroupBuyContent | undefined
  /** Why there is nothing to show. */
  readonly failure?: GroupBuyFailure | undefined
}

/** A promotion's or a group's page: loaded anew when the buyer wants it, and when the group's time is over. */
export class GroupBuyPage extends Cubit<GroupBuyState> {
  /**
   * Whoever is back from the app's checkout may have paid for their place in a group, or given it up. The page with all
   * groups shows that, too.
   */
  static hasBegunPurchase = false
  readonly #fetch: () => Promise<Result<GroupBuyContent, GroupBuyFailure>>
  #lastLoad = 0
  #pause = firstPause
  #stopWaiting = () => {}
  readonly #stopListening = buyerChanged.listen(() => {
    this.emit({})
    void this.load()
  })

  constructor(fetch: () => Promise<Result<GroupBuyContent, GroupBuyFailure>>) {
    super({})
    this.#fetch = fetch
  }

  /** How many units of the product one buyer may have. */
  get buyLimit(): number {
    return Math.max(dataOf(this.state.content?.blocks, 'gb_product_info')?.buyLimit ?? 100, 1)
  }

  async load(): Promise<void> {
    const load = ++this.#lastLoad
    if (this.state.failure) this.emit({})
    const answer = await this.#fetch()
    if (load !== this.#lastLoad || this.isDisposed) return
    if (answer.ok) this.emit({ content: answer.value })
    else if (!this.state.content) this.emit({ failure: answer.failure })
    this.#awaitEnd()
  }

  override dispose(): void {
    super.dispose()
    this.#stopWaiting()
    this.#stopListening()
  }

  /** The service may take its time to close a group: it is asked once at the end, then less and less often. */
  #awaitEnd(): void {
    this.#stopWaiting()
    const end = dataOf(this.state.content?.blocks, 'gb_attr_group')?.endsAt
    if (end === undefined) return
    if (end > Date.now()) {
      this.#pause = firstPause
      const countdown = new Countdown(end, (left) => left === 0 && void this.load())
      this.#stopWaiting = () => countdown.stop()
    } else {
      this.#stopWaiting = after(this.#pause, () => void this.load())
      this.#pause *= 2
    }
  }
}

const firstPause = 5000
