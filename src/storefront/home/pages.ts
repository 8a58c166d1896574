import type { PageEntries } from '../base/storefront-pages'
import type { HomePageProps } from './home-page'
import type { ChooseAddressProps } from './place/choose-address-page'

declare module '@/storefront/base/storefront-pages' {
  interface Pages {
    /** Finds the buyer, and gives way to the home or to `locationFailed`. */
    detectLocation: { arguments: { category: string }; result: undefined }
    locationFailed: { arguments: { category: string }; result: undefined }
    /** Lets the buyer say where the goods go, and closes with that address or gives way to the home. */
    chooseAddress: { arguments: ChooseAddressProps; result: string }
    home: { arguments: HomePageProps; result: undefined }
  }
}

export default {
  detectLocation: { load: () => import('./place/detect-location-page') },
  locationFailed: { load: () => import('./place/location-failed-page') },
  chooseAddress: { load: () => import('./place/choose-address-page') },
  home: { load: () => import('./home-page') },
} satisfies PageEntries
