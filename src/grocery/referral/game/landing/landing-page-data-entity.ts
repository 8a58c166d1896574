/*
 * Describes the landing page's answer as records, in which each field names its reader and, where
 * the JSON key is spelt differently, that key. The types are derived from the records with `Of`,
 * so a field is changed in one place and its type follows. The last record joins the smaller ones
 * with those of the play popup, the sharing sheet and the game's common parts.
 */
import { HomeItemEntity } from '@/grocery/base/goods/home-item-entity'
import { nested } from '@/grocery/base/goods/product-fields'
import { ProgramDetailErrorEntity } from '@/grocery/base/programme/program-detail-entity'
import { bool, int, list, object, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RFGameActionEntity, RFGameRuleEntity, RFGameStepEntity, RFGameTabEntity } from '../game-records'
import { RFGamePlayPopupEntity } from '../play/play-popup-entity'
import { RFGameSharingBottomSheetEntity } from '../sharing/sharing-bottom-sheet-entity'

/**
 * `value` is read as text, so it can be shown as it is but must be parsed before any arithmetic.
 */
export const RFGameRewardInfoEntity = record({
  title: text(),
  value: text(),
  currency: text(),
  description: text(),
})
/**
 * Type and record may share a name because TypeScript keeps types and values apart; `import type`
 * makes only the type side usable.
 */
export type RFGameRewardInfoEntity = Of<typeof RFGameRewardInfoEntity>

export const GameDurationEntity = record({
  /** HTML. */
  label: text(),
  iconUrl: text('icon_url'),
  /** In seconds. */
  remainingTime: int('remaining_time'),
})
/**
 * `iconUrl` is the name in code, `icon_url` the one in the JSON; renaming the former leaves the
 * latter alone.
 */
export type GameDurationEntity = Of<typeof GameDurationEntity>

/** Its texts are HTML. */
export const RFGameMissionEntity = record({
  label: text(),
  description: text(),
  backgroundImage: text('background_image'),
  currency: text(),
  isCompleted: bool('is_completed'),
  progress: nested(
    record({
      label: text(),
      /** From 0 to 1. */
      percent: real(),
      /** The picture at the end of the bar. */
      indicator: text(),
      progressBackground: text('progress_background'),
      backgroundColor: text('background_color'),
    }),
  ),
})
/**
 * The shape of `progress` has no name of its own; it can be reached as
 * `RFGameMissionEntity['progress']`.
 */
export type RFGameMissionEntity = Of<typeof RFGameMissionEntity>

/** The game's page in the server's words. */
export const RFGameLandingPageDataEntity = record({
  rule: nested(RFGameRuleEntity),
  rewardInfo: nested(RFGameRewardInfoEntity, 'reward_info'),
  headerImage: text('header_image'),
  decorateImage: text('decorate_image'),
  missions: list(nested(RFGameMissionEntity)),
  gameDuration: nested(GameDurationEntity, 'game_duration'),
  guidelines: list(nested(RFGameStepEntity)),
  sharingBottomSheet: nested(RFGameSharingBottomSheetEntity, 'sharing_bottom_sheet'),
  mainButton: nested(RFGameActionEntity, 'main_button'),
  gamePlayPopup: nested(RFGamePlayPopupEntity, 'game_play_popup'),
  error: nested(ProgramDetailErrorEntity),
  tabs: list(nested(RFGameTabEntity)),
  tracking: object(),
  /** The first one holds products to share. */
  widgets: list(nested(HomeItemEntity)),
})
export type RFGameLandingPageDataEntity = Of<typeof RFGameLandingPageDataEntity>
