import { buyerPreferences } from '@/common/session/buyer'
import type { GroceryRefusal } from '@/grocery/base/core/grocery-client'
import { groceryMayHaveActed } from '@/grocery/base/core/lost-answer'
import { pubSub } from '@/grocery/base/core/pub-sub'
import type { ErrorEntity } from '@/grocery/base/dialogs/error-entity'
import { lostOrders } from '@/grocery/base/orders/lost-orders'
import { type Repurchase, repurchase } from '@/grocery/base/orders/repurchase'
import {
  type UpdateOrderEntity,
  type UpdateOrderParams,
  updateOrder,
} from '@/grocery/base/orders/update-order'
import type { CustomerNote } from '@/grocery/base/receiver/customer-note'
import { adoptStation } from '@/grocery/base/station/adopt-station'
import type { HttpFailure } from '@/platform/http/client'
import type { Result } from '@/platform/result/result'
import { Bloc, type Handlers } from '@/platform/state/bloc'
import { Signal } from '@/platform/state/signal'
import { after } from '@/platform/time/timer'
import type { StationChoice } from './choose-station'
import type { OrderDetail, RatingBottomSheet } from './order-detail'
import { confirmReceived, fetchOrderDetail, unexplained } from './order-detail-api'

type OrderDetailEvent =
  | { kind: 'EventFetchOrderDetail' }
  | { kind: 'EventRepurchase' }
  | { kind: 'EventReceived' }
  /** `isConfirmed` when the buyer has agreed to what the server asked about this station. */
  | { kind: 'EventUpdateStation'; choice: StationChoice; isConfirmed?: boolean }
  | { kind: 'EventUpdateCustomer'; name: string; phone: string }
  | { kind: 'EventUpdateCustomerNote'; customerNote: CustomerNote }
  | { kind: 'UpdateDeliveryTimeEvent'; deliveryTimestamp: string }

interface OrderDetailState {
  /** The buyer waits for something. */
  isLoading: boolean
  /** As it was last loaded, with what the buyer has changed since. */
  order?: OrderDetail
  /** Stands in place of the order until it has been loaded anew. */
  error?: string | undefined
}

export type OrderDetailMoment =
  | { kind: 'RepurchaseLoaded'; answer: Repurchase }
  /** The server wants to know first whether the buyer is sure. */
  | { kind: 'StationToConfirm'; question: ErrorEntity; choice: StationChoice }
  | { kind: 'StationChanged' }
  | { kind: 'Refused'; message: string }
  | { kind: 'ShowOrderRatingBottomSheet'; rating: RatingBottomSheet }

/** One order and all that the buyer does about it. Requests go out one after the other. */
export class OrderDetailBloc extends Bloc<OrderDetailEvent, OrderDetailState> {
  protected override readonly queued = true
  readonly moments = new Signal<OrderDetailMoment>()
  /** The whole order has come anew. */
  readonly reloaded = new Signal()
  readonly #askedNumber: string
  #isCancelled = false
  #cancelRating: (() => void) | undefined

  constructor(orderNumber: string) {
    super({ isLoading: true })
    this.#askedNumber = orderNumber
  }

  get orderNumber(): string {
    return this.state.order?.orderNumber || this.#askedNumber
  }

  /** The buyer has cancelled the order, or may have: the home changes, too, once the buyer can see it. */
  onCancelled(): void {
    this.#isCancelled = true
    void this.add({ kind: 'EventFetchOrderDetail' })
  }

  /** The buyer is about to say something about the order, and needn't be asked. */
  cancelAutoDisplayRatingBottomSheet(): void {
    this.#cancelRating?.()
  }

