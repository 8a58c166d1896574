import {
  fetchOrderListTab,
  getOrderListTabLocal,
  type OrderListTabData,
} from '@/grocery/base/orders/order-list-tabs'
import { Cubit } from '@/platform/state/cubit'

/** How many orders the buyer has in each state, first as last time; nothing until that is known. */
export type OrderTabs = readonly OrderListTabData[] | 'failed' | undefined

export class OrderTabsBloc extends Cubit<OrderTabs> {
  constructor() {
    super(getOrderListTabLocal())
  }

  /** A failure leaves what is shown. */
  async fetch(): Promise<void> {
    if (this.state === 'failed') this.emit(undefined)
    const answer = await fetchOrderListTab()
    if (answer.ok) this.emit(answer.value)
    else if (!this.state) this.emit('failed')
  }

  /** The buyer signs out. */
  clear(): void {
    this.emit(undefined)
    this.dispose()
  }
}
