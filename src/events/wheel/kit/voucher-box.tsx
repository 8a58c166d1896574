import { useEffect, useState } from 'react'
import { FadeIn } from '@/common/ui/motion/appear'
import { BouncingButton } from '@/common/ui/motion/bouncing-button'
import { DateTime } from '@/platform/format/date-time'
import { after } from '@/platform/time/timer'
import { WheelPicture } from './wheel-picture'

interface VoucherBoxProps {
  /** How many rewards the buyer has won. */
  count: number
  /** The greatest of them. */
  bestReward: string
  /** Until when it holds, in milliseconds since 1970. */
  endsAt: number
}

/** What the buyer has won on the sales' wheel; a tap tells the best of it for five seconds. */
export function VoucherBox({ count, bestReward, endsAt }: VoucherBoxProps) {
  const [isOpen, setIsOpen] = useState(false)
  useEffect(() => {
    if (isOpen) return after(5000, () => setIsOpen(false))
  }, [isOpen])
  return (
    <div className="relative size-100">
      <BouncingButton
        scaleFactor={0.9}
        label={`Quà đã trúng: ${count}`}
        className="relative size-full"
        onPressed={() => setIsOpen((wasOpen) => !wasOpen)}
      >
        <WheelPicture wheel="sale" name="graphic_elements/light.png" className="absolute inset-0 size-full" />
        <WheelPicture
          wheel="sale"
          name="graphic_elements/voucher_box.png"
          className="absolute inset-0 size-full"
        />
        <span className="absolute inset-x-0 top-10 text-center font-bold text-12 text-[#a44a00]">
          {count}
        </span>
      </BouncingButton>
      {isOpen && count > 0 && (
        <div role="status" className="absolute right-0 bottom-80 w-max max-w-240 pr-32">
          <FadeIn duration={400}>
            <p className="rounded-4 bg-ink px-8 py-4 text-12 text-white">
              {bestReward}
              <br />
              HSD: {endText(endsAt)}
            </p>
            <span className="mr-10 ml-auto block h-4 w-12 bg-ink [clip-path:polygon(0_0,100%_0,50%_100%)]" />
          </FadeIn>
        </div>
      )}
    </div>
  )
}

/** As in "9h05 - 03/02/2021". */
const endText = (time: number): string => new DateTime(time).format("H'h'mm - dd/MM/yyyy")
