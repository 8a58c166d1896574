import type { PageEntries } from '@/checkout/base/checkout-pages'

export default {
  orderResult: { load: () => import('./order-result-page') },
} satisfies PageEntries
