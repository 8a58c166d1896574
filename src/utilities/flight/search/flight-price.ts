import { formatCurrencyD } from '@/platform/format/money'
import type { Flight } from '../flight'
import type { FlightOrder } from '../flight-order'

/** What a flight costs more than the one that it takes the place of; below 0 where it costs less. */
export const differenceOf = ({ totalAmount = 0, modificationFee = 0, totalMarkup = 0 }: Flight) =>
  totalAmount - modificationFee - totalMarkup

/** What the buyer reads of a flight's price: the whole for all passengers, or what is to be paid on top. */
export function priceText(flight: Flight, { change }: FlightOrder, hasFees: boolean): string {
  if (change) {
    const difference = differenceOf(flight)
    return difference > 0 ? `+ ${formatCurrencyD(difference)}` : '0đ'
  }
  const { totalAmount, totalFare = totalAmount } = flight.priceDetail ?? {}
  return formatCurrencyD(hasFees ? totalAmount : totalFare) || '...'
}
