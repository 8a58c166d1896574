import type { RemovedProductIds } from '@/grocery/shared/vouchers/removed-product-ids'
import type { VoucherEntity } from '@/grocery/shared/vouchers/voucher-entity'
import type { CheckoutInfoEntity } from '../data/checkout-info-entity'
import type { CheckoutResultEntity } from '../data/checkout-result-entity'
import type { PaymentInfoEntity, PaymentMethodEntity, TirselInfoEntity } from '../data/payment-records'
import type { TotalInfoEntity } from '../data/total-info-entity'
import type { VoucherApplyDetailEntity } from '../data/voucher-records'

/*
 * The payment's pages and sheets that the checkout opens. They belong to that feature, which adds them to its
 * `pages.ts`.
 */

declare module '@/grocery/core/page-types' {
  interface Pages {
    /** Closed with the chosen way to pay. */
    ogPaymentMethod: {
      arguments: {
        stationCode: string
        paymentInfo: PaymentInfoEntity | undefined
        totalInfo: TotalInfoEntity | undefined
        tirselInfo: TirselInfoEntity | undefined
        regionId: number
        /** The buyer has put money into the grocery's wallet. */
        onTopUp?: () => void
      }
      result: PaymentInfoEntity
    }
    /** What the buyer chooses lies in `checkoutCache` when the sheet has closed, however it was closed. */
    VoucherPage: {
      arguments: { checkoutInfo: CheckoutInfoEntity; removedProductIds: RemovedProductIds }
      result: undefined
    }
    /** Shows a voucher that can't be used from there. */
    VoucherDetailPage: { arguments: { voucher: VoucherEntity }; result: undefined }
    /** Shows the products that a voucher makes cheaper. */
    VoucherRedeemPage: {
      arguments: { voucher: VoucherEntity | undefined; detail: VoucherApplyDetailEntity }
      result: undefined
    }
    ogCheckoutResult: {
      arguments: {
        checkoutResult: CheckoutResultEntity
        currentPaymentMethod?: PaymentMethodEntity | undefined
        customerId?: string
        /** For analytics. */
        tracking?: { payment: string; orderId: string; checkoutSource: string }
      }
      result: undefined
    }
  }
}
