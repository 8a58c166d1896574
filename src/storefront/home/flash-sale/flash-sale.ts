import { Cubit } from '@/platform/state/cubit'
import { type Category, type Deals, fetchDeals } from '../home-api'

type FlashSaleState =
  | { status: 'loading' }
  | { status: 'failed' }
  /** `since` is when they came, in milliseconds since 1970. */
  | { status: 'loaded'; deals: Deals; since: number }

/** The flash deals near the buyer. */
export class FlashSale extends Cubit<FlashSaleState> {
  readonly #childIds: Category['childIds']
  #requests = 0

  /** Begins with those of a category. */
  constructor(childIds: Category['childIds']) {
    super({ status: 'loading' })
    this.#childIds = childIds
  }

  /** Loads them anew behind what is shown, which stays when that fails. */
  refresh(): Promise<void> {
    return this.#fetch(this.#childIds)
  }

  /** The deals are over: the next ones come from all categories. */
  next(): Promise<void> {
    this.emit({ status: 'loading' })
    return this.#fetch([])
  }

  async #fetch(childIds: Category['childIds']): Promise<void> {
    const request = ++this.#requests
    const answer = await fetchDeals(childIds)
    if (request !== this.#requests) return
    if (answer.ok) this.emit({ status: 'loaded', deals: answer.value, since: Date.now() })
    else if (this.state.status !== 'loaded') this.emit({ status: 'failed' })
  }
}
