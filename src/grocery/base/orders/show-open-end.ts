import { showActionDialog } from '../dialogs/show-action-dialog'
import { openPage } from '../grocery-pages'

/** No answer came, and nobody knows what the server has done: the buyer looks before they try again. */
export async function showOpenEnd(whatMayBe: string): Promise<void> {
  const choice = await showActionDialog({
    title: 'Chưa nhận được phản hồi',
    message: `${whatMayBe} Bạn kiểm tra danh sách đơn hàng trước khi thanh toán lần nữa nhé.`,
    labelNegative: 'Đóng',
    labelPositive: 'Xem đơn hàng',
    barrierDismissible: false,
  })
  if (choice === 'positive') await openPage('ogOrderList')
}
