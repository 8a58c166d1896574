import { maybe, or, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A banner of the digital goods' own block. */
export const EventBannerItem = record({
  id: or(maybe.int(), 0),
  bannerUrl: maybe.text(),
  deepLink: maybe.text(),
  index: or(maybe.int(), 0),
})
export type EventBannerItem = Of<typeof EventBannerItem>

/** A picture that an event lays over those of its products. */
export const EventBanner = record({ type: maybe.text(), image: maybe.text() })
export type EventBanner = Of<typeof EventBanner>

/** The same from the sale events, which are less exact. */
export const EventBannerEntity = record({ type: text(), image: text() })
export type EventBannerEntity = Of<typeof EventBannerEntity>

/** The banner at the top of an event's page, for wide and for narrow screens. */
export const EventMainBanner = record({
  desktop: or(maybe.text(), ''),
  desktopHeight: or(maybe.int('desktop_height'), 0),
  desktopWidth: or(maybe.int('desktop_width'), 0),
  mobile: or(maybe.text(), ''),
  mobileHeight: or(maybe.int('mobile_height'), 0),
  mobileWidth: or(maybe.int('mobile_width'), 0),
  title: or(maybe.text(), ''),
})
export type EventMainBanner = Of<typeof EventMainBanner>
