import type { RegionSelectionEntity } from '@/grocery/base/dialogs/region-selection-entity'
import type { StationVerdict } from '@/grocery/base/dialogs/station-verdict'
import type { SuggestNotificationSnackBar } from '@/grocery/base/notifications/suggest-notification'
import type { Config } from './config'
import type { WalletTooltip } from './popups/fetch-wallet-tooltip'
import type { Gender } from './popups/update-user-gender'
import type { AffiliateTooltip, SharedInfo } from './shared-info'
import type { Theme } from './theme'

/** What the home shows at this moment. */
export interface HomeState {
  readonly content: HomeContent
  /** Absent without a season, and until its pictures are there. */
  readonly theme?: Theme | undefined
  /** The buyer's picture and rank in the search bar; empty while nobody knows them. */
  readonly avatar: string
  readonly rankIcon: string
  readonly isSearchBarShown: boolean
  readonly isSearchBarPinned: boolean
  readonly hasLiveStreamWidget: boolean
  readonly isLiveStreamWidgetHidden: boolean
  /** What stands on the page itself and tells or asks something. Popups lie above it. */
  readonly prompt?: HomePrompt | undefined
}

export type HomeContent =
  | { readonly kind: 'HomeV2InitialLoading' }
  | { readonly kind: 'HomeV2GetConfigsErrorState' }
  | {
      readonly kind: 'HomeV2GetConfigsSuccessState'
      /** Counts the configurations of this page. */
      readonly load: number
      readonly isFromCache: boolean
      readonly config: Config
    }

export type HomePrompt =
  | { readonly kind: 'HomeEconomyPackTooltipVisible'; readonly message: string }
  | {
      readonly kind: 'ShowSuggestNotificationTooltipState'
      /** The question with its buttons, or the word that it comes again. */
      readonly isQuestion: boolean
      readonly snackBar: SuggestNotificationSnackBar
    }
  | { readonly kind: 'ShowSuggestUtilityC2CTooltipState' }
  | { readonly kind: 'GrelbyWalletTooltipVisible'; readonly tooltip: WalletTooltip }
  /** `gender` is the host's number, 0 when nobody knows it. */
  | {
      readonly kind: 'ShowGenderSelectionSnackBarState'
      readonly question: string
      readonly gender: number
    }
  | {
      readonly kind: 'ShowUpdateUserGenderStatusSnackBarState'
      readonly isSaved: boolean
      readonly question: string
      readonly gender: Gender
    }

/** What happens once. */
export type HomeMoment =
  /** The themed app bar has been seen long enough. */
  | { readonly kind: 'HomeCollapseAppBar' }
  /** The block list scrolls there and shows the guide: `QRCodeShowCase`. */
  | { readonly kind: 'ScrollToQrCode'; readonly tooltip: AffiliateTooltip }
  /** The same with `AffiliateShowCase`. */
  | { readonly kind: 'ScrollToSharedMission'; readonly sharedInfo: SharedInfo }
  /** The rest is the page's own. */
  | { readonly kind: 'HomeV2NeedToShowStationBottomSheet'; readonly verification: StationVerdict }
  | { readonly kind: 'HomeRegionSelectionShown'; readonly selection: RegionSelectionEntity }
  | { readonly kind: 'HomePopupsStarted'; readonly config: Config }
