import { session } from '@/common/session/session'
import type { TirselCallbackEntity } from '../core/grocery-channel'
import type { SaveOrderEntity } from './save-order-entity'

/**
 * What the e-wallet needs to take the payment of an order, for `openTirsel`. The order's result is asked for with the
 * same map.
 */
export const tirselPaymentData = (order: SaveOrderEntity) => ({
  device_id: session.device.state?.deviceId ?? '',
  merchant_token: order.tirselToken,
  TransactionId: order.paymentId,
  TransactionData: order.paymentData,
  FormData: order.paymentUrl,
  deep_link: order.deepLink,
})

export const isPaidByTirsel = ({ errorCode }: TirselCallbackEntity): boolean => errorCode === 1
