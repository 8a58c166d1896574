import type { ReactNode } from 'react'
import { BodyError } from '@/common/ui/state/body-error'
import { BottomIndicatorLoading } from '@/common/ui/state/bottom-indicator-loading'
import { DefaultErrorPage } from '@/common/ui/state/default-error-page'
import {
  EmptyAction,
  EmptyContent,
  EmptyState,
  EmptyTitle,
  NotLinked,
  NotLoggedIn,
} from '@/common/ui/state/empty-state'
import { NoNetworkPage } from '@/common/ui/state/no-network-page'
import { NotSupportCate } from '@/common/ui/state/not-support-cate'
import { emoji } from '../../pictures'

const act = () => {}
const page = (view: ReactNode) => <div className="-m-16 h-560">{view}</div>

export default {
  'BodyErrorWidget, hai nút': (
    <BodyError
      image={emoji('airplane')}
      message="Không tìm thấy chuyến bay phù hợp"
      buttons={[
        { buttonText: 'Tìm lại', onClick: act },
        { buttonText: 'Đổi ngày bay', onClick: act },
      ]}
    />
  ),
  'BodyErrorWidget, nút không dùng được': (
    <BodyError image={emoji('high-speed-train')} buttons={[{ buttonText: 'Thử lại' }]} />
  ),
  DefaultErrorPage: page(<DefaultErrorPage onRetry={act} />),
  NoNetworkPage: page(<NoNetworkPage onRetry={act} onBack={act} />),
  'EmptyWidget, lịch sử đơn hàng': page(
    <EmptyState
      image={<img src={emoji('receipt')} alt="" className="size-60" />}
      title={<EmptyTitle>Có lỗi xảy ra</EmptyTitle>}
      content={<EmptyContent>Vui lòng thử lại sau ít phút.</EmptyContent>}
      action={<EmptyAction actionText="Thử lại" onTapActionButton={act} wrapContent={false} />}
    />,
  ),
  NotLoggedIn: page(<NotLoggedIn isCentered />),
  NotLinked: page(<NotLinked />),
  NotSupportCate: page(
    <NotSupportCate
      category={{
        link: 'https://zorvo.example/ve-may-bay?from=SGN',
        availableMobile: {
          title: 'Mua vé trên trình duyệt',
          titleBtn: 'Mở trình duyệt',
          domainName: 'zorvo.example',
          description: 'Dịch vụ này chỉ có trên trang [DOMAIN]. Mời bạn mở trình duyệt để tiếp tục.',
          imageUrl: emoji('globe-showing-asia-australia', { width: 640, height: 360, background: '#e7effe' }),
        },
      }}
    />,
  ),
  'NotSupportCateWidget, không lời nhắn': page(<NotSupportCate category={{ link: '' }} />),
  BottomIndicatorLoading: <BottomIndicatorLoading />,
}
