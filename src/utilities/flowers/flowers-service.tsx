import type { Service } from '../base/frame/services'
import type { OrderDetail } from '../base/orders/order-detail'
import { BoughtFlowers, FlowerMetadata, FlowerSupport } from './flower-facts'
import { FlowerHome } from './flower-home'
import { FlowerTicket } from './flower-ticket'

export default {
  Tab: FlowerHome,
  ResultInfo: BoughtFlowers,
  SupportInfo: ({ order: { metadata, phoneSupport } }: { order: OrderDetail }) => (
    <FlowerSupport metadata={FlowerMetadata.read(metadata?.details)} phone={phoneSupport} />
  ),
  ticketOf: (order) => <FlowerTicket order={order} />,
} satisfies Service
