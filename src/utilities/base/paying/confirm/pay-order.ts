import type { PriceChange } from '@/common/payment/make-transaction'
import { redeemPayment } from '@/common/redeem/redeem-payment'
import { showToast } from '@/common/ui/toast/show-toast'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { hideKeyboard } from '@/platform/navigation/use-route'
import { amountOf } from '../amount-of'
import { handOff, type PaymentEnd } from '../hand-off'
import { settleOrder } from '../open-orders'
import { type PaidOrder, showPaymentResult } from '../paid-order'
import { trackPurchase } from '../track-payment'
import { askCardCode } from './ask-card-code'
import { needsCardCode } from './method-rules'
import { canPay, choiceOf, limitMessage, type Payment } from './payment'
import { askForAnother, tellLimit, tellOpenPayment, tellRefusal } from './tell-failure'

/** Makes the order as the buyer sees it, once, and lets them pay it. */
export async function payOrder(payment: Payment, page: Route): Promise<void> {
  const { checkout } = payment
  hideKeyboard()
  if (!canPay(payment.state, checkout)) return
  if (checkout.isComplete?.() === false) return payment.incomplete.send()
  const limit = limitMessage(payment.state)
  if (limit !== undefined) return tellLimit(limit)
  if (payment.mayHaveOrder && !(await askForAnother(checkout))) return

  const { method } = payment.state
  const isCodeNeeded = method !== undefined && needsCardCode(method, checkout.category)
  const cardCode = isCodeNeeded ? await askCardCode(method) : undefined
  if (isCodeNeeded && !cardCode) return

  let isWantedAgain = false
  // How it ended is told before anything else happens here: seats may have been given back meanwhile.
  await payment.whileLocked(async () => {
    const end = await makeAndPay(payment, page, cardCode)
    if (end.kind === 'ended') await showPaymentResult({ ...end.order, ...end.told })
    if (end.kind === 'left') settleOrder(end.order.orderId)
    if (end.kind === 'unknown') await tellOpenPayment(end.order)
    if (end.kind === 'refused') {
      const again = () => {
        isWantedAgain = true
      }
      await tellRefusal(payment, end.failure, { page, again })
    }
  })
  if (isWantedAgain) await payOrder(payment, page)
}

type OrderEnd =
  { kind: 'refused'; failure: HttpFailure | Refusal | PriceChange } | (PaymentEnd & { order: PaidOrder })

async function makeAndPay(payment: Payment, page: Route, cardCode: string | undefined): Promise<OrderEnd> {
  const { checkout } = payment
  const choice = choiceOf(payment.state)
  const { method, code } = choice
  // The card's code lives in this one call.
  const paying =
    cardCode && method ? { ...method, savedCard: { ...method.savedCard, cvn: cardCode } } : method
  const answer = await payment.make({ ...choice, ...(paying && { method: paying }) })
  if (!answer.ok) return { kind: 'refused', failure: answer.failure }

  trackPurchase(checkout, choice, answer.value)
  const order: PaidOrder = {
    orderId: answer.value.orderId ?? '',
    categoryId: checkout.category.id ?? '',
    purchase: { value: amountOf(choice, checkout), facts: checkout.facts ?? {}, ...(code && { code }) },
  }
  redeemPayment.clear()
  const isPaid = answer.value.orderStatus === 1
  if (isPaid) return { kind: 'ended', told: {}, order }
  // Who has left meanwhile isn't taken to the wallet: the order stays unpaid.
  if (!rootNavigator.isOpen(page)) {
    showToast('Đơn hàng chưa được thanh toán.')
    return { kind: 'left', order }
  }
  const end = await handOff(answer.value, method, page)
  return { ...end, order }
}
