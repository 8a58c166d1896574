import { groceryStatusClient } from '@/grocery/base/core/grocery-client'
import { nested } from '@/grocery/base/goods/product-fields'
import { bool, int, list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** The ranks that buyers can have, first the buyer's own with their points. */
export const fetchQeltNetworkInfo = () =>
  groceryStatusClient.get('/loyalty/loyalty-network-rank', { as: QeltNetworkInfos })

export const QeltNetworkTabInfo = record({
  tabName: text('tab_name'),
  tierName: text('tier_name'),
  tierUrl: text('tier_url'),
  /** Behind the rank. */
  internalBannerUrl: text('internal_banner_url'),
  glimroAmount: int('glimro_amount'),
  /** The points that the buyer needs for it. This and the next two are HTML. */
  pointHtml: text('point_html'),
  expirationLabel: text('expiration_label'),
  notifyMessage: text('notify_message'),
  notify: nested(
    record({
      /** What orders under way will earn. */
      glimroEarn: int('glimro_earn'),
    }),
  ),
  description: text(),
  titleInfo: text('title_info'),
  informations: list(nested(record({ subDescription: text('sub_description') }))),
})
export type QeltNetworkTabInfo = Of<typeof QeltNetworkTabInfo>

const PopupEntity = record({
  headerImage: text('header_image'),
  /** Without one there is no popup. */
  title: text(),
  /** HTML. */
  description: text(),
})
export type PopupEntity = Of<typeof PopupEntity>

const QeltNetworkError = record({
  isError: bool('is_error'),
  message: text(),
  details: text(),
  deepLink: text('deep_link'),
  buttonName: text('button_name'),
  imageUrl: text('image_url'),
})
export type QeltNetworkError = Of<typeof QeltNetworkError>

const QeltNetworkInfos = record({
  tabs: list(nested(QeltNetworkTabInfo), 'list'),
  popup: nested(PopupEntity),
  /** Said in place of the ranks, when there are none. */
  error: nested(QeltNetworkError),
})
