import type { JsonObject } from '@/platform/json/json-object'
import { stationCode } from '../core/chosen-station'
import { event } from './event'
import { given, hostRegionId, text, whenSet } from './parameters'
import { clientTime, toFirebase, toTolmiNow } from './sinks'

const whenGiven = given<string | undefined>
/** The caller's station counts as long as the grocery knows none. */
const stationOr = (code: string) => stationCode() || code
const place = (index: number) => String(index + 1)

export const trackInviteFriend = event(
  'og_invitefriend',
  toFirebase({
    action: text,
    icon_name: text,
    station_code: stationCode,
    source_page_id: text,
    source_block_id: text,
    code: whenGiven,
    cta: whenSet,
  }),
)

export const trackReferralLink = event(
  'og_referral_link',
  toFirebase({
    action: 'click',
    station_code: stationOr,
    source_page_id: text,
    source_block_id: text,
    status: text,
  }),
)

/** `position` counts from 0. */
export const trackReferralSuccess = event(
  'og_referral_success',
  toFirebase({
    action: text,
    station_code: (code = '') => stationOr(code),
    source_page_id: text,
    source_block_id: whenGiven,
    coupon: whenGiven,
    position: (index?: number) => (index === undefined ? undefined : place(index)),
  }),
)

const failed = event('og_referral_failed', toFirebase({ error_code: text, station_code: stationOr }))
/** Nothing is sent without an error code. */
export function trackReferralFailed(values: { errorCode?: string | undefined; stationCode: string }): void {
  const { errorCode } = values
  if (errorCode) failed({ ...values, errorCode })
}

export const trackReferralManual = event(
  'og_referral_manual',
  toFirebase({
    action: text,
    station_code: stationCode,
    status: whenGiven,
    error_code: whenGiven,
    success_code: whenGiven,
  }),
)

/** A banner of the referral pages, under the event name that the page gives. `position` counts from 0. */
export const trackBanner = (name: string, values: { pageId: string; position: number }): void =>
  event(name, toFirebase({ page_id: text, position: place }))(values)

/** How far the buyer is in the referral game; `tracking` is what the server wants told besides. */
export function trackGameProgress(
  progressType: string,
  tracking: JsonObject,
  { sourceBlockId = '', sourcePageId = '' } = {},
): void {
  const progress = {
    ...tracking,
    ...(progressType && { progress_type: progressType }),
    region: hostRegionId,
    source_block_id: sourceBlockId,
    source_page_id: sourcePageId,
  }
  event('og_game_progression', toTolmiNow(progress), toFirebase({ ...progress, client_time: clientTime }))()
}
