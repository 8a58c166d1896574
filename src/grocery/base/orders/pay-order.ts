import { askPatiently } from '@/common/payment/ask-patiently'
import { payByZaloPay } from '@/common/payment/pay-by-zalo-pay'
import type { Sent } from '@/common/payment/under-way'
import { buyerLeft, whoseItIs } from '@/common/session/buyer'
import { withSpinner } from '@/common/ui/state/with-spinner'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import { rootNavigator } from '@/platform/navigation/navigator'
import { showActionDialog } from '../dialogs/show-action-dialog'
import { type ArgumentsOf, fetchPage, openPage, openPageAlone } from '../grocery-pages'
import { trackZaloPopUp } from '../tracking/checkout-events'
import { showSnackBar } from '../ui/show-snack-bar'
import { type AwaitedOrder, awaitedOrders, isUnresolved, lateEnd } from './awaited-payments'
import type { CheckoutResultEntity } from './checkout-result-entity'
import { fetchCheckoutResult, type ReportedPayment } from './fetch-checkout-result'
import { lostOrders } from './lost-orders'
import type { SavedOrder } from './saved-order'
import { showOrderItself } from './show-open-end'
import { payByTirsel, tirselPaymentData } from './tirsel-payment'
import { CALLED_OFF, endOfZaloPay } from './zalo-pay'

export interface OrderPayment {
  order: SavedOrder
  /** What is to be paid, in đồng. */
  grandTotal: number
  /** What the result page is told besides the result. */
  page: Omit<ArgumentsOf<'ogCheckoutResult'>, 'checkoutResult' | 'onSeen'>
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
  const { orderNumber } = order
  // A new release may replace it while another application takes the money.
  void fetchPage('ogCheckoutResult')
  const paymentId = isToBePaid(order) ? order.paymentId : ''
  const isCalledPaid = isNotedAsPaid(orderNumber)
  const awaited = awaitedOrders.begin({ orderNumber, paymentId, isRepayment, isCalledPaid })
  // The shop has taken another payment: something was left to pay.
  paidOrders.delete(orderNumber)
  const isOwn = whoseItIs()
  const { top } = rootNavigator
  const taken = takePayment({ ...payment, isOwn }, awaited)
  const end = await whileBusy(answerOrSilence(taken, top))
  if (end) return tellEnd({ ...payment, onResult, isOwn }, awaited, end)
  const onSeen = () => awaited.add({ isShown: true })
  if (isOwn()) await showResult({ ...payment, onResult, isOwn }, openEnd(order), { mayBePaid: true, onSeen })
  await tellLate({ ...payment, isOwn }, awaited, taken)
}

/** As the wing opens: the module was loaded anew before the buyer saw how a payment ended. */
export async function resumePayment(awaited: Sent<AwaitedOrder>): Promise<void> {
  const { orderNumber, paymentId, isRepayment, isShown, end: known } = awaited.what
  if (isShown && known && !isUnresolved(awaited.what)) return
  const isOwn = whoseItIs()
  const payment = { order: { orderNumber }, page: {}, isRepayment, whileBusy: withSpinner, isOwn }
  const told = lateEnd(paymentId)
  const end = isShown ? undefined : (known ?? (await answerOrSilence(told, undefined, { mayBeBack: true })))
  if (end) return tellEnd(payment, awaited, end)
  if (isOwn() && !isShown) void showOrderItself(orderNumber, 'Chưa nhận được kết quả thanh toán.')
  awaited.add({ isShown: true })
  await tellLate(payment, awaited, told)
}

/** Nobody has told how the payment ended. Good news count all the same when they come: the buyer must not pay again. */
async function tellLate(
  payment: OwnOrder,
  awaited: Sent<AwaitedOrder>,
  told: Promise<ReportedPayment>,
): Promise<void> {
  const late = await told
  // The shop may have known it before the wallet told.
  const isNews = late.code === 200 && !paidOrders.has(payment.order.orderNumber)
  if (isNews) await tellEnd(payment, awaited, late)
  else if (!late.isUndecided) awaited.settle()
}

/** Another buyer, who may be here now, hears nothing. */
async function tellEnd(payment: OwnOrder, awaited: Sent<AwaitedOrder>, end: ReportedPayment): Promise<void> {
  if (!payment.isOwn()) return
  // It is noted anew: the e-wallet's view may have cleared the storage they share.
  awaited.settle()
  // An earlier payment of the order was made all the same.
  if (end.code !== 200 && paidOrders.has(payment.order.orderNumber)) return
  const { code, message = '', isUndecided = false } = end
  const { what } = awaited
  const isCalledPaid = what.isCalledPaid || (what.paymentId !== '' && code === 200)
  const known = { code, message, isUndecided }
  const told = awaitedOrders.begin({ ...what, end: known, isCalledPaid, isShown: false })
  // Who has called it off here isn't kept waiting.
  const mayBePaid = code === 200 || (isUndecided && code !== CALLED_OFF)
  // As long as the shop doesn't know of the money, nobody pays again without a question.
  const onSeen = () => (isCalledPaid || isUndecided ? told.add({ isShown: true }) : told.settle())
  await showResult(payment, end, { mayBePaid, onSeen })
}

/**
 * Whether an order is to be paid again. Where its payment is called paid, or nobody has told how it ended, the shop is asked
 * once more, and then the buyer.
 */
