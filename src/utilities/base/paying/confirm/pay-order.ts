import type { Transaction } from '@/common/payment/transaction'
import { redeemPayment } from '@/common/redeem/redeem-payment'
import { thisBuyer } from '@/common/session/buyer'
import { showToast } from '@/common/ui/toast/show-toast'
import { thisVisit } from '@/platform/host/native-methods'
import { mayHaveActed } from '@/platform/http/outcome-of'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { pause } from '@/platform/time/timer'
import { openHome } from '../../frame/back-to'
import type { Checkout, Choice } from '../../frame/checkout'
import { fetchPage } from '../../utility-pages'
import { amountOf } from '../amount-of'
import { type HandOffEnd, handOff, nameOf, type PaymentWord } from '../hand-off'
import { showEnd } from '../late-payment'
import { openOrders } from '../open-orders'
import { homeOf, type PaidOrder, showPaymentResult } from '../paid-order'
import { trackPurchase } from '../track-payment'
import { askCardCode } from './ask-card-code'
import { needsCardCode } from './method-rules'
import { canPay, choiceOf, limitMessage, type Payment } from './payment'
import { askForAnother, tellLimit, tellOpenPayment, tellRefusal, tellUnknownOrder } from './tell-failure'

/** Makes the order as the buyer sees it, once, and lets them pay it. */
export async function payOrder(payment: Payment, page: Route): Promise<void> {
  const { checkout } = payment
  if (!canPay(payment.state, checkout)) return
  if (checkout.isComplete?.() === false) return payment.incomplete.send()
  const limit = limitMessage(payment.state)
  if (limit !== undefined) return tellLimit(limit)
  const { id: categoryId = '' } = checkout.category
  const earlier = openOrders.open(
    (sent) => sent.categoryId === categoryId && sent.goods === checkout.goods && !sent.isUnpaid,
  )
  // Who came to pay at once has chosen nothing there.
  const home = checkout.facts?.isQuick ? undefined : openHome(homeOf(categoryId))
  if (earlier[0] && !(await askForAnother({ ...earlier[0].what, home }))) return

  const { method } = payment.state
  const isCodeNeeded = method !== undefined && needsCardCode(method, checkout.category)
  const cardCode = isCodeNeeded ? await askCardCode(method) : undefined
  if (isCodeNeeded && !cardCode) return

  let isWantedAgain = false
  const again = () => {
    isWantedAgain = true
  }
  // How it ended is told before anything else happens here: seats may have been given back meanwhile.
  await payment.whileLocked(async () => {
    const choice = choiceOf(payment.state)
    const order = openOrders.begin({ categoryId, goods: checkout.goods, orderId: '', payment: '' })
    const isHere = thisVisit()
    const answer = await payment.make(withCardCode(choice, cardCode))
    if (answer.ok) {
      // The buyer knew of the others, and wanted this one all the same.
      for (const other of earlier) other.settle()
      return pay(answer.value, { order, choice, checkout, page, home, isHere })
    }
    const { failure } = answer
    if (failure.kind === 'priceChanged' || !mayHaveActed(failure)) {
      order.settle()
      await tellRefusal(payment, failure, { page, again })
    } else if (order.isOpen()) await tellUnknownOrder(order)
  })
  if (isWantedAgain) await payOrder(payment, page)
}

/** The card's code lives in this one call. */
const withCardCode = (choice: Choice, cvn: string | undefined): Choice =>
  cvn && choice.method
    ? { ...choice, method: { ...choice.method, savedCard: { ...choice.method.savedCard, cvn } } }
    : choice

interface MadeOrder {
  order: ReturnType<typeof openOrders.begin>
  choice: Choice
  checkout: Checkout
  page: Route
  home: PaidOrder['home']
  isHere: () => boolean
}

/** Lets the buyer pay an order that was just made, and shows what has become of it. */
async function pay(
  transaction: Transaction,
  { order, choice, checkout, page, home, isHere }: MadeOrder,
): Promise<void> {
  const { orderId = '', orderStatus } = transaction
  const { method, code } = choice
  const paid: PaidOrder = {
    orderId,
    categoryId: order.what.categoryId,
    home,
    purchase: { value: amountOf(choice, checkout), facts: checkout.facts ?? {}, ...(code && { code }) },
  }
  trackPurchase(checkout, choice, transaction)
  if (checkout.takesCodes !== false) redeemPayment.clear()
  const isPaid = orderStatus === 1
  order.add({ orderId, payment: isPaid ? '' : nameOf(transaction, method) })
  if (isPaid) return showPaymentResult(paid)
  // If the buyer has left the page or the module meanwhile, the wallet isn't opened: the order stays unpaid.
  if (!isHere() || !rootNavigator.isOpen(page)) {
    order.settle()
    return showToast('Đơn hàng chưa được thanh toán.', { status: 'warning' })
  }
  // A new release may replace it while the buyer pays. Not before the order is made: some browsers never get a file that
  // they once couldn't.
  void fetchPage('paymentResult')
  // Asks the session, not the storage: the e-wallet's view shares that, and may clear it.
  const isSameBuyer = thisBuyer()
  const end = await handOff(transaction, method, page)
  if (!isSameBuyer()) return
  if (end.kind === 'left') {
    order.settle()
    // The second of two quick taps that leave the wallet would land on the button that pays.
    return pause(400)
  }
  const wordOf = (answer: HandOffEnd): PaymentWord => {
    const word = answer.kind === 'ended' ? answer.told : { isUnpaid: answer.kind === 'left' }
    order.add({ payment: '', isUnpaid: word.isUnpaid })
    return word
  }
  const { later } = end
  const followed: PaidOrder = { ...paid, ...(later ? { late: later.then(wordOf) } : wordOf(end)) }
  if (end.kind === 'unknown') {
    order.add({ isTold: true })
    if (await tellOpenPayment(followed)) return
    void later?.then((lateEnd) => {
      // Whoever has left the module or confirms something else by then finds this one among their orders.
      const isElsewhere = !rootNavigator.isOpen(page)
      const isBusy = isElsewhere && rootNavigator.state.some(({ name }) => name === 'confirmPayment')
      if (isHere() && !isBusy) return showEnd(order, paid, lateEnd)
    })
    return
  }
  await showPaymentResult(followed)
}
