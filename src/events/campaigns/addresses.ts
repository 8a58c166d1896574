import { type EventAddresses, pageAt } from '../base/event-addresses'

export default {
  'deal-soc': ({ path: [group = ''], query }) =>
    pageAt('campaigns', {
      group: query.get('campaign_group_key') ?? group,
      campaign: query.get('campaign_id') ?? '',
    }),
} satisfies EventAddresses
