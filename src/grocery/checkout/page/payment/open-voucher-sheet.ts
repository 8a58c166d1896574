import { openPage } from '@/grocery/base/grocery-pages'
import { checkoutCache } from '@/grocery/base/orders/checkout-cache'
import type { CheckoutInfoEntity } from '@/grocery/base/orders/checkout-info-entity'
import { RemovedProductIds } from '@/grocery/base/vouchers/removed-product-ids'
import type { CheckoutBloc } from '../checkout-bloc'

/** Lets the buyer choose a voucher. Whichever way the sheet is closed, what it has left in the cache holds. */
export async function openVoucherSheet(checkout: CheckoutBloc, info: CheckoutInfoEntity): Promise<void> {
  const removedProductIds = new RemovedProductIds()
  await openPage('VoucherPage', { checkoutInfo: info, removedProductIds })
  const { checkoutInfo: chosen } = checkoutCache.state
  checkoutCache.update((cache) => ({ ...cache, checkoutInfo: undefined }))
  if (chosen) await checkout.addVoucher(chosen, removedProductIds.state)
}
