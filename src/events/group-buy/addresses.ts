/*
 * Sends a path that ends in "chi-tiet" to a single group, and other paths to the groups of a
 * promotion.
 */
import { type EventAddresses, pageAt } from '../base/event-addresses'

export default {
  'nhom-mua': ({ path, query }) =>
    path.at(-1) === 'chi-tiet'
      ? pageAt('buyingGroup', { groupId: query.get('group_id') ?? '' })
      : pageAt('buyingGroups', { promotionId: query.get('promotion_id') ?? '' }),
} satisfies EventAddresses
