import { nested } from '@/grocery/base/goods/product-fields'
import { SharingMethod } from '@/grocery/base/share/sharing-method'
import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RFGameStep } from '../game-records'

/** How the buyer invites friends. Without a title or a link there is nothing to share. */
export const RFGameSharingBottomSheetEntity = record({
  title: text(),
  flareBackground: text('flare_background'),
  popupBackground: text('popup_background'),
  guideTitle: text('guide_title'),
  sharingMethods: list(nested(SharingMethod), 'sharing_methods'),
  guidelines: list(nested(RFGameStep)),
  shortLink: text('short_link'),
})
export type RFGameSharingBottomSheetEntity = Of<typeof RFGameSharingBottomSheetEntity>
