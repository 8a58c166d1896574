/*
 * Turns the metadata of a bill order into label and value pairs and draws one row for each.
 * `billFacts` is separate from the component, so the rows can be had without rendering.
 */
import type { JsonObject } from '@/platform/json/json-object'
import { RowItem } from '../../base/orders/order-history-items'
import { billPeriods, customerLabel, type Rows, readBill } from './bill-metadata'

/** Whose bills were paid, and for which time. */
export const BillFacts = ({ metadata }: { metadata: JsonObject }) => (
  <div className="w-full border-utility-line border-t py-8">
    {billFacts(metadata).map(([label, value], place) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: several bills may share a label
      <RowItem key={place} label={label} value={value} />
    ))}
  </div>
)

export function billFacts(metadata: JsonObject): Rows {
  const bill = readBill(metadata)
  const known: Rows = [
    ['Số điện thoại', bill.buyerPhoneNumber ?? ''],
    ['Nhà cung cấp', bill.providerName ?? ''],
    ['Khách hàng', bill.customerName ?? ''],
    [customerLabel(bill), bill.customerCode ?? ''],
    ['Địa chỉ', bill.address ?? ''],
  ]
  // Only the customer's facts are dropped when empty; the supplier row stays. The package of the
  // first bill labels all periods, so two bills sold as "X" give two rows named "X", while without
  // a package month "5" gives "Kỳ hóa đơn 5".
  return [
    ...known.filter(([, value]) => value !== ''),
    ...billPeriods(bill, bill.billRefs?.[0]?.package),
    ['Dịch vụ liên kết', bill.supplier ?? ''],
  ]
}
