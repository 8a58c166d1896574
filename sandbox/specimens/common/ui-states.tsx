/*
 * Shows what a page displays when it has no content to offer: no network, an error, no login, no
 * linked wallet or an unsupported service. Each view goes through the same framing function, and
 * the buttons lead nowhere.
 */
import type { ReactNode } from 'react'
import { MediumButton } from '@/common/ui/kit/buttons'
import { EmptyContent, EmptyState, EmptyTitle, NotLinked, NotLoggedIn } from '@/common/ui/state/empty-state'
import { NoNetworkPage } from '@/common/ui/state/no-network-page'
import { NotSupportCate } from '@/utilities/base/catalogue/not-support-cate'
import { emoji } from '../../pictures'

const act = () => {}
/**
 * A plain function and not a component: it is called while the export is built and adds no level
 * of its own to React's tree.
 */
const page = (view: ReactNode) => <div className="-m-16 h-560">{view}</div>

/**
 * The two NotSupportCate entries differ in availableMobile, which the last one leaves out
 * altogether. "[DOMAIN]" is passed on literally, next to the domainName.
 */
export default {
  NoNetworkPage: page(<NoNetworkPage onRetry={act} onBack={act} />),
  'EmptyState, lịch sử đơn hàng': page(
    <EmptyState
      image={<img src={emoji('receipt')} alt="" className="size-60" />}
      title={<EmptyTitle>Có lỗi xảy ra</EmptyTitle>}
      content={<EmptyContent>Vui lòng thử lại sau ít phút.</EmptyContent>}
      action={<MediumButton label="Thử lại" onTap={act} />}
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
  'NotSupportCate, không lời nhắn': page(<NotSupportCate category={{ link: '' }} />),
}
