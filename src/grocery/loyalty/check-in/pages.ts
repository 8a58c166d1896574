/*
 * Registers the check-in pages: what each takes and answers as types, and how each is loaded as
 * values. The page code is imported only when load is called.
 */
import type { PageEntries } from '@/grocery/base/grocery-pages'
import { bool } from '@/platform/json/fields'
import { type Of, record } from '@/platform/json/record'
import type { SpecialGiftPopup } from './daily-check-in-board-entity'

/**
 * Turns is_from_deeplink into the isFromDeeplink argument.
 */
const DailyCheckInArguments = record({ isFromDeeplink: bool('is_from_deeplink') })

/**
 * Merges into the shared Pages interface, so the names, arguments and results are checked wherever
 * these pages are opened.
 */
declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    ogDailyCheckInPage: { arguments: Partial<Of<typeof DailyCheckInArguments>>; result: undefined }
    /** Answers what the page below is to do, by the name of an action. */
    ogDailyCheckInSpecialGiftPopup: {
      arguments: { specialPopUp: SpecialGiftPopup }
      result: { actionType: string }
    }
    DailyCheckInRulePage: { arguments: { rulesHtml: string }; result: undefined }
  }
}

/**
 * With satisfies the entries are checked against PageEntries while keeping their own narrower
 * types.
 */
export default {
  ogDailyCheckInPage: { read: DailyCheckInArguments.read, load: () => import('./daily-check-in-page') },
  ogDailyCheckInSpecialGiftPopup: {
    load: () => import('./daily-check-in-special-gift-popup'),
    route: {
      ...{ kind: 'dialog', label: 'Quà đặc biệt', align: 'fill', barrier: 'transparent' },
      ...{ transition: 'fade', duration: 100, dismissible: false },
    },
  },
  DailyCheckInRulePage: { load: () => import('./daily-check-in-rule-page') },
} satisfies PageEntries