  override dispose(): void {
    if (this.#isCancelled && !this.isDisposed) pubSub.reloadHome.send({})
    this.cancelAutoDisplayRatingBottomSheet()
    super.dispose()
  }

  protected readonly on: Handlers<OrderDetailEvent> = {
    EventFetchOrderDetail: async () => {
      const order = await this.#ask(fetchOrderDetail(this.#askedNumber))
      if (!order) return
      this.#show(order)
      void lostOrders.show([order.orderNumber])
      this.reloaded.send()
      this.#offerRating(order)
    },

    EventRepurchase: async () => {
      const answer = await this.#ask(repurchase(this.orderNumber))
      if (answer) this.moments.send({ kind: 'RepurchaseLoaded', answer })
    },

    EventReceived: async () => {
      const answer = await this.#ask(confirmReceived(this.orderNumber), { isChange: true })
      if (!answer) return
      if (!answer.isSuccess) return this.#refuse(answer.errorMessage)
      const { order } = this.state
      if (order) this.#askForRating(order)
      void this.add({ kind: 'EventFetchOrderDetail' })
    },

    EventUpdateStation: async ({ choice, isConfirmed = false }) => {
      const { station, isStationChanged } = choice
      const answer = await this.#change({ stationCode: station.code, confirmUpdate: isConfirmed })
      if (!answer) return
      const [question] = answer.errors
      if (question) return this.moments.send({ kind: 'StationToConfirm', question, choice })
      adoptStation(station)
      pubSub.reloadHome.send({})
      if (isStationChanged) this.moments.send({ kind: 'StationChanged' })
      void this.add({ kind: 'EventFetchOrderDetail' })
    },

    EventUpdateCustomer: async ({ name, phone }) => {
      const answer = await this.#change({ receiveName: name, receivePhone: phone })
      const { order } = this.state
      // The answer knows nothing of the address.
      if (answer && order)
        this.#show({ ...order, customerInfo: { ...order.customerInfo, ...answer.customerInfo } })
    },

    EventUpdateCustomerNote: async ({ customerNote }) => {
      const answer = await this.#change({ customerNote })
      const { order } = this.state
      if (answer && order) this.#show({ ...order, customerNote: answer.customerNote })
    },

    UpdateDeliveryTimeEvent: async ({ deliveryTimestamp }) => {
      const stationCode = this.state.order?.stationInfo.stationCode ?? ''
      if (!(await this.#change({ deliveryTimestamp, stationCode }))) return
      reloadOrderListSoon()
      void this.add({ kind: 'EventFetchOrderDetail' })
    },
  }

  /** Keeps the buyer waiting for an answer. A failure takes the place of an order that hasn't come yet. */
  async #ask<T>(
    request: Promise<Result<T, HttpFailure | GroceryRefusal>>,
    { isChange = false } = {},
  ): Promise<T | undefined> {
    this.update((state) => ({ ...state, isLoading: true }))
    const answer = await request
    this.update((state) => ({ ...state, isLoading: false }))
    if (answer.ok) return answer.value
    const { failure } = answer
    const error = failure.kind === 'refused' ? failure.message || unexplained : 'Có chút lỗi nhỏ'
    if (this.state.order) this.#refuse(error)
    else this.update((state) => ({ ...state, error }))
    // The order may have changed all the same.
    if (isChange && groceryMayHaveActed(failure)) void this.add({ kind: 'EventFetchOrderDetail' })
    return undefined
  }

  /** Undefined when the order stays as it is. */
  async #change(params: Omit<UpdateOrderParams, 'orderNumber'>): Promise<UpdateOrderEntity | undefined> {
    const changing = updateOrder({ orderNumber: this.orderNumber, ...params })
    const answer = await this.#ask(changing, { isChange: true })
    if (!answer?.isError) return answer
    this.#refuse(answer.errorMessageContent)
    return undefined
  }

  #refuse(message: string): void {
    this.moments.send({ kind: 'Refused', message: message || unexplained })
  }

  #show(order: OrderDetail): void {
    this.update((state) => ({ ...state, order, error: undefined }))
  }

  /** Asks for a rating after a while: once at most, and not when the home has asked about this order. */
  #offerRating(order: OrderDetail): void {
    if (!order.isRatingBottomSheet || !canAsk(order) || this.#cancelRating) return
    if (buyerPreferences.texts('latest_order_numbers_rating_home_v2').includes(order.orderNumber)) return
    this.#cancelRating = after(3000, () => this.#askForRating(order))
  }

  #askForRating(order: OrderDetail): void {
    if (!canAsk(order)) return
    this.#cancelRating?.()
    this.#cancelRating = () => {}
    this.moments.send({ kind: 'ShowOrderRatingBottomSheet', rating: order.ratingBottomSheet })
  }
}

const canAsk = ({ ratingBottomSheet: { title, message } }: OrderDetail) => title !== '' && message !== ''

/** The server needs a moment until its list knows the news. The page may have been closed by then. */
export function reloadOrderListSoon(): void {
  after(1000, () => pubSub.reloadOrderList.send())
}
