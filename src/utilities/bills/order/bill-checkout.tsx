/*
 * Turns an order for bills into what the checkout shows, quotes and pays. The price is worked out
 * once in `toPay`, and the quote, the amount and the order request all use it. One `Receiver`
 * links the steps: the summary's card gets it, `isComplete` checks it and `pay` reads it.
 */
import { extrasInfo } from '@/common/payment/payment-body'
import { BaseCardWithTitle } from '@/common/ui/kit/base-card'
import type { Checkout } from '../../base/frame/checkout'
import { amountOf } from '../../base/paying/amount-of'
import { makeOrder, quoteFees } from '../../base/paying/order-requests'
import { Receiver } from '../../base/receiver/receiver'
import { ReceiverCard } from '../../base/receiver/receiver-card'
import { billTitleOf, requestWordOf } from '../bill-kind'
import { BillFacts } from '../form/bill-facts'
import { firstBill } from '../found-bills'
import { trackCheckout } from '../track-bills'
import { type BillOrder, bodyOf, linesOf, pricesOf } from './bill-order'

/** Bills as they are confirmed and paid. */
export function billCheckout(order: BillOrder): Checkout {
  const { category, provider } = order
  const { id: kind = '' } = category
  // Made outside the summary, so what the buyer enters doesn't depend on that component staying
  // mounted.
  const receiver = new Receiver({ optional: 'email' })
  const toPay = { category, price: pricesOf(order), product: { id: provider.productId } }
  return {
    ...toPay,
    goods: order.customerId,
    Summary: summaryOf(order, receiver),
    lines: () => linesOf(order),
    isComplete: receiver.check,
    quote: (choice) => quoteFees(toPay, choice, { categoryGroupId: category.rootGroupId }),
    pay: (choice) => {
      const { phone, email } = receiver.state
      // `bodyOf` comes first, so a later key of the same name would win. The total is cut to whole
      // đồng: 503300.7 would go out as 503300.
      const body = {
        ...bodyOf(order, choice.quote),
        subscriptionPhone: phone,
        subscriptionEmail: email,
        totalAmount: Math.trunc(amountOf(choice, toPay)),
        ...extrasInfo(choice.code?.couponCode),
      }
      // The same word names the kind in both paths below and in the lookup of `findBills`.
      const word = requestWordOf(kind)
      return makeOrder(`bill/v5/${word}`, body, toPay, choice, `bill/v4/${word}`)
    },
    facts: { isQuick: order.isQuick === true },
    trackMethod: (method) => trackCheckout(order, method),
  }
}

/**
 * Called once for each checkout, so React sees one component type throughout; a new function at
 * each render would mount the summary afresh and lose its state.
 */
const summaryOf = (order: BillOrder, receiver: Receiver) => () => (
  <Summary order={order} receiver={receiver} />
)

/**
 * Only the first bill's facts are shown, however many are paid; `linesOf` lists them all.
 */
function Summary({ order: { category, found }, receiver }: { order: BillOrder; receiver: Receiver }) {
  const { id: kind = '' } = category
  return (
    <>
      <BaseCardWithTitle title={billTitleOf(kind)} hasShadow={false}>
        <div className="px-12 pb-12">
          <BillFacts kind={kind} bill={firstBill(found)} />
        </div>
      </BaseCardWithTitle>
      <ReceiverCard receiver={receiver} title="Thông tin nhận hoá đơn" />
    </>
  )
}
