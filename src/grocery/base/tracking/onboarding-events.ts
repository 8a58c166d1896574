/*
 * Declares the events of a buyer's start: three onboarding screens, the page for places without
 * service and the requests for the location. Firebase alone hears them, and only the screens take
 * a value.
 */
import { event } from './event'
import { text } from './parameters'
import { toFirebase } from './sinks'

/**
 * Shared by the three screens, which are told apart by the event's name.
 */
const title = toFirebase({ title: text })
export const trackOnboardingFirstView = event('og_onboarding_first_view', title)
export const trackOnboardingSecondView = event('og_onboarding_second_view', title)
export const trackOnboardingThirdView = event('og_onboarding_third_view', title)

export const trackNoServiceView = event('og_no_service_view', toFirebase({}))

/** Our own question for the location, and the system's after it. */
export const trackLocationRequestPopupView = event('og_location_request_popup_view', toFirebase({}))
export const trackLocationRequestPopupAccept = event('og_location_request_popup_accept', toFirebase({}))
export const trackLocationRequestPopupReject = event('og_location_request_popup_reject', toFirebase({}))
/**
 * This name begins with `os_`, unlike the others here, so a search for `og_` misses it.
 */
export const trackOSLocationRequestPopupView = event('os_location_request_popup_view', toFirebase({}))
