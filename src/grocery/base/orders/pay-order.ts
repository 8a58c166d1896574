import { openTirsel } from '@/common/payment/open-tirsel'
import { payByZaloPay } from '@/common/payment/pay-by-zalo-pay'
import { isSameBuyer } from '@/common/session/buyer'
import { session } from '@/common/session/session'
import { answerOrSilence } from '@/platform/navigation/answer-or-silence'
import { rootNavigator } from '@/platform/navigation/navigator'
import { showActionDialog } from '../dialogs/show-action-dialog'
import { type ArgumentsOf, openPage, openPageAlone } from '../grocery-pages'
import { trackZaloPopUp } from '../tracking/checkout-events'
import { awaitedOrders } from './awaited-payments'
import { fetchCheckoutResult, type ReportedPayment } from './fetch-checkout-result'
import { lostOrders } from './lost-orders'
import type { SavedOrder } from './saved-order'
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
  const buyer = session.user.state
  const isOwn = () => isSameBuyer(buyer, session.user.state)
  const { top } = rootNavigator
  const taken = takePayment(payment)
  const end = await payment.whileBusy(answerOrSilence(taken, top))
  if (isOwn()) await showResult({ ...payment, onResult }, end ?? openEnd(payment.order))
  if (end) return
  // What the wallet says after all counts when it is good news: the buyer must not pay again.
  const late = await taken
  if (late.code === 200 && isOwn()) await showResult(payment, late)
}

async function takePayment({
  order,
  grandTotal,
  isRepayment = false,
}: OrderPayment): Promise<ReportedPayment> {
  const { isError, isPaymentFailed, paymentFailedReason, orderNumber, paymentId } = order
  if (isError && isPaymentFailed) return { code: -1, message: paymentFailedReason }
  if (order.isSkipPaymentAmount || order.isSkipTirsel) return { code: 200 }
  const awaited = { orderNumber, paymentId, isRepayment }
  if (order.paymentType === ZALO_PAY) {
    const onButton = (buttonName: string) => trackZaloPopUp({ buttonName })
    return endOfZaloPay(
      await awaitedOrders.during(awaited, () => payByZaloPay(order, grandTotal, { onButton })),
    )
  }
  const tirselParams = tirselPaymentData(order)
  const callback = await awaitedOrders.during(awaited, () => openTirsel(tirselParams))
  return { ...endOfTirsel(callback), tirselParams }
}

/** Nobody has told how the payment ended: the server may know. */
const openEnd = (order: SavedOrder): ReportedPayment =>
  order.paymentType === ZALO_PAY ? {} : { tirselParams: tirselPaymentData(order) }

const ZALO_PAY = 6

type PaidOrder = Omit<OrderPayment, 'order' | 'grandTotal'> & { order: Pick<SavedOrder, 'orderNumber'> }

/** Without the result nobody knows whether the order is paid: it is asked for until it comes or the buyer leaves. */
export async function showResult(payment: PaidOrder, end: ReportedPayment): Promise<void> {
  const { order, page, isRepayment = false, whileBusy, onResult } = payment
  const request = { ...end, orderNumber: order.orderNumber }
  const answer = await whileBusy(fetchCheckoutResult(request, { isRepayment }))
  if (answer.ok) {
    onResult?.()
    void lostOrders.show([order.orderNumber])
    return void openPage('ogCheckoutResult', { ...page, checkoutResult: answer.value })
  }
  // Another buyer is here now.
  if (answer.failure.kind === 'cancelled') return
  const choice = await showActionDialog({
    title: 'Không lấy được kết quả thanh toán',
    message: `Đơn hàng ${order.orderNumber} đã được tạo. Thử lại bạn nhé.`,
    labelNegative: 'Về trang chủ',
    labelPositive: 'Thử lại',
    barrierDismissible: false,
  })
  if (choice === 'positive') return showResult(payment, end)
  if (choice === 'negative') void openPageAlone('ogHomeV2')
}
