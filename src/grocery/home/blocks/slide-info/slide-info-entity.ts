import { nested } from '@/grocery/base/goods/product-fields'
import { bool, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The balance of the wallet or of the points, as the server writes it. */
const SlideInfoSubItemEntity = record({
  iconImage: text('icon_image'),
  title: text(),
  deepLink: text('deep_link'),
  balance: text(),
})
export type SlideInfoSubItemEntity = Of<typeof SlideInfoSubItemEntity>

const SlideInfoItemEntity = record({
  title: text(),
  walletInfo: nested(SlideInfoSubItemEntity, 'wallet_info'),
  glimroInfo: nested(SlideInfoSubItemEntity, 'glimro_info'),
  stationCode: text('station_code'),
})
export type SlideInfoItemEntity = Of<typeof SlideInfoItemEntity>

/** What the buyer has, and where it is delivered to: the items are told by their places. */
export const SlideInfoEntity = record({
  isLogin: bool('is_login'),
  items: list(nested(SlideInfoItemEntity), 'slide_infos'),
})
export type SlideInfoEntity = Of<typeof SlideInfoEntity>
