import type { Detail } from '../../base/kit/receipt'
import { money } from '../entry'
import { feeOf } from '../transactions'
import type { Flight, Order } from './order'

/** What was bought, as it differs from one service to the other. */
export function orderRows(order: Order): readonly Detail[] {
  const { category = '', providerName, phoneNumber, quantities, promoRate, bill, cards, flight } = order
  const price = { label: 'Mệnh giá', value: amountOf(order.pricePerItem) }
  const promotion = { label: 'Khuyến mại', value: percent(promoRate) }
  const provider = { label: 'Nhà cung cấp', value: providerName }
  if (flight) return flightRows(flight)
  if (bill)
    return [
      { label: 'Dịch vụ', value: order.categoryName },
      provider,
      { label: category === 'water-bill' ? 'Số danh bộ' : 'Mã khách hàng', value: bill.customerCode },
      { label: 'Phí dịch vụ', value: feeOf(bill.serviceFee) },
    ]
  if (cards) return [provider, price, { label: 'Số lượng', value: quantities }, promotion]
  if (order.charity !== undefined)
    return [
      { label: 'Tổ chức từ thiện', value: order.charity },
      { label: 'Số tiền quyên góp', value: amountOf(order.priceAfterPromo) },
    ]
  if (category === 'topup')
    return [provider, { label: 'Số điện thoại', value: phoneNumber }, price, promotion]
  return [{ label: 'Dịch vụ', value: order.categoryName }, provider]
}

function flightRows({ fares = {}, legs }: Flight): readonly Detail[] {
  const { adults = 0, adultFare = 0, children = 0, childFare = 0 } = fares
  return [
    { label: 'Hãng bay', value: legs?.out?.flight?.airlineName },
    { label: 'Mã đặt vé', value: fares.bookingCode },
    travellers('Người lớn', adults, adultFare),
    travellers('Trẻ em', children, childFare),
    { label: 'Hành lý', value: amountOf(fares.luggage) },
    { label: 'Khuyến mại', value: percent(fares.promoRate) },
    { label: 'Phí dịch vụ', value: amountOf(fares.serviceFee) },
  ]
}

const travellers = (label: string, count: number, fare: number): Detail => ({
  label: `${label} (${count} x ${money(fare)})`,
  value: count > 0 ? money(count * fare) : '',
})

const amountOf = (amount: number | undefined): string => (amount === undefined ? '' : money(amount))
const percent = (rate: number | undefined): string => (rate === undefined ? '' : `${Math.trunc(rate)}%`)
