/*
 * Turns an order into titled sections of formatted rows. A changed ticket is split into the fee
 * and the difference in price, or told as luggage alone; a new order gets a row for each type of
 * passenger, then insurance and luggage. Prices come from the order until the service has sent new
 * ones. Both ways end in `sections`, which leaves out a section without rows.
 */
import { DataError } from '@/common/payment/transaction'
import { formatCurrencyD } from '@/platform/format/money'
import type { BillingInfo } from '../../base/orders/billing-info'
import { amountsOf } from '../flight-amounts'
import { addsLuggage, type FlightOrder, passengersOf } from '../flight-order'

type Row = readonly [name: string, amount: number]

/** What an order costs, row by row; by the new prices once the service has told them. */
export function billingLines(order: FlightOrder, newPrices?: DataError): readonly BillingInfo[] {
  const { adults = [], children = [], babies = [], insurance, change } = order
  const amounts = amountsOf(order)
  const { adultFare, childFare, infantFare, luggage, insurancePerPassenger } = amounts
  if (change) {
    const { modificationFee } = amounts
    // The fee is part of this sum, so it is taken off again for the difference. With a total of
    // 3.000.000, a markup of 90.000, a voucher of 50.000 and a fee of 360.000, the goods are
    // 2.960.000 and the difference 2.600.000.
    const goods = goodsIn(newPrices) ?? modificationFee + amounts.difference + luggage
    if (addsLuggage(order)) return sections([], [['Hành lý', goods]])
    return sections(
      [
        ['Phí đổi hành trình', modificationFee],
        ['Phí chênh lệch', goods - modificationFee],
      ],
      [['Hành lý', 0]],
    )
  }
  // With new prices the numbers of passengers come from the service too; a type it doesn't mention
  // counts 0 and gets no row.
  const fares: readonly (readonly [name: string, count: number, fare: number])[] = newPrices
    ? [
        ['Người lớn', newPrices.adultNumber ?? 0, newPrices.adultPrice ?? 0],
        ['Trẻ em', newPrices.childNumber ?? 0, newPrices.childPrice ?? 0],
        ['Em bé', newPrices.infantNumber ?? 0, newPrices.infantPrice ?? 0],
      ]
    : [
        ['Người lớn', adults.length, adultFare],
        ['Trẻ em', children.length, childFare],
        ['Em bé', babies.length, infantFare],
      ]
  return sections(
    fares.filter(([, count]) => count > 0).map((fare) => each(...fare)),
    [
      ...(insurance ? [each('Bảo hiểm', passengersOf(order).length, insurancePerPassenger)] : []),
      ...(luggage > 0 ? [['Hành lý', luggage] as const] : []),
    ],
  )
}

/** What new prices are without the fees and before the discount, which have rows of their own. */
function goodsIn({ totalAmount, totalMarkup = 0, voucherValue = 0 }: DataError = DataError.make()) {
  // Undefined, unlike 0, sends the caller back to the order's own amounts.
  return totalAmount === undefined ? undefined : totalAmount - totalMarkup + voucherValue
}

/** "Người lớn (2x1.500.000đ)" */
const each = (name: string, count: number, price: number): Row => [
  `${name} (${count > 1 ? `${count}x` : ''}${formatCurrencyD(price)})`,
  count * price,
]

/**
 * Rows become a map by name, so the names within a section must differ: of two equal ones only the
 * last would stay.
 */
const sections = (tickets: readonly Row[], extras: readonly Row[]): readonly BillingInfo[] =>
  (
    [
      ['Giá vé (Bao gồm thuế phí)', tickets],
      ['Phí bảo hiểm - Hành lý', extras],
    ] as const
  )
    .filter(([, rows]) => rows.length > 0)
    .map(([title, rows]) => ({
      type: 'HasTitle',
      title,
      details: new Map(rows.map(([name, amount]) => [name, formatCurrencyD(amount)])),
    }))
