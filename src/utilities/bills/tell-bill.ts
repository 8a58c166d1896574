import { checkAndDo } from '@/common/session/check-and-do'
import { showBilvoDialogTitleContent } from '@/common/ui/dialog/show-bilvo-dialog-title-content'
import { openPage } from '../base/utility-pages'

interface BillNotice {
  title: string
  /** The server's, with marks. */
  message: string
  /** An order that exists for the bill: the buyer can look at it. */
  orderId?: string | undefined
}

/** Says why a bill can't be paid. */
export function tellBill({ title, message, orderId }: BillNotice): Promise<void> {
  const notice = { isHtml: true, content: message, highlightClassName: 'text-info' }
  if (!orderId) return showBilvoDialogTitleContent({ ...notice, title, primaryButtonText: 'Đồng ý' })
  return showBilvoDialogTitleContent({
    ...notice,
    title: 'Thông báo',
    secondaryButtonText: 'Đóng',
    primaryButtonText: 'Xem đơn hàng',
    onPrimaryButton: (close) =>
      void checkAndDo(() => {
        close()
        void openPage('orderDetail', { orderId })
      }),
  })
}
