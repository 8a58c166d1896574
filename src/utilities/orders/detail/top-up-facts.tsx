/*
 * Lists the facts of a top-up or card order as rows of label and value, with a link to
 * instructions when the metadata has one. TopUpFacts reads the card metadata once and passes it
 * with the order to topUpRows, which picks the rows and can be tested without rendering.
 */
import { handleRuleActionButton } from '@/common/help/handle-rule-action-button'
import { formatCurrencyD } from '@/platform/format/money'
import { CardMetaData } from '../../base/orders/card-meta-data'
import type { OrderHistoryDetail } from '../../base/orders/order-history-detail'
import { RowItem } from '../../base/orders/order-history-items'

/** What was topped up, or which cards were bought. */
export function TopUpFacts({ order }: { order: OrderHistoryDetail }) {
  const metadata = CardMetaData.read(order.metadata)
  const { zendeskUrl } = metadata
  return (
    <div className="w-full border-utility-line border-t py-8">
      {topUpRows(order, metadata).map(({ label, value, isBold = false }) => (
        <RowItem key={label} label={label} value={value} isBold={isBold} />
      ))}
      {zendeskUrl && (
        <div className="flex justify-between px-16 py-8 text-14 text-utility-ink">
          Hướng dẫn sử dụng
          <button
            type="button"
            className="-my-8 py-8 text-info"
            onClick={() => void handleRuleActionButton(zendeskUrl)}
          >
            Chi tiết
          </button>
        </div>
      )}
    </div>
  )
}

/**
 * The label is also the React key, so no two rows of one order may share it. 'Dung lượng' is
 * written twice below, but under categories that exclude each other.
 */
interface Row {
  label: string
  value: string
  isBold?: boolean
}

export function topUpRows(order: OrderHistoryDetail, metadata: CardMetaData): readonly Row[] {
  const { category, provider = '', productGroup, productDescription = '' } = order
  const { phoneNumber = '', price = 0, quantities, giftCode, giftCodeExpiredDate } = metadata
  const isData = category === 'topup-data'
  // Rows appear in this order, and a condition that fails leaves a falsy entry for the filter to
  // drop. A quantity is compared with undefined, so 0 would still show as 'x 0', while an empty
  // gift code is dropped. The phone, price and provider rows stay even without a value.
  return [
    { label: phoneLabels.get(category) ?? 'Số điện thoại', value: phoneNumber },
    { label: 'Mệnh giá', value: formatCurrencyD(price) },
    category === 'data-card' && { label: 'Dung lượng', value: productDescription },
    isData && { label: 'Dung lượng', value: productGroup?.capacity ?? '' },
    { label: category === 'game-card' ? 'Nhà phát hành' : 'Nhà mạng', value: provider },
    isData && { label: 'Hạn sử dụng', value: productGroup?.package ?? '' },
    quantities !== undefined && { label: 'Số lượng', value: `x ${quantities}` },
    giftCode && { label: 'Mã gói tặng kèm', value: giftCode, isBold: true },
    giftCodeExpiredDate && { label: 'Hạn sử dụng gói tặng kèm', value: giftCodeExpiredDate },
  ].filter((row) => !!row)
}

/**
 * Keys may be undefined so that an order without a category can be looked up as it is; it then
 * gets the general label.
 */
const phoneLabels = new Map<string | undefined, string>([
  ['topup', 'Thuê bao được nạp tiền'],
  ['topup-data', 'Thuê bao được nạp'],
])
