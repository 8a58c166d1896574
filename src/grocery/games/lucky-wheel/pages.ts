/*
 * Registers the pages of the game under the names by which they are opened. The module
 * augmentation gives each name its arguments and result, and the default export gives it a dynamic
 * import, so a page's code is fetched only when its load runs. A new page needs an entry in both
 * places under the same name.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'
import type { LuckyWheelEntity, LuckyWheelPlay, RewardInfo } from './lucky-wheel-entity'

/**
 * Shared by the money and the gift page, which is why RewardReceived can serve both.
 */
interface Win {
  play: LuckyWheelPlay
  rulesHtml: string
}

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    luckyWheelLoading: { arguments: Record<never, never>; result: undefined }
    /** Without a wheel, buyers can only sign in. */
    luckyWheel: { arguments: { wheel?: LuckyWheelEntity }; result: undefined }
    luckyWheelRules: { arguments: { rulesHtml: string }; result: undefined }
    luckyWheelResult: {
      arguments: { rewardInfo: RewardInfo; campaignId: number; rulesHtml: string }
      result: undefined
    }
    luckyWheelMoneyReceived: { arguments: Win; result: undefined }
    luckyWheelGiftReceived: { arguments: Win; result: undefined }
  }
}

export default {
  luckyWheelLoading: { load: () => import('./lw-loading-page') },
  luckyWheel: { load: () => import('./main/lucky-wheel-main-page') },
  luckyWheelRules: { load: () => import('./lucky-wheel-rules-page') },
  luckyWheelResult: { load: () => import('./rewards/lucky-wheel-result-page') },
  luckyWheelMoneyReceived: { load: () => import('./rewards/lucky-wheel-money-received-page') },
  luckyWheelGiftReceived: { load: () => import('./rewards/lucky-wheel-gift-received-page') },
} satisfies PageEntries
