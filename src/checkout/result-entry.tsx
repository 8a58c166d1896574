import { parseAddress } from '@/platform/navigation/address'
import { PageView } from './base/checkout-pages'

/** What became of an order, as the app opens it with a link that names one. */
export default function PaymentResult({ deepLink }: { deepLink: string }) {
  const orderNumber = parseAddress(deepLink)?.searchParams.get('order') ?? ''
  return <PageView page="orderResult" args={{ orderNumber }} />
}
