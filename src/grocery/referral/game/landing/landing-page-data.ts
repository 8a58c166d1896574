/*
 * Gives the landing page the shape of its data: the page starts with one such object and puts a
 * later answer in its place on each successful refresh. The records both name the JSON keys to
 * read and yield the types through `Of`. Sections such as the popup or the main button aren't
 * optional here, so the page looks at a text within them, for example `mainButton.label`, to learn
 * whether there is something to show.
 */
import { HomeItem } from '@/grocery/base/goods/home-item'
import { nested } from '@/grocery/base/goods/product-fields'
import { ProgramDetailError } from '@/grocery/base/programme/program-detail'
import { bool, int, list, object, real, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { RFGameAction, RFGameRule, RFGameStep, RFGameTab } from '../game-records'
import { RFGamePlayPopup } from '../play/play-popup'
import { RFGameSharingBottomSheetEntity } from '../sharing/sharing-bottom-sheet-entity'

export const RFGameRewardInfoEntity = record({
  title: text(),
  value: text(),
  currency: text(),
  description: text(),
})
export type RFGameRewardInfoEntity = Of<typeof RFGameRewardInfoEntity>

/**
 * The time is a span and not a moment, so 90 means a minute and a half. The landing page fetches
 * anew when its countdown ends.
 */
export const GameDuration = record({
  /** HTML. */
  label: text(),
  iconUrl: text('icon_url'),
  /** In seconds. */
  remainingTime: int('remaining_time'),
})
export type GameDuration = Of<typeof GameDuration>

/** Its texts are HTML. */
export const RFGameMission = record({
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
 * `progress.percent` is a fraction: 0.25 is a quarter of the way, and a CSS percentage needs it
 * times 100.
 */
export type RFGameMission = Of<typeof RFGameMission>

/** The game's page in the server's words. */
export const RFGameLandingPageData = record({
  rule: nested(RFGameRule),
  rewardInfo: nested(RFGameRewardInfoEntity, 'reward_info'),
  headerImage: text('header_image'),
  decorateImage: text('decorate_image'),
  missions: list(nested(RFGameMission)),
  gameDuration: nested(GameDuration, 'game_duration'),
  guidelines: list(nested(RFGameStep)),
  sharingBottomSheet: nested(RFGameSharingBottomSheetEntity, 'sharing_bottom_sheet'),
  mainButton: nested(RFGameAction, 'main_button'),
  gamePlayPopup: nested(RFGamePlayPopup, 'game_play_popup'),
  error: nested(ProgramDetailError),
  tabs: list(nested(RFGameTab)),
  tracking: object(),
  /** The first one holds products to share. */
  widgets: list(nested(HomeItem)),
})
/**
 * A successful answer can still carry an error, so `error.errorTitle` has to be looked at before
 * the rest is used.
 */
export type RFGameLandingPageData = Of<typeof RFGameLandingPageData>
