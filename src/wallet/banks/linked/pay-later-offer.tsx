/*
 * Draws the section that invites a buyer to register for pay-later, and opens the registration
 * page on a tap. It makes no check of its own: `BankLinkingPage` decides when it appears, either
 * after the rows or in place of the empty list.
 */
import { useEffect } from 'react'
import { trackingFirebaseEvent } from '@/common/tracking/tracking-manager'
import { Icon } from '@/common/ui/media/icon'
import { eventContext } from '../../base/session/wallet-tracking'
import { openPage } from '../../base/wallet-pages'

/** For buyers at the grocery who could pay later, and have no account for it yet. */
export function PayLaterOffer() {
  // The empty dependency list ties the event to mounting, so rendering again doesn't report
  // another appearance.
  useEffect(() => trackingFirebaseEvent('payment_method_listing_appear_paylater', eventContext()), [])
  return (
    <section>
      <h2 className="bg-surface px-16 py-10 text-12 font-bold text-muted">VÍ TRẢ SAU</h2>
      <button
        type="button"
        onClick={() => void openPage('grelby_paylater_register')}
        className="flex h-64 w-full items-center border-line border-b px-16 text-left text-14 font-medium text-wallet"
      >
        <span className="grow">Đăng ký Ví Trả Sau</span>
        <Icon name="chevronDown" className="size-20 -rotate-90" />
      </button>
    </section>
  )
}
