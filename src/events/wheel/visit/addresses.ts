/*
 * Leads two paths to the same entry page, one for each wheel, and hands on the query as a plain
 * object.
 */
import { type EventAddresses, pageAt } from '../../base/event-addresses'

export default {
  'su-kien/vong-quay': ({ query }) => pageAt('wheelEntry', { kind: 'sale', link: Object.fromEntries(query) }),
  'su-kien/vong-quay-so-do': ({ query }) =>
    pageAt('wheelEntry', { kind: 'missions', link: Object.fromEntries(query) }),
} satisfies EventAddresses
