/*
 * Leads "su-kien/" plus a key to that event's page, handing on the address and any layout in the
 * data.
 */
import { type EventAddresses, pageAt } from '../base/event-addresses'

export default {
  'su-kien': ({ path: [key], url, data }) => {
    // The bare address belongs to the list of events.
    if (key === undefined) return undefined
    return /^[\w-]+$/.test(key)
      ? pageAt('eventPage', { eventKey: key, url, layout: data.dc2_data })
      : undefined
  },
} satisfies EventAddresses
