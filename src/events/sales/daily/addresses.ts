/*
 * Leads the daily sale's path to its page, passing the `url` on.
 */
import { type EventAddresses, pageAt } from '../../base/event-addresses'

export default {
  'su-kien/deal-soc-moi-ngay': ({ url }) => pageAt('dailySale', { url }),
} satisfies EventAddresses
