/*
 * Defines the three Firebase events of the partner pages, all with a `source_page_id`. Only the
 * invitation event has a `code`, declared `whenSet` because copying passes one and sharing does
 * not.
 */
import { event } from '@/grocery/base/tracking/event'
import { text, whenSet } from '@/grocery/base/tracking/parameters'
import { toFirebase } from '@/grocery/base/tracking/sinks'

export const trackPartnerInvitation = event(
  'og_partner_invitefriend',
  toFirebase({ action: text, source_page_id: text, code: whenSet }),
)

export const trackPartnerRewards = event(
  'og_partner_referral_reward',
  toFirebase({ action: text, source_page_id: text }),
)

export const trackPartnerReward = event('og_partner_reward_detail', toFirebase({ source_page_id: text }))
