/*
 * Describes the referral programme's landing page as the server sends it, and holds the loaded
 * config for the whole app. The holder starts out undefined and stays so until a config is put in,
 * so its readers must cope with having none.
 */
import { nested } from '@/grocery/base/goods/product-fields'
import { int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { Cubit } from '@/platform/state/cubit'

const ReferralConfigLandingPage = record({
  bannerUrl: text('banner_url'),
  defaultErrorMessage: text('default_error_message'),
  errorMessages: list(nested(record({ code: int(), message: text() })), 'error_messages'),
})

export const ReferralConfig = record({
  referralLandingPage: nested(ReferralConfigLandingPage, 'referral_landing_page'),
})
export type ReferralConfig = Of<typeof ReferralConfig>

/** The programme's own texts and picture, once they have been loaded. */
export const referralConfig = new Cubit<ReferralConfig | undefined>(undefined)
