import { getOrderDetail } from '@/common/payment/payment-api'
import { Cubit } from '@/platform/state/cubit'
import { Signal } from '@/platform/state/signal'
import { after } from '@/platform/time/timer'
import { OrderDetail } from '../../orders/order-detail'
import type { PaymentWord } from '../hand-off'
import type { PaidOrder } from '../paid-order'

export interface OrderResultState {
  status: 'loading' | 'loaded' | 'failed'
  /** As the server told it last. */
  order?: OrderDetail
}

/** What becomes of an order after its payment. The server says how long it is worth asking. */
export class OrderResult extends Cubit<OrderResultState> {
  /** The order has another status than before: each is told once, however often it comes. */
  readonly statusChanged = new Signal<OrderDetail>()
  readonly #paid: PaidOrder
  #told: PaymentWord
  #doubts = doubts
  #stopWaiting = () => {}

  constructor(paid: PaidOrder) {
    super({ status: 'loading' })
    this.#paid = paid
    this.#told = paid
    void paid.late?.then((told) => {
      this.#told = told
      this.#doubts = doubts
      if (!this.isDisposed) this.#askIn(0)
    })
  }

  /** The same may be ordered again without a question: this one is paid and done, or surely hasn't cost anything. */
  get isOver(): boolean {
    const { status, orderStatus } = this.state.order ?? {}
    return status === 'success' || orderStatus === 'PAYMENTREFUND' || this.#told.isUnpaid === true
  }

  /** The server needs a moment to hear of the payment. */
  load(): void {
    this.update({ status: 'loading' })
    this.#askIn(1)
  }

  #askIn(seconds: number): void {
    this.#stopWaiting()
    this.#stopWaiting = after(seconds * 1000, () => void this.#ask())
  }

  async #ask(): Promise<void> {
    const { orderId } = this.#paid
    const { zToken, walletResult } = this.#told
    const answer = await getOrderDetail(orderId, { as: OrderDetail, zToken, walletResult })
    if (this.isDisposed) return
    const { order: last } = this.state
    // Without a status it isn't the order's: nobody knows how that has ended.
    const order = answer.ok && answer.value.status ? answer.value : last
    if (!order) return this.update({ status: 'failed' })
    const { status = '', maxReloadCount = 0, reloadInterval = 0 } = order
    const mayChange = status === 'inprogress' || status === 'success'
    const [doubt, ...doubtsLeft] = this.#doubts
    if (doubt && !mayChange && !this.#told.isUnpaid) {
      this.#doubts = doubtsLeft
      return this.#askIn(doubt)
    }
    this.update({ status: 'loaded', order })
    if (status !== last?.status) this.statusChanged.send(order)
    // An answer that was lost says nothing of the order.
    if (mayChange && maxReloadCount > 0 && reloadInterval > 0) this.#askIn(reloadInterval)
  }

  override dispose(): void {
    this.#stopWaiting()
    super.dispose()
  }
}

/** The service may hear of the money after the buyer: its "no" counts when it still says so this many seconds later. */
const doubts: readonly number[] = [3, 5]
