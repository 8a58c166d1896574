import type { ProductFee } from '@/common/payment/fees'
import { ofBuyer } from '@/common/session/buyer'
import { Cubit } from '@/platform/state/cubit'
import type { BusOrder } from './bus-order'

interface PaidBooking {
  orderId: string | undefined
  order: BusOrder
  fee: ProductFee | undefined
}

/** The order that was made last, for the events that tell of its end. */
export const lastPaidBus = ofBuyer(new Cubit<PaidBooking | undefined>(undefined))
