/*
 * Fetches the buyer's vouchers and shows them in a sheet, at most once a day by a note kept in the
 * buyer's preferences. `findVouchers` only reads that note and `showVouchers` writes it, so
 * vouchers that were found but not shown don't use up the day.
 */
import { showPrivateCodeSheet } from '@/common/redeem/offers-sheet'
import { getRedeemCodes } from '@/common/redeem/redeem-api'
import type { RedeemCode } from '@/common/redeem/redeem-code'
import { buyerPreferences } from '@/common/session/buyer'
import { finalUser } from '@/common/session/final-user'
import { logEvent, shopUserId } from '@/common/tracking/digital-goods/tracking-delegate'
import { CalendarDay } from '@/platform/format/calendar-day'
import { parseAddress } from '@/platform/navigation/address'
import { router } from '@/platform/navigation/router'

/** The buyer's own vouchers, if the wallet wants them shown and they weren't today. */
export async function findVouchers(): Promise<readonly RedeemCode[]> {
  if (buyerPreferences.text(shownKey) === todayText()) return []
  const answer = await getRedeemCodes()
  // A failed request counts as having no vouchers, so the popup simply stays away.
  const codes = answer.ok ? (answer.value.result ?? []) : []
  return codes.filter(({ category }) => category.length > 0).map(withReference)
}

/** Shows them; one that is tapped leads to its service. */
export async function showVouchers(vouchers: readonly RedeemCode[]): Promise<void> {
  const { wallet } = finalUser.state.user
  const about = {
    user_id: shopUserId() ?? '',
    category: 'all',
    mobile: wallet?.profile?.phoneNumber ?? '',
    source: 'digital_home_promotion_popup',
    list_voucherid: vouchers.length,
  }
  // Tells a tap from a dismissal once the sheet's promise has settled: only a sheet left without a
  // tap is logged as closed.
  let isTaken = false
  logEvent('digital_popup_view', about)
  buyerPreferences.set(shownKey, todayText())
  await showPrivateCodeSheet(vouchers, ({ link = '' }) => {
    isTaken = true
    void router.show(link)
  })
  if (!isTaken) logEvent('digital_popup_close', about)
}

const shownKey = 'handleShowVoucherPopup'
const todayText = () => CalendarDay.today().format('d-M-yyyy')

function withReference(code: RedeemCode): RedeemCode {
  const link = parseAddress(code.link ?? '')
  // A voucher without a usable link is still shown, with its link as it came.
  if (!link?.host) return code
  link.searchParams.set('ref', 'uudaicuatoi_home_promotion_popup')
  return { ...code, link: link.href }
}
