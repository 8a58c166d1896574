import { askCheckout } from './ask-checkout'
import { trackChange } from './checkout-tracking'

/** Takes a voucher off the order. */
export async function removeVoucher(code: string, isOfShop: boolean): Promise<void> {
  const answer = await askCheckout(...voucherRemoval(code, isOfShop))
  trackChange(voucherBlock(isOfShop), answer !== undefined)
}

/** What a request says to take a voucher off. */
export const voucherRemoval = (code: string, isOfShop: boolean): Parameters<typeof askCheckout> =>
  isOfShop ? [{ shopVoucher: undefined }] : [{}, { voucher: { removedCode: code } }]

/** What analytics call the part of the order. */
export const voucherBlock = (isOfShop: boolean): string => (isOfShop ? 'seller_promotion' : 'zorvo_promotion')
