import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { goToInternalDeepLink } from '@/grocery/base/core/grocery-channel'
import { showHtmlContentBottomSheet } from '@/grocery/base/ui/html-content-bottom-sheet'
import { launchUrl } from '@/platform/device/launch-url'
import type { OrderDetail } from './order-detail'

interface ComplaintProps {
  order: Pick<OrderDetail, 'orderFeedback' | 'buttons'>
  /** The buyer reads how to complain, and isn't to be asked for a rating now. */
  onOpen: () => void
}

/** Lets the buyer complain about an order: in the app, or as the server describes it. */
export function Complaint({ order, onOpen }: ComplaintProps) {
  const { orderFeedback: feedback, buttons } = order
  const complain = () => {
    if (feedback?.isRedirect) {
      const link = buttons.find(({ type }) => type === 'feedback')?.value
      if (link) void goToInternalDeepLink(link)
      return
    }
    onOpen()
    void showHtmlContentBottomSheet({
      title: feedback?.title,
      content: feedback?.description,
      buttonText: 'Đã hiểu',
      buttonStyle: 'Secondary',
      onLinkTap: (link) => void (link.startsWith('tel:') ? launchUrl(link) : goToInternalDeepLink(link)),
    })
  }
  return (
    <div className="p-16">
      <button
        type="button"
        onClick={complain}
        className="flex w-full flex-col items-center gap-8 rounded-8 border border-line bg-white p-12 active:bg-surface"
      >
        <ZVResourceImage image="icon32_feedback" width={32} height={32} />
        <span className="max-w-full truncate">Gửi khiếu nại</span>
      </button>
    </div>
  )
}
