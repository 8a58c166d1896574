import { RegionSelectionEntity } from '@/grocery/base/dialogs/region-selection-entity'
import { colors } from '@/grocery/base/goods/colors'
import { HomeItem } from '@/grocery/base/goods/home-item'
import { nested } from '@/grocery/base/goods/product-fields'
import { TrackingInternal } from '@/grocery/base/goods/tracking-internal'
import { UpdateDobSuggestion } from '@/grocery/base/home/update-dob-suggestion'
import { HomeAnnoucement } from '@/grocery/base/station/home-annoucement'
import { HomeStation } from '@/grocery/base/station/home-station'
import { bool, int, list, object, or, strict, text } from '@/platform/json/fields'
import { readBool, readMap, readText } from '@/platform/json/readers'
import { type Field, type Of, record } from '@/platform/json/record'
import { AffiliateTooltip, SharedInfo } from './shared-info'
import { isThemeWithData, Theme } from './theme'

/** A selling point in the app bar's line. */
export const Introduction = record({
  iconUrl: text('icon_url'),
  text: text(),
  iconInline: text('icon_inline'),
})
export type Introduction = Of<typeof Introduction>

export const ConfigHeader = record({
  backgroundColor: colors('background_color'),
  background: text(),
  introductions: or(strict.rows(Introduction), []),
  profile: nested(
    record({ displayName: text('display_name'), avatar: text(), rank: text(), deepLink: text('deep_link') }),
    'user_profile',
  ),
})
export type ConfigHeader = Of<typeof ConfigHeader>

export const MembershipPackage = record({
  name: text(),
  icon: text(),
  isShowNewBadge: bool('is_show_new_badge'),
  isShow: bool('is_show'),
  tooltipMessage: text('tooltip_message'),
})
export type MembershipPackage = Of<typeof MembershipPackage>

/** What stays of a configuration for the next opening: enough to draw the page, nothing that may be outdated. */
const drawn = {
  header: nested(ConfigHeader),
  /** The blocks from top to bottom. */
  widgets: or(strict.rows(HomeItem), []),
  /** The whole home is one endless feed, or blocks and a feed. */
  homeType: {
    key: 'home_type',
    read: (value) => (value === 'one_feed' ? 'oneFeed' : 'standard'),
    write: (type) => (type === 'oneFeed' ? 'one_feed' : ''),
  } as Field<'oneFeed' | 'standard'>,
  theme: {
    read(value) {
      const theme = Theme.read(readMap(value))
      return isThemeWithData(theme) ? theme : undefined
    },
    write: (theme) => theme && Theme.write(theme),
  } as Field<Theme | undefined>,
}

export const DrawnConfig = record(drawn)

/** How the home is put together for this buyer and station. */
export const Config = record({
  ...drawn,
  stationInfo: nested(HomeStation, 'station_info'),
  homeAnnouncement: nested(HomeAnnoucement, 'home_announcement'),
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
  updateDobSuggestion: nested(UpdateDobSuggestion, 'update_dob_suggestion'),
  /** Which popups the home may show, in their order, and the seconds between two of them. */
  homePopup: nested(record({ priorities: list(text()), interval: int() }), 'home_popup'),
  genderTitle: text('gender_title'),
  luckyWheelPopup: nested(
    record({ imageUrl: text('image_url'), deepLink: text('deep_link') }),
    'lucky_wheel_popup',
  ),
  membershipPackage: nested(MembershipPackage, 'membership_package'),
  trackingInternal: nested(TrackingInternal, 'tracking_internal'),
  /** Goes to the host's dialog as it came. */
  termConditionDialog: object('term_condition'),
  sharedInfo: nested(SharedInfo, 'shared_info'),
  regionSelection: nested(RegionSelectionEntity, 'region_selection'),
  affiliateTooltip: nested(AffiliateTooltip, 'affiliate_tooltip'),
})
export type Config = Of<typeof Config>

/** The buyer has terms to agree to. */
export const canShowTermConditionDialog = ({ termConditionDialog: { content, is_agree } }: Config) =>
  readText(content) !== '' && !readBool(is_agree)

/** The app bar grows under the theme's big picture. */
export const isExpandedAppBar = ({ theme }: Config): boolean =>
  theme !== undefined && theme.headerImageExpanded !== ''

export const isShowAffiliateTooltip = ({ affiliateTooltip }: Config): boolean =>
  Object.values(affiliateTooltip).every((part) => part !== '')
