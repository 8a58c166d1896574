import { event } from '@/grocery/base/tracking/event'
import { number, orEmpty, text, whenSet } from '@/grocery/base/tracking/parameters'
import { toFirebase, toFirebaseAndTolmi } from '@/grocery/base/tracking/sinks'

/* What buyers do while they look for a station. */

export const trackLocationInit = event('zorvo_station_location_init', toFirebase({ source_page_id: orEmpty }))
export const trackLocationView = event('zorvo_station_location_view', toFirebase({}))
export const trackLocationButton = event('zorvo_station_location_button', toFirebase({ button_name: text }))
export const trackLocationFaq = event('zorvo_station_location_faq', toFirebase({ button_name: text }))

const station = { station_code: orEmpty, distance: number, position: number }
export const trackLocationClick = event(
  'zorvo_station_location_click',
  toFirebase({ ...station, action: text }),
)
export const trackLocationImpression = event('zorvo_station_location_impression', toFirebase(station))

export const trackLocationSearch = event(
  'zorvo_station_location_search',
  toFirebaseAndTolmi({
    search_term: text,
    search_dropdown: whenSet,
    search_type: text,
    position: number,
  }),
)

// The analysts know these by a misspelt name.
const misspelt = toFirebase({ buttton_name: text })
const request = event('zorvo_station_location_request', misspelt)
const listing = event('zorvo_station_location_district_listing', misspelt)
export const trackLocationRequest = (answer: 'accept' | 'reject') => request({ butttonName: answer })
export const trackDistrictListing = (button: 'close' | 'agree') => listing({ butttonName: button })
