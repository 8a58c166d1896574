import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { thisVisit } from '@/platform/host/native-methods'
import { mayHaveActed } from '@/platform/http/outcome-of'
import { rootNavigator } from '@/platform/navigation/navigator'
import { leaveForOrders } from './checkout-channel'
import { openPage, openPageAlone } from './checkout-pages'
import { type CheckoutState, checkout } from './checkout-session'
import { trackConfirmation } from './checkout-tracking'
import { beginOrder } from './open-orders'
import { isPlaced, type SavedOrder } from './saved-order'

/**
 * Places the order and leads on to its payment. Answers what the service has refused; nothing when there is an order,
 * or when the buyer has been told that nobody knows.
 */
export async function saveOrder(choice: Partial<CheckoutState> = {}): Promise<SavedOrder | undefined> {
  const { order, mayHaveOrder } = checkout.state
  // It is being paid: a quick second tap has come through.
  if (order) return undefined
  if (mayHaveOrder && !(await wantsAnother())) return undefined
  const sent = beginOrder()
  const isHere = thisVisit()
  const saved = await checkout.save(choice)
  // Another buyer's order is nobody's business.
  if (!saved.ok && saved.failure.kind === 'cancelled') return undefined
  if (!saved.ok) {
    if (mayHaveActed(saved.failure)) await tellUnknown()
    else {
      sent.settle()
      await tellFailure('Có lỗi xảy ra, bạn vui lòng thử lại.')
    }
    return undefined
  }
  const { value } = saved
  const hasPassed = isPlaced(value)
  if (hasPassed) sent.add({ orderNumber: value.orderNumber })
  else sent.settle()
  trackConfirmation('confirm', { hasPassed, orderNumber: value.orderNumber })
  if (!hasPassed) return value
  // Who has left for the list of orders finds it there, unpaid.
  if (isHere()) await payOrder(value)
  return undefined
}

async function payOrder(order: SavedOrder): Promise<void> {
  const below = rootNavigator.top
  await openPage('payOrder', { order, grandTotal: checkout.state.model?.total.grandTotal ?? '' })
  // Who turns back before that page has come finds the order: what they choose here no longer changes it.
  if (below && rootNavigator.isOpen(below))
    void openPageAlone('orderResult', { orderNumber: order.orderNumber })
}

export async function tellFailure(content: string): Promise<void> {
  await showBilvoDialog({
    title: 'Chưa đặt được đơn hàng',
    content,
    singleButtonBuilder: { buttonText: 'Đóng' },
  })
}

export async function tellUnknown(): Promise<void> {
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
  })) === 'left'
