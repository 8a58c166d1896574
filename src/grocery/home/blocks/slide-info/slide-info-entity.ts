import { nested } from '@/grocery/base/goods/product-fields'
import { bool, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The balance of the wallet or of the points, as the server writes it. */
const SlideInfoSubItem = record({
  iconImage: text('icon_image'),
  title: text(),
  deepLink: text('deep_link'),
  balance: text(),
})
export type SlideInfoSubItem = Of<typeof SlideInfoSubItem>

const SlideInfoItem = record({
  title: text(),
  walletInfo: nested(SlideInfoSubItem, 'wallet_info'),
  glimroInfo: nested(SlideInfoSubItem, 'glimro_info'),
  stationCode: text('station_code'),
})
export type SlideInfoItem = Of<typeof SlideInfoItem>

/** What the buyer has, and where it is delivered to: the items are told by their places. */
export const SlideInfoEntity = record({
  isLogin: bool('is_login'),
  items: list(nested(SlideInfoItem), 'slide_infos'),
})
export type SlideInfoEntity = Of<typeof SlideInfoEntity>
