/*
 * Answers the bare "su-kien" address with the events home page; any further path segment gives
 * undefined.
 */
import { type EventAddresses, pageAt } from '../base/event-addresses'

export default {
  'su-kien': ({ path }) => (path.length === 0 ? pageAt('eventsHome', {}) : undefined),
} satisfies EventAddresses
