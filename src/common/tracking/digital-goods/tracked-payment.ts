/** What events tell of a payment. */
export interface TrackedPayment {
  redeemCode?: {
    couponCode?: string | undefined
    /** Whether the buyer typed it in while confirming; otherwise it came by itself. */
    isFromConfirmCheckout: boolean
  }
  orderDetail?: {
    id?: string | number | undefined
    category?: string | undefined
    provider?: string | undefined
    /** In ISO form. */
    createdTime?: string | undefined
    orderStatus?: string | number | undefined
    paymentType?: string | undefined
    bankId?: string | number | undefined
    cashbackCode?: string | undefined
    status?: string | undefined
  }
}
