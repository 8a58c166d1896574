import { session } from '@/common/session/session'
import { parseAddress } from '@/platform/navigation/address'
import { openFirst } from './base/checkout-pages'
import { isBeingPaid } from './base/open-payments'

/** What became of an order, as the app opens it with a link that names one. */
export function openResult({ deepLink }: { deepLink: string }) {
  // The goods of an earlier checkout are none of this order's.
  session.checkout.update(undefined)
  const orderNumber = parseAddress(deepLink)?.searchParams.get('order') ?? ''
  // It was being paid again when the phone ended the module.
  return openFirst(
    isBeingPaid(orderNumber)
      ? { page: 'latePayment', args: { orderNumber, isBeingPaid: true } }
      : { page: 'orderResult', args: { orderNumber } },
  )
}
