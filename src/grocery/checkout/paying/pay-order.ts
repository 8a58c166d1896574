import { goToPage, pushAndRemoveUtilPage } from '@/grocery/base/core/go-to-page'
import { openTirsel } from '@/grocery/base/core/grocery-channel'
import type { ArgumentsOf } from '@/grocery/base/core/page-types'
import { showActionDialog } from '@/grocery/base/dialogs/show-action-dialog'
import { fetchCheckoutResult } from '@/grocery/base/orders/fetch-checkout-result'
import type { SaveOrderEntity } from '@/grocery/base/orders/save-order-entity'
import { isPaidByTirsel, tirselPaymentData } from '@/grocery/base/orders/tirsel-payment'
import { payByZaloPay } from './pay-by-zalo-pay'
import type { PaymentEnd } from './zalo-pay-payment'

export interface OrderPayment {
  order: SaveOrderEntity
  /** What is to be paid, in đồng. */
  grandTotal: number
  /** What the result page is told besides the result. */
  page: Omit<ArgumentsOf<'ogCheckoutResult'>, 'checkoutResult'>
  isRepayment?: boolean
  /** Blocks the page that asks, and only that one: the app may open its wallet in this module, above it. */
  whileBusy: <T>(task: Promise<T>) => Promise<T>
  /** Hears that the result is known, before it is shown. */
  onResult?: () => void
}

/**
 * What follows an order that the server has saved: its payment, and the page that shows what became of it. It goes on
 * when the page that asked for it has been closed.
 */
export async function payOrder(payment: OrderPayment): Promise<void> {
  const end = await takePayment(payment)
  if (end) await showResult(payment, end)
}

async function takePayment({ order, grandTotal, whileBusy }: OrderPayment): Promise<PaymentEnd | undefined> {
  const { isError, isPaymentFailed, paymentFailedReason } = order
  if (isError && isPaymentFailed) return { code: -1, message: paymentFailedReason }
  if (order.isSkipPaymentAmount || order.isSkipTirsel) return { code: 200 }
  if (order.paymentType === ZALO_PAY) return payByZaloPay(order, grandTotal)
  const tirselParams = tirselPaymentData(order)
  const callback = await whileBusy(openTirsel(tirselParams))
  const { errorCode, errorMessage: message } = callback
  // A wallet that couldn't be opened tells nothing.
  const failure = errorCode === 0 && message === '' ? undefined : errorCode
  return { code: isPaidByTirsel(callback) ? 200 : failure, message, tirselParams }
}

const ZALO_PAY = 6

/** Without the result nobody knows whether the order is paid: it is asked for until it comes or the buyer leaves. */
async function showResult(payment: OrderPayment, end: PaymentEnd): Promise<void> {
  const { order, page, isRepayment = false, whileBusy, onResult } = payment
  const request = { ...end, orderNumber: order.orderNumber }
  const answer = await whileBusy(fetchCheckoutResult(request, { isRepayment }))
  if (answer.ok) {
    onResult?.()
    return void goToPage('ogCheckoutResult', { ...page, checkoutResult: answer.value })
  }
  const choice = await showActionDialog({
    title: 'Không lấy được kết quả thanh toán',
    message: `Đơn hàng ${order.orderNumber} đã được tạo. Thử lại bạn nhé.`,
    labelNegative: 'Về trang chủ',
    labelPositive: 'Thử lại',
    barrierDismissible: false,
  })
  if (choice === 'positive') return showResult(payment, end)
  if (choice === 'negative') void pushAndRemoveUtilPage('ogHomeV2')
}
