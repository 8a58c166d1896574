import { askCheckout } from './ask-checkout'
import { checkout } from './checkout-session'
import { trackChange } from './checkout-tracking'
import { isRefused } from './vouchers'

/** Takes a voucher off the order. */
export async function removeVoucher(code: string, isOfShop: boolean): Promise<void> {
  const answer = await askCheckout(...voucherRemoval(code, isOfShop))
  trackChange(voucherBlock(isOfShop), answer !== undefined)
}

/** Takes off what the service has refused. Who asks while that goes on waits for the same. */
export function dropRefused(): Promise<void> {
  dropping ??= dropEachRefused().finally(() => {
    dropping = undefined
  })
  return dropping
}

let dropping: Promise<void> | undefined

async function dropEachRefused(): Promise<void> {
  const dropped = new Set<string>()
  for (;;) {
    const { shipping, promotion, shop } = checkout.state.model?.vouchers ?? {}
    const refused = [shipping, promotion, shop].find(
      (voucher) => isRefused(voucher) && voucher.code !== '' && !dropped.has(voucher.code),
    )
    if (!refused) return
    dropped.add(refused.code)
    const answer = await checkout.reload(...voucherRemoval(refused.code, refused === shop))
    if (!answer.ok) return
  }
}

/** What a request says to take a voucher off. */
const voucherRemoval = (code: string, isOfShop: boolean): Parameters<typeof askCheckout> =>
  isOfShop ? [{ shopVoucher: undefined }] : [{}, { voucher: { removedCode: code } }]

/** What analytics call the part of the order. */
export const voucherBlock = (isOfShop: boolean): string => (isOfShop ? 'seller_promotion' : 'zorvo_promotion')
