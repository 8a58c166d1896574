/*
 * Shows the cards found in an order's metadata as a numbered list, with buttons on each card that
 * has a code: one copies the code, the other passes it to topUpWithCard with the order's category
 * and provider. The first card's top-up button can carry a hint. Whether the hint shows is read
 * from the preferences at first and then held in state, and endHint clears both.
 */
import { useState } from 'react'
import { ImageEx } from '@/common/ui/media/image-ex'
import { BasicTooltip } from '@/common/ui/toast/basic-tooltip'
import { copyWithToast } from '@/common/ui/toast/copy-with-toast'
import { preferences } from '@/platform/storage/preferences'
import type { OrderDetail } from '../../base/orders/order-detail'
import { topUpWithCard } from '../../base/orders/top-up-with-card'

/** The codes of cards that have just been bought, to be used at once. */
export function BoughtCodes({ order: { category, provider, metadata } }: { order: OrderDetail }) {
  // The function form reads the preference on the first render only; from then on endHint alone
  // changes the state.
  const [hasHint, setHasHint] = useState(() => preferences.flag(hintKey, true))
  const cards = metadata?.cards ?? []
  // Stands after useState because hooks have to run on every render, with cards or without.
  if (cards.length === 0) return null

  const endHint = () => {
    // The preference keeps the hint away on later visits, while the state hides it now.
    preferences.set(hintKey, false)
    setHasHint(false)
  }
  const copy = (pin: string) => copyWithToast(pin, 'Đã sao chép mã thẻ')
  return (
    <ol aria-label="Mã thẻ" className="flex flex-col gap-12 bg-surface p-12 text-14 text-utility-ink">
      {cards.map(({ pin = '', serial = '' }, place) => (
        <li key={serial || place} className="flex items-center gap-12 rounded-4 bg-white p-12">
          <span className="flex size-24 shrink-0 items-center justify-center rounded-full bg-line text-12">
            {place + 1}
          </span>
          <dl className="min-w-0 grow wrap-anywhere">
            <dt>Mã nạp tiền</dt>
            <dd className="mb-8 font-bold">{pin}</dd>
            <dt>Số seri</dt>
            <dd className="font-bold">{serial}</dd>
          </dl>
          {pin && (
            <>
              <button
                type="button"
                aria-label="Sao chép mã thẻ"
                onClick={() => void copy(pin)}
                className="-m-8 p-8"
              >
                <ImageEx url="assets/payment/mobile/ic_copy_now.png" className="size-16" />
              </button>
              <BasicTooltip
                show={hasHint && place === 0}
                isVertical
                content={<span className="block px-12 py-8 text-12">Nạp ngay!</span>}
                onTap={endHint}
              >
                <button
                  type="button"
                  aria-label="Nạp ngay"
                  onClick={() => {
                    // Using the button ends the hint as well, so it goes even if the tooltip
                    // itself is never tapped.
                    endHint()
                    void topUpWithCard({ category, provider, pin })
                  }}
                  className="p-8"
                >
                  <ImageEx url="assets/payment/mobile/ic_recharge_now.png" className="size-24" />
                </button>
              </BasicTooltip>
            </>
          )}
        </li>
      ))}
    </ol>
  )
}

const hintKey = 'keyRechargeNowTooltipDisplay'
