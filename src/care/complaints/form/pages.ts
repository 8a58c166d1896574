import type { PageEntries } from '../../base/care-pages'

declare module '@/care/base/care-pages' {
  interface Pages {
    /** Files a claim on a marketplace order; true when that was done. */
    claimForm: { arguments: { orderNumber: string; orderType: string }; result: true }
    /** Files a grocery claim, by reasons and products, or adds to one; true when that was done. */
    groceryClaimForm: { arguments: GroceryClaimPurpose; result: true }
  }
}

export type GroceryClaimPurpose =
  | { purpose: 'create'; orderNumber: string; orderType: string }
  /** Another claim on the same order, for what isn't claimed yet. */
  | { purpose: 'reopen'; orderNumber: string; orderType: string }
  /** More products for a claim. */
  | { purpose: 'extend'; claimId: number }

export default {} satisfies PageEntries
