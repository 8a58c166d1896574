import { showActionDialog } from '../dialogs/show-action-dialog'
import { openPage } from '../grocery-pages'
import { showSnackBar } from '../ui/show-snack-bar'

/** No answer came, and nobody knows what the server has done: the buyer looks before they try again. */
export async function showOpenEnd(): Promise<void> {
  const choice = await showActionDialog({
    title: 'Chưa nhận được phản hồi',
    message: 'Đơn hàng có thể đã được tạo. Bạn kiểm tra danh sách đơn hàng trước khi thanh toán lần nữa nhé.',
    labelNegative: 'Đóng',
    labelPositive: 'Xem đơn hàng',
    barrierDismissible: false,
  })
  if (choice === 'positive') await openPage('ogOrderList')
}

/**
 * No answer came to an order that exists. What became of it, nobody can say better than its own page. Completes when the
 * buyer has closed that.
 */
export async function showOrderItself(orderNumber: string, message: string): Promise<void> {
  const closed = openPage('ogOrderDetail', { orderNumber, backToHome: true })
  showSnackBar({ type: 'info', message, bottomPadding: 64 })
  await closed
}
