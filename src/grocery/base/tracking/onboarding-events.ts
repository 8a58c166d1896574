import { event } from './event'
import { text, whenSet } from './parameters'
import { toFirebase, toFirebaseAndTolmi } from './sinks'

const title = toFirebase({ title: text })
export const trackOnboardingFirstView = event('og_onboarding_first_view', title)
export const trackOnboardingSecondView = event('og_onboarding_second_view', title)
export const trackOnboardingThirdView = event('og_onboarding_third_view', title)

/** Whether the buyer chose the region, or a link did so unseen. */
export type SelectRegionViewType = 'visible' | 'invisible'

const type = (viewType: SelectRegionViewType = 'visible') => viewType
export const trackRegionView = event('og_region_view', toFirebaseAndTolmi({ type }))
export const trackRegionClick = event(
  'og_region_click',
  toFirebaseAndTolmi({ type, region: whenSet, station_code: whenSet }),
)
export const trackNoServiceView = event('og_no_service_view', toFirebase({}))

/** Our own question for the location, and the system's after it. */
export const trackLocationRequestPopupView = event('og_location_request_popup_view', toFirebase({}))
export const trackLocationRequestPopupAccept = event('og_location_request_popup_accept', toFirebase({}))
export const trackLocationRequestPopupReject = event('og_location_request_popup_reject', toFirebase({}))
export const trackOSLocationRequestPopupView = event('os_location_request_popup_view', toFirebase({}))
