import { bool, list, maybe, object, one, or, text } from '@/platform/json/fields'
import { readBool, readText } from '@/platform/json/readers'
import { type Of, record } from '@/platform/json/record'

/** One block of a page as marketing has composed it. Its data is read by the block's own record. */
export const Layout = record({
  type: text(),
  display: maybe.bool(),
  /** The server's own count, which isn't the place in the list. */
  blockIndex: maybe.int(),
  isFullWidth: maybe.bool(),
  data: object(),
})
export type Layout = Of<typeof Layout>

const FloatIcon = record({ imageUrl: text('image_url') })

/** What a page says of itself. Colours are texts for `hexToColor`. */
export const PageInfo = record({
  /** The server's clock when it told the page, in milliseconds since 1970. */
  currentTime: maybe.real('current_time'),
  backgroundColor: text('background_color'),
  themeColor: text('theme_color'),
  mobileBackgroundImage: text('mobile_background_image'),
  navigationBackgroundColor1: text('navigation_background_color_1'),
  navigationBackgroundColor2: text('navigation_background_color_2'),
  navigationTextColor: text('navigation_text_color'),
  /** A small picture at the page's side that leads elsewhere. */
  hasFloatIcon: bool('float_icon_checkbox'),
  /** Whether a bubble explains it once; without an answer there is no such picture at all. */
  hasFloatIconGuidance: maybe.bool('float_icon_in_app_guidance_checkbox'),
  floatIconGuidance: text('float_icon_mobile_guidance'),
  floatIconAtTop: one(FloatIcon, 'float_icon_mobile_top'),
  floatIconScrolled: one(FloatIcon, 'float_icon_mobile_scroll'),
  floatIconLink: text('float_icon_destination_link'),
  canShare: or(maybe.bool('is_share'), true),
})
export type PageInfo = Of<typeof PageInfo>

export const PageLayout = record({
  /** When this device got it, in milliseconds since 1970: what counts seconds in it counts from then. */
  toldAt: maybe.real('told_at'),
  info: one(PageInfo),
  layout: list(Layout),
})
export type PageLayout = Of<typeof PageLayout>

/** What addresses and other blocks reach a block by; empty when nothing can. */
export const hashOf = (layout: Layout): string => readText(layout.data.hash)

/** What a block is called in analytics. */
export const blockIdOf = ({ type, blockIndex }: Layout): string => `${type}_${blockIndex ?? null}`

/** Whether a block stands at the screen's lower edge, in place of the list. */
export const isPinnedBelow = ({ type, data }: Layout): boolean =>
  type === 'multilink_image' && readBool(data.is_pin_bottom)
