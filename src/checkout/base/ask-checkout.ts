import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import type { CheckoutAnswer } from './checkout-model'
import type { RequestOptions } from './checkout-request'
import { type CheckoutState, checkout } from './checkout-session'

/**
 * Asks with a choice of the buyer's, and offers to ask again while the service can't be reached. Nothing when the buyer
 * lets it be: the checkout then stands as before.
 */
export async function askCheckout(
  choice: Partial<CheckoutState> = {},
  options: RequestOptions = {},
): Promise<CheckoutAnswer | undefined> {
  const answer = await checkout.reload(choice, options)
  if (answer.ok) return answer.value
  // Another checkout or another buyer has taken its place.
  if (answer.failure.kind === 'cancelled') return undefined
  const isWanted = await showBilvoDialog({
    overlay: true,
    title: 'Chưa cập nhật được đơn hàng',
    content: 'Đơn hàng của bạn vẫn như trước. Bạn vui lòng kiểm tra kết nối và thử lại.',
    leftButtonBuilder: { buttonText: 'Đóng' },
    rightButtonBuilder: { buttonText: 'Thử lại' },
  })
  return isWanted === false ? askCheckout(choice, options) : undefined
}
