import type { PageEntries } from '@/grocery/base/grocery-pages'
import { type RepaymentArguments, RepaymentLink } from './repayment/repayment-arguments'

declare module '@/grocery/base/grocery-pages' {
  interface Pages {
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
