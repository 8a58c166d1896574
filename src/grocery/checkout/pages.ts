import type { PageEntries } from '@/grocery/core/page-types'
import { PickReceivingDateArguments, type ReceivingDates } from './dates/pick-receiving-date-arguments'
import { CheckoutArguments, type CheckoutResult } from './page/checkout-arguments'

declare module '@/grocery/core/page-types' {
  interface Pages {
    ogCheckout: { arguments: CheckoutArguments; result: CheckoutResult }
    /** The same for a saving package. */
    ogPackageCheckout: { arguments: CheckoutArguments; result: CheckoutResult }
    ogPickReceivingDate: { arguments: PickReceivingDateArguments; result: ReceivingDates }
  }
}

export default {
  ogCheckout: { read: CheckoutArguments.read, load: () => import('./page/checkout-page') },
  ogPackageCheckout: { read: CheckoutArguments.read, load: () => import('./page/package-checkout-page') },
  ogPickReceivingDate: {
    read: PickReceivingDateArguments.read,
    load: () => import('./dates/pick-receiving-date-page'),
  },
} satisfies PageEntries
