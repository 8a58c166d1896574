import { Cubit } from '@/platform/state/cubit'
import { preferences } from '@/platform/storage/preferences'
import type { CheckoutInfoEntity } from './checkout-info-entity'

/** What outlives a page of the checkout. */
export const checkoutCache = new Cubit<{
  /** The checkout as the voucher sheet has left it, until the checkout page takes it over. */
  checkoutInfo?: CheckoutInfoEntity | undefined
  /** The buyer has chosen another station during a checkout. */
  isStationChanged: boolean
}>({ isStationChanged: false })

const customerInfoKey = 'og_checkout_customer_info'

/** Keeps the receiver whom the buyer has confirmed, until the order is made. */
export function saveCustomerInfo(receiver: {
  fullName?: string
  telephone?: string
  receiverId?: string
}): void {
  const { fullName: full_name, telephone, receiverId: receiver_id } = receiver
  preferences.set(customerInfoKey, { full_name, telephone, receiver_id })
}

export const clearCacheCustomerInfo = (): void => preferences.remove(customerInfoKey)
