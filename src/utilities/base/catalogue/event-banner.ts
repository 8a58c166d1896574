import { or, strict, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A banner of the digital goods' own block. */
export const EventBannerItem = record({
  id: or(strict.int(), 0),
  bannerUrl: strict.text(),
  deepLink: strict.text(),
  index: or(strict.int(), 0),
})
export type EventBannerItem = Of<typeof EventBannerItem>

/** A picture that an event lays over those of its products. */
export const EventBanner = record({ type: strict.text(), image: strict.text() })
export type EventBanner = Of<typeof EventBanner>

/** The same from the sale events, which are less exact. */
export const EventBannerEntity = record({ type: text(), image: text() })
export type EventBannerEntity = Of<typeof EventBannerEntity>

/** The banner at the top of an event's page, for wide and for narrow screens. */
export const EventMainBanner = record({
  desktop: or(strict.text(), ''),
  desktopHeight: or(strict.int('desktop_height'), 0),
  desktopWidth: or(strict.int('desktop_width'), 0),
  mobile: or(strict.text(), ''),
  mobileHeight: or(strict.int('mobile_height'), 0),
  mobileWidth: or(strict.int('mobile_width'), 0),
  title: or(strict.text(), ''),
})
export type EventMainBanner = Of<typeof EventMainBanner>
