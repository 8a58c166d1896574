import { parseAddress } from '@/platform/navigation/address'
import { paymentLeftOpen } from './base/awaited-order'
import { openFirst } from './base/checkout-pages'

/** What became of an order, as the app opens it with a link that names one. */
export function openResult({ deepLink }: { deepLink: string }) {
  const orderNumber = parseAddress(deepLink)?.searchParams.get('order') ?? ''
  // It was being paid again when the phone ended the module.
  const left = paymentLeftOpen(orderNumber)
  return openFirst(
    left ? { page: 'latePayment', args: left } : { page: 'orderResult', args: { orderNumber } },
  )
}
