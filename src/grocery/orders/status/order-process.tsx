import { OrderStatus } from './order-status'
import type { OrderStep } from './order-step'

interface OrderProcessProps {
  order: { readonly orderStepsV2: readonly OrderStep[] } | undefined
  /** The time that the message tells has ended. */
  onTimeOut: () => void
}

/** The top of an order's page: how far it has come. */
export const OrderProcess = ({ order, onTimeOut }: OrderProcessProps) => (
  <section aria-label="Trạng thái đơn hàng" className="bg-white p-16">
    <OrderStatus steps={order?.orderStepsV2 ?? []} onTimeOut={onTimeOut} />
  </section>
)
