import { formatCurrency } from '@/platform/format/money'
import { readText } from '@/platform/json/readers'
import type { Order } from './order'

/** What is being paid, how, and how much. */
export const OrderSummary = ({ order }: { order: Order }) => {
  const { orderCode, paymentMethodTitle = '', totalAmount } = order
  return (
    <dl className="flex flex-col gap-12 rounded-6 bg-[#fafafa] p-16">
      <Row label="Mã đơn hàng:">{readText(orderCode)}</Row>
      <Row label="Phương thức thanh toán:">{paymentMethodTitle}</Row>
      <Row label="Tổng thanh toán:" look="text-16 text-brand">
        {totalAmount === undefined ? '' : `${formatCurrency(totalAmount)} đ`}
      </Row>
    </dl>
  )
}

interface RowProps {
  label: string
  look?: string
  children: string
}

const Row = ({ label, look = 'text-14 text-body', children }: RowProps) => (
  <div className="flex items-baseline justify-between gap-8">
    <dt className="shrink-0 text-14 text-body">{label}</dt>
    <dd className={`line-clamp-2 min-w-0 text-right font-bold wrap-anywhere ${look}`}>{children}</dd>
  </div>
)
