/*
 * Sends the view of an event's page, a search and a product listing to Firebase and Tolmi. The
 * search and the listing each have a base of shared parameters, which Tolmi's copy extends.
 */
import { selectedRegionId, stationCode } from '../core/chosen-station'
import { event } from './event'
import { orNull, text, whenSet } from './parameters'
import { toFirebase, toFirebaseAndTolmi, toTolmi, trackId } from './sinks'

/* The pages on which buyers look for products. */

/** The landing page of an event. */
export const trackEventPage = event('og_event', toFirebaseAndTolmi({ user_type: whenSet, page_id: text }))

const search = { search_term: text, block_id: '', region: selectedRegionId }
export const trackSearch = event(
  'og_search',
  toFirebase(search),
  toTolmi({ ...search, station_code: stationCode, algo: whenSet }),
)

const listing = {
  source_page_id: text,
  icon_id: text,
  icon_name: text,
  station_code: stationCode,
  platform: 'android',
}
/**
 * `orNull` makes a missing `algo` go out as null; in a search, `whenSet` leaves it out.
 */
export const trackListing = event(
  'og_listing',
  toFirebase(listing),
  toTolmi({ ...listing, track_id: trackId, algo: orNull }),
)
