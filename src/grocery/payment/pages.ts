import type { PageEntries } from '@/grocery/base/grocery-pages'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import type { CheckoutResultEntity } from '@/grocery/base/orders/checkout-result-entity'
import type { PaymentInfo, PaymentMethodEntity, TirselInfo } from '@/grocery/base/orders/payment-records'
import type { TotalInfo } from '@/grocery/base/orders/total-info'
import type { VoucherApplyDetail } from '@/grocery/base/orders/voucher-records'
import type { RemovedProductIds } from '@/grocery/base/vouchers/removed-product-ids'
import type { Voucher } from '@/grocery/base/vouchers/voucher'
import { type RepaymentArguments, RepaymentLink } from './repayment/repayment-arguments'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
    /** Closed with the chosen way to pay. */
    ogPaymentMethod: {
      arguments: {
        stationCode: string
        paymentInfo: PaymentInfo | undefined
        totalInfo: TotalInfo | undefined
        tirselInfo: TirselInfo | undefined
        regionId: number
        /** The buyer has put money into the grocery's wallet. */
        onTopUp?: () => void
      }
      result: PaymentInfo
    }
    /** What the buyer chooses lies in `checkoutCache` when the sheet has closed, however it was closed. */
    VoucherPage: {
      arguments: { checkoutInfo: CheckoutInfoEntity; removedProductIds: RemovedProductIds }
      result: undefined
    }
    /** Shows a voucher that can't be used from there. */
    VoucherDetailPage: { arguments: { voucher: Voucher }; result: undefined }
    /** Shows the products that a voucher makes cheaper. */
    VoucherRedeemPage: {
      arguments: { voucher: Voucher | undefined; detail: VoucherApplyDetail }
      result: undefined
    }
    ogCheckoutResult: {
      arguments: {
        checkoutResult: CheckoutResultEntity
        currentPaymentMethod?: PaymentMethodEntity | undefined
        customerId?: string
        /** For analytics. */
        tracking?: { payment: string; orderId: string; checkoutSource: string }
        /** The page's file has come, and the buyer sees the result. */
        onSeen?: () => void
      }
      result: undefined
    }
    ogRepayment: { arguments: RepaymentArguments; result: undefined }
  }
}

const sheet = { kind: 'sheet' } as const

export default {
  ogPaymentMethod: { load: () => import('./methods/payment-method-page') },
  ogCheckoutResult: { load: () => import('./result/checkout-result-page') },
  ogRepayment: { read: RepaymentLink.read, load: () => import('./repayment/repayment-page') },
  VoucherPage: { load: () => import('./vouchers/voucher-page'), route: sheet },
  VoucherDetailPage: { load: () => import('./vouchers/voucher-detail-page'), route: sheet },
  VoucherRedeemPage: { load: () => import('./vouchers/voucher-redeem-page'), route: sheet },
} satisfies PageEntries
