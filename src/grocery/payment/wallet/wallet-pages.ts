/*
 * Pages of the grocery's wallet. They belong to that feature, which adds them to its `pages.ts`; in a build without one,
 * nothing opens.
 */

declare module '@/grocery/core/page-types' {
  interface Pages {
    /** Puts money into the wallet with a card or the e-wallet. Closed with "success" once it has arrived. */
    GrelbyWalletTopup: {
      /** What the order lacks, in the server's words. */
      arguments: { amountMissing?: string; disableChangePhoneNumber?: boolean }
      result: string
    }
    /** Lets somebody collect the money at the buyer's home. */
    TopupPage: {
      arguments: { phoneNumber: string; limitNote: string; minAmount: number; maxAmount: number }
      result: undefined
    }
  }
}

export {}
