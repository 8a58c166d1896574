/*
 * Shows a paid bill as a receipt: a heading, the rows built by `receiptRows`, and a button to the
 * provider's site for the electronic invoice. Both the rows and the link are derived from the
 * order that is passed in, so the page fetches nothing itself. The link passes through
 * `invoiceLink` before it is shown or launched.
 */
import { BackButton } from '@/common/ui/frame/back-button'
import { BannerPage } from '@/common/ui/frame/banner-page'
import { Scroller } from '@/common/ui/scroll/scroller'
import { launchUrl } from '@/platform/device/launch-url'
import { localDateText } from '@/platform/format/date-texts'
import type { OrderHistoryDetail } from '../../base/orders/order-history-detail'
import { BlockItem, RowItem } from '../../base/orders/order-history-items'
import { billPeriods, customerLabel, type Rows, readBill } from './bill-metadata'

/** What was paid for a bill, to be shown or kept as a picture. */
export default function BillReceiptPage({ order }: { order: OrderHistoryDetail }) {
  // An empty text here leaves the button out, while the line about the website stays.
  const link = invoiceLink(readBill(order.metadata).providerLinkHelper)
  return (
    <BannerPage title="In Biên nhận" leading={<BackButton />}>
      <Scroller className="bg-line">
        <BlockItem>
          <p className="font-bold text-22">Zorvo</p>
          <h2 className="mt-12 font-bold text-18">Biên nhận</h2>
        </BlockItem>
        <BlockItem className="py-8">
          {receiptRows(order).map(([label, value], place) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: several bills may share a label
            <RowItem key={place} label={label} value={value} isBold />
          ))}
          <div className="w-full px-16 py-8 text-14">
            <p className="text-utility-muted">Thông tin chi tiết hóa đơn điện tử tại website</p>
            {link && (
              <button
                type="button"
                className="py-8 text-left font-bold text-utility-ink wrap-anywhere"
                onClick={() => void launchUrl(link)}
              >
                {link}
              </button>
            )}
          </div>
        </BlockItem>
      </Scroller>
    </BannerPage>
  )
}

/**
 * The order of this list is the order on the receipt. Periods are named by month here, since no
 * package name is handed to `billPeriods`.
 */
export function receiptRows(order: OrderHistoryDetail): Rows {
  const bill = readBill(order.metadata)
  // Gives one row or an empty list, so spreading it adds nothing for a missing or empty value.
  // Rows written without it stay on the receipt even when their value is empty.
  const ifKnown = (label: string, value: string | undefined): Rows => (value ? [[label, value]] : [])
  return [
    ['Trạng thái đơn hàng', order.status ?? ''],
    ['Mã giao dịch', order.paymentId ? `#${order.paymentId}` : ''],
    ['Ngày giao dịch', localDateText(order.createdAt)],
    ['Nội dung thanh toán', order.categoryName ?? ''],
    ...ifKnown('Nhà cung cấp', bill.providerName),
    ...ifKnown('Tên khách hàng', bill.customerName),
    [customerLabel(bill), bill.customerCode ?? ''],
    ...ifKnown('Địa chỉ', bill.address),
    ...billPeriods(bill),
    ['Tiền nợ cước', order.pricePerItem ?? ''],
    ['Hoàn tiền', withoutSign(order.promoAmount)],
    ['Phí dịch vụ', withoutSign(order.serviceFee)],
    ['Tổng tiền', order.amount ?? ''],
    ['Dịch vụ liên kết', bill.supplier ?? ''],
  ]
}

/** Amounts come as "- 12.000đ". */
const withoutSign = (amount = '') => amount.split(' ')[1] ?? amount

/** Providers write their site with or without "https://". Other kinds of links are none of theirs. */
export function invoiceLink(written = ''): string {
  // Trimmed first, because the patterns below look at the very start of the text.
  const link = written.trim()
  if (link === '') return ''
  // Kept as written, whatever the case of its scheme.
  if (/^https?:\/\//i.test(link)) return link
  return /^[a-z][a-z\d+.-]*:(?!\d)/i.test(link) ? '' : `https://${link}`
}
