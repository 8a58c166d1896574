import { showBilvoDialog } from '@/common/ui/dialog/show-bilvo-dialog'
import { useBackHandler } from '@/platform/navigation/use-route'
import { closeCheckout } from './base/checkout-channel'

/**
 * The app opens goods that have been ordered: the buyer wants them once more, or comes back to their order. Nothing when the
 * app's route has taken the question away.
 */
export async function askForAnother(orderNumber: string): Promise<'new' | 'ordered' | undefined> {
  const choice = await showBilvoDialog({
    title: 'Đặt thêm một đơn hàng?',
    content: <OrderedGoods orderNumber={orderNumber} />,
    leftButtonBuilder: { buttonText: 'Đặt đơn mới' },
    rightButtonBuilder: { buttonText: 'Xem đơn đã đặt' },
  })
  return choice && (choice === 'left' ? 'new' : 'ordered')
}

function OrderedGoods({ orderNumber }: { orderNumber: string }) {
  // Who turns back wants neither.
  useBackHandler(() => {
    void closeCheckout()
    return true
  })
  return `Bạn đã đặt đơn hàng ${orderNumber} với các sản phẩm này.`
}
