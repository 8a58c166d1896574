import type { ProductFee } from '@/common/payment/fees'
import type { DataError } from '@/common/payment/transaction'
import { showTopupActionSheet } from '@/common/ui/popup/action-sheets'
import { showWebViewScreen } from '@/common/web-view/web-view-screen'
import { formatCurrencyD } from '@/platform/format/money'
import { setting } from '@/platform/settings/setting'
import type { Checkout } from '../../frame/checkout'
import { showValueOrFreeText } from '../../orders/goods-texts'
import { BaseTopupBottomSheet } from '../../pickers/base-topup-bottom-sheet'

type FeeRows = ReadonlyMap<string, string>

/** What a fee consists of; nothing when there is no more to tell than the fee itself. */
export function feeRowsOf(
  quote: ProductFee,
  { fees }: Pick<Checkout, 'fees'>,
  newPrices?: DataError,
): FeeRows | undefined {
  if (fees) {
    const rows = fees(quote, newPrices)
    if (rows.size <= 1) return undefined
    return new Map([...rows].map(([name, value]) => [name, showValueOrFreeText(value, quote.spFeeTxt)]))
  }
  return (
    quote.detailFee &&
    new Map(
      quote.detailFee.fee?.map(({ name = '', value = 0, spFeeTxt }) => [
        name,
        showValueOrFreeText(formatCurrencyD(value), spFeeTxt),
      ]),
    )
  )
}

export const showFeeSheet = (rows: FeeRows, quote: ProductFee): Promise<unknown> =>
  showTopupActionSheet(<FeeSheet rows={rows} note={quote.detailFee?.infoMessage} />)

const FeeSheet = ({ rows, note }: { rows: FeeRows; note: string | undefined }) => (
  <BaseTopupBottomSheet title="Chi tiết phí dịch vụ" titleFontSize={16}>
    <div className="p-16 text-14 text-utility-ink">
      <dl>
        {[...rows].map(([name, value]) => (
          <div key={name} className="mb-12 flex justify-between gap-16 border-line border-b pb-12">
            <dt>{name}</dt>
            <dd className="text-right">{value}</dd>
          </div>
        ))}
      </dl>
      {note && <p className="mb-12 text-utility-muted">{note}</p>}
      <p className="text-utility-muted">
        Từ ngày 21/07/2020, Zorvo sẽ bắt đầu thu phí dịch vụ khi khách hàng thanh toán các dịch vụ Tiện Ích
        Zorvo.
      </p>
      <button
        type="button"
        className="py-8 text-info"
        onClick={() => void showWebViewScreen({ url: feeSchedule })}
      >
        Xem chi tiết
      </button>
    </div>
  </BaseTopupBottomSheet>
)

const feeSchedule = setting('feeSchedule', 'https://help.tirsel.example/phi-dich-vu')
