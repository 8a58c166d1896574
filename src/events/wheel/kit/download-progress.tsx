/*
 * Draws a bar whose filled width and spoken percentage come from the same clamped share, in the
 * colours of the wheel it loads for.
 */
import type { WheelKind } from '../base/wheel-kind'

/** How much of a wheel's pack has come, from 0 to 1. */
export const DownloadProgress = ({ wheel, progress }: { wheel: WheelKind; progress: number }) => {
  // `|| 0` catches NaN, which `Math.max` and `Math.min` would pass on into the width; 1.2 becomes
  // 1.
  const share = Math.min(Math.max(progress || 0, 0), 1)
  const { track, bar } = colours[wheel]
  return (
    <div
      role="progressbar"
      aria-label="Đang tải"
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(share * 100)}
      className={`relative h-12 w-[52.8%] overflow-hidden rounded-6 shadow-[inset_0_0_6px_2px_rgb(0_0_0/50%)] ${track}`}
    >
      <div className={`h-full rounded-6 bg-linear-to-b ${bar}`} style={{ width: `${share * 100}%` }} />
    </div>
  )
}

const colours: Record<WheelKind, { track: string; bar: string }> = {
  sale: { track: 'bg-[#a61a19]', bar: 'from-[#ffdb36] to-[#ce5d00]' },
  missions: { track: 'bg-[#b52105]', bar: 'from-[#fcfb8f] to-[#fcb808]' },
}
