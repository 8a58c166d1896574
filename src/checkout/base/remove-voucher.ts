import { checkout } from './checkout-session'
import { trackChange } from './checkout-tracking'

/** Takes a voucher off the order; true when the service has done so. */
export async function removeVoucher(code: string, { isShopVoucher = false } = {}): Promise<boolean> {
  const answer = isShopVoucher
    ? await checkout.reload({ shopVoucher: undefined })
    : await checkout.reload({}, { voucher: { removedCode: code } })
  trackChange(isShopVoucher ? 'seller_promotion' : 'zorvo_promotion', answer.ok)
  return answer.ok
}
