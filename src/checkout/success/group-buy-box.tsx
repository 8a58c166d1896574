import { useState } from 'react'
import { shareLink } from '@/checkout/base/checkout-channel'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { WideButton } from '@/common/ui/kit/buttons'
import { clockParts } from '@/platform/format/time-texts'
import type { GroupBuy } from './order-result-api'

/** How many buyers have joined, how long others can, and the way to invite them. */
export function GroupBuyBox({ subTitle, timeLeft, wanted, joined, inviteLink, inviteLabel }: GroupBuy) {
  const [deadline] = useState(() => Date.now() + timeLeft * 1000)
  const seconds = useCountdown(deadline) / 1000
  return (
    <>
      <div className="flex items-center gap-12 rounded-8 border border-line-strong p-12 text-12">
        <span>{subTitle}</span>
        <progress
          aria-label="Số người đã tham gia"
          value={joined}
          max={Math.max(wanted, 1)}
          className="h-6 min-w-0 grow appearance-none overflow-hidden rounded-full bg-line [&::-webkit-progress-bar]:bg-line [&::-webkit-progress-value]:bg-brand"
        />
        {seconds > 0 ? (
          <span role="timer">
            Còn <b className="tabular-nums">{clockParts(seconds).join(':')}</b>
          </span>
        ) : (
          <span className="text-warning">Đã hết giờ</span>
        )}
      </div>
      {seconds > 0 && <WideButton style="Ghost" label={inviteLabel} onTap={() => shareLink(inviteLink)} />}
    </>
  )
}
