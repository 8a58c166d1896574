import { awaitedPayment } from '@/common/payment/awaited-payment'
import { text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

const AwaitedOrder = record({ orderId: text(), categoryId: text() })
export type AwaitedOrder = Of<typeof AwaitedOrder>

/** The order whose payment another application is taking. */
export const awaitedOrder = awaitedPayment('utilities/awaited_order', AwaitedOrder)
