import { nested } from '@/grocery/base/goods/product-fields'
import { int, object, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RFGameActionEntity } from '../game-records'

/** One of the game's cards. Title and description are HTML. */
export const RFGamePopupEntity = record({
  background: text(),
  title: text(),
  value: text(),
  currency: text(),
  description: text(),
  unit: text(),
  /** With it, the phone can be shaken. */
  guidelineImage: text('guideline_image'),
  guidelineText: text('guideline_text'),
  action: nested(RFGameActionEntity),
  skipCheckbox: nested(
    record({
      text: text(),
      /** So many days the home keeps the popup to itself. */
      dayNumber: int('day_number'),
    }),
    'skip_checkbox',
  ),
})
export type RFGamePopupEntity = Of<typeof RFGamePopupEntity>

/** The game itself. Without a flare there is none to play. */
export const RFGamePlayPopupEntity = record({
  flareBackground: text('flare_background'),
  gameStart: nested(RFGamePopupEntity, 'game_start'),
  successResult: nested(RFGamePopupEntity, 'success_result'),
  failureResult: nested(RFGamePopupEntity, 'failure_result'),
  tracking: object(),
})
export type RFGamePlayPopupEntity = Of<typeof RFGamePlayPopupEntity>
