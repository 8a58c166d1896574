import { event } from './event'
import { whenSet } from './parameters'
import { toFirebaseAndTolmi } from './sinks'

/** Whether the buyer chose the region, or a link did so unseen. */
type SelectRegionViewType = 'visible' | 'invisible'

const type = (viewType: SelectRegionViewType = 'visible') => viewType
export const trackRegionView = event('og_region_view', toFirebaseAndTolmi({ type }))
export const trackRegionClick = event(
  'og_region_click',
  toFirebaseAndTolmi({ type, region: whenSet, station_code: whenSet }),
)
