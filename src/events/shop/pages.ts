/*
 * Declares what two pages of the events part take as arguments, and gives each a dynamic import,
 * so that a page's code is not loaded together with this list.
 */
import type { PageEntries } from '../base/event-pages'
import { askForShop, type ShopAnswers, type ShopVisit } from './base/shop-api'

declare module '../base/event-pages' {
  interface Pages {
    shopHome: { arguments: { visit: ShopVisit; answers?: ShopAnswers }; result: undefined }
    /** For links that name no shop. */
    missingShop: { arguments: object; result: undefined }
  }
}

export default {
  shopHome: {
    prepare: ({ visit }) => ({ answers: askForShop(visit) }),
    load: () => import('./page/shop-page'),
  },
  missingShop: { load: () => import('./page/missing-shop-page') },
} satisfies PageEntries
