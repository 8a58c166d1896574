/*
 * Turns the time left until a moment into days, hours, minutes and seconds, and draws them in two
 * ways: large labelled boxes for a dialog, and a small clock that drops the days at zero. Both
 * views pass their end and callback to `useCountdown` and split the milliseconds it returns with
 * `partsOf`, so they differ in layout alone. The order of that array decides which label and which
 * separator belong to a box.
 */
import { Fragment } from 'react'
import { useCountdown } from '@/common/ui/countdown/use-countdown'
import type { WheelKind } from '../base/wheel-kind'
import { useWheelPicture } from './wheel-picture'

interface CountdownProps {
  /** In milliseconds since 1970. */
  endsAt: number
  /** Runs once for each end. */
  onEnd?: () => void
}

/** The days, hours, minutes and seconds until the wheel opens again, for a dialog's board. */
export function NextTurnCountdown({ wheel, endsAt, onEnd }: CountdownProps & { wheel: WheelKind }) {
  const parts = partsOf(useCountdown(endsAt, onEnd))
  // Asked for at both wheels because a hook can't be called conditionally; only the sale's boxes
  // use it, and keep their plain colour while there is no picture.
  const box = useWheelPicture(wheel, 'graphic_elements/box_time.png')
  const isSale = wheel === 'sale'
  const look = isSale ? 'text-white bg-[#d3220f]' : 'bg-[#ffde39]'
  return (
    <div role="timer" className={isSale ? 'text-black' : 'text-[#7f0a16]'}>
      <div className="flex items-center font-bold text-[min(32px,8.5cqw)]">
        {parts.map((part, place) => (
          <Fragment key={labels[place]}>
            {place === 1 && <span className="mx-2 h-15 w-4 shrink-0 rounded-2 bg-current" />}
            {place > 1 && <span className="w-8 shrink-0 text-center leading-[0.7]">:</span>}
            <span
              className={`flex aspect-square min-w-0 grow basis-0 items-center justify-center rounded-8 ${look}`}
              style={isSale && box ? { background: `url(${JSON.stringify(box)}) 0 / 100% 100%` } : undefined}
            >
              {part}
            </span>
          </Fragment>
        ))}
      </div>
      <div className="mt-4 flex gap-8 font-bold text-12">
        {labels.map((label) => (
          <span key={label} className="grow basis-0 text-center">
            {label}
          </span>
        ))}
      </div>
    </div>
  )
}

/** The small clock over the products on sale. Days only stand there when there are any. */
export function SaleCountdown({ endsAt, onEnd }: CountdownProps) {
  const [days = 0, ...rest] = partsOf(useCountdown(endsAt, onEnd))
  // Without days the hours move to place 0, so the separators below must look at `days` too:
  // 90,000 seconds give 01|01:00:00, but 3,600 give 01:00:00.
  const parts = days > 0 ? [days, ...rest] : rest
  return (
    <div role="timer" className="flex items-center text-14 text-white">
      {parts.map((part, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: each place has its own meaning
        <Fragment key={place}>
          {place > 0 && (
            <span className="w-10 text-center text-11">{days > 0 && place === 1 ? '|' : ':'}</span>
          )}
          <span className="flex size-24 items-center justify-center rounded-4 border border-yellow-300 bg-[#f72225]">
            {String(part).padStart(2, '0')}
          </span>
        </Fragment>
      ))}
    </div>
  )
}

/**
 * In the order of `partsOf`; they also serve as keys, so they must differ from each other.
 */
const labels = ['Ngày', 'Giờ', 'Phút', 'Giây']

function partsOf(milliseconds: number): number[] {
  // Rounds down, so the last second already shows as 0. 93,784 seconds become 1 day, 2 hours, 3
  // minutes and 4 seconds.
  const seconds = Math.floor(milliseconds / 1000)
  return [
    Math.floor(seconds / 86_400),
    Math.floor((seconds % 86_400) / 3600),
    Math.floor((seconds % 3600) / 60),
    seconds % 60,
  ]
}
