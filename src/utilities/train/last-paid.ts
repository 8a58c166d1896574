import type { ProductFee } from '@/common/payment/fees'
import { ofBuyer } from '@/common/session/buyer'
import { Cubit } from '@/platform/state/cubit'
import type { FilledTrainOrder } from './train-order'

export interface PaidTrip {
  orderId: string | undefined
  order: FilledTrainOrder
  fee: ProductFee | undefined
}

/** The order that was made last, for the events that tell of its end. */
export const lastPaidTrain = ofBuyer(new Cubit<PaidTrip | undefined>(undefined))
