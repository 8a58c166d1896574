import { askCheckout } from '@/checkout/base/ask-checkout'
import { checkout } from '@/checkout/base/checkout-session'
import { checkoutFlow, trackChange } from '@/checkout/base/checkout-tracking'
import { removeVoucher, voucherBlock } from '@/checkout/base/remove-voucher'
import {
  isRefused,
  SelectedVoucher,
  selectedVouchers,
  type Voucher,
  voucherKind,
  vouchersInUse,
} from '@/checkout/base/vouchers'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'

/* Every choice of a voucher is a request; what the answer says is in use counts. */

const voucherInfo = () => checkout.state.model?.vouchers

export function isInUse({ code, type }: Voucher): boolean {
  const info = voucherInfo()
  return (
    info !== undefined && [...vouchersInUse(info)].some((used) => used.code === code && used.type === type)
  )
}

export const toggleVoucher = (voucher: Voucher): Promise<void> =>
  isInUse(voucher) ? removeVoucher(voucher.code, isOfShop(voucher)) : applyVoucher(voucher)

export async function applyVoucher(voucher: Voucher): Promise<void> {
  const { code } = voucher
  const isShop = isOfShop(voucher)
  // A shop's voucher comes beside the code that is in use.
  const answer = await (isShop
    ? askCheckout({ shopVoucher: SelectedVoucher.make({ code }) }, { voucher: {} })
    : askCheckout({}, { voucher: { code } }))
  trackVoucher({ code, isShop, isAnswered: answer !== undefined, type: 'click_to_choose' })
}

/**
 * Applies a code that the buyer has typed. Answers what is wrong with it, an empty text when it is in use, and nothing
 * when the service couldn't be asked.
 */
export async function applyCode(code: string): Promise<string | undefined> {
  const answer = await askCheckout({}, { voucher: { code, isManual: true } })
  const error = trackVoucher({ code, isShop: false, isAnswered: answer !== undefined, type: 'type_in' })
  return answer && error
}

/** Applies all of them, one after another, or takes off those that are in use. */
export async function chooseAll(vouchers: readonly Voucher[], isWanted: boolean): Promise<void> {
  for (const voucher of vouchers) if (isInUse(voucher) !== isWanted) await toggleVoucher(voucher)
}

const isOfShop = (voucher: Voucher) => voucherKind(voucher) === 'shop'

interface TriedVoucher {
  code: string
  isShop: boolean
  isAnswered: boolean
  type: 'click_to_choose' | 'type_in'
}

/** Answers what the service has against the vouchers. */
function trackVoucher({ code, isShop, isAnswered, type }: TriedVoucher): string {
  const info = voucherInfo()
  const isRefusedOne =
    info && selectedVouchers(info).some((voucher) => voucher.code === code && isRefused(voucher))
  const error = info?.error || (isRefusedOne ? `Mã ${code} không dùng được cho đơn hàng này` : '')
  const hasPassed = isAnswered && error === ''
  if (!hasPassed)
    trackingFirebaseEvent('checkout_voucher_error', { error_message: error.slice(0, 100), name: code })
  trackingFirebaseEvent('checkout_voucher_wallet', {
    wallet_type: isShop ? 'shop_voucher' : 'zorvo_voucher',
    action: 'apply',
    name: code,
    status: hasPassed ? 'success' : 'fail',
    type,
    flow: checkoutFlow(),
  })
  trackChange(voucherBlock(isShop), hasPassed)
  return error
}
