/*
 * Shows app bars, error pages, a refreshable list and a few notices, each under a caption. Views
 * that expect a whole screen are put into a box of fixed height, while toasts and dialogs are
 * opened by buttons.
 */
import type { ReactNode } from 'react'
import { showErrorDialog } from '@/common/ui/dialog/show-error-dialog'
import { ErrorLoadingPage } from '@/common/ui/state/error-loading-page'
import { showToast } from '@/common/ui/toast/show-toast'
import { BaseList } from '@/events/base/base-list'
import { ShopAppBar, ShopAppBarTrans } from '@/events/base/shop-app-bar'
import { showBilvoAskPermissionDialog } from '@/utilities/base/location/show-settings-dialog'
import { SpecimenButton } from '../../specimen-button'

/**
 * Stands in for a phone's screen. Being positioned, it is the containing block for absolutely
 * positioned children, and it clips whatever runs past its height. The height is an inline style
 * because it varies by specimen; React reads the bare number as pixels, so 66 becomes 66px.
 */
const Screen = ({ children, height = 560 }: { children: ReactNode; height?: number }) => (
  <div className="relative -m-16 overflow-hidden" style={{ height }}>
    {children}
  </div>
)

/**
 * Imitates a refresh that takes one second and brings nothing new. Each call starts its own timer,
 * and the promise never rejects, so the list shows only a refresh that succeeds.
 */
const wait = () => new Promise((resolve) => setTimeout(resolve, 1000))

/**
 * Neither app bar is given a cart count, so changing the number in a caption changes no props. The
 * two error pages differ in whether onRetry is passed. The sixty rows are keyed by their text,
 * which works because the index makes each name unique.
 */
export default {
  'App bar with a cart of 3 and something to share': (
    <Screen height={66}>
      <ShopAppBar title="Siêu sale giữa tháng" shareUrl="https://zorvo.example/sale" />
    </Screen>
  ),
  'App bar with a cart of 128, without sharing': (
    <Screen height={66}>
      <ShopAppBar title="Thương hiệu" decoration="#133096" />
    </Screen>
  ),
  'App bar over a picture': (
    <Screen height={160}>
      <div className="size-full bg-linear-to-br from-[#ffb347] to-[#ee2624]" />
      <ShopAppBarTrans />
    </Screen>
  ),
  'Error page': (
    <Screen height={360}>
      <ErrorLoadingPage onRetry={() => {}} />
    </Screen>
  ),
  'Error page without a way to retry': (
    <Screen height={360}>
      <ErrorLoadingPage message="Cửa hàng đang tạm nghỉ" />
    </Screen>
  ),
  'List to pull and to scroll': (
    <Screen>
      <BaseList onRefresh={wait}>
        {Array.from({ length: 60 }, (_, index) => `Sản phẩm ${index + 1}`).map((name) => (
          <p key={name} className="border-line border-b p-16 text-14">
            {name}
          </p>
        ))}
      </BaseList>
    </Screen>
  ),
  'Notices and questions': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => showToast('Đã sao chép mã đặt chỗ')}>Snack bar</SpecimenButton>
      <SpecimenButton onTap={() => showErrorDialog({ message: 'Giao dịch chưa thực hiện được.' })}>
        Error
      </SpecimenButton>
      <SpecimenButton
        onTap={() =>
          showBilvoAskPermissionDialog({
            topImage: 'assets/payment/cinema/icon_calendar.png',
            title: 'Tự động nhắc nhở suất chiếu',
            content: 'Ứng dụng yêu cầu quyền truy cập lịch để nhắc nhở bạn khi suất chiếu sắp bắt đầu.',
          })
        }
      >
        Permission
      </SpecimenButton>
    </div>
  ),
}
