import { type Hold, HoldClock } from '../../base/frame/hold-clock'
import { addsLuggage, type FlightOrder } from '../flight-order'

export const holdTime = 15 * 60_000

/** Until when the fares of an order are held, and what the buyer reads and can do then. */
export function holdOf(order: FlightOrder): Hold {
  const { heldSince = Date.now(), change, category } = order
  const until = heldSince + holdTime
  const endMessage = addsLuggage(order)
    ? 'Phiên mua hành lý này đã hết hạn. Bạn vui lòng mua hành lý trong vòng 15 phút.'
    : 'Phiên đặt vé này đã hết hạn. Bạn vui lòng đặt vé trong vòng 15 phút.'
  if (change) return { until, endMessage, label: 'Đã hiểu', to: change.page }
  const path = category.id === 'air-ticket-intl' ? 've-may-bay-quoc-te' : 've-may-bay'
  return { until, endMessage, label: 'Đặt vé lại', to: `tien-ich/${path}` }
}

/** The time that is left to book, for the app bar of each page on the way. */
export const BookingClock = ({ order }: { order: FlightOrder }) => <HoldClock hold={holdOf(order)} />
