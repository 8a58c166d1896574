import { useState } from 'react'
import { PageView } from '../../base/utility-pages'
import type { FlightOrder } from '../flight-order'
import { flightCheckout } from './flight-checkout'

/** The buyer confirms and pays a booking, or what is bought for a ticket. */
export default function PaymentPage({ order }: { order: FlightOrder }) {
  const [checkout] = useState(() => flightCheckout(order))
  return <PageView page="confirmPayment" args={{ checkout }} />
}
