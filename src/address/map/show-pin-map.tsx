import { lazy } from 'react'
import { rootNavigator } from '@/platform/navigation/navigator'
import type { PinMapPageProps, PinnedPlace } from './pin-map-page'

const PinMapPage = lazy(() => import('./pin-map-page'))

/** Lets the buyer point at a place on the map; nothing when they turn back. */
export const showPinMap = (props: PinMapPageProps = {}) =>
  rootNavigator.push<PinnedPlace>(<PinMapPage {...props} />, {
    name: 'PinMapPage',
    // A finger at the edge moves the map, not the page.
    transition: 'material',
  })
