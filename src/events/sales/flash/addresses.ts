/*
 * Leads the flash sale's path to its page, passing the `url` on.
 */
import { type EventAddresses, pageAt } from '../../base/event-addresses'

export default {
  'flash-sale': ({ url }) => pageAt('flashSale', { url }),
} satisfies EventAddresses
