import type { PageEntries } from '../base/wallet-pages'
import type { BillKind, Bills, BillsSlip } from './bills'
import type { BillsEnd } from './pay-bills'
import type { BillSource } from './sources'

declare module '@/wallet/base/wallet-pages' {
  interface Pages {
    /** Without a kind, the buyer chooses one. */
    billing_payment_input: { arguments: { kind?: BillKind }; result: undefined }
    billing_payment_confirm: { arguments: { bills: Bills }; result: undefined }
    /** Closed with what is to pay. */
    billing_payment_source: { arguments: { amount: number; chosen: BillSource }; result: BillSource }
    billing_payment_result: { arguments: { end: BillsEnd; slip: BillsSlip }; result: undefined }
  }
}

export default {
  billing_payment_input: { load: () => import('./find-bills-page') },
  billing_payment_confirm: { load: () => import('./confirm-page') },
  billing_payment_source: { load: () => import('./source-page') },
  billing_payment_result: { load: () => import('./result-page') },
} satisfies PageEntries
