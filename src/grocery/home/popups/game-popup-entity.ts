import { nested } from '@/grocery/base/goods/product-fields'
import { list, object, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'

/** Invites to a game with its artwork. */
export const GamePopupEntity = record({
  type: text(),
  data: nested(record({ backgroundImage: text('background_image'), image: text(), deeplink: text() })),
  tracking: object(),
})
export type GamePopupEntity = Of<typeof GamePopupEntity>

export const GamePriorityInfo = record({
  /** Which games invite, and in which order. */
  gamePriority: list(text(), 'game_priority'),
  /** The banner of the lucky wheel, and where it leads. */
  imageUrl: text('image_url'),
  deeplink: text(),
  games: list(nested(GamePopupEntity)),
})
export type GamePriorityInfo = Of<typeof GamePriorityInfo>
