import type { Order } from '@/common/payment/order'
import { getRecentOrders } from '@/common/payment/payment-api'
import { finalUser } from '@/common/session/final-user'
import { payingUser } from '@/common/session/goods-authorization'
import { Cubit } from '@/platform/state/cubit'
import type { Provider } from '../base/price-list/price-list'
import { fetchPriceList } from '../base/price-list/price-list-api'

interface CatalogueState {
  status: 'loading' | 'loaded' | 'failed'
  providers: readonly Provider[]
  /** The server's, about quantities. */
  warning: string
  recentOrders: readonly Order[]
}

/** What a service sells, and what the buyer bought there last. Both depend on who the buyer is. */
export class Catalogue extends Cubit<CatalogueState> {
  readonly #category: string
  #loads = 0

  constructor(category: string) {
    super({ status: 'loading', providers: [], warning: '', recentOrders: [] })
    this.#category = category
  }

  /** Completes with the prices; false when others are on their way, or none can be had. A failure keeps the last ones. */
  async load(): Promise<boolean> {
    const load = ++this.#loads
    const isNewest = () => load === this.#loads && !this.isDisposed
    if (this.state.status === 'failed') this.update((state) => ({ ...state, status: 'loading' }))
    void this.#loadRecentOrders(isNewest)
    const answer = await fetchPriceList(this.#category)
    if (!isNewest()) return false
    this.update((state) => {
      if (answer.ok) return { ...state, ...answer.value, status: 'loaded' }
      return { ...state, status: state.status === 'loaded' ? 'loaded' : 'failed' }
    })
    return answer.ok
  }

  async #loadRecentOrders(isNewest: () => boolean): Promise<void> {
    await payingUser()
    const isLinked = () => finalUser.state.user.userStatus === 'Linked'
    if (!isLinked()) return this.update((state) => ({ ...state, recentOrders: [] }))
    const answer = await getRecentOrders(this.#category)
    if (answer.ok && isNewest() && isLinked())
      this.update((state) => ({ ...state, recentOrders: answer.value.records ?? [] }))
  }
}
