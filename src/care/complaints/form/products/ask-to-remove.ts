import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'

/** Asks before something that the buyer has chosen goes: a product, or a reason with all that it holds. */
export async function askToRemove(what: 'product' | 'reason'): Promise<boolean> {
  const answer = await showBilvoDialog({
    title: { product: 'Xóa sản phẩm khỏi danh sách', reason: 'Xóa lý do khiếu nại' }[what],
    content: 'Bạn có chắc muốn xóa?',
    leftButtonBuilder: { buttonText: 'Để sau' },
    rightButtonBuilder: { buttonText: 'Xóa' },
  })
  return answer === 'right'
}
