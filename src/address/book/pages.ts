import type { PageEntries } from '@/address/base/address-pages'
import type { AddAddressProps } from './form/add-address'
import type { ListAddressProps, ListAddressResult } from './list-address'

declare module '@/address/base/address-pages' {
  interface Pages {
    /** Lets the buyer choose one of their addresses. */
    ListAddress: { arguments: ListAddressProps; result: ListAddressResult }
    /** The form of a new address, or of a given one; answers with the id under which it was saved. */
    AddAddress: { arguments: AddAddressProps; result: string }
  }
}

export default {
  ListAddress: { load: () => import('./list-address') },
  AddAddress: { load: () => import('./form/add-address') },
} satisfies PageEntries
