import type { ProductFee } from '@/common/payment/fees'
import { ofBuyer } from '@/common/session/buyer'
import { Cubit } from '@/platform/state/cubit'
import type { SeatedCinemaOrder } from './cinema-order'

export interface PaidShowing {
  orderId: string | undefined
  order: SeatedCinemaOrder
  fee: ProductFee | undefined
}

/** The order that was made last: its answer doesn't tell all of it. */
export const lastPaidCinema = ofBuyer(new Cubit<PaidShowing | undefined>(undefined))
