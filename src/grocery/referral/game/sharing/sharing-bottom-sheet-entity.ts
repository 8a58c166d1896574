import { nested } from '@/grocery/base/goods/product-fields'
import { SharingMethodEntity } from '@/grocery/base/share/sharing-method-entity'
import { list, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RFGameStepEntity } from '../game-records'

/** How the buyer invites friends. Without a title or a link there is nothing to share. */
export const RFGameSharingBottomSheetEntity = record({
  title: text(),
  flareBackground: text('flare_background'),
  popupBackground: text('popup_background'),
  guideTitle: text('guide_title'),
  sharingMethods: list(nested(SharingMethodEntity), 'sharing_methods'),
  guidelines: list(nested(RFGameStepEntity)),
  shortLink: text('short_link'),
})
export type RFGameSharingBottomSheetEntity = Of<typeof RFGameSharingBottomSheetEntity>
