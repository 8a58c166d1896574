import { openTirsel } from '@/common/payment/open-tirsel'
import { payByZaloPay } from '@/common/payment/pay-by-zalo-pay'
import type { Sent } from '@/common/payment/under-way'
import { whoseItIs } from '@/common/session/buyer'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import { rootNavigator } from '@/platform/navigation/navigator'
import { pause } from '@/platform/time/timer'
import { showActionDialog } from '../dialogs/show-action-dialog'
import { type ArgumentsOf, openPage, openPageAlone } from '../grocery-pages'
import { trackZaloPopUp } from '../tracking/checkout-events'
import { type AwaitedOrder, awaitedOrders, lateEnd } from './awaited-payments'
import { fetchCheckoutResult, type ReportedPayment, type ReqCheckoutResult } from './fetch-checkout-result'
import { lostOrders } from './lost-orders'
import type { SavedOrder } from './saved-order'
import { showOrderItself } from './show-open-end'
import { endOfTirsel, tirselPaymentData } from './tirsel-payment'
import { endOfZaloPay } from './zalo-pay'

export interface OrderPayment {
  order: SavedOrder
  /** What is to be paid, in đồng. */
  grandTotal: number
  /** What the result page is told besides the result. */
  page: Omit<ArgumentsOf<'ogCheckoutResult'>, 'checkoutResult'>
  isRepayment?: boolean
  /** Blocks the page that asks, and only that one: the app may open its wallet in this module, above it. */
  whileBusy: <T>(task: Promise<T>) => Promise<T>
  /** Hears that the result is known, before it is shown. */
  onResult?: (() => void) | undefined
}

/**
 * What follows an order that the server has saved: its payment, and the page that shows what became of it. It goes on
 * when the page that asked for it has been closed.
 */
export async function payOrder({ onResult, ...payment }: OrderPayment): Promise<void> {
  const { order, isRepayment = false, whileBusy } = payment
  const { orderNumber, paymentId } = order
  const awaited = awaitedOrders.begin({ orderNumber, paymentId, isRepayment })
  const isOwn = whoseItIs()
  const { top } = rootNavigator
  const taken = takePayment(payment)
  const end = await whileBusy(answerOrSilence(taken, top))
  if (end) return tellEnd({ ...payment, onResult, isOwn }, awaited, end)
  if (isOwn()) await showResult({ ...payment, onResult }, openEnd(order))
  await tellLate({ ...payment, isOwn }, awaited, taken)
}

/** As the wing opens: the module was loaded anew before the buyer saw how a payment ended. */
export async function resumePayment(awaited: Sent<AwaitedOrder>): Promise<void> {
  const { orderNumber, paymentId, isRepayment, isShown } = awaited.what
  const isOwn = whoseItIs()
  const payment = { order: { orderNumber }, page: {}, isRepayment, whileBusy: withSpinner, isOwn }
  const told = lateEnd(paymentId)
  const end =
    awaited.what.end ?? (isShown ? undefined : await answerOrSilence(told, undefined, { mayBeBack: true }))
  if (end) return tellEnd(payment, awaited, end)
  if (isOwn() && !isShown) void showOrderItself(orderNumber, 'Chưa nhận được kết quả thanh toán.')
  await tellLate(payment, awaited, told)
}

/** Nobody has told how the payment ended. Good news count all the same when they come: the buyer must not pay again. */
async function tellLate(
  payment: OwnOrder,
  awaited: Sent<AwaitedOrder>,
  told: Promise<ReportedPayment>,
): Promise<void> {
  awaited.add({ isShown: true })
  const late = await told
  if (late.code === 200) await tellEnd(payment, awaited, late)
  else awaited.settle()
}

/** Another buyer, who may be here now, hears nothing. */
async function tellEnd(payment: OwnOrder, awaited: Sent<AwaitedOrder>, end: ReportedPayment): Promise<void> {
  if (!payment.isOwn()) return
  awaited.add({ end: { code: end.code, message: end.message ?? '' } })
  if (await showResult(payment, end)) awaited.settle()
}

/** Another application has to take the money yet. */
export const isToBePaid = ({ isError, isSkipPaymentAmount, isSkipTirsel }: SavedOrder): boolean =>
  !isError && !isSkipPaymentAmount && !isSkipTirsel

async function takePayment(payment: OrderPayment): Promise<ReportedPayment> {
  const { order, grandTotal } = payment
  if (order.isError) return { code: -1, message: order.paymentFailedReason }
  if (!isToBePaid(order)) return { code: 200 }
  if (order.paymentType === ZALO_PAY) {
    const onButton = (buttonName: string) => trackZaloPopUp({ buttonName })
    const isOwn = whoseItIs()
    const { ended, paidLate } = payByZaloPay(order, grandTotal, { onButton })
    void paidLate.then(() => (isOwn() ? showResult(payment, { code: 200 }) : undefined))
    return endOfZaloPay(await ended)
  }
  const tirselParams = tirselPaymentData(order)
  return { ...endOfTirsel(await openTirsel(tirselParams)), tirselParams }
}

/** Nobody has told how the payment ended: the server may know. */
const openEnd = (order: SavedOrder): ReportedPayment =>
  order.paymentType === ZALO_PAY ? {} : { tirselParams: tirselPaymentData(order) }

const ZALO_PAY = 6

type PaidOrder = Omit<OrderPayment, 'order' | 'grandTotal'> & { order: Pick<SavedOrder, 'orderNumber'> }
type OwnOrder = PaidOrder & { isOwn: () => boolean }

/** The shop may hear of the money a moment after the buyer: a paid order isn't called unpaid at its first word. */
async function fetchSettledResult(request: ReqCheckoutResult, isRepayment: boolean) {
  const answer = await fetchCheckoutResult(request, { isRepayment })
  if (request.code !== 200 || !answer.ok || answer.value.orderPaymentStatus !== 'error') return answer
  await pause(3000)
  return fetchCheckoutResult(request, { isRepayment })
}

/** Without the result nobody knows whether the order is paid: it is asked for until it comes or the buyer leaves. */
async function showResult(payment: PaidOrder, end: ReportedPayment): Promise<boolean> {
  const { order, page, isRepayment = false, whileBusy, onResult } = payment
  const request = { ...end, orderNumber: order.orderNumber }
  const answer = await whileBusy(fetchSettledResult(request, isRepayment))
  if (answer.ok) {
    onResult?.()
    void lostOrders.show([order.orderNumber])
    void openPage('ogCheckoutResult', { ...page, checkoutResult: answer.value })
    return true
  }
  // Another buyer is here now.
  if (answer.failure.kind === 'cancelled') return true
  const choice = await showActionDialog({
    title: 'Không lấy được kết quả thanh toán',
    message: `Đơn hàng ${order.orderNumber} đã được tạo. Thử lại bạn nhé.`,
    labelNegative: 'Về trang chủ',
    labelPositive: 'Thử lại',
    barrierDismissible: false,
  })
  if (choice === 'positive') return showResult(payment, end)
  if (choice === 'negative') void openPageAlone('ogHomeV2')
  return false
}
