/*
 * Describes a bus order to the shared checkout: what it costs, what is shown, how it is quoted and
 * paid, and where a refusal leads. The amounts are worked out once, when the checkout is made, and
 * the same payable goes into the quote and the order so that both start from one price. A
 * successful payment is left in lastPaidBus with its order and quote.
 */
import type { ProductFee } from '@/common/payment/fees'
import { formatCurrencyD } from '@/platform/format/money'
import type { Checkout } from '../../base/frame/checkout'
import { withProps } from '../../base/frame/with-props'
import { amountOf } from '../../base/paying/amount-of'
import { makeOrder, quoteTickets } from '../../base/paying/order-requests'
import { fetchProductId } from '../../base/paying/product-id'
import { busAmounts, feeRows, type TripOrder } from '../bus-order'
import { lastPaidBus } from '../last-paid'
import { trackMethod } from '../track-buses'
import { tripsPlace } from '../trips-place'
import { bookingBody, supplierFees } from './booking-body'
import { NoInvoice, OrderSummary } from './order-summary'

/** A whole order, as it is confirmed and paid. */
export function busCheckout(order: TripOrder): Checkout {
  const { category, seats = [] } = order
  const { fares, supplierFee, total } = busAmounts(order)
  const payable = { category, price: { total, supplierFee }, product: {} }
  // The last good quote, shared by quote and trackMethod. A failed one leaves the earlier fee in
  // place, and before the first the plain total is tracked.
  let fee: ProductFee | undefined

  return {
    ...payable,
    goods: `${order.trip.route.schedule.tripCode} ${order.day} ${order.contact?.phone}`,
    Summary: withProps(OrderSummary, { order }),
    Extras: NoInvoice,
    lines: () => [
      {
        type: 'NoneTitle',
        title: '',
        details: new Map([[`Tiền vé (${seats.length} khách)`, formatCurrencyD(fares)]]),
      },
    ],
    fees: (quote, newPrices) => feeRows(order, newPrices ?? quote),
    async quote(choice) {
      const answer = await quoteTickets(payable, choice, () => fetchProductId('bus-ticket'), {
        detailSupplierFee: supplierFees(order),
      })
      if (answer.ok) fee = answer.value
      return answer
    },
    async pay(choice) {
      const answer = await makeOrder(
        'bus-ticket/v2/reservations',
        { ...bookingBody(order, choice), totalAmount: amountOf(choice, payable) },
        payable,
        choice,
        'bus-ticket/v1/reservations',
      )
      // Written on success alone, so a refused try leaves the previous paid order standing. The
      // fee kept is the quote of this choice, not the variable above.
      if (answer.ok) lastPaidBus.update({ orderId: answer.value.orderId, order, fee: choice.quote })
      return answer
    },
    // Once the trip is gone another try can't help, so the list of trips is the only way on. Other
    // codes get a way to the start page of the buses.
    wayOut: (code) =>
      code === tripGone
        ? { label: 'Chọn chuyến khác', to: tripsPlace(), isOnly: true }
        : { label: 'Đã hiểu', to: 'tien-ich/ve-xe' },
    facts: { price: total, quantity: seats.length },
    trackMethod: (method) => trackMethod(order, method, fee?.totalAmount ?? total),
  }
}

/** The seats, or the whole trip, can't be had any more. */
const tripGone = '4'
