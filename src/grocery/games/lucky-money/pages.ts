import type { PageEntries } from '@/grocery/base/grocery-pages'
import { bool, raw } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import { popUp } from '@/platform/navigation/wing-pages'

const mainArguments = record({ isFromDeeplink: bool('is_from_deeplink') })

const popupArguments = record({
  /** The popup as its service sent it, where it has been fetched before. */
  preloadedData: raw('preloaded_data'),
  isFromLandingPage: bool('is_from_landing_page'),
  /** Shows what has been collected, to claim it. */
  isClaimPopup: bool('is_claim_popup'),
  /** The envelope opens by itself. */
  isOpenNow: bool('is_open_now'),
})

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    luckyMoneyMain: { arguments: Partial<Of<typeof mainArguments>>; result: undefined }
    ogLuckyMoney: {
      arguments: Partial<Of<typeof popupArguments>>
      result: { outOfStock: boolean } | { isSuccess: boolean; message: string }
    }
  }
}

export default {
  luckyMoneyMain: { read: mainArguments.read, load: () => import('./main/lucky-money-main-page') },
  ogLuckyMoney: {
    read: popupArguments.read,
    load: () => import('./popup/lucky-money-popup'),
    route: popUp,
  },
} satisfies PageEntries