export async function isToBePaidAgain(payment: PaidOrder): Promise<boolean> {
  const { orderNumber } = payment.order
  const isCalledPaid = isNotedAsPaid(orderNumber)
  const unresolved = paymentsOf(orderNumber).find(({ what }) => isUnresolved(what))
  if (!isCalledPaid && !unresolved) return true
  const { top } = rootNavigator
  const request = { orderNumber, code: isCalledPaid ? 200 : unresolved?.what.end?.code }
  const answer = await payment.whileBusy(fetchCheckoutResult(request, { isRepayment: true }))
  if (answer.ok && !isUnpaid(answer)) {
    openResult(payment, answer.value)
    return false
  }
  // Who has closed the page doesn't want to pay any more.
  if ((!answer.ok && answer.failure.kind === 'cancelled') || (top && !rootNavigator.isOpen(top))) return false
  const reason = isCalledPaid
    ? `Ví báo đơn hàng ${orderNumber} đã được thanh toán, nhưng cửa hàng chưa ghi nhận.`
    : `Ví chưa báo kết quả lần thanh toán trước của đơn hàng ${orderNumber}.`
  const choice = await showActionDialog({
    title: 'Bạn có thể đã thanh toán',
    message: `${reason} Nếu thanh toán lại, bạn có thể bị trừ tiền hai lần.`,
    labelNegative: 'Để sau',
    labelPositive: 'Thanh toán lại',
  })
  return choice === 'positive'
}

/** Another application has to take the money yet. */
export const isToBePaid = ({ isError, isSkipPaymentAmount, isSkipTirsel }: SavedOrder): boolean =>
  !isError && !isSkipPaymentAmount && !isSkipTirsel

async function takePayment(
  payment: OrderPayment & OwnOrder,
  awaited: Sent<AwaitedOrder>,
): Promise<ReportedPayment> {
  const { order, grandTotal, isRepayment = false } = payment
  if (order.isError) return { code: -1, message: order.paymentFailedReason }
  if (!isToBePaid(order)) return { code: 200 }
  if (order.paymentType === ZALO_PAY) {
    const onButton = (buttonName: string) => trackZaloPopUp({ buttonName })
    const { ended, paidLate } = payByZaloPay(order, grandTotal, { onButton })
    void paidLate.then(() => tellEnd(payment, awaited, { code: 200 }))
    return endOfZaloPay(await ended)
  }
  const tirselParams = tirselPaymentData(order)
  // Who pays again has been asked where that was doubtful: the wallet needn't.
  const params = { ...tirselParams, ...(isRepayment && { is_repayment: true }) }
  return { ...(await payByTirsel(params)), tirselParams }
}

/** Nobody has told how the payment ended: the server may know. */
const openEnd = (order: SavedOrder): ReportedPayment =>
  order.paymentType === ZALO_PAY ? {} : { tirselParams: tirselPaymentData(order) }

const ZALO_PAY = 6

type PaidOrder = Omit<OrderPayment, 'order' | 'grandTotal'> & { order: Pick<SavedOrder, 'orderNumber'> }
type OwnOrder = PaidOrder & { isOwn: () => boolean }

const paymentsOf = (orderNumber: string) => awaitedOrders.open((what) => what.orderNumber === orderNumber)

const isNotedAsPaid = (orderNumber: string): boolean =>
  paymentsOf(orderNumber).some(({ what }) => what.isCalledPaid)

/** Those of which the shop has said that they are paid. */
const paidOrders = new Set<string>()

const isUnpaid = (answer: Awaited<ReturnType<typeof fetchCheckoutResult>>): boolean =>
  answer.ok && answer.value.orderPaymentStatus === 'error'

interface ShownResult {
  mayBePaid: boolean
  onSeen: () => void
}

/** Without the result nobody knows whether the order is paid: it is asked for until it comes or the buyer leaves. */
async function showResult(payment: OwnOrder, end: ReportedPayment, result: ShownResult): Promise<void> {
  const { order, isRepayment = false, whileBusy, isOwn } = payment
  const { orderNumber } = order
  const ask = async () =>
    isOwn() ? fetchCheckoutResult({ ...end, orderNumber }, { isRepayment }) : buyerLeft
  // The shop may hear of the money a moment after the buyer.
  const answer = await whileBusy(result.mayBePaid ? askPatiently(ask, isUnpaid) : ask())
  if (answer.ok) return openResult(payment, answer.value, result.onSeen)
  // Another buyer is here now.
  if (answer.failure.kind === 'cancelled') return
  const choice = await showActionDialog({
    title: 'Không lấy được kết quả thanh toán',
    message: `Đơn hàng ${orderNumber} đã được tạo. Thử lại bạn nhé.`,
    labelNegative: 'Về trang chủ',
    labelPositive: 'Thử lại',
    barrierDismissible: false,
  })
  if (choice === 'positive') return showResult(payment, end, result)
  if (choice === 'negative') void openPageAlone('ogHomeV2')
}

/**
 * The order is kept in mind until the buyer sees its result: where a new release has replaced the page's file, the next
 * module tells them.
 */
function openResult(
  { order, page, onResult }: PaidOrder,
  checkoutResult: CheckoutResultEntity,
  onSeen?: () => void,
): void {
  const { orderNumber } = order
  const { top } = rootNavigator
  const isOpen = checkoutResult.orderPaymentStatus === 'error'
  onResult?.()
  if (checkoutResult.orderPaymentStatus === 'success') paidOrders.add(orderNumber)
  let isSeen = false
  const see = () => {
    isSeen = true
    void lostOrders.show([orderNumber])
    onSeen?.()
    if (!isOpen) for (const sent of paymentsOf(orderNumber)) sent.settle()
  }
  void openPage('ogCheckoutResult', { ...page, checkoutResult, onSeen: see }).then(() => {
    // Nothing goes on behind a result, also for who turns back from one that couldn't be shown.
    if (isSeen || !top || !rootNavigator.isTop(top)) return
    void openPageAlone('ogHomeV2')
    showSnackBar({ type: 'info', message: `Đơn hàng ${orderNumber} đã được tạo.`, bottomPadding: 64 })
  })
}
