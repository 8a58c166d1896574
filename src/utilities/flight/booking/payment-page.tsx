import { useState } from 'react'
import { buyerChanged } from '@/common/session/buyer'
import { useClose } from '@/platform/navigation/use-route'
import { useSignal } from '@/platform/state/use-bloc'
import { PageView } from '../../base/utility-pages'
import type { FlightOrder } from '../flight-order'
import { flightCheckout } from './flight-checkout'

/** The buyer confirms and pays a booking, or what is bought for a ticket. */
export default function PaymentPage({ order }: { order: FlightOrder }) {
  const [checkout] = useState(() => flightCheckout(order))
  // Another buyer has nothing to do with these passengers.
  const close = useClose()
  useSignal(buyerChanged, () => close())
  return <PageView page="confirmPayment" args={{ checkout }} />
}
