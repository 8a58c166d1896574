import { leaveForOrders } from '@/checkout/base/checkout-channel'
import { needsOrderCode } from '@/checkout/base/checkout-model'
import { openPage } from '@/checkout/base/checkout-pages'
import { type CheckoutState, checkout, mayExist } from '@/checkout/base/checkout-session'
import { trackConfirmation } from '@/checkout/base/checkout-tracking'
import { isPlaced, type SavedOrder } from '@/checkout/base/saved-order'
import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { hideKeyboard } from '@/platform/navigation/use-route'

/** Places the order as the buyer sees it, and leads on to its payment. */
export async function placeOrder(choice: Partial<CheckoutState> = {}): Promise<void> {
  hideKeyboard()
  const { model, order, mayHaveOrder, isLoading } = checkout.state
  if (isLoading) return
  // The buyer has come back from its payment.
  if (order) return pay(order)
  if (mayHaveOrder && !(await wantsAnother())) return
  if (model && needsOrderCode(model)) return void (await openPage('orderCode'))

  const saved = await checkout.save(choice)
  if (!saved.ok) return mayExist(saved.failure) ? tellUnknown() : tell('Chưa đặt được đơn hàng', tryAgain)
  const { value } = saved
  const hasPassed = isPlaced(value)
  trackConfirmation('confirm', { hasPassed, orderNumber: value.orderNumber })
  if (hasPassed) return pay(value)
  if (value.errors.length > 0) return
  // Without a reason, something in the order has changed since it was shown.
  await checkout.reload()
  if (checkout.state.errors.length > 0) return
  await tell('Chưa đặt được đơn hàng', 'Thông tin đơn hàng đã thay đổi. Bạn vui lòng kiểm tra và thử lại.')
}

async function pay(order: SavedOrder): Promise<void> {
  await openPage('payOrder', { order, grandTotal: checkout.state.model?.total.grandTotal ?? '' })
}

const tryAgain = 'Có lỗi xảy ra, bạn vui lòng thử lại.'

const tell = (title: string, content: string) =>
  showBilvoDialog({ title, content, singleButtonBuilder: { buttonText: 'Đóng' } }).then(() => {})

async function tellUnknown(): Promise<void> {
  await showBilvoDialog({
    title: 'Chưa rõ kết quả đặt hàng',
    content:
      'Chúng tôi chưa nhận được trả lời. Đơn hàng có thể đã được tạo: bạn vui lòng xem danh sách đơn hàng trước khi đặt lại.',
    leftButtonBuilder: { buttonText: 'Đóng' },
    rightButtonBuilder: { buttonText: 'Xem đơn hàng', onClick: leaveForOrders },
  })
}

/** A second order may be one too many. */
const wantsAnother = async () =>
  (await showBilvoDialog({
    title: 'Đặt lại đơn hàng?',
    content: 'Lần đặt trước có thể đã thành công. Nếu đặt lại, bạn có thể có hai đơn hàng.',
    leftButtonBuilder: { buttonText: 'Đặt lại' },
    rightButtonBuilder: { buttonText: 'Xem đơn hàng', onClick: leaveForOrders },
  })) === true
