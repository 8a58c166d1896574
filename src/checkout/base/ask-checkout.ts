import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import type { HttpFailure } from '@/platform/http/client'
import type { Result } from '@/platform/result/result'
import type { CheckoutAnswer } from './checkout-model'
import type { RequestOptions } from './checkout-request'
import { type CheckoutState, checkout } from './checkout-session'

/**
 * Asks with a choice of the buyer's, and offers to ask again while the service can't be reached. Nothing when the buyer
 * lets it be: the checkout then stands as before.
 */
export const askCheckout = (
  choice: Partial<CheckoutState> = {},
  options: RequestOptions = {},
): Promise<CheckoutAnswer | undefined> => untilAnswered(() => checkout.reload(choice, options))

/** The same for a choice that takes more than one request. */
export async function untilAnswered<T>(ask: () => Promise<Result<T, HttpFailure>>): Promise<T | undefined> {
  const answer = await ask()
  if (answer.ok) return answer.value
  // Another checkout or another buyer has taken its place.
  if (answer.failure.kind === 'cancelled') return undefined
  const choice = await showBilvoDialog({
    overlay: true,
    title: 'Chưa cập nhật được đơn hàng',
    content: 'Đơn hàng của bạn vẫn như trước. Bạn vui lòng kiểm tra kết nối và thử lại.',
    leftButtonBuilder: { buttonText: 'Đóng' },
    rightButtonBuilder: { buttonText: 'Thử lại' },
  })
  return choice === 'right' ? untilAnswered(ask) : undefined
}
