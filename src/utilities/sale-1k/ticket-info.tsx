import { WideButton } from '@/common/ui/kit/buttons'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { useClose } from '@/platform/navigation/use-route'
import { BaseTopupBottomSheet } from '../base/pickers/base-topup-bottom-sheet'

/** Tells where lucky tickets come from. */
export const showTicketInfo = () => showTopupActionSheet(<TicketInfo />)

function TicketInfo() {
  const close = useClose()
  return (
    <BaseTopupBottomSheet title="Số phiếu vận may của bạn" titleFontSize={16}>
      <div className="flex flex-col gap-16 p-16 text-14 text-utility-ink">
        <p>
          Số phiếu vận may bạn đang có được tính bằng tổng số lần bạn mua thành công sản phẩm phiếu vận may 1K
          với số lần bạn mời bạn bè thành công.
        </p>
        <WideButton label="Tôi đã hiểu" onTap={() => close()} />
      </div>
    </BaseTopupBottomSheet>
  )
}
