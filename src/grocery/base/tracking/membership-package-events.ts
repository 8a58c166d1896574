/*
 * Declares the events of the list of packages, of a single package and of its calendar. Firebase
 * and Tolmi hear them, except for the opening of the calendar, which Firebase alone is told.
 * Counts, prices and times are numbers for the caller and text for the trackers.
 */
import { event } from './event'
import { digits, text } from './parameters'
import { toFirebase, toFirebaseAndTolmi } from './sinks'

/* Packages of deliveries that the buyer pays for in advance. */

export type ActiveStatus = 'purchased' | 'unpurchased'

const deliveries = { package_id: text, receive_num: digits, source_page_id: text }
const offer = { ...deliveries, active_day_num: digits, price: digits, final_price: digits }

export const trackPackageListing = event(
  'og_package_listing',
  toFirebaseAndTolmi({
    tab_name: text,
    package_num: digits,
    active_package_num: digits,
    source_page_id: text,
  }),
)
/**
 * The caller gives a word but a boolean is sent: 'purchased' becomes true, 'unpurchased' false.
 */
export const trackPackageDetail = event(
  'og_package_detail',
  toFirebaseAndTolmi({ ...offer, active_status: (status: ActiveStatus) => status !== 'unpurchased' }),
)
export const trackPackageDetailOpenCalendar = event('og_package_detail_open_calendar', toFirebase(offer))

/** `start` and `end` in seconds since 1970. */
export const trackPackageCalendarView = event(
  'og_package_calendar_view',
  toFirebaseAndTolmi({ ...deliveries, start: digits, end: digits }),
)
