/*
 * Floats two things at the lower right of the sale's products: a voucher box, drawn only once the
 * player holds a prize, and a button that calls onBack. Both read nothing but the wheel's meta.
 */
import { FadeIn } from '@/common/ui/motion/appear'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { useBloc } from '@/platform/state/use-bloc'
import type { WheelGame } from '../../base/wheel-game'
import { VoucherBox } from '../../kit/voucher-box'
import { WheelPicture } from '../../kit/wheel-picture'

/** Over the products: what the buyer has won for them, and the way back to the wheel. */
export function FloatingButtons({ game, onBack }: { game: WheelGame; onBack: () => void }) {
  // The box gets endAt times 1000, so 1700 becomes 1700000, and 0 where there is none.
  const meta = useBloc(game, { select: ({ wheel }) => wheel.meta })
  // A wheel without a player counts as no prizes.
  const { prizeCount = 0, biggestPrize } = meta.player ?? {}
  return (
    <div className="absolute right-0 bottom-[calc(16px+env(safe-area-inset-bottom))]">
      <FadeIn duration={700}>
        {prizeCount > 0 && (
          <VoucherBox
            count={prizeCount}
            bestReward={biggestPrize?.name ?? ''}
            endsAt={(meta.endAt ?? 0) * 1000}
          />
        )}
        <BouncingButton scaleFactor={0.9} label="Về vòng quay" className="block size-100" onPressed={onBack}>
          <WheelPicture wheel="sale" name="graphic_elements/back_to_wheel.png" className="size-full" />
        </BouncingButton>
      </FadeIn>
    </div>
  )
}
