import { MetaData } from '@/grocery/base/goods/meta-data'
import { nested, rows } from '@/grocery/base/goods/product-fields'
import { int, object, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** A popup of a campaign: a picture that leads somewhere, or that the buyer shares. */
export const EventPopupEntity = record({
  /** Also its name in the order of the home's popups. */
  id: text(),
  /** "sharing", or what the server invents. */
  type: text(),
  deeplink: text(),
  image: text(),
  backgroundImage: text('background_image'),
  /** So many times this phone shows it. */
  displayLimit: int('display_limit'),
  buttonImage: text('button_image'),
  buttonName: text('button_name'),
  metaData: nested(MetaData, 'meta_data'),
  /** So many days the buyer can put it away; 0 when that isn't offered. */
  hideDays: int('hide_days'),
  trackingInfo: object('tracking_info'),
})
export type EventPopupEntity = Of<typeof EventPopupEntity>

export const EventPopupData = record({ popups: rows(nested(EventPopupEntity)) })

export const hasPopupData = ({ displayLimit, image, deeplink }: EventPopupEntity): boolean =>
  displayLimit > 0 && image !== '' && deeplink !== ''
