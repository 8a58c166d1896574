import type { PageEntries } from '@/grocery/base/grocery-pages'
import type { SharingMethod } from '@/grocery/base/share/sharing-method'
import { bool, text } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { popUp } from '@/platform/navigation/wing-pages'
import type { RFGameLandingPageData } from './landing/landing-page-data'
import type { RFGameSharingBottomSheetEntity } from './sharing/sharing-bottom-sheet-entity'

/** Where the buyer comes from, for analytics. */
const GameSource = record({ sourcePageId: text('source_page_id'), sourceBlockId: text('source_block_id') })
export type GameSource = Of<typeof GameSource>

const GameArguments = record({ ...GameSource.fields, isFromDeeplink: bool('is_from_deeplink') })
type GameArguments = Partial<Of<typeof GameArguments>>

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    ogReferralGameLoadingPage: { arguments: GameArguments; result: undefined }
    ogReferralGameLandingPage: {
      arguments: GameArguments & { rfGameLandingPageData: RFGameLandingPageData }
      result: undefined
    }
    ogReferralGamePlayPopup: {
      /** The popup as its service sends it. */
      arguments: Partial<GameSource> & { rfGamePlayPopupData: unknown }
      result: { isSkip: boolean; popKey?: 'rf_back_to_home' }
    }
    ogReferralGameHistoryPage: { arguments: Partial<GameSource>; result: undefined }
    /** Answers without a method when the buyer closes it. */
    ogReferralGameSharingBottomSheet: {
      arguments: { sharingData: RFGameSharingBottomSheetEntity }
      result: { sharingMethod?: SharingMethod }
    }
  }
}

export default {
  ogReferralGameLoadingPage: { read: GameArguments.read, load: () => import('./rf-game-loading-page') },
  ogReferralGameLandingPage: { load: () => import('./landing/referral-game-landing-page') },
  ogReferralGamePlayPopup: { load: () => import('./play/referral-game-play-popup'), route: popUp },
  ogReferralGameHistoryPage: {
    read: GameSource.read,
    load: () => import('./history/referral-game-history-page'),
  },
  ogReferralGameSharingBottomSheet: {
    load: () => import('./sharing/rf-game-sharing-bottom-sheet'),
    route: popUp,
  },
} satisfies PageEntries
