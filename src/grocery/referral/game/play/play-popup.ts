import { nested } from '@/grocery/base/goods/product-fields'
import { int, object, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RFGameAction } from '../game-records'

/** One of the game's cards. Title and description are HTML. */
export const RFGamePopup = record({
  background: text(),
  title: text(),
  value: text(),
  currency: text(),
  description: text(),
  unit: text(),
  /** With it, the phone can be shaken. */
  guidelineImage: text('guideline_image'),
  guidelineText: text('guideline_text'),
  action: nested(RFGameAction),
  skipCheckbox: nested(
    record({
      text: text(),
      /** So many days the home keeps the popup to itself. */
      dayNumber: int('day_number'),
    }),
    'skip_checkbox',
  ),
})
export type RFGamePopup = Of<typeof RFGamePopup>

/** The game itself. Without a flare there is none to play. */
export const RFGamePlayPopup = record({
  flareBackground: text('flare_background'),
  gameStart: nested(RFGamePopup, 'game_start'),
  successResult: nested(RFGamePopup, 'success_result'),
  failureResult: nested(RFGamePopup, 'failure_result'),
  tracking: object(),
})
export type RFGamePlayPopup = Of<typeof RFGamePlayPopup>
