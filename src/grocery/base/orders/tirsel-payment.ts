import { payInTirsel } from '@/common/payment/open-tirsel'
import { endOfPayment, TirselResult } from '@/common/payment/tirsel-result'
import { session } from '@/common/session/session'
import type { JsonObject } from '@/platform/json/json-object'
import { readText } from '@/platform/json/readers'
import type { ReportedPayment } from './fetch-checkout-result'
import type { SavedOrder } from './saved-order'

/**
 * What the e-wallet needs to take the payment of an order, for `payByTirsel`. The order's result is asked for with the
 * same map.
 */
export const tirselPaymentData = (order: SavedOrder) => ({
  device_id: session.device.state?.deviceId ?? '',
  merchant_token: order.tirselToken,
  TransactionId: order.paymentId,
  TransactionData: order.paymentData,
  FormData: order.paymentUrl,
  deep_link: order.deepLink,
})

/** Lets the e-wallet take a payment. An app that has no wallet to open has taken nothing. */
export async function payByTirsel(params: JsonObject): Promise<ReportedPayment> {
  const answer = await payInTirsel(params)
  if (answer.ok) return endOfTirsel(answer.value)
  return {
    ...endOfTirsel(TirselResult.read(undefined)),
    isUndecided: answer.failure.kind !== 'notImplemented',
  }
}

/** How a payment in the e-wallet ended. */
export function endOfTirsel(callback: TirselResult): ReportedPayment {
  const message = readText(callback.errorMessage)
  const end = endOfPayment(callback)
  // A wallet that couldn't be opened tells nothing.
  const failure = callback.code === 0 && message === '' ? undefined : callback.code
  return { code: end === 'paid' ? 200 : failure, message, isUndecided: end === 'undecided' }
}
