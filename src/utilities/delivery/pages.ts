import type { PageEntries } from '../base/utility-pages'
import type { AddressFormProps, AddressFormResult } from './address/address-form-page'
import type { DeliveryAddress } from './delivery-records'
import type { Sort } from './sort'

declare module '../base/utility-pages' {
  interface Pages {
    /** Lets the buyer choose one of the addresses that the service keeps. */
    deliveryAddresses: { arguments: { sort: Sort; chosen?: number }; result: DeliveryAddress }
    /** The form of a new address, or of a given one. */
    deliveryAddressForm: { arguments: AddressFormProps; result: AddressFormResult }
  }
}

export default {
  deliveryAddresses: { load: () => import('./address/address-list-page') },
  deliveryAddressForm: { load: () => import('./address/address-form-page') },
} satisfies PageEntries
