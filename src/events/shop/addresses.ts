/*
 * Turns a shop link into a call of its page; a blank key leads to the missing page, and absent
 * query values become empty texts.
 */
import { type EventAddresses, pageAt } from '../base/event-addresses'
import { tabTypeIn } from './base/shop-menu'

export default {
  shop({ path, query }) {
    const [key = ''] = path
    if (key.trim() === '') return pageAt('missingShop', {})
    return pageAt('shopHome', {
      visit: {
        key,
        isMerchantId: query.get('source') === 'merchant_id',
        tabType: tabTypeIn(path),
        ref: query.get('ref') ?? '',
        trackId: query.get('trackid') ?? '',
      },
    })
  },
} satisfies EventAddresses
