import { lazy } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { SearchAddressEntity } from './search-address-entity'

const SearchAddressPage = lazy(() => import('./search-address-page'))

/** Lets the buyer find a place by typing; nothing when they turn back. */
export const showSearchAddress = (keyword = '') =>
  rootNavigator.push<SearchAddressEntity>(<SearchAddressPage keyword={keyword} />, {
    name: 'SearchAddressPage',
  })
