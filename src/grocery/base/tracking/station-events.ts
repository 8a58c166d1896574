import { event } from './event'
import { orEmpty, text } from './parameters'
import { toFirebase } from './sinks'

/* Pickup stations: their own page, the pin on the map, the search for an address. */

export const trackStationDetailView = event(
  'zorvo_station_detail_view',
  toFirebase({ source: orEmpty, station_code: orEmpty }),
)
export const trackStationDetailClick = event(
  'zorvo_station_detail_click',
  toFirebase({ action: text, station_code: orEmpty }),
)
/** The phone has no map to show the way. */
export const trackStationDetailNoMapPopup = event('station_detail_no_map_popup', toFirebase({}))

export const trackStationMapPinView = event('zorvo_station_map_pin_view', toFirebase({ source: text }))
export const trackStationMapPinClick = event('zorvo_station_map_pin_click', toFirebase({ button: text }))

export const trackStationAddressInputButton = event(
  'zorvo_station_address_input_button',
  toFirebase({ button_name: 'map' }),
)
