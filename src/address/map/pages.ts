import type { PageEntries } from '@/address/base/address-pages'
import type { PinMapPageProps, PinnedPlace } from './pin-map-page'
import type { FoundAddress } from './search/found-address'

declare module '@/address/base/address-pages' {
  interface Pages {
    /** Lets the buyer point at a place. */
    PinMapPage: { arguments: PinMapPageProps; result: PinnedPlace }
    /** Lets the buyer find a place by typing. */
    SearchAddressPage: { arguments: { keyword?: string }; result: FoundAddress }
  }
}

export default {
  // A finger at the edge moves the map, not the page.
  PinMapPage: { load: () => import('./pin-map-page'), route: { transition: 'material' } },
  SearchAddressPage: { load: () => import('./search/search-address-page') },
} satisfies PageEntries
