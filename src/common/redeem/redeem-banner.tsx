/*
 * Offers a row that opens the sheet for choosing a code, and once a code is held shows it with a
 * button to drop it. The choice is kept in redeemPayment rather than here, so it outlives the
 * banner and other parts can read it.
 */
import { useEffect, useState } from 'react'
import { BaseCard } from '@/common/ui/kit/base-card'
import { ImageEx } from '@/common/ui/media/image-ex'
import { useBloc } from '@/platform/state/use-bloc'
import { isCashbackTopVisible } from './redeem-api'
import { showRedeemInputSheet } from './redeem-input-sheet'
import { redeemPayment } from './redeem-payment'
import { CouponTitle, DeleteCodeButton, RedeemPromptRow } from './redeem-rows'

/** Lets the buyer choose a code before anything is ordered. It stands at the top of a service's page. */
export function RedeemBanner({ category }: { category: string }) {
  // Shown until the remote setting says otherwise, so a banner that is switched off disappears
  // only after the answer.
  const [isVisible, setIsVisible] = useState(true)
  // The void keeps the promise from being returned, since React takes an effect's result for its
  // cleanup.
  useEffect(() => void isCashbackTopVisible().then(setIsVisible), [])
  const { id, couponCode } = useBloc(redeemPayment)
  // Stands below the hooks, which must run in every render.
  if (!isVisible) return

  const choose = async () => redeemPayment.hold(await showRedeemInputSheet(category, couponCode))
  return (
    <BaseCard className="relative isolate overflow-clip px-12">
      <ImageEx
        url="assets/cashback/bg_input_voucher.png"
        fit="cover"
        className="absolute inset-0 -z-1 size-full"
      />
      {id === 'HoldingCode' ? (
        <div className="flex items-center justify-between py-12">
          <CouponTitle>Mã ưu đãi</CouponTitle>
          <span className="flex min-w-80 items-center rounded-4 bg-white pl-8 text-14 font-bold text-muted uppercase">
            <span className="grow">{couponCode}</span>
            <DeleteCodeButton onTap={() => redeemPayment.clear()} />
          </span>
        </div>
      ) : (
        <RedeemPromptRow onTap={() => void choose()} />
      )}
    </BaseCard>
  )
}
