import type { PageEntries } from '../../base/care-pages'
import type { Choice } from '../base/claim-detail'
import type { ClaimProduct } from '../base/claim-group'
import type { FiledClaim } from './file-claim'
import type { BankAccount, PhoneAccount } from './order/refund'
import type { ClaimBasis } from './products/claim-basis'
import type { DraftGroup } from './products/draft-groups'

declare module '@/care/base/care-pages' {
  interface Pages {
    /** Files a claim on a marketplace order; true when that was done. */
    claimForm: { arguments: { orderNumber: string; orderType: string }; result: true }
    /** Files a grocery claim, by reasons and products, or adds to one; true when that was done. */
    groceryClaimForm: { arguments: GroceryClaimPurpose; result: true }
    /** Chooses what a reason concerns. */
    claimProducts: {
      arguments: {
        products: readonly ClaimProduct[]
        claimed: DraftGroup['claimed']
        taken: ReadonlySet<ClaimProduct>
      }
      result: DraftGroup['claimed']
    }
    /** Shows what a grocery claim will say, and files it. */
    claimReview: { arguments: { basis: ClaimBasis; groups: readonly DraftGroup[] }; result: FiledClaim }
    /* Where a refund goes. */
    refundBank: { arguments: { account?: BankAccount | undefined }; result: BankAccount }
    refundAccount: {
      arguments: { accounts: readonly Choice[]; chosen?: Choice | undefined; isForWallet?: boolean }
      result: Choice
    }
    refundNetwork: { arguments: { networks: readonly Choice[]; chosen?: Choice | undefined }; result: Choice }
    refundPhone: {
      arguments: {
        accounts: readonly Choice[]
        networks: readonly Choice[]
        chosen?: Partial<PhoneAccount> | undefined
      }
      result: PhoneAccount
    }
  }
}

export type GroceryClaimPurpose =
  | { purpose: 'create'; orderNumber: string; orderType: string }
  /** Another claim on the same order, for what isn't claimed yet. */
  | { purpose: 'reopen'; orderNumber: string; orderType: string }
  /** More products for a claim. */
  | { purpose: 'extend'; claimId: number }

export default {
  claimForm: { load: () => import('./order/order-claim-page') },
  groceryClaimForm: { load: () => import('./products/grocery-claim-page') },
  claimProducts: { load: () => import('./products/choose-products-page') },
  claimReview: { load: () => import('./products/review-page') },
  refundBank: { load: () => import('./order/bank-page') },
  refundAccount: { load: () => import('./order/account-page') },
  refundNetwork: { load: () => import('./order/network-page') },
  refundPhone: { load: () => import('./order/phone-page') },
} satisfies PageEntries
