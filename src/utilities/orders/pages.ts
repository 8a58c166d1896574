/*
 * Adds the order pages to the shared utility pages. The augmentation types the arguments and
 * results of the receipt and card pages, while the default export maps names to dynamic imports,
 * so a page's code is fetched when its loader runs.
 */
import type { OrderHistoryDetail } from '../base/orders/order-history-detail'
import type { PageEntries } from '../base/utility-pages'
import type { CardMarks } from './cards/card-marks'

declare module '../base/utility-pages' {
  interface Pages {
    /** What was paid for a bill, to be shown or kept as a picture. */
    billReceipt: { arguments: { order: OrderHistoryDetail }; result: undefined }
    boughtCards: { arguments: { marks: CardMarks }; result: undefined }
  }
}

export default {
  orderHistory: { load: () => import('./list/order-history-page') },
  orderDetail: { load: () => import('./detail/order-detail-page') },
  billReceipt: { load: () => import('./detail/bill-receipt-page') },
  boughtCards: { load: () => import('./cards/bought-cards-page') },
} satisfies PageEntries
