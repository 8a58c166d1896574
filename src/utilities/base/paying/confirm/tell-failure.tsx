import type { PriceChange } from '@/common/payment/make-transaction'
import { goodsFailureText } from '@/common/services/goods-client'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { BasicHtml } from '@/common/ui/media/basic-html'
import { showWebViewScreen } from '@/common/web-view/web-view-screen'
import type { HttpFailure, Refusal } from '@/platform/http/client'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { Route } from '@/platform/navigation/route'
import { router } from '@/platform/navigation/router'
import { setting } from '@/platform/settings/setting'
import { orderHistoryLink } from '../../frame/addresses'
import { backTo } from '../../frame/back-to'
import type { openOrders } from '../open-orders'
import { type PaidOrder, showPaymentResult } from '../paid-order'
import type { Payment } from './payment'

/** Says why there is no order, and offers the way on; `again` pays once more. */
export async function tellRefusal(
  payment: Payment,
  failure: HttpFailure | Refusal | PriceChange,
  { page, again }: { page: Route; again: () => void },
): Promise<void> {
  const { checkout } = payment
  if (failure.kind === 'cancelled') return
  if (failure.kind === 'unreachable') return tell(notSent)
  if (failure.kind !== 'refused' && failure.kind !== 'priceChanged') return tell(goodsFailureText(failure))
  // Who has gone elsewhere has nothing to choose here any more.
  const isHere = rootNavigator.isOpen(page)
  if (failure.kind === 'priceChanged') {
    if (isHere) await askForNewPrices(failure.message, again)
    return
  }
  const { code } = failure
  const message = goodsFailureText(failure)
  if (walletLimits.includes(code)) return tellWalletLimit(message)
  if (code === otherMethod && isHere) return tellToChoose(message, () => payment.methodNeeded.send())
  const wayOut = isHere ? checkout.wayOut?.(code) : undefined
  if (!wayOut) return tell(message)
  await showBilvoDialog({
    title: 'Xin lỗi!',
    content: <BasicHtml data={message} />,
    barrierDismissible: true,
    ...(!wayOut.isOnly && { leftButtonBuilder: { buttonText: 'Thử lại', onClick: again } }),
    [wayOut.isOnly ? 'singleButtonBuilder' : 'rightButtonBuilder']: {
      buttonText: wayOut.label,
      onClick: () => void backTo(wayOut.to),
    },
  })
}

const notSent = 'Đơn hàng chưa được gửi đi. Bạn vui lòng kiểm tra kết nối mạng và thử lại.'
/** The amount is above what the wallet moves without knowing the buyer better. */
const walletLimits = ['21', '23']
/** The method can't pay this order. */
const otherMethod = '100'

async function tell(message: string, title = 'Thông báo'): Promise<void> {
  await showBilvoDialog({
    title,
    content: <BasicHtml data={message} />,
    barrierDismissible: true,
    singleButtonBuilder: { buttonText: 'Đóng' },
  })
}

/** The wallet has said so before anything was sent. */
export const tellLimit = (message: string): Promise<void> => tell(message)

async function tellWalletLimit(message: string): Promise<void> {
  await showBilvoDialog({
    title: 'Vượt hạn mức giao dịch',
    content: message,
    barrierDismissible: true,
    leftButtonBuilder: { buttonText: 'Bỏ qua' },
    rightButtonBuilder: {
      buttonText: 'Chứng thực Ví',
      onClick: () => void showWebViewScreen({ url: `${walletSite}Business/Account/Bank/Add/` }),
    },
  })
}

const walletSite = setting('walletSite', 'https://tirsel.example/')

async function tellToChoose(message: string, choose: () => void): Promise<void> {
  await showBilvoDialog({
    title: 'Xin lỗi!',
    content: message,
    barrierDismissible: true,
    leftButtonBuilder: { buttonText: 'Đóng' },
    rightButtonBuilder: { buttonText: 'Đã hiểu', onClick: choose },
  })
}

async function askForNewPrices(message: string, agree: () => void): Promise<void> {
  await showBilvoDialog({
    title: 'Thông báo',
    content: <BasicHtml data={message} />,
    barrierDismissible: true,
    leftButtonBuilder: { buttonText: 'Không' },
    rightButtonBuilder: { buttonText: 'Đồng ý', onClick: agree },
  })
}

/** No answer came: there may be an order all the same. */
export async function tellUnknownOrder(order: ReturnType<typeof openOrders.begin>): Promise<void> {
  order.add({ isTold: true })
  await showBilvoDialog({
    title: 'Chưa rõ kết quả đặt hàng',
    content:
      'Chúng tôi chưa nhận được trả lời. Đơn hàng có thể đã được tạo: bạn vui lòng xem danh sách đơn hàng trước khi thanh toán lại.',
    leftButtonBuilder: { buttonText: 'Đóng' },
    rightButtonBuilder: { buttonText: 'Xem đơn hàng', onClick: () => showOrders(order.what.categoryId) },
  })
}

/** The same has been ordered before, and the buyer may not know what has become of it. */
export const askForAnother = async (earlier: PaidOrder): Promise<boolean> =>
  (await showBilvoDialog({
    title: 'Thanh toán lại?',
    content: 'Lần trước có thể đã thành công. Nếu thanh toán lại, bạn có thể có hai đơn hàng.',
    leftButtonBuilder: { buttonText: 'Thanh toán lại' },
    rightButtonBuilder: {
      buttonText: 'Xem đơn hàng',
      onClick: () => (earlier.orderId ? void showPaymentResult(earlier) : showOrders(earlier.categoryId)),
    },
  })) === 'left'

const showOrders = (categoryId = '') => void router.show(orderHistoryLink(categoryId))

/**
 * The other application didn't open, or kept silent: only the server knows whether the order is paid. True when the buyer
 * has it looked up.
 */
export async function tellOpenPayment(order: PaidOrder): Promise<boolean> {
  const answer = await showBilvoDialog({
    title: 'Chưa nhận được kết quả',
    content:
      'Ứng dụng thanh toán không mở được hoặc chưa trả lời. Nếu đã thanh toán, bạn vui lòng kiểm tra đơn hàng trước khi thanh toán lại.',
    leftButtonBuilder: { buttonText: 'Đóng' },
    rightButtonBuilder: { buttonText: 'Kiểm tra', onClick: () => void showPaymentResult(order) },
  })
  return answer === 'right'
}
