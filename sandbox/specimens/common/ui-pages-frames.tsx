import type { ReactNode } from 'react'
import { BaseList } from '@/common/ui/page/base-list'
import { ErrorLoadingPage } from '@/common/ui/page/error-loading-page'
import { HtmlArticle } from '@/common/ui/page/html-article'
import { Page404Screen } from '@/common/ui/page/page-404-screen'
import { PageLoading } from '@/common/ui/page/page-loading'
import { ShimmerLoading } from '@/common/ui/page/shimmer-loading'
import { ShopAppBar, ShopAppBarTrans } from '@/common/ui/page/shop-app-bar'
import { showErrorDialog } from '@/common/ui/page/show-error-dialog'
import { showBilvoAskPermissionDialog } from '@/common/ui/page/show-settings-dialog'
import { showSnackBar } from '@/common/ui/page/show-snack-bar'
import { SpecimenButton } from '../../specimen-button'

const Screen = ({ children, height = 560 }: { children: ReactNode; height?: number }) => (
  <div className="relative -m-16 overflow-hidden" style={{ height }}>
    {children}
  </div>
)

const wait = () => new Promise((resolve) => setTimeout(resolve, 1000))

const card = (
  <div className="flex gap-12">
    <span className="size-60 rounded-8 bg-line-strong" />
    <p className="text-16 font-bold">
      Đang tải
      <br />
      ưu đãi của bạn
    </p>
  </div>
)

export default {
  'App bar with a cart of 3 and something to share': (
    <Screen height={66}>
      <ShopAppBar title="Siêu sale giữa tháng" cartCount={3} shareUrl="https://zorvo.example/sale" />
    </Screen>
  ),
  'App bar with a cart of 128, without sharing': (
    <Screen height={66}>
      <ShopAppBar title="Thương hiệu" cartCount={128} decoration="#133096" />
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
  'Loading, at the top, in the middle and at the bottom': (
    <Screen height={240}>
      <PageLoading position="top" size="small" />
      <PageLoading />
      <PageLoading position="bottom" size="big" />
    </Screen>
  ),
  'Shimmer over a view': <ShimmerLoading color="#ffffffcc">{card}</ShimmerLoading>,
  'Shimmer, colours': (
    <ShimmerLoading color="#cfd2d4" type="colours">
      {card}
    </ShimmerLoading>
  ),
  'Shimmer, gradient': (
    <ShimmerLoading color="#cfd2d4" type="gradient">
      {card}
    </ShimmerLoading>
  ),
  'HTML text': (
    <HtmlArticle html="Giảm <strong>50%</strong> cho đơn đầu tiên<br>và <i>miễn phí</i> giao hàng" />
  ),
  'Service that an update brings': (
    <Screen>
      <Page404Screen url="https://m.zorvo.example/tien-ich/ve-moi" />
    </Screen>
  ),
  'Service that only the site has': (
    <Screen>
      <Page404Screen url="https://m.zorvo.example/tien-ich/the-game" />
    </Screen>
  ),
  'Notices and questions': (
    <div className="flex flex-wrap gap-8">
      <SpecimenButton onTap={() => showSnackBar('Đã sao chép mã đặt chỗ')}>Snack bar</SpecimenButton>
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
