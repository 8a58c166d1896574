import { OrderStatusWidget } from './order-status-widget'
import type { OrderStepV2Entity } from './order-step-v2-entity'

interface OrderProcessWidgetProps {
  order: { readonly orderStepsV2: readonly OrderStepV2Entity[] } | undefined
  /** The time that the message tells has ended. */
  onTimeOut: () => void
}

/** The top of an order's page: how far it has come. */
export const OrderProcessWidget = ({ order, onTimeOut }: OrderProcessWidgetProps) => (
  <section aria-label="Trạng thái đơn hàng" className="bg-white p-16">
    <OrderStatusWidget steps={order?.orderStepsV2 ?? []} onTimeOut={onTimeOut} />
  </section>
)
