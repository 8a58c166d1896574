import { maybe } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A promotion of the digital goods: its pictures, the article with its rules, and what can be done about it. */
export const SuggestBannerModel = record({
  appBanner: maybe.text(),
  webBanner: maybe.text(),
  title: maybe.text(),
  timeText: maybe.text(),
  /** Where the button below the rules leads. */
  deeplink: maybe.text(),
  /** The article with the rules. */
  link: maybe.text(),
  actionText: maybe.text(),
  dueDate: maybe.text(),
})
export type SuggestBannerModel = Of<typeof SuggestBannerModel>
