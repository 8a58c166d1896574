import type { Service } from '../base/frame/services'
import { HomeTab } from './home/home-tab'
import { BoughtDelivery, DeliverySupport, deliveryIn } from './order/delivery-facts'
import { DeliveryTicket } from './order/delivery-ticket'
import { sortOf } from './sort'

export default {
  Tab: HomeTab,
  ResultInfo: BoughtDelivery,
  SupportInfo: ({ order }) => <DeliverySupport delivery={deliveryIn(order)} />,
  buyAgain({ category }) {
    const sort = sortOf(category)
    return sort.hasQuantity ? `tien-ich/${sort.path}` : undefined
  },
  ticketOf: (order) => <DeliveryTicket order={order} />,
} satisfies Service
