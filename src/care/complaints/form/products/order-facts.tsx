import { formatCurrencyD } from '@/platform/format/money'
import { CopyableText } from '../../../base/ui/copyable-text'
import { FactRow } from '../../../base/ui/fact-row'
import type { ClaimOrder } from '../../base/claim'

/** Which order is claimed. */
export const OrderFacts = ({ order }: { order: ClaimOrder }) => (
  <section className="flex flex-col gap-12 p-16">
    <h2 className="border-b border-line pb-16 text-16 font-medium text-ink">Thông tin khiếu nại</h2>
    <FactRow label="Mã đơn hàng">
      <CopyableText text={order.number} />
    </FactRow>
    <FactRow label="Người nhận">
      {order.buyerName} - {order.buyerPhone}
    </FactRow>
    <FactRow label="Tổng tiền hàng">{formatCurrencyD(order.total)}</FactRow>
  </section>
)
