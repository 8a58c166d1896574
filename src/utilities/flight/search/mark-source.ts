import { deepLinkBloc } from '@/common/session/deep-link-bloc'
import { parseAddress } from '@/platform/navigation/address'

/** What led to a search. */
export type SourceBlock = 'none' | 'flight_recentlysearch' | 'flight_bestprice'

/**
 * Notes what led to a search in the address by which the buyer came: trackers tell it with all that follows. A search by
 * hand takes back such a mark, and leaves any other.
 */
export function markSource(source: SourceBlock): void {
  const address = parseAddress(deepLinkBloc.state.originUri ?? '')
  if (!address) return
  const before = address.searchParams.get(parameter)
  if (source === 'none' && before !== 'flight_recentlysearch' && before !== 'flight_bestprice') return
  address.searchParams.set(parameter, source)
  deepLinkBloc.init(address.href)
}

const parameter = 'source_block_id'
