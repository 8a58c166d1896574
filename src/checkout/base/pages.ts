import type { PageEntries } from './checkout-pages'
import type { SavedOrder } from './saved-order'

declare module './checkout-pages' {
  interface Pages {
    /** The service can't be asked. */
    unreachableCheckout: {
      arguments: { reason: string; details: string; onRetry?: () => void }
      result: undefined
    }
    /** An error because of which the order can't be paid; `message` is HTML. */
    stoppedCheckout: { arguments: { code: string; message: string }; result: undefined }
    /** The shop doesn't sell to this buyer. */
    blockedBuyer: { arguments: object; result: undefined }

    // What the order needs from other features; they bring the views.

    /** Pays an order that has been placed, and ends on what became of it. */
    payOrder: { arguments: { order: SavedOrder; grandTotal: string }; result: undefined }
    /** Tells what became of an order whose end the buyer hadn't seen when the phone ended the module. */
    latePayment: { arguments: { orderNumber: string; isBeingPaid: boolean }; result: undefined }
    /** Asks for the code without which this buyer can't order for cash, and places the order with it. */
    orderCode: { arguments: object; result: undefined }
    /**
     * Lets the buyer choose another method; true when one was chosen. `isFirst` when the checkout isn't open yet: the page
     * closes all the same, and the checkout opens.
     */
    paymentMethods: { arguments: { isFirst?: boolean }; result: boolean }
    vouchers: { arguments: object; result: undefined }
  }
}

export default {
  unreachableCheckout: { load: () => import('./error-pages/unreachable-checkout') },
  stoppedCheckout: { load: () => import('./error-pages/stopped-checkout') },
  blockedBuyer: { load: () => import('./error-pages/blocked-buyer') },
} satisfies PageEntries
