/*
 * Turns a position into the address text of the place that `placeNear` finds for it.
 */
import type { HostAnswers } from '@/platform/host/contract'
import { addressOf, placeNear } from '../answers/address/places'

export default {
  '/channel/shop-tavix': {
    getCurrentAddress: ([{ lat, long }]) => ({ current_address: addressOf(placeNear(lat, long)) }),
  },
} satisfies HostAnswers
