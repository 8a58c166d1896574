/*
 * Counts down to a deadline and draws the time left inside a message from the server. The
 * countdown gives milliseconds, which become seconds here and then one Vietnamese phrase in the
 * largest unit that fits. At zero the badge disappears.
 */
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import { ZVResourceImage } from '@/common/ui/media/zv-resource-image'
import { LiteHtml } from '@/grocery/base/ui/lite-html'
import { addZero } from '@/platform/format/time-texts'

interface VoucherCampaignSectionRemainTimeProps {
  /** "hh:ii" or "{time}" in it stands for the time left. */
  message: string
  /** In milliseconds since 1970. */
  deadline: number
  onFinished: () => void
}

/** How long the vouchers of a campaign can still be saved. */
export function VoucherCampaignSectionRemainTime({
  message,
  deadline,
  onFinished,
}: VoucherCampaignSectionRemainTimeProps) {
  const seconds = useCountdown(deadline, onFinished) / 1000
  if (seconds === 0) return null
  // If both placeholders occur, "hh:ii" wins, and only its first occurrence is replaced.
  const place = message.includes('hh:ii') ? 'hh:ii' : '{time}'
  return (
    <div role="timer" className="flex shrink-0 items-center gap-8 rounded-full bg-surface px-8 py-4">
      <ZVResourceImage image="icon16_time_3h" width={16} height={16} />
      <LiteHtml
        html={message.replace(place, `<b>${timeLeft(seconds)}</b>`)}
        className="line-clamp-2 text-12 text-body"
      />
    </div>
  )
}

export function timeLeft(seconds: number): string {
  // Days round up, so 90,000 seconds read as 2 days. Exactly 86,400 give 1, which isn't enough for
  // this branch, and read as 24:00 hours below.
  const days = Math.ceil(seconds / 86_400)
  if (days > 1) return `${days} ngày`
  const [hours, minutes] = [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60]
  if (hours > 0) return `${addZero(hours)}:${addZero(minutes)} giờ`
  return minutes > 0 ? `${addZero(minutes)} phút` : `${addZero(seconds)} giây`
}
