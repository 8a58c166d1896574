import {
  fetchOrderListTab,
  getOrderListTabLocal,
  type OrderListTabDataEntity,
} from '@/grocery/base/orders/order-list-tabs'
import { Cubit } from '@/platform/state/cubit'

/** How many orders the buyer has in each state, first as last time; nothing until that is known. */
export class OrderTabsBloc extends Cubit<readonly OrderListTabDataEntity[] | undefined> {
  constructor() {
    super(getOrderListTabLocal())
  }

  /** A failure leaves what is shown. */
  async fetch(): Promise<void> {
    const answer = await fetchOrderListTab()
    if (answer.ok) this.emit(answer.value)
  }

  /** The buyer signs out. */
  clear(): void {
    this.emit(undefined)
    this.dispose()
  }
}
