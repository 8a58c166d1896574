import { parseAddress } from '@/platform/navigation/address'
import { openFirst } from './base/checkout-pages'

/** What became of an order, as the app opens it with a link that names one. */
export function openResult({ deepLink }: { deepLink: string }) {
  const orderNumber = parseAddress(deepLink)?.searchParams.get('order') ?? ''
  return openFirst({ page: 'orderResult', args: { orderNumber } })
}
