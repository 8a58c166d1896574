import { RegionSelectionEntity } from '@/grocery/base/dialogs/region-selection-entity'
import { colors } from '@/grocery/base/goods/colors'
import { HomeItemEntity } from '@/grocery/base/goods/home-item-entity'
import { nested } from '@/grocery/base/goods/product-fields'
import { TrackingInternalEntity } from '@/grocery/base/goods/tracking-internal-entity'
import { UpdateDobSuggestionEntity } from '@/grocery/base/home/update-dob-suggestion-entity'
import { HomeAnnoucementEntity } from '@/grocery/base/station/home-annoucement-entity'
import { HomeStationEntity } from '@/grocery/base/station/home-station-entity'
import { bool, int, list, object, or, strict, text } from '@/platform/json/fields'
import { readBool, readMap, readText } from '@/platform/json/readers'
import { type Field, type Of, record } from '@/platform/json/record'
import { AffiliateTooltipEntity, SharedInfoEntity } from './shared-info-entity'
import { isThemeWithData, ThemeEntity } from './theme-entity'

/** A selling point in the app bar's line. */
export const IntroductionEntity = record({
  iconUrl: text('icon_url'),
  text: text(),
  iconInline: text('icon_inline'),
})
export type IntroductionEntity = Of<typeof IntroductionEntity>

export const ConfigHeaderEntity = record({
  backgroundColor: colors('background_color'),
  background: text(),
  introductions: or(strict.list(IntroductionEntity), []),
  profile: nested(
    record({ displayName: text('display_name'), avatar: text(), rank: text(), deepLink: text('deep_link') }),
    'user_profile',
  ),
})
export type ConfigHeaderEntity = Of<typeof ConfigHeaderEntity>

export const MembershipPackageEntity = record({
  name: text(),
  icon: text(),
  isShowNewBadge: bool('is_show_new_badge'),
  isShow: bool('is_show'),
  tooltipMessage: text('tooltip_message'),
})
export type MembershipPackageEntity = Of<typeof MembershipPackageEntity>

/** What stays of a configuration for the next opening: enough to draw the page, nothing that may be outdated. */
const drawn = {
  header: nested(ConfigHeaderEntity),
  /** The blocks from top to bottom. */
  widgets: or(strict.list(HomeItemEntity), []),
  /** The whole home is one endless feed, or blocks and a feed. */
  homeType: {
    key: 'home_type',
    read: (value) => (value === 'one_feed' ? 'oneFeed' : 'standard'),
    write: (type) => (type === 'oneFeed' ? 'one_feed' : ''),
  } as Field<'oneFeed' | 'standard'>,
  theme: {
    read(value) {
      const theme = ThemeEntity.read(readMap(value))
      return isThemeWithData(theme) ? theme : undefined
    },
    write: (theme) => theme && ThemeEntity.write(theme),
  } as Field<ThemeEntity | undefined>,
}

export const DrawnConfig = record(drawn)

/** How the home is put together for this buyer and station. */
export const ConfigEntity = record({
  ...drawn,
  stationInfo: nested(HomeStationEntity, 'station_info'),
  homeAnnouncement: nested(HomeAnnoucementEntity, 'home_announcement'),
  /** Shown in the search page's field. */
  pinHeader: text('pin_header'),
  walletTooltip: text('wallet_tooltip'),
  isGrelbyWalletDisable: bool('is_grelbywallet_disable'),
  stationTooltip: nested(record({ isShow: bool('is_show'), content: text() }), 'station_tooltip'),
  genderConfirmMessage: text('gender_confirm_message'),
  isShowGlimro: {
    key: 'is_hidden_glimro',
    read: (value) => value !== undefined && !readBool(value),
    write: (isShow) => !isShow,
  } as Field<boolean>,
  isOpenSurvey: bool('is_open_survey'),
  updateDobSuggestion: nested(UpdateDobSuggestionEntity, 'update_dob_suggestion'),
  /** Which popups the home may show, in their order, and the seconds between two of them. */
  homePopup: nested(record({ priorities: list(text()), interval: int() }), 'home_popup'),
  genderTitle: text('gender_title'),
  luckyWheelPopup: nested(
    record({ imageUrl: text('image_url'), deepLink: text('deep_link') }),
    'lucky_wheel_popup',
  ),
  membershipPackage: nested(MembershipPackageEntity, 'membership_package'),
  trackingInternal: nested(TrackingInternalEntity, 'tracking_internal'),
  /** Goes to the host's dialog as it came. */
  termConditionDialog: object('term_condition'),
  sharedInfo: nested(SharedInfoEntity, 'shared_info'),
  regionSelection: nested(RegionSelectionEntity, 'region_selection'),
  affiliateTooltip: nested(AffiliateTooltipEntity, 'affiliate_tooltip'),
})
export type ConfigEntity = Of<typeof ConfigEntity>

/** The buyer has terms to agree to. */
export const canShowTermConditionDialog = ({ termConditionDialog: { content, is_agree } }: ConfigEntity) =>
  readText(content) !== '' && !readBool(is_agree)

/** The app bar grows under the theme's big picture. */
export const isExpandedAppBar = ({ theme }: ConfigEntity): boolean =>
  theme !== undefined && theme.headerImageExpanded !== ''

export const isShowAffiliateTooltip = ({ affiliateTooltip }: ConfigEntity): boolean =>
  Object.values(affiliateTooltip).every((part) => part !== '')
