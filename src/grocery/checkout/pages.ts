import type { PageEntries } from '@/grocery/base/grocery-pages'
import type { ReceiverEntity } from '@/grocery/base/orders/receivers-api'
import { PickReceivingDateArguments, type ReceivingDates } from './dates/pick-receiving-date-arguments'
import type { DeliveryMethodArguments } from './delivery/delivery-method-page'
import { CheckoutArguments, type CheckoutResult } from './page/checkout-arguments'
import type { ReceivedInfoArguments, ReceivedInfoResult } from './receiver/received-info-page'
import type { SelectReceiverArguments } from './receiver/select-receiver-page'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    ogCheckout: { arguments: CheckoutArguments; result: CheckoutResult }
    /** The same for a saving package. */
    ogPackageCheckout: { arguments: CheckoutArguments; result: CheckoutResult }
    ogPickReceivingDate: { arguments: PickReceivingDateArguments; result: ReceivingDates }
    DeliveryMethodPage: { arguments: DeliveryMethodArguments; result: undefined }
    /** Nothing when only the receiver was changed. */
    ReceivedInfoPage: { arguments: ReceivedInfoArguments; result: ReceivedInfoResult }
    SelectReceiverPage: { arguments: SelectReceiverArguments; result: ReceiverEntity }
  }
}

function askFirst(args: CheckoutArguments): Pick<CheckoutArguments, 'answer' | 'sent'> {
  let onSent = () => {}
  const sent = new Promise<void>((resolve) => {
    onSent = resolve
  })
  const answer = import('./page/first-request').then(
    ({ fetchFirst }) => fetchFirst(args, onSent),
    () => undefined,
  )
  return { answer, sent }
}

export default {
  ogCheckout: {
    read: CheckoutArguments.read,
    prepare: (args) => (args.isRepurchase ? {} : askFirst(args)),
    load: () => import('./page/checkout-page'),
  },
  ogPackageCheckout: { read: CheckoutArguments.read, load: () => import('./page/package-checkout-page') },
  ogPickReceivingDate: {
    read: PickReceivingDateArguments.read,
    load: () => import('./dates/pick-receiving-date-page'),
  },
  DeliveryMethodPage: { load: () => import('./delivery/delivery-method-page'), route: { kind: 'sheet' } },
  ReceivedInfoPage: { load: () => import('./receiver/received-info-page') },
  SelectReceiverPage: { load: () => import('./receiver/select-receiver-page') },
} satisfies PageEntries
