import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { Scroller } from '@/common/ui/scroll/scroller'
import type { Category } from '../../base/catalogue/category'
import { PageView } from '../../base/utility-pages'
import type { TicketChange } from '../flight-order'

/** The form of the search, which looks for another flight for one way of a bought ticket. */
export default function OtherFlightPage(args: { change: TicketChange; category: Category }) {
  return (
    <BannerPage title="Đổi lịch bay" isLeftTitle leading={<BackButton />}>
      <Scroller className="bg-line">
        <PageView page="flightHome" args={{ ...args, isCurrent: true }} />
      </Scroller>
    </BannerPage>
  )
}
