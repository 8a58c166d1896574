import { int, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { exactly } from './product-fields'

/** A banner of the home, of a station or of a feed; its type says what a tap does, nothing without one. */
export const HeaderBanner = record({
  bannerId: text('banner_id'),
  bannerUrl: text('banner_url'),
  priority: int(),
  type: exactly(['DEEP_LINK', 'BOTTOM_SHEET', 'SCROLL_HOME_MENU'], 'banner_type'),
  url: text(),
  bottomSheetContent: text('bottom_sheet_content'),
  iconId: text('icon_id'),
  name: text(),
})
export type HeaderBanner = Of<typeof HeaderBanner>
