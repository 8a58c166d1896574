/*
 * Heads the claim form with the shop or station, the order's number and its total. Groceries are
 * shown by their station, other orders by their store with a badge for its standing.
 */
import { Badge } from '@/common/ui/kit/badge'
import { formatCurrencyD } from '@/platform/format/money'
import { FactRow } from '../../../base/ui/fact-row'
import type { ClaimOrder } from '../../base/claim'
import { ShopRow } from '../../base/shop-row'
import type { ClaimedOrder } from './order-claim'

/** Which order is claimed, and whose it is. */
export function OrderHeader({ order: { orderNumber, isGrocery, check } }: { order: ClaimedOrder }) {
  // An empty station name or phone is dropped before joining, so no loose dash is left. The number
  // from the check wins over the one the form was opened with.
  const { order } = check
  return (
    <header className="flex flex-col gap-12 border-b-8 border-line p-16">
      {isGrocery ? (
        <ShopRow name={[order.stationName, order.stationPhone].filter(Boolean).join(' - ')} />
      ) : (
        <div className="flex items-center gap-4">
          <div className="min-w-0 grow">
            <ShopRow name={order.storeName} logo={order.storeLogo} />
          </div>
          <ShopBadge order={order} />
        </div>
      )}
      <FactRow label="Mã đơn hàng">{order.number || orderNumber}</FactRow>
      <FactRow label="Tổng thanh toán" color="#EE2624">
        {formatCurrencyD(order.total)}
      </FactRow>
    </header>
  )
}

function ShopBadge({ order: { salesType, shopLevel } }: { order: ClaimOrder }) {
  // Tested first: with sales type 3 the shop's level plays no part.
  if (salesType === 3)
    return (
      <Badge
        text="Korvel"
        iconUrl="assets/icons/icon24_mall.svg"
        backgroundColor="#FDE5E4"
        textColor="#D52220"
        radius={10}
        className="shrink-0"
      />
    )
  // Levels 0 and 2 have names of their own and any other, such as 1, falls back to 'Uy tín'. Icon
  // and colours stay the same for all of them.
  return (
    <Badge
      text={{ 0: 'Thường', 2: 'Tích Cực' }[shopLevel] ?? 'Uy tín'}
      iconUrl="assets/icons/icon24_seller_ranking_trusted_level1.svg"
      backgroundColor="#FFF8E0"
      textColor="#997600"
      radius={10}
      className="shrink-0"
    />
  )
}
