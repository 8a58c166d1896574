import { ofBuyer } from '@/common/session/buyer'
import { Cubit } from '@/platform/state/cubit'
import type { CheckoutInfoEntity } from './checkout-info-entity'

/** What outlives a page of the checkout. */
export const checkoutCache = ofBuyer(
  new Cubit<{
    /** The checkout as the voucher sheet has left it, until the checkout page takes it over. */
    checkoutInfo?: CheckoutInfoEntity | undefined
    /** The buyer has chosen another station during a checkout. */
    isStationChanged: boolean
  }>({ isStationChanged: false }),
)
