import { BaseCardWithTitle } from '@/common/ui/kit/base-card'
import type { OrderDetail } from '../../base/orders/order-detail'
import { itinerariesIn } from '../train-itinerary'
import { TicketCards } from './train-ticket-card'

/** What a paid order tells of its trains, and what to mind before they leave. */
export const TrainResult = ({ order }: { order: OrderDetail }) => (
  <div className="flex flex-col gap-12 border-line border-t bg-surface p-12">
    <TicketCards itineraries={itinerariesIn(order.metadata)} />
    <BaseCardWithTitle title="Thông tin quan trọng trước giờ khởi hành" hasShadow={false}>
      <ul className="flex flex-col gap-8 px-12 pb-12 text-14 text-utility-ink">
        <li>
          • Chuẩn bị vé điện tử và giấy tờ cá nhân: CMND/Thẻ căn cước/Hộ chiếu hoặc GPLX tại quầy bán vé.
        </li>
        <li>• Làm thủ tục lên tàu trước giờ khởi hành tối thiểu 60 phút.</li>
      </ul>
    </BaseCardWithTitle>
  </div>
)
